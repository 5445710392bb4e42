namespace Sixfold.LocalServer;

/// <summary>Other players by their friend ids, each with the moment when it began.</summary>
internal sealed class Friends
{
    public Dictionary<long, DateTime> All { get; set; } = [];
    /// <summary>Players who would like to be friends.</summary>
    public Dictionary<long, DateTime> Requests { get; set; } = [];
    /// <summary>Players whom this one has asked.</summary>
    public Dictionary<long, DateTime> Sent { get; set; } = [];
}
