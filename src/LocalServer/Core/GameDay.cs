namespace Sixfold.LocalServer;

/// <summary>Days turn at five in the morning: who plays past midnight stays in his evening.</summary>
internal static class GameDay
{
    public const int Hour = 5;

    /// <summary>The day's number; the next day has the next one.</summary>
    public static long Of(DateTime moment) => DateOnly.FromDateTime(moment.AddHours(-Hour)).DayNumber;
}
