using System.Text.Json;
using System.Text.Json.Serialization;

namespace Sixfold.Engine;

/// <summary>Stored preferences: kept in memory, written once at the frame's end. So a wipe and its new values are one step. The id in them opens the player's account.</summary>
public static class Prefs
{
    private static readonly JsonSerializerOptions Form = new() { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    private static Dictionary<string, object>? _values;
    private static bool _changed;
    /// <summary>After a failure the disk gets some time.</summary>
    private static double _notBefore;

    private sealed record Stored(Dictionary<string, int> Ints, Dictionary<string, float> Floats, Dictionary<string, string> Texts);

    static Prefs() => World.Resetting += () => (_values, _changed, _notBefore) = (null, false, 0);

    private static string PathOfFile => Path.Combine(Loop.Host.DataFolder, "preferences");
    private static Dictionary<string, object> Values => _values ??= Load();

    public static int GetInt(string key, int otherwise = 0) => Get(key, otherwise);
    public static float GetFloat(string key, float otherwise = 0) => Get(key, otherwise);
    public static string GetText(string key, string otherwise = "") => Get(key, otherwise);
    public static bool Has(string key) => Values.ContainsKey(key);
    public static void Set(string key, int value) => Put(key, value);
    public static void Set(string key, float value) => Put(key, value);
    public static void Set(string key, string value) => Put(key, value);
    public static void Delete(string key) => _changed |= Values.Remove(key);

    public static void DeleteAll()
    {
        _changed |= Values.Count > 0;
        Values.Clear();
    }

    internal static void Write()
    {
        if (!_changed || Clock.SinceStart < _notBefore) return;
        try
        {
            Files.Write(PathOfFile, JsonSerializer.SerializeToUtf8Bytes(new Stored(Of<int>(), Of<float>(), Of<string>()), Form), secret: true);
            _changed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _notBefore = Clock.SinceStart + 10;
            Log.Warn($"Preferences aren't saved yet: {e.Message}");
        }
    }

    /// <summary>A value of another type reads as none.</summary>
    private static T Get<T>(string key, T otherwise) => Values.GetValueOrDefault(key) is T value ? value : otherwise;

    private static void Put(string key, object value)
    {
        _changed |= !value.Equals(Values.GetValueOrDefault(key));
        Values[key] = value;
    }

    private static Dictionary<string, T> Of<T>() => Values.Where(v => v.Value is T).ToDictionary(v => v.Key, v => (T)v.Value);

    private static Dictionary<string, object> Load()
    {
        var values = new Dictionary<string, object>();
        try
        {
            if (!File.Exists(PathOfFile)) return values;
            var stored = JsonSerializer.Deserialize<Stored>(File.ReadAllBytes(PathOfFile), Form)!;
            foreach (var (key, value) in stored.Ints) values[key] = value;
            foreach (var (key, value) in stored.Floats) values[key] = value;
            foreach (var (key, value) in stored.Texts) values[key] = value;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException or NullReferenceException)
        {
            Log.Warn($"Preferences can't be read and begin anew: {e.Message}");
            PutAside();
        }

        return values;
    }

    /// <summary>The next write would take the place of what perhaps can still be saved by hand: the way to the account.</summary>
    private static void PutAside()
    {
        try
        {
            File.Move(PathOfFile, PathOfFile + ".unreadable", true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"They can't be put aside either: {e.Message}");
        }
    }
}
