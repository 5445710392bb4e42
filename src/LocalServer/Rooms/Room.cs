using Sixfold.Shared.Rooms;

namespace Sixfold.LocalServer.Rooms;

/// <summary>A client's line to the service.</summary>
internal sealed class Visitor(int line, double now)
{
    public int Line => line;
    /// <summary>The visitor's account; 0 until the first message.</summary>
    public long User;
    public bool IsInLobby;
    public double HeardAt = now, KeepSeconds;
    /// <summary>The visitor's own properties, which are carried along into each room.</summary>
    public Dictionary<string, object?> Properties = [];
    public Room? Room;
    public readonly Talk Talk = new(now);
}

/// <summary>A place in a room. It may be kept for a player whose line broke.</summary>
internal sealed class Seat(int number, Room room, Visitor visitor)
{
    public int Number => number;
    public Room Room => room;
    public long User { get; } = visitor.User;
    public Visitor? Visitor = visitor;
    public Dictionary<string, object?> Properties = visitor.Properties;
    public double KeptUntil;
    /// <summary>The player's own client has reported here that the fight is lost.</summary>
    public bool HasLost;
}

internal sealed class Room(string name, string lobby, int maxPlayers, string[] shown)
{
    private const int Places = 2;

    private readonly List<long> _fighters = [];
    private readonly Dictionary<string, object?> _properties = [];
    private readonly Dictionary<string, long> _writers = [];
    private int _numbers;

    public string Name => name;
    public string Lobby => lobby;
    /// <summary>The most players in the room; 0: no limit of its own.</summary>
    public int MaxPlayers => maxPlayers;
    public IReadOnlyDictionary<string, object?> Properties => _properties;
    public List<Seat> Seats { get; } = [];

    /// <summary>The fight has begun. From then on the places are taken for good: a room sees one fight.</summary>
    public bool HasBegun => _properties.GetValueOrDefault(FightRoom.Sync) is int and > 0;
    public bool HasEnded => _properties.GetValueOrDefault(FightRoom.Sync) is FightRoom.EndOfGame;
    public bool Shows(string key) => Array.IndexOf(shown, key) >= 0;
    public Dictionary<string, object?> ShownProperties => _properties.Where(p => Shows(p.Key)).ToDictionary(p => p.Key, p => Limits.Shown(p.Value));

    /// <summary>Those of the players for whom the places are reserved who aren't here.</summary>
    public IEnumerable<long> Missed => Owners?.Where(owner => !Seats.Exists(seat => seat.User == owner)) ?? [];

    private long[]? Owners => _properties.GetValueOrDefault(FightRoom.Fighters) as long[];

    /// <summary>Whether a player may come in. One who has a place always may. A place reserved for a certain player is closed to everybody else.</summary>
    public bool Admits(long user) =>
        Seats.Exists(seat => seat.User == user)
        || Seats.Count < Limits.MostMembers && (maxPlayers == 0 || (Owners?.Contains(user) ?? Seats.Count < maxPlayers));

    /// <summary>Gives a player a place. One who had a place gets it back, with the same number.</summary>
    public Seat Sit(Visitor visitor, Dictionary<string, object?> properties)
    {
        var seat = Seats.Find(seat => seat.User == visitor.User);
        if (seat == null) Seats.Add(seat = new(++_numbers, this, visitor));
        (seat.Visitor, seat.Properties, visitor.Room) = (visitor, visitor.Properties, this);
        foreach (var (key, value) in properties) Put(seat, key, value);
        HearRole(seat);
        return seat;
    }

    /// <summary>Whether a finished fight still awaits this player, who may have missed its end.</summary>
    public bool AwaitsAfterwards(long user) => _fighters.Contains(user) || Owners?.Contains(user) == true;

    /// <summary>Forgets everything about a finished fight but its end.</summary>
    public void KeepEnd()
    {
        foreach (var key in _properties.Keys.Except(FightRoom.End).ToArray()) _properties.Remove(key);
    }

    /// <summary>Whether this is one of the two who fight here. Once the fight has begun, nobody else can be.</summary>
    public bool IsFighter(Seat seat) => _fighters.Contains(seat.User);

    /// <summary>Notes whether a player wants to fight: the first two do, unless the room was made for certain players.</summary>
    public void HearRole(Seat seat)
    {
        var (wants, does) = (seat.Properties.GetValueOrDefault(FightRoom.Role) is FightRoom.Fights, IsFighter(seat));
        if (wants && !does && _fighters.Count < Places && Owners?.Contains(seat.User) != false) _fighters.Add(seat.User);
        else if (!wants && does && !HasBegun) _fighters.Remove(seat.User);
    }

    public void Remove(Seat seat)
    {
        Seats.Remove(seat);
        if (!HasBegun) _fighters.Remove(seat.User);
    }

    /// <summary>The room's properties that this player was the last to set.</summary>
    public IEnumerable<KeyValuePair<string, object?>> WrittenBy(Seat writer) => _properties.Where(p => _writers.GetValueOrDefault(p.Key) == writer.User);

    public void Put(Seat writer, string key, object? value)
    {
        _writers[key] = writer.User;
        if (key is FightRoom.FirstPlayerJudge or FightRoom.SecondPlayerJudge) writer.HasLost = value is 0;
        if (value != null) _properties[key] = value;
        else if (_properties.Remove(key)) _writers.Remove(key);
    }
}
