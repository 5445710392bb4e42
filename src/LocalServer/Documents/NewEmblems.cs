namespace Sixfold.LocalServer;

/// <summary>Emblems whose cards the player has collected, until he fetches them.</summary>
internal sealed class NewEmblems
{
    public SortedSet<long> Waiting { get; set; } = [];
}
