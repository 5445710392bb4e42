using Sixfold.Shared.Rooms;

namespace Sixfold.LocalServer.Rooms;

/// <summary>Making, finding, entering and leaving rooms. A room lives as long as somebody has a place in it.</summary>
internal sealed partial class RoomsService
{
    private void Create(Visitor visitor, RoomMessage message)
    {
        var name = message.At<string>(0);
        if (name.Length > LongestName) throw new InvalidDataException("too long a name");
        if (name != "" && _rooms.GetValueOrDefault(name) is { } known)
        {
            if (message.Word == RoomWord.Create) Refuse(visitor, RoomRefusal.Exists, "there is such a room");
            else Join(visitor, known);
            return;
        }

        if (name == "") name = $"room-{++_names}";
        var shown = message.At<object?[]>(3).OfType<string>().ToArray();
        var room = new Room(name, message.At<string>(4), Math.Clamp(message.At<int>(1), 0, MostMembers), shown);
        Merge(room.Properties, message.At<Dictionary<string, object?>>(2));
        _rooms[name] = room;
        Join(visitor, room);
    }

    private void JoinAny(Visitor visitor, RoomMessage message)
    {
        var (lobby, filter, size) = (message.At<string>(0), message.At<string>(1), message.At<int>(2));
        var found = _rooms.Values.FirstOrDefault(room => room.Lobby == lobby && !room.IsFull && (size == 0 || room.MaxPlayers == size) && RoomFilter.Fits(filter, room.ShownProperties));
        if (found == null) Refuse(visitor, RoomRefusal.NoMatch, "no room fits");
        else Join(visitor, found);
    }

    private void Join(Visitor visitor, Room? room)
    {
        if (room == null)
        {
            Refuse(visitor, RoomRefusal.Unknown, "there is no such room");
            return;
        }

        var isKnown = room.Seats.Exists(seat => seat.User == visitor.User);
        if (!isKnown && (room.IsFull || room.Seats.Count >= MostMembers))
        {
            Refuse(visitor, RoomRefusal.Full, "the room is full");
            return;
        }

        if (visitor.Room != room) Leave(visitor);
        var seat = room.Sit(visitor);
        var members = room.Seats.Select(object? (s) => new object?[] { s.Number, s.Visitor == null, s.Properties }).ToArray();
        Answer(visitor, RoomWord.Joined, room.Name, seat.Number, room.Properties, members);
        Tell(room, seat, RoomWord.Member, seat.Number, (int)Presence.Here, seat.Properties);
        TellLobby(room);
    }

    private void Leave(Visitor visitor)
    {
        if (SeatOf(visitor) is { } seat) Remove(visitor.Room!, seat);
        visitor.Room = null;
    }

    private void Remove(Room room, Seat seat)
    {
        room.Seats.Remove(seat);
        if (room.Seats.Count == 0) _rooms.Remove(room.Name);
        Tell(room, null, RoomWord.Member, seat.Number, (int)Presence.Gone, seat.Properties);
        TellLobby(room);
    }

    private void Refuse(Visitor visitor, short code, string reason) => Answer(visitor, RoomWord.Refused, (int)code, reason);

    /// <summary>Rooms of named lobbies are found by filters alone.</summary>
    private void TellLobby(Room changed)
    {
        if (changed.Lobby != "") return;
        foreach (var visitor in _visitors.Values.Where(v => v.IsInLobby && v.Room == null)) TellRooms(visitor);
    }

    private void TellRooms(Visitor visitor) =>
        Answer(visitor, RoomWord.Rooms, [.. _rooms.Values.Where(room => room.Lobby == "").Select(room => new object?[] { room.Name, room.Seats.Count, room.MaxPlayers, room.ShownProperties })]);
}
