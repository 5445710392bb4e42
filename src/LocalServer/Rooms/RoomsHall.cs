using System.Collections.Concurrent;
using System.Diagnostics;

namespace Sixfold.LocalServer.Rooms;

/// <summary>
/// The rooms service for lines of any kind, one message at a time. It needs no timer of its own:
/// the regular signs of life of everybody there keep it going.
/// </summary>
public sealed class RoomsHall
{
    private readonly Lock _lock = new();
    private readonly Dictionary<int, Action<byte[]?>> _lines = [];
    private readonly ConcurrentQueue<(long User, bool HasWon, bool HasGivenUp)> _ends = new();
    private readonly RoomsService _service;
    private readonly Func<double> _seconds;

    /// <param name="userOf">The player of a game session; 0: nobody.</param>
    /// <param name="seconds">A clock that nobody moves.</param>
    public RoomsHall(Func<string, long> userOf, Func<double> seconds)
    {
        _seconds = seconds;
        _service = new(userOf) { Send = Deliver };
    }

    /// <summary>Seconds of this machine, for servers that other processes talk to.</summary>
    public static double MachineSeconds => Stopwatch.GetElapsedTime(0).TotalSeconds;

    /// <summary>Called after each message with the players who are waiting alone for any opponent, and those who are missed in their fights.</summary>
    internal Action<IEnumerable<long>, IEnumerable<long>>? Moved { get; init; }

    public int Lines
    {
        get
        {
            lock (_lock) return _lines.Count;
        }
    }

    /// <summary>Whether two players are in the same room. Never waits for the rooms: the caller may hold the server, for which they sometimes wait.</summary>
    internal bool AreTogether(long one, long other) => one != other && SeatOf(one) is { } seat && seat.Room == SeatOf(other)?.Room;

    /// <summary>Whether the player is in this room. Like <see cref="AreTogether"/>, this never waits.</summary>
    internal bool IsIn(long user, string room) => SeatOf(user)?.Room.Name == room;

    /// <summary>The players in this room. Like <see cref="AreTogether"/>, this never waits.</summary>
    internal IEnumerable<long> PlayersIn(string room) => _service.Seats.Where(one => one.Value.Room.Name == room).Select(one => one.Key);

    /// <summary>The others in the player's room. Like <see cref="AreTogether"/>, this never waits.</summary>
    internal long[] CompanyOf(long user) =>
        SeatOf(user) is { } seat ? [.. PlayersIn(seat.Room.Name).Where(one => one != user)] : [];

    /// <summary>Whether the player is there and hasn't reported a defeat. Like <see cref="AreTogether"/>, this never waits.</summary>
    internal bool HoldsOut(long user) => SeatOf(user) is { Visitor: not null, HasLost: false };

    /// <summary>
    /// Reports how a player's fight ended, as the game's server knows it. The player's line to the rooms may be broken while the opponent still waits:
    /// the next message passes it on. The caller may hold the server, for which the rooms sometimes wait.
    /// </summary>
    public void Conclude(long user, bool hasWon, bool hasGivenUp = false) => _ends.Enqueue((user, hasWon, hasGivenUp));

    /// <summary>Opens a line. <paramref name="receive"/> gets its messages in order, from any thread, and must not wait; null: the line has ended.</summary>
    /// <returns>Sends a message; null ends the line.</returns>
    public Action<byte[]?> Open(Action<byte[]?> receive)
    {
        int line;
        lock (_lock)
        {
            line = _service.Open(_seconds());
            _lines[line] = receive;
        }

        return bytes =>
        {
            lock (_lock)
            {
                if (!_lines.ContainsKey(line)) return;
                if (bytes != null) _service.Receive(line, bytes, _seconds());
                else
                {
                    _lines.Remove(line);
                    _service.Close(line, _seconds());
                }

                while (_ends.TryDequeue(out var end)) _service.Conclude(end.User, end.HasWon, end.HasGivenUp);
                Moved?.Invoke(_service.Alone, _service.Missed);
            }
        };
    }

    private Seat? SeatOf(long user) => _service.Seats.GetValueOrDefault(user);

    private void Deliver(int line, byte[]? message)
    {
        if (!_lines.TryGetValue(line, out var receive)) return;
        if (message == null) _lines.Remove(line);
        receive(message);
    }
}
