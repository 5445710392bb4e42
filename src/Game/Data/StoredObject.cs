using System.Globalization;

namespace Client.DataModel;

/// <summary>
/// A JSON object under one key of the stored preferences: kept in memory, written as a whole after each change, and read again if the stored text
/// has changed, for instance after a player was deleted. Unreadable text counts as none.
/// </summary>
public sealed class StoredObject
{
    private readonly Func<string> _key;
    private readonly string? _description;
    private JsonMap? _map;
    /// <summary>The text that the map was read from, or written as.</summary>
    private string _text = "";

    /// <param name="key">Evaluated each time, since the environment may change it.</param>
    /// <param name="description">Included in the stored text, for people who read it there.</param>
    public StoredObject(Func<string> key, string? description = null)
    {
        (_key, _description) = (key, description);
        World.Resetting += () => _map = null;
    }

    public JsonMap Map
    {
        get
        {
            var stored = GameData.GetPrefsString(_key(), "");
            if (_map == null || stored != _text)
                (_map, _text) = (Json.ReadMap(stored) ?? (_description == null ? [] : new() { ["description"] = _description }), stored);
            return _map;
        }
    }

    public T Get<T>(string member, T otherwise) => Read(Map.GetValueOrDefault(member), typeof(T)) is T value ? value : otherwise;

    public void Set<T>(string member, T value)
    {
        Map[member] = Json.From(value);
        Save();
    }

    public void Save() => GameData.SetPrefsString(_key(), _text = Json.Write(Map));

    /// <summary>Converts between number types: the stored text doesn't distinguish 5 from 5.0. A value of any other type counts as none.</summary>
    private static object? Read(object? stored, Type type)
    {
        try
        {
            return stored is long or double && type.IsPrimitive && type != typeof(bool)
                ? Convert.ChangeType(stored, type, CultureInfo.InvariantCulture)
                : Json.To(stored, type, "");
        }
        catch (Exception e) when (e is InvalidCastException or OverflowException)
        {
            return null;
        }
    }
}
