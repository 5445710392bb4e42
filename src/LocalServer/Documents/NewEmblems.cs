namespace Sixfold.LocalServer;

/// <summary>Emblems that the player has earned by collecting cards but not claimed yet.</summary>
internal sealed class NewEmblems
{
    public SortedSet<long> Waiting { get; set; } = [];
}
