using Plinth.Networking;

namespace Plinth.Process;

/// <summary>Connections to online rooms. None answers anything: read the flags of <see cref="CommManager"/> afterwards.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateConnectToRooms(StateStack s, bool removeProperties, bool autoJoinLobby) => NotBuilt.Answer();
    public static void PushStateDisconnectFromRooms(StateStack s) => NotBuilt.Answer();
    public static void PushStateReconnectToRooms(StateStack s) => NotBuilt.Answer();
    public static void PushStateCreateRoomsRoom(StateStack s, string roomName, RoomOptions options, TypedLobby? lobby) => NotBuilt.Answer();
    public static void PushStateCreateRoomsRoom(StateStack s, string roomName, string displayName, string description, int maxPlayers, TypedLobby? lobby) => NotBuilt.Answer();
    public static void PushStateJoinRoomsRoom(StateStack s, string name) => NotBuilt.Answer();
    public static void PushStateReJoinRoomsRoom(StateStack s, string name) => NotBuilt.Answer();
    public static void PushStateJoinOrCreateRoomsRoom(StateStack s, string name, RoomOptions options) => NotBuilt.Answer();
    public static void PushStateLeaveRoomsRoom(StateStack s, bool becomeInactive) => NotBuilt.Answer();
}
