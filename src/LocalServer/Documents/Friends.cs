namespace Sixfold.LocalServer;

/// <summary>Other players by friend id, each with the time of the friendship or the request.</summary>
internal sealed class Friends
{
    public Dictionary<long, DateTime> All { get; set; } = [];
    /// <summary>Players who would like to be friends.</summary>
    public Dictionary<long, DateTime> Requests { get; set; } = [];
    /// <summary>Players whom this one has asked.</summary>
    public Dictionary<long, DateTime> Sent { get; set; } = [];
}
