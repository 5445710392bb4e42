using System.Text.Json;

namespace Sixfold.LocalServer;

/// <summary>Documents: one class per feature, read on demand and saved when the call ends well.</summary>
internal sealed partial class Call
{
    /// <summary>Documents of account 0 belong to everybody.</summary>
    private const long World = 0;

    private static readonly JsonSerializerOptions Form = new() { Converters = { new UtcDates() } };
    /// <summary>The documents read so far, shared by all sides of a call: two copies of one would overwrite each other.</summary>
    private readonly Dictionary<(long Account, string Name, long Stamp), (object Value, string StoredAs, string Json)> _documents = caller?._documents ?? [];

    public T Doc<T>() where T : class, new() => Read<T>(Account, typeof(T).Name, 0);

    /// <summary>A document that is new each game day.</summary>
    public T Today<T>() where T : class, new() => Read<T>(Account, typeof(T).Name, GameDay.Of(now));

    /// <summary>What an earlier day has left; ask before today's document is saved. Null: there is none.</summary>
    public T? Yesterdays<T>() where T : class, new()
    {
        var name = typeof(T).Name;
        if (StampOf(Account, name) is not { } day || day == GameDay.Of(now)) return null;
        // Today's document will replace this one, unless that is kept apart: then changes made here must be saved.
        return IsClockSure ? JsonSerializer.Deserialize<T>(Load(Account, name, day)!, Form) : Read<T>(Account, name, day);
    }

    /// <summary>A document that is new each season.</summary>
    public T Season<T>() where T : class, new() => Read<T>(Account, typeof(T).Name, SeasonId);

    /// <summary>A document that all players share, under a key of its own.</summary>
    public T Shared<T>(string key) where T : class, new() => Read<T>(World, $"{typeof(T).Name} {key}", 0);

    /// <summary>The name of a document whose content can't be read as its class; null: there is none.</summary>
    public static string? FindUnreadable(Store store) =>
        store.All("SELECT name, json FROM doc", row => IsReadable(row.GetString(0), row.GetString(1)) ? null : row.GetString(0)).Find(name => name != null);

    public void Save()
    {
        foreach (var ((account, _, stamp), (value, storedAs, old)) in _documents)
        {
            var json = JsonSerializer.Serialize(value, value.GetType(), Form);
            if (json != old) store.Run("INSERT OR REPLACE INTO doc VALUES (@0, @1, @2, @3)", account, storedAs, stamp, json);
        }
    }

    private static bool IsReadable(string name, string json)
    {
        // Other versions of the game have other documents, whose names may be those of any class in this one.
        var type = typeof(Call).Assembly.GetType($"{typeof(Call).Namespace}.{name.Split(' ')[0].TrimStart(ClockDoubt.Apart[0])}");
        if (type?.GetConstructor([]) == null) return true;
        try { return JsonSerializer.Deserialize(json, type, Form) != null; }
        catch (JsonException) { return false; }
    }

    private T Read<T>(long account, string name, long stamp) where T : class, new()
    {
        if (_documents.TryGetValue((account, name, stamp), out var known)) return (T)known.Value;
        // A later stamp is as outdated as an earlier one: it comes from a clock that was ahead, and would block every day until then.
        var (json, storedAs) = (Load(account, name, stamp), name);
        if (json == null && !IsClockSure && StampOf(account, name) != null)
        {
            storedAs = ClockDoubt.Apart + name;
            json = Load(account, storedAs, stamp);
        }

        var value = json == null ? new() : JsonSerializer.Deserialize<T>(json, Form)!;
        _documents[(account, name, stamp)] = (value, storedAs, json ?? JsonSerializer.Serialize(value, Form));
        return value;
    }

    private string? Load(long account, string name, long stamp) =>
        store.One<string>("SELECT json FROM doc WHERE account = @0 AND name = @1 AND stamp = @2", account, name, stamp);
    private long? StampOf(long account, string name) => store.One<object>("SELECT stamp FROM doc WHERE account = @0 AND name = @1", account, name) as long?;

    /// <summary>Stores dates in UTC: the player's clock may change to another time zone, the stored moment doesn't.</summary>
    private sealed class UtcDates : System.Text.Json.Serialization.JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDateTime().ToLocalTime();
        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) => writer.WriteStringValue(value.ToUniversalTime());
    }
}
