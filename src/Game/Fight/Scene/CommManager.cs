namespace Plinth.Networking;

/// <summary>The game's connection to the online-rooms service. One request at a time; its outcome shows in the flags.</summary>
public sealed partial class CommManager : Component
{
    public bool IsDuringRequest => NotBuilt.Answer(false);
    public bool Connected => NotBuilt.Answer(false);
    public bool ConnectedToMaster => NotBuilt.Answer(false);
    public bool InLobby => NotBuilt.Answer(false);
    public bool AutoJoinLobby => NotBuilt.Answer(false);
    public bool IsMasterClient => NotBuilt.Answer(true);

    public bool Connect(bool autoJoinLobby, bool autoSyncScene) => NotBuilt.Answer(false);
    public bool Disconnect() => NotBuilt.Answer(false);
    public bool Reconnect(bool autoJoinLobby, bool autoSyncScene) => NotBuilt.Answer(false);
    public bool CreateRoom(string roomName, RoomOptions options, TypedLobby? lobby) => NotBuilt.Answer(false);
    public bool JoinRoom(string roomName) => NotBuilt.Answer(false);
    public bool JoinOrCreateRoom(string roomName, RoomOptions options, TypedLobby? lobby) => NotBuilt.Answer(false);
    public bool ReJoinRoom(string roomName) => NotBuilt.Answer(false);
    public bool LeaveRoom(bool removeAllCustomProperties, bool becomeInactive) => NotBuilt.Answer(false);
    public void RemovePlayerCustomProperties(string[]? keys = null) => NotBuilt.Answer();
}

/// <summary>What a room is made with.</summary>
public sealed class RoomOptions
{
    public byte MaxPlayers;
    /// <summary>Milliseconds that a left player's place and an empty room are kept.</summary>
    public int PlayerTtl, EmptyRoomTtl;
    public Dictionary<string, object> Properties = [];
    /// <summary>Names of the properties that the lobby shows.</summary>
    public string[] LobbyProperties = [];
}

public sealed class TypedLobby
{
    public string Name = "";
    public int Kind;
}
