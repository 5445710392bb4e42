using Sixfold.Shared.Rooms;

namespace Sixfold.LocalServer.Rooms;

/// <summary>Making, finding, entering and leaving rooms. A room lives as long as somebody has a place in it.</summary>
internal sealed partial class RoomsService
{
    private void Create(Visitor visitor, RoomMessage message)
    {
        var name = message.At<string>(0);
        if (name.Length > Limits.LongestName) throw new InvalidDataException("too long a name");
        if (name != "" && _rooms.GetValueOrDefault(name) is { } known)
        {
            if (message.Word == RoomWord.Create) Refuse(visitor, RoomRefusal.Exists, "there is such a room");
            else Join(visitor, known);
            return;
        }

        // Nobody can guess such a name, and a restarted service won't use it again: fights return to their rooms by name.
        if (name == "") name = Guid.NewGuid().ToString("N");
        var (lobby, shown, properties) =
            (message.At<string>(4), message.At<object?[]>(3).OfType<string>().ToArray(), message.At<Dictionary<string, object?>>(2));
        if (lobby.Length > Limits.LongestName || shown.Length > Limits.MostShown) throw new InvalidDataException("too much for the lobby");
        Limits.Check([], properties, Limits.OtherBytes);
        _closed.Remove(name);
        _rooms[name] = new(name, lobby, Math.Clamp(message.At<int>(1), 0, Limits.MostMembers), shown);
        Join(visitor, _rooms[name], properties);
    }

    private void JoinAny(Visitor visitor, RoomMessage message)
    {
        var (lobby, filter, size) = (message.At<string>(0), message.At<string>(1), message.At<int>(2));
        if (filter.Length > Limits.LongestFilter) throw new InvalidDataException("too long a filter");
        var found = _rooms.Values.FirstOrDefault(room => room.Lobby == lobby && room.Admits(visitor.User)
            && (size == 0 || room.MaxPlayers == size) && RoomFilter.Fits(filter, room.ShownProperties));
        if (found == null) Refuse(visitor, RoomRefusal.NoMatch, "no room fits");
        else Join(visitor, found);
    }

    /// <param name="visitor">The visitor who comes in.</param>
    /// <param name="room">The room.</param>
    /// <param name="first">The properties that a new room is made with.</param>
    private void Join(Visitor visitor, Room room, Dictionary<string, object?>? first = null)
    {
        if (!room.Admits(visitor.User))
        {
            Refuse(visitor, RoomRefusal.Full, "the room is full");
            return;
        }

        if (visitor.Room != room) Leave(visitor);
        var seat = Seats[visitor.User] = room.Sit(visitor, first ?? []);
        var members = room.Seats.Select(object? (s) => new object?[] { s.Number, s.Visitor == null, Seen(room, s, s.Properties) }).ToArray();
        Answer(visitor, RoomWord.Joined, room.Name, seat.Number, room.Properties, members);
        Tell(room, seat, RoomWord.Member, seat.Number, (int)Presence.Here, Seen(room, seat, seat.Properties));
        TellLobby(room);
    }

    private void Leave(Visitor visitor)
    {
        if (SeatOf(visitor) is { } seat) Remove(visitor.Room!, seat);
        visitor.Room = null;
    }

    private void Remove(Room room, Seat seat)
    {
        var known = Seen(room, seat, seat.Properties);
        // Frees the leaver's seat at a friends' table. Those who remain as spectators couldn't do it.
        if (!room.HasBegun)
        {
            var seats = room.WrittenBy(seat).Where(p => p.Key is FightRoom.FirstSeat or FightRoom.SecondSeat);
            foreach (var (key, _) in seats.ToArray()) Write(room, seat, key, null, isSwap: true);
        }

        room.Remove(seat);
        Seats.TryRemove(new(seat.User, seat));
        if (room.Seats.Count == 0) Close(room);
        Tell(room, null, RoomWord.Member, seat.Number, (int)Presence.Gone, known);
        TellLobby(room);
    }

    private void JoinNamed(Visitor visitor, string name)
    {
        if (_rooms.GetValueOrDefault(name) is { } room) Join(visitor, room);
        else if (!_closed.TryGetValue(name, out var ended)) Refuse(visitor, RoomRefusal.Unknown, "there is no such room");
        else if (ended?.AwaitsAfterwards(visitor.User) != true) Refuse(visitor, RoomRefusal.Closed, "the room is closed");
        else
        {
            _closed.Remove(name);
            Join(visitor, _rooms[name] = ended);
        }
    }

    /// <summary>
    /// Closes a room. A player who comes later learns that it is over: only rooms that the service doesn't know may be made again.
    /// A fighter who missed the end of the fight can still learn who won.
    /// </summary>
    private void Close(Room room)
    {
        _rooms.Remove(room.Name);
        if (_closed.Count >= MostClosed) _closed.Clear();
        if (room.HasEnded) room.KeepEnd();
        _closed[room.Name] = room.HasEnded ? room : null;
    }

    /// <summary>The properties that others see. A player who wants to fight but has no place is shown as a spectator.</summary>
    private static Dictionary<string, object?> Seen(Room room, Seat seat, Dictionary<string, object?> properties) =>
        properties.GetValueOrDefault(FightRoom.Role) is FightRoom.Fights && !room.IsFighter(seat)
            ? new(properties) { [FightRoom.Role] = FightRoom.Watches }
            : properties;

    private void Refuse(Visitor visitor, short code, string reason) => Answer(visitor, RoomWord.Refused, (int)code, reason);

    /// <summary>Reports a change to the lobby, several in quick succession at once. Rooms of named lobbies aren't listed, only found by filters.</summary>
    private void TellLobby(Room changed)
    {
        _isLobbyOld |= changed.Lobby == "";
        TellLobby();
    }

    private void TellLobby()
    {
        if (!_isLobbyOld || _now - _toldLobbyAt < LobbySeconds) return;
        (_isLobbyOld, _toldLobbyAt) = (false, _now);
        byte[]? rooms = null;
        foreach (var visitor in _visitors.Values.Where(v => v.IsInLobby && v.Room == null)) Send(visitor.Line, rooms ??= ListRooms());
    }

    /// <summary>The message for all who are in the lobby.</summary>
    private byte[] ListRooms()
    {
        var rooms = new List<object?>();
        var left = Limits.ListBytes;
        foreach (var room in _rooms.Values.Where(room => room.Lobby == ""))
        {
            object?[] row = [room.Name, room.Seats.Count, room.MaxPlayers, room.ShownProperties];
            left -= RoomMessage.Write(RoomWord.Rooms, row).Length;
            if (left < 0) break;
            rooms.Add(row);
        }

        return RoomMessage.Write(RoomWord.Rooms, [.. rooms]);
    }
}
