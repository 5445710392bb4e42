using System.Globalization;
using System.Text.RegularExpressions;

namespace Sixfold.Engine;

/// <summary>A jump in time as people write it: +1d, -2h, +30m.</summary>
public static partial class TimeStep
{
    public static TimeSpan? Read(string step)
    {
        var by = Step().Match(step);
        if (!by.Success) return null;
        var number = int.Parse(by.Groups[1].Value, CultureInfo.InvariantCulture);
        return by.Groups[2].Value switch { "d" => TimeSpan.FromDays(number), "h" => TimeSpan.FromHours(number), _ => TimeSpan.FromMinutes(number) };
    }

    [GeneratedRegex(@"^([+-]?\d{1,5})([dhm])$")]
    private static partial Regex Step();
}
