namespace Client.Scenes.Fight;

public static class FormExtensions
{
    // For properties: X = f.Int("X", X).
    public static int Int(this IForm f, string key, int value) { f.Int(key, ref value); return value; }
    public static long Long(this IForm f, string key, long value) { f.Long(key, ref value); return value; }
    public static uint UInt(this IForm f, string key, uint value) { f.UInt(key, ref value); return value; }
    public static bool Bool(this IForm f, string key, bool value) { f.Bool(key, ref value); return value; }
    public static float Float(this IForm f, string key, float value) { f.Float(key, ref value); return value; }
    /// <summary>For values that decide how a fight goes on: an unknown one would block it for ever.</summary>
    public static void Known<T>(this IForm f, string key, ref T value) where T : struct, Enum
    {
        f.Enum(key, ref value);
        if (!System.Enum.IsDefined(value)) throw new InvalidDataException($"Fight data is damaged: there is no {typeof(T).Name} {value}");
    }

    public static T Enum<T>(this IForm f, string key, T value) where T : struct, Enum { f.Enum(key, ref value); return value; }

    /// <summary>Brackets a section of the bytes; a dictionary needs none.</summary>
    public static void Tag(this IForm f, string tag)
    {
        if (f.IsText) return;
        var found = tag;
        f.Text("", ref found);
        if (found != tag) throw new InvalidDataException($"Fight data is damaged: '{found}' in place of '{tag}'");
    }

    /// <summary>A section that only fills its place.</summary>
    public static void Comment(this IForm f)
    {
        f.Tag("EXSF");
        f.Tag("コメント");
        f.Tag("exsf");
    }

    /// <summary>A record inside another; reading makes a new one.</summary>
    public static void Record<T>(this IForm f, string key, ref T value) where T : class, IFormed, new()
    {
        if (f.IsReading) value = new();
        f.Part(key, value.Fields);
    }

    /// <summary>Records of one class; reading makes new ones.</summary>
    public static void Records<T>(this IForm f, string key, ref T[] value) where T : IFormed, new() => f.Items(key, ref value, static (IForm form, ref T item) =>
    {
        if (form.IsReading) item = new();
        item.Fields(form);
    });

    public static void Records<T>(this IForm f, string key, List<T> value) where T : IFormed, new()
    {
        T[] items = f.IsReading ? [] : [.. value];
        f.Records(key, ref items);
        if (!f.IsReading) return;
        value.Clear();
        value.AddRange(items);
    }

    public static T[] Records<T>(this IForm f, string key, T[] value) where T : IFormed, new() { f.Records(key, ref value); return value; }

    public static void Slots(this IForm f, string key, ref bool[] value)
    {
        var count = value.Length;
        f.Bools(key, ref value);
        if (value.Length != count) Array.Resize(ref value, count);
    }
}
