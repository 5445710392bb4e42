namespace Sixfold.LocalServer;

/// <summary>A copy of a deck, available by its code for some days.</summary>
internal sealed class SharedDeck
{
    public Deck Deck { get; set; } = new();
    public DateTime Until { get; set; }
}
