using System.Globalization;

namespace Plinth.Utility;

/// <summary>Reads numbers out of texts. What can't be read gives the default.</summary>
public static class StringHelper
{
    public static string Safety(string? value, string defaultValue = "") => value ?? defaultValue;
    public static string RemoveNewLine(string? s) => s?.Replace("\r", "").Replace("\n", "") ?? "";

    public static int IntValue(string? value, int defaultValue = 0) => Read(value, defaultValue);
    public static long LongValue(string? value, long defaultValue = 0) => Read(value, defaultValue);
    public static ulong UlongValue(string? value, ulong defaultValue = 0) => Read(value, defaultValue);
    public static float FloatValue(string? value, float defaultValue = 0) => Read(value, defaultValue);
    public static double DoubleValue(string? value, double defaultValue = 0) => Read(value, defaultValue);
    public static bool BooleanValue(string? value, bool defaultValue = false) => bool.TryParse(value, out var v) ? v : defaultValue;

    private static T Read<T>(string? value, T otherwise) where T : IParsable<T> => T.TryParse(value, CultureInfo.InvariantCulture, out var v) ? v : otherwise;
}
