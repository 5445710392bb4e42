namespace Sixfold.LocalServer;

/// <summary>
/// A machine's clock may be wrong for a while, by a month or by years. After a jump of days nobody knows yet whether it is, or whether nobody has played:
/// until it has stood there for some minutes no season ends and no letter expires, and what belongs to a day, a season or an event is kept apart.
/// If the clock comes back, all is as it was; else what was kept apart takes its place.
/// </summary>
internal static class ClockDoubt
{
    /// <summary>The sign with which the names of documents begin that are kept apart.</summary>
    public const string Apart = "?";

    /// <summary>In seconds. Clocks are wrong by hours or by years; a player who returns after a week or three has only been away.</summary>
    private const long Jump = 30 * 24 * 3600;
    private const long Patience = 600, Step = 3600;
    private const string Seen = "clock seen", Since = "clock doubted";

    /// <summary>Whether the clock is sure. Asked before each call, within its transaction.</summary>
    /// <param name="store">The store that remembers where the clock stood.</param>
    /// <param name="clock">The machine's own time.</param>
    public static bool IsSure(Store store, DateTime clock)
    {
        var now = new DateTimeOffset(clock).ToUnixTimeSeconds();
        var (seen, since) = (store.Meta(Seen), store.Meta(Since));
        var isBack = seen == 0 || Math.Abs(now - seen) <= Jump;
        if (!isBack && (since == 0 || now < since + Patience))
        {
            // The clock has jumped, or jumped once more. If it's only set right by hours or seconds, what was done since goes on.
            if (since == 0 || now < since - Jump) Doubt(store, now);
            else if (now < since) store.SetMeta(Since, now);
            return false;
        }

        if (!isBack) TakeOver(store);
        if (since != 0) Doubt(store, 0);
        // The time isn't noted at every call: that would make each of them write.
        if (!isBack || Math.Abs(now - seen) > Step) store.SetMeta(Seen, now);
        return true;
    }

    /// <summary>Where the machine's clock stood when it was sure last, give or take an hour. Long ago when nobody has ever asked.</summary>
    public static DateTime LastSure(Store store) => DateTimeOffset.FromUnixTimeSeconds(store.Meta(Seen)).LocalDateTime;

    /// <summary>Begins to doubt the clock. Whatever was kept apart goes.</summary>
    private static void Doubt(Store store, long since)
    {
        store.Run("DELETE FROM doc WHERE name LIKE @0", Apart + "%");
        store.SetMeta(Since, since);
    }

    private static void TakeOver(Store store) => store.Run("UPDATE OR REPLACE doc SET name = substr(name, 2) WHERE name LIKE @0", Apart + "%");
}
