using Plinth.Networking;

namespace Plinth.Process;

/// <summary>
/// Connections to online rooms. Each makes one request and waits until it is answered, but returns nothing:
/// read the flags of <see cref="CommManager"/> afterwards.
/// </summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateConnectToRooms(StateStack s, bool removeProperties, bool autoJoinLobby) =>
        s.Push(CoStateConnectToRooms(removeProperties, autoJoinLobby));
    public static void PushStateDisconnectFromRooms(StateStack s) => s.Push(CoStateDisconnectFromRooms());
    public static void PushStateReconnectToRooms(StateStack s) => s.Push(CoStateReconnectToRooms());
    public static void PushStateCreateRoomsRoom(StateStack s, string roomName, RoomOptions options, TypedLobby? lobby) =>
        s.Push(Request(_ => true, c => c.CreateRoom(roomName, options, lobby)));

    public static void PushStateCreateRoomsRoom(StateStack s, string roomName, string displayName, string description, int maxPlayers, TypedLobby? lobby) =>
        PushStateCreateRoomsRoom(s, roomName, new()
        {
            MaxPlayers = (byte)maxPlayers,
            Properties = { ["name"] = displayName, ["desc"] = description },
            LobbyProperties = ["name", "desc"],
        }, lobby);

    public static void PushStateJoinRoomsRoom(StateStack s, string name) => s.Push(Request(CanJoin, c => c.JoinRoom(name)));
    public static void PushStateReJoinRoomsRoom(StateStack s, string name) => s.Push(Request(CanJoin, c => c.ReJoinRoom(name)));
    public static void PushStateJoinOrCreateRoomsRoom(StateStack s, string name, RoomOptions options) =>
        s.Push(Request(c => !c.InRoom, c => c.JoinOrCreateRoom(name, options, null)));
    public static void PushStateLeaveRoomsRoom(StateStack s, bool becomeInactive) => s.Push(CoStateLeaveRoomsRoom(becomeInactive));

    /// <summary>Without a connection every client counts as the master, which joins nothing.</summary>
    private static bool CanJoin(CommManager c) => !c.IsMasterClient && !c.InRoom;

    private static IEnumerator Request(Func<CommManager, bool> needed, Func<CommManager, bool> ask)
    {
        var c = Director.CommManager!;
        if (!needed(c)) yield break;
        ask(c);
        while (c.IsDuringRequest) yield return null;
    }

    /// <summary>Keeps waiting while it is connected but hasn't reached the lobby, or the master server, yet.</summary>
    private static IEnumerator CoStateConnectToRooms(bool removeProperties, bool autoJoinLobby)
    {
        var c = Director.CommManager!;
        if (c.Connected) yield break;
        if (removeProperties) c.RemovePlayerCustomProperties();
        c.Connect(autoJoinLobby, false);
        while ((c.IsDuringRequest || c.Connected) && !Reached(c, autoJoinLobby)) yield return null;
    }

    private static IEnumerator CoStateReconnectToRooms()
    {
        var c = Director.CommManager!;
        if (c.Connected || !c.Reconnect(true, false)) yield break;
        while (c.IsDuringRequest && !Reached(c, c.AutoJoinLobby)) yield return null;
    }

    private static IEnumerator CoStateDisconnectFromRooms() => Request(c => c.Connected, c => c.Disconnect());

    private static IEnumerator CoStateLeaveRoomsRoom(bool becomeInactive)
    {
        var c = Director.CommManager!;
        if (c.InRoom) yield return Request(_ => true, _ => c.LeaveRoom(true, becomeInactive));
        else c.RemovePlayerCustomProperties();
    }

    private static bool Reached(CommManager c, bool lobby) => lobby ? c.InLobby : c.ConnectedToMaster;
}
