using System.Collections.Concurrent;
using Sixfold.Shared.Rooms;

namespace Sixfold.LocalServer.Rooms;

/// <summary>
/// Rooms in which players meet. A pure machine: messages and the time go in, messages come out through <see cref="Send"/>; null ends a line.
/// Each request has exactly one answer. A player who sends something unreadable, or too much, loses the line; nobody else notices.
/// </summary>
/// <param name="userOf">The player of a game session; 0: nobody.</param>
internal sealed partial class RoomsService(Func<string, long> userOf)
{
    /// <summary>Seconds of silence after which a line counts as broken. It is then closed, so that its owner notices, too.</summary>
    public const double SilentSeconds = 6;
    private const double LongestKeep = 600, LobbySeconds = 0.25;
    private const int MostClosed = 10_000;

    private readonly SortedDictionary<int, Visitor> _visitors = [];
    private readonly Dictionary<string, Room> _rooms = [];
    /// <summary>Closed rooms by name; a room whose fight was finished is kept with its result.</summary>
    private readonly Dictionary<string, Room?> _closed = [];
    private int _lines;
    private double _now, _toldLobbyAt = double.NegativeInfinity;
    private bool _isLobbyOld;

    public required Action<int, byte[]?> Send { get; init; }

    /// <summary>Each player's latest place. It may be read at any time, from any thread.</summary>
    public ConcurrentDictionary<long, Seat> Seats { get; } = [];

    /// <summary>The players who wait in a room for any opponent.</summary>
    public IEnumerable<long> Alone =>
        _rooms.Values.Where(room => room.Lobby == Lobbies.Opponents && room.Seats is [{ Visitor: not null }]).Select(room => room.Seats[0].User);

    /// <summary>The players who haven't come back yet to a fight whose room was made again.</summary>
    public IEnumerable<long> Missed => _rooms.Values.Where(room => !room.HasEnded).SelectMany(room => room.Missed);

    public int Open(double now)
    {
        Tick(now);
        _visitors.Add(++_lines, new(_lines, now));
        return _lines;
    }

    /// <summary>Closes a line that has broken, or that its owner has closed.</summary>
    public void Close(int line, double now)
    {
        Tick(now);
        if (_visitors.TryGetValue(line, out var visitor)) Lose(visitor);
    }

    public void Receive(int line, byte[] bytes, double now)
    {
        Tick(now);
        if (!_visitors.TryGetValue(line, out var visitor)) return;
        visitor.HeardAt = now;
        try
        {
            if (bytes.Length > Limits.LongestMessage || !visitor.Talk.Allows(bytes.Length, now)) throw new InvalidDataException("too much at once");
            var message = RoomMessage.Read(bytes);
            if ((visitor.User == 0) != (message.Word == RoomWord.Hello)) throw new InvalidDataException("Hello comes first, and once");
            Act(visitor, message);
        }
        catch (InvalidDataException)
        {
            End(visitor);
        }
    }

    /// <summary>Ends silent lines, and places that were kept long enough.</summary>
    public void Tick(double now)
    {
        _now = now;
        foreach (var silent in _visitors.Values.Where(v => now - v.HeardAt > SilentSeconds).ToArray()) End(silent);
        foreach (var room in _rooms.Values.ToArray())
            foreach (var seat in room.Seats.Where(seat => seat.Visitor == null && now >= seat.KeptUntil).ToArray()) Remove(room, seat);
        TellLobby();
    }

    /// <summary>Ends a running fight for a player who may be unable to report it here.</summary>
    public void Conclude(long user, bool hasWon, bool hasGivenUp)
    {
        foreach (var room in _rooms.Values)
        {
            if (room.Seats.Find(seat => seat.User == user) is not { } seat || !room.IsFighter(seat)
                || room.Properties.GetValueOrDefault(FightRoom.Sync) is not (int and > 0 and < FightRoom.EndOfGame))
                continue;
            var judge = seat.Properties.GetValueOrDefault(FightRoom.Preemptive) is 0 ? FightRoom.FirstPlayerJudge : FightRoom.SecondPlayerJudge;
            // The verdict comes first: a client that finds the fight ended looks for it.
            Write(room, seat, judge, hasWon ? 1 : 0, isSwap: true);
            Write(room, seat, FightRoom.Sync, FightRoom.EndOfGame, isSwap: true);
            // The place of a player who has given up isn't kept.
            if (hasGivenUp) seat.KeptUntil = _now;
        }
    }

