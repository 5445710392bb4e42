namespace Sixfold.LocalServer.Rooms;

/// <summary>Somebody's line to the service.</summary>
internal sealed class Visitor(int line, double now)
{
    public int Line => line;
    /// <summary>0 until he has said who he is.</summary>
    public long User;
    public bool IsInLobby;
    public double HeardAt = now, KeepSeconds;
    /// <summary>They go along into each room.</summary>
    public Dictionary<string, object?> Properties = [];
    public Room? Room;
}

/// <summary>A place in a room. It may be kept for one whose line broke.</summary>
internal sealed class Seat(int number, Visitor visitor)
{
    public int Number => number;
    public long User { get; } = visitor.User;
    public Visitor? Visitor = visitor;
    public Dictionary<string, object?> Properties = visitor.Properties;
    public double KeptUntil;
}

internal sealed class Room(string name, string lobby, int maxPlayers, string[] shown)
{
    private int _numbers;

    public string Name => name;
    public string Lobby => lobby;
    /// <summary>0: as many as want to.</summary>
    public int MaxPlayers => maxPlayers;
    public Dictionary<string, object?> Properties { get; init; } = [];
    public List<Seat> Seats { get; } = [];

    public bool IsFull => maxPlayers > 0 && Seats.Count >= maxPlayers;
    public bool Shows(string key) => Array.IndexOf(shown, key) >= 0;
    public Dictionary<string, object?> ShownProperties => Properties.Where(p => Shows(p.Key)).ToDictionary();

    /// <summary>Whoever had a place gets it back, with his number.</summary>
    public Seat Sit(Visitor visitor)
    {
        var seat = Seats.Find(seat => seat.User == visitor.User);
        if (seat == null) Seats.Add(seat = new(++_numbers, visitor));
        (seat.Visitor, seat.Properties, visitor.Room) = (visitor, visitor.Properties, this);
        return seat;
    }
}
