namespace Sixfold.LocalServer;

/// <summary>The home screen tells of a new season once.</summary>
internal sealed class SeasonSeen
{
    public bool IsTold { get; set; }
}
