namespace Sixfold.Engine;

/// <summary>Stored preferences: kept in memory, written once at the frame's end.</summary>
public static class Prefs
{
    public static int GetInt(string key, int otherwise = 0) => otherwise;
    public static float GetFloat(string key, float otherwise = 0) => otherwise;
    public static string GetText(string key, string otherwise = "") => otherwise;
    public static bool Has(string key) => false;
    public static void Set(string key, int value) { }
    public static void Set(string key, float value) { }
    public static void Set(string key, string value) { }
    public static void Delete(string key) { }
    public static void DeleteAll() { }

    internal static void Write() { }
}
