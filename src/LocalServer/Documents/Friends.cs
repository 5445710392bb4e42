namespace Sixfold.LocalServer;

/// <summary>Other players by their friend ids, each with the moment when it began.</summary>
internal sealed class Friends
{
    public Dictionary<long, DateTime> All { get; set; } = [];
    /// <summary>Who would like to be one.</summary>
    public Dictionary<long, DateTime> Requests { get; set; } = [];
    /// <summary>Whom the player has asked.</summary>
    public Dictionary<long, DateTime> Sent { get; set; } = [];
}
