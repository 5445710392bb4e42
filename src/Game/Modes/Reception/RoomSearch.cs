using Client.Scenes.Fight;
using Client.Scenes.Parcels;
using Plinth.Networking;

namespace Client.Scenes.Menus;

/// <summary>The way from a table's name to the table. Used by the fight tab and by invitations.</summary>
public static class RoomSearch
{
    /// <summary>The dialog that there is no line to the rooms.</summary>
    public const string NoService = "FIGHTRECEPTION_ROOMS-NETWORK_CONNECTION_FAILED";

    /// <summary>Seconds for the way to the lobby; then the player is told.</summary>
    private const float Patience = 10;

    /// <summary>Goes to the lobby. Ends there, or when there is no hope for it.</summary>
    public static IEnumerator CoStateJoinLoby(StateStack s)
    {
        var rooms = Director.CommManager!;
        SystemUI.SetConnectingEnabled(true);
        for (var began = Clock.SinceStart; !rooms.InLobby && Clock.SinceStart - began < Patience;)
        {
            if (rooms.Connected) SharedStateDelegates.PushStateDisconnectFromRooms(s);
            else SharedStateDelegates.PushStateConnectToRooms(s, removeProperties: false, autoJoinLobby: true);
            yield return null;
            if (!rooms.InLobby) yield return SharedCoroutines.WaitForRealSeconds(0.1f);
        }

        SystemUI.SetConnectingEnabled(false);
    }

    /// <summary>The dialog that tells why one can't; null: the way is free.</summary>
    /// <param name="rooms">In the lobby, if there is a way to it.</param>
    /// <param name="name">The room's whole name.</param>
    /// <param name="sitsDown">Or only watches.</param>
    public static string? WhyNot(CommManager rooms, string name, bool sitsDown)
    {
        if (!rooms.InLobby) return NoService;
        if (rooms.Rooms?.FirstOrDefault(room => room.Name == name) is not { Properties: var shown }) return "FRIENDFIGHT_NOT_FOUND_ROOM";
        if (!sitsDown)
            return RoomFightUtil.GetCustomProperty<long[]>(shown, MenuDefines.RoomPropSpectatorUserIds, []).Length < MenuDefines.MaxSpectatorCountInRoom
                ? null
                : "FRIENDFIGHT_JOIN_FAILED_BYFULL";
        if (RoomFightUtil.GetCustomProperty(shown, FightDefines.RoomPropSync, 0) != (int)FightSyncId.Default) return "FRIENDFIGHT_JOIN_FAILED_BYFIGHTING";
        return shown.ContainsKey(MenuDefines.RoomPropPlayerData1) && shown.ContainsKey(MenuDefines.RoomPropPlayerData2) ? "FRIENDFIGHT_ENTRY_FAILED" : null;
    }

    /// <summary>Goes to the table. An empty name is a new one.</summary>
    public static void Go(StateStack s, string name, bool sitsDown)
    {
        GameData.SetIsEntry(sitsDown);
        if (name == "") GameData.ResetJoinRoomName();
        else GameData.SetJoinRoomName(name);
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.FightReception, new(new RetryFightParcel(FightType.Friend, 0, false)));
    }
}
