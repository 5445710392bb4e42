using System.Globalization;

namespace Client.Scenes.Menus;

/// <summary>From one month to another, both included.</summary>
public readonly record struct MonthRange(int StartYear, int StartMonth, int EndYear, int EndMonth)
{
    private const int FirstYear = MenuDefines.DateConditionFilterDefaultStartYear, FirstMonth = MenuDefines.DateConditionFilterDefaultStartMonth;

    /// <summary>All months so far.</summary>
    public static MonthRange Whole(DateTime now) => new(FirstYear, FirstMonth, now.Year, now.Month);

    /// <summary>
    /// Corrects a range that was chosen year by year and month by month:
    /// the end that didn't change follows the one that did, and nothing is before the first month or in the future.
    /// </summary>
    public MonthRange Adjust(bool startChanged, DateTime now)
    {
        var (startYear, startMonth, endYear, endMonth) = this;
        if (startYear > endYear) (startYear, endYear) = startChanged ? (startYear, startYear) : (endYear, endYear);
        (startMonth, endMonth) = (Clamp(startYear, startMonth, now), Clamp(endYear, endMonth, now));
        if (startYear == endYear && startMonth > endMonth) (startMonth, endMonth) = startChanged ? (startMonth, startMonth) : (endMonth, endMonth);
        return new(startYear, startMonth, endYear, endMonth);
    }

    /// <summary>The end is written as the month after it: 13 after December.</summary>
    public string Write(bool isWhole, string word) =>
        string.Create(CultureInfo.InvariantCulture, $"{StartYear},{StartMonth},{EndYear},{EndMonth + 1},{(isWhole ? 0 : 1)},{word}");

    private static int Clamp(int year, int month, DateTime now) => Math.Clamp(month, year == FirstYear ? FirstMonth : 1, year == now.Year ? now.Month : 12);
}
