using Sixfold.Shared.Rooms;

namespace Client.Scenes.Menus;

/// <summary>What the clients in a friends' room agree on: both read these keys.</summary>
public static partial class MenuDefines
{
    /// <summary>Hours after which an invitation is forgotten.</summary>
    public const int InviteRoomFightDeleteHour = 1;
    public const string RoomIdChars = "0123456789";
    public const int RoomIdCount = 9;
    public const int MaxSpectatorCountInRoom = 6;

    public const string RoomPropNextRoomId = "r.r.01";
    public const string RoomPropIsFighting = "r.r.02";
    public const string RoomPropPlayerData1 = FightRoom.FirstSeat;
    public const string RoomPropPlayerData2 = FightRoom.SecondSeat;
    /// <summary>Suffix of a player's key: the seed of that player's field.</summary>
    public const string RoomPropFieldRandSeed = ".rand";
    public const string RoomPropUseTimer = "r.r.05";
    public const string RoomPropSpectatorUserIds = FightRoom.Watchers;

    // Players have a table of their own, so the same words mean something else there.
    public const string PlayerPropUserId = "r.r.01";
    public const string PlayerPropIsBuilding = "r.r.02";
}
