namespace Client.DataModel;

/// <summary>The server's clock: the last time it sent, plus the time that this program has run since.</summary>
public sealed partial class GameData
{
    private static readonly TimeSpan MostLag = TimeSpan.FromMinutes(1);

    /// <summary>The server's time at the login or the last visit to the home screen.</summary>
    public static DateTime SyncedServerTime { get; set; }
    public static double SyncedRealtime { get; set; }

    /// <summary>The server's time in the latest answer.</summary>
    public static DateTime RecievedServerTime { get; set; }
    public static double RecievedrealtimeSinceStartup { get; set; }

    public static void SetSyncedServerTime(string key) => SetSyncedServerTime(GetApiServerTime(key));
    public static void SetSyncedServerTime(DateTime time)
    {
        (SyncedServerTime, SyncedRealtime) = (time, Clock.SinceStart);
        TurnRounds();
    }

    /// <summary>Events recur for ever: the server updates their dates every day.</summary>
    private static void TurnRounds()
    {
        if (SyncedServerTime != DateTime.MinValue) Rounds.Turn(Master, SyncedServerTime);
    }

    public static void SetRecievedServerTime(string key) => SetRecievedServerTime(GetApiServerTime(key));
    public static void SetRecievedServerTime(DateTime time)
    {
        (RecievedServerTime, RecievedrealtimeSinceStartup) = (time, Clock.SinceStart);
        // One of the two clocks has been corrected since the login. An answer may have been on its way for some seconds.
        if (IsLoggedIn && time != DateTime.MinValue && (time - Director.CurrentTime).Duration() > MostLag)
            Director.SetStartupTime(time.AddSeconds(-Clock.SinceStart));
    }

    public static DateTime GetApiServerTime(string key) => GetApiResponse(key)?.ServerTime ?? SyncedServerTime;
    public static long GetSyncedServerTicks() => SyncedServerTime.Ticks + (long)((Clock.SinceStart - SyncedRealtime) * TimeSpan.TicksPerSecond);

    /// <summary>The server's day ends at five in the morning: then the menus start again. Without a login there is no day that could end.</summary>
    public static bool IsServerDateChanged =>
        SyncedServerTime != DateTime.MinValue
        && ServerDay(SyncedServerTime) != ServerDay(RecievedServerTime.AddSeconds(Clock.SinceStart - RecievedrealtimeSinceStartup));

    private static DateTime ServerDay(DateTime time) => time.AddHours(24 - Defines.DateChangeHour).Date;
}
