namespace Sixfold.LocalServer;

/// <summary>The pass that brings gems each day.</summary>
internal sealed class DailyPass
{
    public DateTime Until { get; set; } = DateTime.UnixEpoch;
    /// <summary>The game day up to which the gems have been sent.</summary>
    public long PaidDay { get; set; }
}
