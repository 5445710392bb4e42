namespace Sixfold.LocalServer;

/// <summary>A copy of a deck that its code hands out for some days.</summary>
internal sealed class SharedDeck
{
    public Deck Deck { get; set; } = new();
    public DateTime Until { get; set; }
}
