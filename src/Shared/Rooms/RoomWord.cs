namespace Sixfold.Shared.Rooms;

/// <summary>What clients and the rooms service say to each other. Each message is a word and its values, in the order given here.</summary>
public enum RoomWord : byte
{
    /// <summary>Game session, whether the lobby is wanted, the player's own properties.</summary>
    Hello = 1,
    /// <summary>Name (empty: the service gives one), most players, properties, names of those that the lobby shows, lobby.</summary>
    Create,
    Join,
    /// <summary>Like <see cref="Create"/>.</summary>
    JoinOrCreate,
    /// <summary>Lobby, filter, most players.</summary>
    JoinAny,
    Leave,
    /// <summary>For how many seconds the place is kept if the line breaks.</summary>
    Keep,
    /// <summary>Key, value.</summary>
    SetRoom,
    /// <summary>Key, value, expected value; null: not set.</summary>
    SwapRoom,
    /// <summary>Properties; null removes one.</summary>
    SetOwn,
    /// <summary>Name, bytes.</summary>
    Call,
    /// <summary>A sign of life, answered by the same.</summary>
    Sign,

    /// <summary>Whether it's in the lobby.</summary>
    Welcome = 64,
    /// <summary>For each room of the lobby: name, players, most players, shown properties.</summary>
    Rooms,
    /// <summary>The room's name, the player's own number, the room's properties; then for each member: number, whether away, properties.</summary>
    Joined,
    /// <summary>Code, reason.</summary>
    Refused,
    Left,
    /// <summary>Number, <see cref="Presence"/>, all properties.</summary>
    Member,
    /// <summary>Writer's number, key, value, whether only the service decided it.</summary>
    RoomSet,
    /// <summary>Number, changed properties.</summary>
    MemberSet,
    /// <summary>Caller's number, name, bytes.</summary>
    Called,
}

public enum Presence { Here, Away, Gone }

/// <summary>Why a room can't be entered or made.</summary>
public static class RoomRefusal
{
    public const short Exists = 32766, Full = 32765, Closed = 32764, NoMatch = 32760, Unknown = 32758;
}
