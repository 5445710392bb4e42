using System.Text;
using System.Threading;

namespace Sixfold.Engine;

/// <summary>
/// Stored preferences: kept in memory and written once at the frame's end, so that a wipe and the new values are one step.
/// The id in them opens the player's account: a copy is kept beside them and used if they are damaged or gone.
/// </summary>
public static class Prefs
{
    /// <summary>Attempts to read a file that another program holds: together they take a few seconds.</summary>
    private const int Tries = 60;

    private static Dictionary<string, object>? _values;
    private static bool _changed;
    /// <summary>After a failure the disk gets some time.</summary>
    private static double _notBefore;

    static Prefs() => World.Resetting += () => (_values, _changed, _notBefore) = (null, false, 0);

    private static string CopyOfFile => CopyOf(PathOfFile);
    private static string PathOfFile => In(Loop.Host.DataFolder);
    private static Dictionary<string, object> Values => _values ??= Load();

    public static int GetInt(string key, int otherwise = 0) => Get(key, otherwise);
    public static float GetFloat(string key, float otherwise = 0) => Get(key, otherwise);
    public static string GetText(string key, string otherwise = "") => Get(key, otherwise);
    public static bool Has(string key) => Values.ContainsKey(key);
    public static void Set(string key, int value) => Put(key, value);
    public static void Set(string key, float value) => Put(key, value);
    public static void Set(string key, string value) => Put(key, value);

    public static void Delete(string key)
    {
        if (Values.Remove(key)) _changed = true;
    }

    public static void DeleteAll()
    {
        if (Values.Count > 0) _changed = true;
        Values.Clear();
    }

    /// <summary>All values as one text.</summary>
    public static string All
    {
        get => Encoding.UTF8.GetString(PrefsFile.Write(Values));
        set => (_values, _changed) = (PrefsFile.Read(Encoding.UTF8.GetBytes(value)), true);
    }

    /// <summary>Starts a folder that has no preferences yet with some values from another folder's.</summary>
    public static void Begin(string folder, string other, params string[] keys)
    {
        var path = In(folder);
        if (File.Exists(path) || File.Exists(CopyOf(path)) || Read(In(other)) is not { } values) return;
        Files.Write(path, PrefsFile.Write(values.Where(one => keys.Contains(one.Key)).ToDictionary()), secret: true, lasting: true);
    }

    /// <summary>Takes some values over from another folder's preferences, if those were written later.</summary>
    public static void Follow(string other, params ReadOnlySpan<string> keys)
    {
        if (File.GetLastWriteTimeUtc(In(other)) <= File.GetLastWriteTimeUtc(PathOfFile) || Read(In(other)) is not { } values) return;
        foreach (var key in keys)
            if (values.TryGetValue(key, out var value)) Put(key, value);
    }

    internal static void Write()
    {
        if (!_changed || Clock.SinceStart < _notBefore) return;
        try
        {
            var bytes = PrefsFile.Write(Values);
            foreach (var path in new[] { PathOfFile, CopyOfFile }) Files.Write(path, bytes, secret: true, lasting: true);
            _changed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _notBefore = Clock.SinceStart + 10;
            Log.Warn($"Preferences aren't saved yet: {e.Message}");
        }
    }

    private static string In(string folder) => Path.Combine(folder, "preferences");
    private static string CopyOf(string path) => path + ".copy";

    /// <summary>A value of another type counts as none.</summary>
    private static T Get<T>(string key, T otherwise) => Values.GetValueOrDefault(key) is T value ? value : otherwise;

    private static void Put(string key, object value)
    {
        if (!value.Equals(Values.GetValueOrDefault(key))) _changed = true;
        Values[key] = value;
    }

    private static Dictionary<string, object> Load()
    {
        var (own, copy) = (Read(PathOfFile), Read(CopyOfFile));
        if (own == null && copy != null) Log.Warn("Preferences are read from their copy");
        _changed = !(own ?? []).SequenceEqual(copy ?? []);
        return own ?? copy ?? [];
    }

    /// <summary>The stored preferences; null if there are none, or if they can't be read.</summary>
    private static Dictionary<string, object>? Read(string path)
    {
        for (var tries = Tries; File.Exists(path); tries--)
        {
            try
            {
                return PrefsFile.Read(File.ReadAllBytes(path));
            }
            catch (Exception e) when (tries > 0 && (e is IOException or UnauthorizedAccessException))
            {
                // A backup or a virus scanner holds the file for a moment.
                Thread.Sleep(50);
            }
            catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
            {
                Log.Warn($"{path} can't be read: {e.Message}");
                PutAside(path);
                return null;
            }
        }

        return null;
    }

    /// <summary>Otherwise the next write would replace what might still be rescued by hand: the way to the account.</summary>
    private static void PutAside(string path)
    {
        try
        {
            File.Move(path, path + ".unreadable", true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"They can't be put aside either: {e.Message}");
        }
    }
}