    private void Act(Visitor visitor, RoomMessage message)
    {
        switch (message.Word)
        {
            case RoomWord.Hello: Greet(visitor, message); break;
            case RoomWord.Create or RoomWord.JoinOrCreate: Create(visitor, message); break;
            case RoomWord.Join: JoinNamed(visitor, message.At<string>(0)); break;
            case RoomWord.JoinAny: JoinAny(visitor, message); break;
            case RoomWord.Leave:
                Leave(visitor);
                visitor.KeepSeconds = 0;
                Answer(visitor, RoomWord.Left);
                break;
            case RoomWord.Keep: visitor.KeepSeconds = Math.Clamp(message.At<int>(0), 0, LongestKeep); break;
            case RoomWord.SetRoom: Set(visitor, message, isSwap: false); break;
            case RoomWord.SwapRoom: Set(visitor, message, isSwap: true); break;
            case RoomWord.SetOwn: SetOwn(visitor, message.At<Dictionary<string, object?>>(0)); break;
            case RoomWord.Call:
                var (name, bytes) = (message.At<string>(0), message.At<byte[]>(1));
                if (SeatOf(visitor) is { } caller) Tell(visitor.Room!, caller, RoomWord.Called, caller.Number, name, bytes);
                break;
            case RoomWord.Sign: Answer(visitor, RoomWord.Sign); break;
            default: throw new InvalidDataException($"{message.Word} isn't for the service");
        }
    }

    private void Greet(Visitor visitor, RoomMessage message)
    {
        visitor.User = userOf(message.At<string>(0));
        if (visitor.User == 0) throw new InvalidDataException("unknown session");
        // A player's new connection ends the old one.
        foreach (var older in _visitors.Values.Where(v => v != visitor && v.User == visitor.User).ToArray()) End(older);
        visitor.IsInLobby = message.At<bool>(1);
        Merge(visitor.Properties, message.At<Dictionary<string, object?>>(2));
        if (visitor.IsInLobby) Send(visitor.Line, ListRooms());
        Answer(visitor, RoomWord.Welcome, visitor.IsInLobby);
    }

    private void Set(Visitor visitor, RoomMessage message, bool isSwap)
    {
        var (key, value) = (message.At<string>(0), message.Value(1));
        if (SeatOf(visitor) is not { } writer || visitor.Room is not { } room) return;
        if (isSwap && !Same(room.Properties.GetValueOrDefault(key), message.Value(2))) return;
        var isFighter = room.IsFighter(writer);
        if (!isFighter && FightRoom.IsFighters(key))
        {
            // The writer's client has already made the change and waits for its echo: this one restores the old value.
            Answer(visitor, RoomWord.RoomSet, writer.Number, key, room.Properties.GetValueOrDefault(key), isSwap);
            return;
        }

        Limits.Check(room.WrittenBy(writer), new Dictionary<string, object?> { [key] = value }, isFighter ? Limits.FighterBytes : Limits.OtherBytes);
        Write(room, writer, key, value, isSwap);
    }

    private void Write(Room room, Seat writer, string key, object? value, bool isSwap)
    {
        room.Put(writer, key, value);
        Tell(room, null, RoomWord.RoomSet, writer.Number, key, value, isSwap);
        if (room.Shows(key)) TellLobby(room);
    }

    private void SetOwn(Visitor visitor, Dictionary<string, object?> changed)
    {
        Merge(visitor.Properties, changed);
        if (SeatOf(visitor) is not { } seat || visitor.Room is not { } room) return;
        if (changed.ContainsKey(FightRoom.Role)) room.HearRole(seat);
        Tell(room, seat, RoomWord.MemberSet, seat.Number, Seen(room, seat, changed));
    }

    private static Seat? SeatOf(Visitor visitor) => visitor.Room?.Seats.Find(seat => seat.Visitor == visitor);

    private static void Merge(Dictionary<string, object?> into, Dictionary<string, object?> changed)
    {
        Limits.Check(into, changed, Limits.OwnBytes);
        foreach (var (key, value) in changed)
            if (value == null) into.Remove(key);
            else into[key] = value;
    }

    private static bool Same(object? a, object? b) => (a, b) switch
    {
        (byte[] x, byte[] y) => x.AsSpan().SequenceEqual(y),
        (long[] x, long[] y) => x.AsSpan().SequenceEqual(y),
        _ => Equals(a, b),
    };

    private void Answer(Visitor visitor, RoomWord word, params object?[] values) => Send(visitor.Line, RoomMessage.Write(word, values));

    private void Tell(Room room, Seat? except, RoomWord word, params object?[] values)
    {
        var message = RoomMessage.Write(word, values);
        foreach (var seat in room.Seats)
            if (seat != except && seat.Visitor is { } member) Send(member.Line, message);
    }

    private void End(Visitor visitor)
    {
        Send(visitor.Line, null);
        Lose(visitor);
    }

    /// <summary>Removes a lost visitor, unless the place was to be kept.</summary>
    private void Lose(Visitor visitor)
    {
        _visitors.Remove(visitor.Line);
        if (SeatOf(visitor) is not { } seat) return;
        if (visitor.KeepSeconds <= 0)
        {
            Remove(visitor.Room!, seat);
            return;
        }

        (seat.Visitor, seat.KeptUntil) = (null, _now + visitor.KeepSeconds);
        Tell(visitor.Room!, null, RoomWord.Member, seat.Number, (int)Presence.Away, Seen(visitor.Room!, seat, seat.Properties));
    }
}
