using Client.Scenes.Fight;
using Plinth.Networking;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>
/// The properties of a room in which friends fight: two seats, the spectators, and the room in which
/// they all meet again. Outside a room they have their defaults.
/// </summary>
public static class RoomFightUtil
{
    private static readonly string[] Seats = [MenuDefines.RoomPropPlayerData1, MenuDefines.RoomPropPlayerData2];

    private static CommManager Comm => Director.CommManager!;
    private static long MyId => gv.Instance?.My?.Id ?? 0;
    private static int OwnTimer => GameData.GetUseTimerRoom() ? 1 : 0;

    /// <summary>A new table has its clock setting from the start, because its players read it there.</summary>
    public static RoomOptions Options => new()
    {
        Properties = { [MenuDefines.RoomPropUseTimer] = OwnTimer },
        LobbyProperties = Sixfold.Shared.Rooms.FightRoom.OfTable,
    };

    /// <summary>Reads a property of a room in the lobby's list.</summary>
    public static T GetCustomProperty<T>(IReadOnlyDictionary<string, object?> properties, string key, T defaultValue) =>
        properties.GetValueOrDefault(key) is T value ? value : defaultValue;
    /// <summary>Null when the seat is empty.</summary>
    public static SettingData.Player? GetSettingPlayerData(string key) => ReadSeat(Comm.GetRoomCustomProperty<byte[]?>(key, null));

    /// <summary>Reads a player sent by another machine. Null unless the bytes are complete and this client knows the player's cards and rules.</summary>
    public static SettingData.Player? ReadPlayer(byte[] bytes)
    {
        var player = ReadSeat(bytes);
        if (player == null) return null;
        var isKnown = player.DeckItems.Length > 0 && Array.TrueForAll(player.DeckItems, card => GameData.UnitTable?[card.UnitId] != null);
        if (isKnown && player.MaxDamage is >= 1 and <= 8) return player;
        Log.Warn("The other player's deck or rules aren't known here");
        return null;
    }

    /// <summary>The local player's seat, or a free one; null if both are taken by others. A player who had a seat gets it back.</summary>
    public static string? GetOwnSeat()
    {
        long[] users = [.. Seats.Select(key => GetSettingPlayerData(key)?.UserId ?? 0)];
        return users[1] == MyId ? Seats[1] : users[0] == MyId || users[0] == 0 ? Seats[0] : users[1] == 0 ? Seats[1] : null;
    }

    public static string OtherSeat(string key) => key == Seats[0] ? Seats[1] : Seats[0];

    /// <summary>A seat is free for the player, or already theirs.</summary>
    public static bool GetIsEntrable() => Comm.InRoom && GetOwnSeat() != null;

    public static bool GetIsSpectable() =>
        GetSpectatorUserIds() is var ids
        && (ids.Length < MenuDefines.MaxSpectatorCountInRoom || ids.Length == MenuDefines.MaxSpectatorCountInRoom && ids.Contains(MyId));
    public static long[] GetSpectatorUserIds() => Comm.GetRoomCustomProperty<long[]>(MenuDefines.RoomPropSpectatorUserIds, []);

    public static void SetRoomPropSpectatorUserId()
    {
        if (GameData.IsEntry || !Comm.InRoom) return;
        long[] ids = [.. GetSpectatorUserIds().Append(MyId).Distinct()];
        if (ids.Length > MenuDefines.MaxSpectatorCountInRoom) RestoreSpectatorUserIds();
        else SetSpectators(ids);
    }

    public static void RemoveSpectatorUserId(long userId)
    {
        var ids = GetSpectatorUserIds();
        if (ids.Contains(userId)) SetSpectators([.. ids.Where(id => id != userId)]);
    }

    /// <summary>Rewrites the list of spectators from those who are there.</summary>
    public static void RestoreSpectatorUserIds() =>
        SetSpectators([.. Comm.Players.Where(player => GetFightRole(player) == FightRole.Spectator).Select(GetUserId).Where(id => id != 0)]);

    public static void InitSetNextRoomId()
    {
        if (GetNextRoomId() == "")
            Set(MenuDefines.RoomPropNextRoomId, RoomIdConverter.AddEnvironmentRoomName(RoomIdConverter.EncodeChars(RoomIdConverter.Generate())));
    }

    public static string GetNextRoomId() => Comm.GetRoomCustomProperty(MenuDefines.RoomPropNextRoomId, "");

    public static void InitSetRandSeed()
    {
        foreach (var key in Seats.Select(seat => seat + MenuDefines.RoomPropFieldRandSeed))
            if (Comm.GetRoomCustomProperty(key, 0) == 0) Set(key, (int)SettingData.Player.NewSeed());
    }

    public static void TrySetUseTimer()
    {
        if (Comm.GetRoomCustomProperty(MenuDefines.RoomPropUseTimer, -1) < 0) Set(MenuDefines.RoomPropUseTimer, OwnTimer);
    }

    public static bool GetUseTimer() => Comm.GetRoomCustomProperty(MenuDefines.RoomPropUseTimer, 1) == 1;
    public static bool GetIsFighting() => Comm.GetRoomCustomProperty(MenuDefines.RoomPropIsFighting, 0) == 1;
    public static void SetIsFighting() => Set(MenuDefines.RoomPropIsFighting, 1);

    public static void SetFightRole(FightRole role) => Comm.SetPlayerCustomProperty(FightDefines.PlayerPropRole, role);
    public static FightRole GetFightRole(RoomPlayer? player) => Comm.GetPlayerCustomProperty(player, FightDefines.PlayerPropRole, FightRole.None);
    public static void SetMyId() => Comm.SetPlayerCustomProperty(MenuDefines.PlayerPropUserId, MyId);
    public static long GetUserId(RoomPlayer? player) => Comm.GetPlayerCustomProperty(player, MenuDefines.PlayerPropUserId, 0L);
    public static void SetIsBuilding(bool value) => Comm.SetPlayerCustomProperty(MenuDefines.PlayerPropIsBuilding, value);
    public static bool GetIsBuilding(RoomPlayer? player) => Comm.GetPlayerCustomProperty(player, MenuDefines.PlayerPropIsBuilding, false);
    public static RoomPlayer? GetRoomsPlayer(long userId) => Comm.Players.FirstOrDefault(player => GetUserId(player) == userId);

    /// <summary>The deck used last at a friends' table, otherwise the first one.</summary>
    public static gv.UserDeck? GetFirstUserDeck() => gv.GetDeckAtDeckId(GameData.GetLastSelectedDeckId(FightType.Friend));

    public static bool GetHasUserDeck() => GetFirstUserDeck() != null;

    private static void Set(string key, object? value) => Comm.SetRoomCustomProperty(key, value, masterOnly: false);
    private static void SetSpectators(long[] ids) => Set(MenuDefines.RoomPropSpectatorUserIds, ids);

    private static SettingData.Player? ReadSeat(byte[]? bytes)
    {
        if (bytes == null) return null;
        try
        {
            return SettingData.Player.FromBytes(bytes);
        }
        catch (Exception e) when (e is InvalidDataException or OverflowException)
        {
            Log.Warn($"The other player can't be read: {e.Message}");
            return null;
        }
    }
}
