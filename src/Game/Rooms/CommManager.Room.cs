namespace Plinth.Networking;

/// <summary>The current room and its properties. Enumerations are stored as numbers.</summary>
public sealed partial class CommManager
{
    // The own properties live from the start on and go along into each room: a fight writes its role before it is in its one.
    private readonly RoomPlayer _self = new(-1);
    private IRoom? _lost;

    public IRoom? Room { get; set; }
    public IRoom? CurrentRoom => Room;
    /// <summary>The lobby's rooms by the latest news; null before the first.</summary>
    public IReadOnlyList<RoomInfo>? Rooms { get; private set; }
    /// <summary>The service is there.</summary>
    public bool RoomsEnabled => _line is { HasEnded: false } && Connected || Room != null;
    public bool InRoom => Room != null;
    public bool ConnectedAndReady => RoomsEnabled;
    public bool ReadyForSendRpc => ConnectedAndReady;
    public RoomPlayer? Player => Room?.Self ?? (RoomsEnabled ? _self : null);
    public int PlayerId => Player?.Id ?? -1;
    public IReadOnlyList<RoomPlayer> Players => Room is { } room ? [room.Self, .. room.Others] : [];
    public IReadOnlyList<RoomPlayer> OtherPlayers => Room?.Others ?? [];
    public int PlayerCount => Players.Count;

    /// <summary>0 is the own player. Null for a higher number than there are others.</summary>
    public RoomPlayer? GetCommPlayer(int playerIndex) => playerIndex == 0 ? Player : OtherPlayers.ElementAtOrDefault(playerIndex - 1);

    /// <summary>Every player in the room has told this value.</summary>
    public bool IsPlayerSynchronized(string compKey, int compValue) =>
        Players.All(player => player.Properties.GetValueOrDefault(compKey) is int value && value == compValue);

    /// <summary>
    /// Makes a room again that a service lost when it was started anew, under the same name, and adds what this player
    /// still knows and nobody else has told yet.
    /// </summary>
    public IEnumerator CoMakeRoomAgain(string roomName, RoomOptions options)
    {
        KeyValuePair<string, object>[] known = _lost?.Name == roomName ? [.. _lost.Properties] : [];
        if (!JoinOrCreateRoom(roomName, options, null)) yield break;
        while (IsDuringRequest) yield return null;
        if (Room is not { } room) yield break;
        foreach (var (key, value) in known)
            if (!room.Properties.ContainsKey(key)) room.Set(key, value, expected: null);
    }

    public T GetRoomCustomProperty<T>(string key, T defaultValue) => Read(Room?.Properties, key, defaultValue);
    public T GetPlayerCustomProperty<T>(RoomPlayer? player, string key, T defaultValue) => Read(player?.Properties, key, defaultValue);

    /// <summary>A null removes the property.</summary>
    public bool SetRoomCustomProperty(string key, object? value, bool masterOnly)
    {
        if (Room == null || masterOnly && !IsMasterClient) return false;
        Room.Set(key, Stored(value));
        return true;
    }

    /// <summary>Whether the change was applied shows only in the room afterwards.</summary>
    public bool SetRoomCustomProperty(string key, object? value, object? expectedValue)
    {
        Room?.Set(key, Stored(value), Stored(expectedValue));
        return InRoom;
    }

    /// <summary>False: the property is kept, but nobody hears of it yet.</summary>
    public bool SetPlayerCustomProperty(string key, object value)
    {
        SetOwn(key, Stored(value));
        return Player != null;
    }

    public void RemovePlayerCustomProperties(string[]? keys = null)
    {
        foreach (var key in keys ?? [.. (Player ?? _self).Properties.Keys]) SetOwn(key, null);
    }

    private void SetOwn(string key, object? value)
    {
        var own = Room?.Self ?? _self;
        own.Apply(new Dictionary<string, object?> { [key] = value });
        if (Room != null) Room.SetOwn(key, value);
        else _line?.Send(Sixfold.Shared.Rooms.RoomWord.SetOwn, new Dictionary<string, object?> { [key] = value });
    }

    private static object? Stored(object? value) => value is Enum ? Convert.ToInt32(value, null) : value;

    /// <summary>Other programs write properties, too: one of another type counts as missing.</summary>
    internal static T Read<T>(IReadOnlyDictionary<string, object>? properties, string key, T defaultValue) => properties?.GetValueOrDefault(key) switch
    {
        T value => value,
        int number when typeof(T).IsEnum => (T)Enum.ToObject(typeof(T), number),
        _ => defaultValue,
    };
}
