namespace Plinth.Networking;

/// <summary>The current room and its properties. Enumerations are stored as numbers.</summary>
public sealed partial class CommManager
{
    public IRoom? Room { get; set; }
    public bool InRoom => Room != null;
    public bool ConnectedAndReady => Room != null;
    public RoomPlayer? Player => Room?.Self;
    public int PlayerId => Player?.Id ?? -1;
    public IReadOnlyList<RoomPlayer> OtherPlayers => Room?.Others ?? [];

    public T GetRoomCustomProperty<T>(string key, T defaultValue) => Read(Room?.Properties, key, defaultValue);
    public T GetPlayerCustomProperty<T>(RoomPlayer? player, string key, T defaultValue) => Read(player?.Properties, key, defaultValue);

    public bool SetRoomCustomProperty(string key, object value, bool masterOnly)
    {
        if (Room == null || masterOnly && !IsMasterClient) return false;
        Room.Set(key, Stored(value));
        return true;
    }

    /// <summary>Whether the change was applied shows only in the room afterwards.</summary>
    public bool SetRoomCustomProperty(string key, object value, object? expectedValue)
    {
        Room?.Set(key, Stored(value), expectedValue == null ? null : Stored(expectedValue));
        return InRoom;
    }

    public bool SetPlayerCustomProperty(string key, object value)
    {
        Room?.SetOwn(key, Stored(value));
        return InRoom;
    }

    private static object Stored(object value) => value is Enum ? Convert.ToInt32(value, null) : value;

    private static T Read<T>(IReadOnlyDictionary<string, object>? properties, string key, T defaultValue) =>
        properties == null || !properties.TryGetValue(key, out var value) ? defaultValue
        : typeof(T).IsEnum ? (T)Enum.ToObject(typeof(T), value)
        : (T)value;
}
