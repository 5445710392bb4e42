namespace Sixfold.LocalServer;

/// <summary>Days begin at five in the morning: for a player who plays past midnight it is still the same evening.</summary>
internal static class GameDay
{
    /// <summary>The day's number; the next day has the next one.</summary>
    public static long Of(DateTime moment) => DateOnly.FromDateTime(moment.AddHours(-Periods.FirstHour)).DayNumber;

    /// <summary>When the moment's day began.</summary>
    public static DateTime Begin(DateTime moment) => moment.AddHours(-Periods.FirstHour).Date.AddHours(Periods.FirstHour);

    /// <summary>The day of the week; 0 on Mondays.</summary>
    public static int Weekday(DateTime moment) => ((int)moment.AddHours(-Periods.FirstHour).DayOfWeek + 6) % 7;
}
