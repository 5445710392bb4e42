using Sixfold.Shared.Rooms;

namespace Plinth.Networking;

/// <summary>
/// A room of the service, whose order of writes holds for everybody.
/// This client's own writes can be read back at once; until their echo arrives, other players' values for the same key wait.
/// </summary>
internal sealed class OnlineRoom : IRoom
{
    private readonly RoomsLine _line;
    private readonly List<RoomPlayer> _others = [];
    private readonly Dictionary<string, object> _properties = [];
    private readonly Dictionary<string, int> _echoes = [];

    public OnlineRoom(RoomsLine line, RoomPlayer self, RoomMessage joined)
    {
        (_line, Self, Name, self.Id) = (line, self, joined.At<string>(0), joined.At<int>(1));
        foreach (var (key, value) in joined.At<Dictionary<string, object?>>(2)) _properties[key] = value!;
        foreach (var member in joined.At<object?[]>(3).OfType<object?[]>())
            if (member is [int id, bool isAway, Dictionary<string, object?> properties] && id != self.Id) Seat(id, isAway, properties);
    }

    public event Action<int, string, byte[]>? Called;

    public string Name { get; }
    public RoomPlayer Self { get; }
    public IReadOnlyList<RoomPlayer> Others => _others;
    public IReadOnlyDictionary<string, object> Properties => _properties;

    public void Set(string key, object? value)
    {
        _echoes[key] = _echoes.GetValueOrDefault(key) + 1;
        Put(_properties, key, value);
        _line.Send(RoomWord.SetRoom, key, value);
    }

    /// <summary>Only the service decides whether the property still has that value.</summary>
    public void Set(string key, object? value, object? expected) => _line.Send(RoomWord.SwapRoom, key, value, expected);
    public void SetOwn(string key, object? value) => _line.Send(RoomWord.SetOwn, new Dictionary<string, object?> { [key] = value });
    public void Call(string name, byte[] bytes) => _line.Send(RoomWord.Call, name, bytes);

    public void HearCall(RoomMessage message) => Called?.Invoke(message.At<int>(0), message.At<string>(1), message.At<byte[]>(2));

    public RoomPlayer? Find(int id) => id == Self.Id ? Self : _others.Find(player => player.Id == id);

    /// <summary>Somebody has joined, left or lost the connection.</summary>
    public (RoomPlayer Player, Presence Presence) HearMember(RoomMessage message)
    {
        var (id, presence) = (message.At<int>(0), (Presence)message.At<int>(1));
        var player = Seat(id, presence != Presence.Here, message.At<Dictionary<string, object?>>(2));
        if (presence == Presence.Gone) _others.Remove(player);
        return (player, presence);
    }

    public string HearProperty(RoomMessage message)
    {
        var (writer, key, value) = (message.At<int>(0), message.At<string>(1), message.Value(2));
        if (writer == Self.Id && !message.At<bool>(3) && _echoes.GetValueOrDefault(key) > 0) _echoes[key]--;
        if (_echoes.GetValueOrDefault(key) == 0) Put(_properties, key, value);
        return key;
    }

    private RoomPlayer Seat(int id, bool isAway, Dictionary<string, object?> properties)
    {
        var player = _others.Find(player => player.Id == id);
        if (player == null) _others.Add(player = new(id));
        player.IsInactive = isAway;
        player.Properties.Clear();
        player.Apply(properties);
        return player;
    }

    private static void Put(Dictionary<string, object> into, string key, object? value)
    {
        if (value == null) into.Remove(key);
        else into[key] = value;
    }
}
