namespace Sixfold.LocalServer;

/// <summary>
/// A machine's clock may be wrong for a while, by a month or by years. After a jump of days it may be wrong, or nobody may have played:
/// until the new time has held for some minutes, no season ends, no letter expires, and documents of a day, a season or an event are kept apart.
/// If the clock comes back, everything is as it was; otherwise what was kept apart replaces the old.
/// </summary>
internal static class ClockDoubt
{
    /// <summary>The first character in the names of documents that are kept apart.</summary>
    public const string Apart = "?";

    /// <summary>In seconds. Clocks are wrong by hours or by years; a player who returns after a week or three has only been away.</summary>
    private const long Jump = 30 * 24 * 3600;
    private const long Patience = 600, Step = 3600;
    private const string Seen = "clock seen", Since = "clock doubted";

    /// <summary>Whether the clock can be trusted. Asked before each call, within its transaction.</summary>
    /// <param name="store">The store that remembers where the clock stood.</param>
    /// <param name="clock">The machine's own time.</param>
    public static bool IsSure(Store store, DateTime clock)
    {
        var now = new DateTimeOffset(clock).ToUnixTimeSeconds();
        var (seen, since) = (store.Meta(Seen), store.Meta(Since));
        var isBack = seen == 0 || Math.Abs(now - seen) <= Jump;
        if (!isBack && (since == 0 || now < since + Patience))
        {
            // The clock has jumped, or jumped again. After a mere correction by seconds or hours, everything done since then stays.
            if (since == 0 || now < since - Jump) Doubt(store, now);
            else if (now < since) store.SetMeta(Since, now);
            return false;
        }

        if (!isBack) TakeOver(store);
        if (since != 0) Doubt(store, 0);
        // The time isn't stored on every call: each of them would then have to write.
        if (!isBack || Math.Abs(now - seen) > Step) store.SetMeta(Seen, now);
        return true;
    }

    /// <summary>The machine's clock when it was last trusted, to the hour. Long ago if it was never checked.</summary>
    public static DateTime LastSure(Store store) => DateTimeOffset.FromUnixTimeSeconds(store.Meta(Seen)).LocalDateTime;

    /// <summary>Starts doubting the clock, or stops (0). Either way, whatever is still kept apart is deleted.</summary>
    private static void Doubt(Store store, long since)
    {
        store.Run("DELETE FROM doc WHERE name LIKE @0", Apart + "%");
        store.SetMeta(Since, since);
    }

    private static void TakeOver(Store store) => store.Run("UPDATE OR REPLACE doc SET name = substr(name, 2) WHERE name LIKE @0", Apart + "%");
}
