namespace Sixfold.LocalServer;

/// <summary>Days turn at five in the morning: who plays past midnight stays in his evening.</summary>
internal static class GameDay
{
    public const int Hour = 5;

    /// <summary>The day's number; the next day has the next one.</summary>
    public static long Of(DateTime moment) => DateOnly.FromDateTime(moment.AddHours(-Hour)).DayNumber;

    /// <summary>When the moment's day began.</summary>
    public static DateTime Begin(DateTime moment) => moment.AddHours(-Hour).Date.AddHours(Hour);

    /// <summary>0 on Mondays.</summary>
    public static int Weekday(DateTime moment) => ((int)moment.AddHours(-Hour).DayOfWeek + 6) % 7;
}
