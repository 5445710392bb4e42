namespace Sixfold.LocalServer;

/// <summary>What a visit brings by itself: the daily pass's gems, and a welcome after some time away.</summary>
internal static class Visits
{
    public const int GemsOfPass = 50;
    private const int DaysAway = 7, GemsOfWelcome = 100;
    private const long Ilo = 102;

    [PlayerFact] private static bool IsActiveDailyPass(Call c) => c.Doc<DailyPass>().Until > c.Now;
    [PlayerFact] private static DateTime DailyPassLimitDate(Call c) => c.Doc<DailyPass>().Until;

    /// <summary>Activates the pass for this many game days, including today. One that is still active is extended.</summary>
    public static void ExtendPass(Call c, int days)
    {
        var pass = c.Doc<DailyPass>();
        if (pass.Until <= c.Now) (pass.Until, pass.PaidDay) = (GameDay.Begin(c.Now), GameDay.Of(c.Now) - 1);
        pass.Until = pass.Until.AddDays(days);
    }

    /// <summary>Sends the gems for all mornings of the pass that haven't been paid yet, including days without a visit.</summary>
    public static void PayPass(Call c)
    {
        var pass = c.Doc<DailyPass>();
        var days = GameDay.Of(c.Now < pass.Until ? c.Now : pass.Until.AddTicks(-1)) - pass.PaidDay;
        if (pass.PaidDay == 0 || days <= 0) return;
        c.Send(Ilo, "LETTER_DAILY_PASS", c.Currency(ItemType.GemFree), GemsOfPass * days);
        pass.PaidDay += days;
    }

    /// <summary>Called at every login and every visit home.</summary>
    public static void Begin(Call c)
    {
        PayPass(c);
        var player = c.Player;
        if (player.LastVisit != default && (c.Now - player.LastVisit).TotalDays >= DaysAway)
            c.Send(Call.Pell, "LETTER_WELCOME_BACK", c.Currency(ItemType.GemFree), GemsOfWelcome);
        player.LastVisit = c.Now;
        Api.Emblems.Look(c);
    }

    /// <summary>
    /// Updates the last visit that friends see, wherever in the game the player is, but not on every call. A long absence stays as it is
    /// until the login has seen it: a window that was open all the time makes other calls first.
    /// </summary>
    public static void Remember(Call c)
    {
        var away = c.Now - c.Player.LastVisit;
        if (away.TotalMinutes >= 1 && away.TotalDays < DaysAway) c.Player.LastVisit = c.Now;
    }

    /// <summary>Gives a pass for this many days.</summary>
    [AccountWord] private static void Pass(Call c, long days) => ExtendPass(c, (int)days);
}
