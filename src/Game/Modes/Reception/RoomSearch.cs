using Client.Scenes.Fight;
using Client.Scenes.Parcels;
using Plinth.Networking;

namespace Client.Scenes.Menus;

/// <summary>The way from a table's name to the table. Used by the fight tab and by invitations.</summary>
public static class RoomSearch
{
    /// <summary>The dialog that says there is no connection to the rooms.</summary>
    public const string NoService = "FIGHTRECEPTION_ROOMS-NETWORK_CONNECTION_FAILED";

    /// <summary>How many seconds joining the lobby may take before the player gets a message.</summary>
    private const float Patience = 10;

    /// <summary>Joins the lobby. Also ends, without it, after too long a wait.</summary>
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

    /// <summary>The dialog that says why the player can't join; null: the player can.</summary>
    /// <param name="rooms">Already in the lobby, if it can be reached.</param>
    /// <param name="name">The room's full name.</param>
    /// <param name="sitsDown">False: the player only wants to watch.</param>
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

    /// <summary>Goes to the table. An empty name opens a new one.</summary>
    public static void Go(StateStack s, string name, bool sitsDown)
    {
        GameData.SetIsEntry(sitsDown);
        if (name == "") GameData.ResetJoinRoomName();
        else GameData.SetJoinRoomName(name);
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.FightReception, new(new RetryFightParcel(FightType.Friend, 0, false)));
    }
}
