using System.Globalization;
using System.Text.Json;

namespace Sixfold.Engine;

/// <summary>
/// Preferences as they are on the disk: whole numbers, other numbers and texts.
/// Read by hand, since every start waits for it: a serializer would first have to get to know all of .NET's types.
/// </summary>
internal static class PrefsFile
{
    private const string Ints = "Ints", Floats = "Floats", Texts = "Texts";

    public static byte[] Write(Dictionary<string, object> values)
    {
        using var stream = new MemoryStream();
        using (var file = new Utf8JsonWriter(stream))
        {
            file.WriteStartObject();
            foreach (var part in new[] { Ints, Floats, Texts })
            {
                file.WriteStartObject(part);
                foreach (var (key, value) in values)
                    if (part == PartOf(value)) Write(file, key, value);
                file.WriteEndObject();
            }

            file.WriteEndObject();
        }

        return stream.ToArray();
    }

    /// <summary>Throws <see cref="InvalidDataException"/> for anything else.</summary>
    public static Dictionary<string, object> Read(byte[] bytes)
    {
        try
        {
            using var file = JsonDocument.Parse(bytes);
            var values = new Dictionary<string, object>();
            foreach (var part in new[] { Ints, Floats, Texts })
                foreach (var pair in file.RootElement.GetProperty(part).EnumerateObject()) values[pair.Name] = Read(part, pair.Value);
            return values;
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            throw new InvalidDataException(e.Message, e);
        }
    }

    private static string PartOf(object value) => value switch { int => Ints, float => Floats, _ => Texts };

    private static void Write(Utf8JsonWriter file, string key, object value)
    {
        // JSON has no number for "infinite".
        if (value is float number && float.IsFinite(number)) file.WriteNumber(key, number);
        else if (value is int whole) file.WriteNumber(key, whole);
        else file.WriteString(key, Convert.ToString(value, CultureInfo.InvariantCulture));
    }

    private static object Read(string part, JsonElement value) => part switch
    {
        Ints => value.GetInt32(),
        Floats => value.ValueKind == JsonValueKind.String ? float.Parse(value.GetString()!, CultureInfo.InvariantCulture) : value.GetSingle(),
        _ => value.GetString() ?? throw new InvalidDataException("a text is missing"),
    };
}
