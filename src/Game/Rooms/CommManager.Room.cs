namespace Plinth.Networking;

/// <summary>The current room and its properties. Enumerations are stored as numbers.</summary>
public sealed partial class CommManager
{
    // This player's properties exist from the start and follow them into every room: a fight sets its role before it has one.
    private readonly RoomPlayer _self = new(-1);
    private IRoom? _lost;

    public IRoom? Room { get; set; }
    public IRoom? CurrentRoom => Room;
    /// <summary>The lobby's rooms as last reported; null before the first report.</summary>
    public IReadOnlyList<RoomInfo>? Rooms { get; private set; }
    /// <summary>The service can be reached.</summary>
    public bool RoomsEnabled => _line is { HasEnded: false } && Connected || Room != null;
    public bool InRoom => Room != null;
    public bool ConnectedAndReady => RoomsEnabled;
    public bool ReadyForSendRpc => ConnectedAndReady;
    public RoomPlayer? Player => Room?.Self ?? (RoomsEnabled ? _self : null);
    public int PlayerId => Player?.Id ?? -1;
    public IReadOnlyList<RoomPlayer> Players => Room is { } room ? [room.Self, .. room.Others] : [];
    public IReadOnlyList<RoomPlayer> OtherPlayers => Room?.Others ?? [];
    public int PlayerCount => Players.Count;

    /// <summary>0 is the local player. Null beyond the last of the others.</summary>
    public RoomPlayer? GetCommPlayer(int playerIndex) => playerIndex == 0 ? Player : OtherPlayers.ElementAtOrDefault(playerIndex - 1);

    /// <summary>Whether every player in the room has set this value.</summary>
    public bool IsPlayerSynchronized(string compKey, int compValue) =>
        Players.All(player => player.Properties.GetValueOrDefault(compKey) is int value && value == compValue);

    /// <summary>
    /// Recreates, under its old name, a room that the service lost in a restart, and restores the properties that
    /// this player still remembers and nobody has set since.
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

    /// <summary>Sent in any case; only the room's own state shows whether the change was accepted.</summary>
    public bool SetRoomCustomProperty(string key, object? value, object? expectedValue)
    {
        Room?.Set(key, Stored(value), Stored(expectedValue));
        return InRoom;
    }

    /// <summary>False: the property is kept, but nobody is there yet to see it.</summary>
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

    /// <summary>Other programs write properties, too: a value of an unexpected type counts as missing.</summary>
    internal static T Read<T>(IReadOnlyDictionary<string, object>? properties, string key, T defaultValue) => properties?.GetValueOrDefault(key) switch
    {
        T value => value,
        int number when typeof(T).IsEnum => (T)Enum.ToObject(typeof(T), number),
        _ => defaultValue,
    };
}
