using Sixfold.Shared.Rooms;

namespace Plinth.Networking;

public enum CommRequestId
{
    None = 0, Connect = 1, Disconnect = 2, JoinLobby = 3, CreateRoom = 4, JoinRoom = 5, JoinOrCreateRoom = 6, LeaveRoom = 7, Reconnect = 8, ReJoinRoom = 9,
}

/// <summary>The game's connection to the online-rooms service. One request at a time; its outcome shows in the flags.</summary>
[ScriptOrder(-1001)]
public sealed partial class CommManager : Component
{
    private CommRequestId _requestId;
    private RoomsLine? _line;

    public bool IsDuringRequest => _requestId != CommRequestId.None;
    public bool Connected { get; private set; }
    public bool ConnectedToMaster { get; private set; }
    public bool InLobby { get; private set; }
    public bool AutoJoinLobby { get; set; }
    /// <summary>Without a connection every client is its own master.</summary>
    public bool IsMasterClient => Player is not { } self || Room is { } room && !room.Others.Any(player => !player.IsInactive && player.Id < self.Id);
    /// <summary>Others are waiting for this player: in a room, for a return after a lost connection, or between two rooms during a search.</summary>
    public bool IsAwaited => Connected || IsDuringRequest || _keepSeconds > 0;

    public bool Connect(bool autoJoinLobby, bool autoSyncScene) => Open(CommRequestId.Connect, autoJoinLobby);
    public bool Reconnect(bool autoJoinLobby, bool autoSyncScene) => Open(CommRequestId.Reconnect, autoJoinLobby);

    public bool Disconnect()
    {
        if (!Connected) return false;
        _requestId = CommRequestId.Disconnect;
        _line!.End();
        return true;
    }

    /// <summary>Ends the connection at once, whatever is under way.</summary>
    public void Abort()
    {
        _keepSeconds = 0;
        if (_line is not { } line) return;
        line.End();
        Forget();
    }

    public bool CreateRoom(string roomName, RoomOptions options, TypedLobby? lobby) =>
        (InLobby || ConnectedToMaster) && Ask(CommRequestId.CreateRoom, RoomWord.Create, Values(roomName, options, lobby));

    public bool JoinRoom(string roomName) => !InRoom && Ask(CommRequestId.JoinRoom, RoomWord.Join, roomName);
    public bool ReJoinRoom(string roomName) => !InRoom && Ask(CommRequestId.ReJoinRoom, RoomWord.Join, roomName);
    public bool JoinOrCreateRoom(string roomName, RoomOptions options, TypedLobby? lobby) =>
        !InRoom && Ask(CommRequestId.JoinOrCreateRoom, RoomWord.JoinOrCreate, Values(roomName, options, lobby));

    /// <summary>Joins any open room of the lobby whose visible properties match a filter such as "C0 = 0 AND C3 &lt;= 5".</summary>
    public bool JoinRoom(int maxPlayers, TypedLobby lobby, string filter) =>
        ConnectedToMaster && !InRoom && Ask(CommRequestId.JoinRoom, RoomWord.JoinAny, lobby.Name, filter, maxPlayers);

    /// <param name="removeAllCustomProperties">This player's, not the room's.</param>
    /// <param name="becomeInactive">Ignored: a place is kept only after a lost connection, never for a player who leaves.</param>
    public bool LeaveRoom(bool removeAllCustomProperties, bool becomeInactive)
    {
        if (!InRoom || !Ask(CommRequestId.LeaveRoom, RoomWord.Leave)) return false;
        if (removeAllCustomProperties) RemovePlayerCustomProperties();
        return true;
    }

    /// <summary>How long the room keeps this player's place after a lost connection. Valid until the player leaves the room.</summary>
    public void KeepPlace(int seconds)
    {
        _keepSeconds = seconds;
        _line?.Send(RoomWord.Keep, seconds);
    }

    protected override void OnFrame()
    {
        if (_line is not { } line) return;
        foreach (var message in line.Take())
        {
            try
            {
                Hear(message);
            }
            catch (InvalidDataException e)
            {
                Log.Warn($"The rooms service can't be understood: {e.Message}");
                line.End();
            }
        }

        if (line.HasEnded && line == _line) Forget();
    }

    protected override void OnDestroyed() => _line?.End();

    private bool Open(CommRequestId request, bool autoJoinLobby)
    {
        if (_line != null || Connected || IsDuringRequest) return false;
        (AutoJoinLobby, _requestId) = (autoJoinLobby, request);
        // A machine without a service answers like one that can't be reached.
        _line = new(Loop.Host.Service(typeof(RoomsDoor)) as RoomsDoor ?? (static receive =>
        {
            receive(null);
            return static _ => { };
        }));
        _line.Send(RoomWord.Hello, Server.Common.gv.Instance?.SessionId ?? "", autoJoinLobby, _self.Properties);
        if (_keepSeconds > 0) _line.Send(RoomWord.Keep, _keepSeconds);
        return true;
    }

    private bool Ask(CommRequestId request, RoomWord word, params object?[] values)
    {
        if (!RoomsEnabled || !Connected || IsDuringRequest) return false;
        _requestId = request;
        _line!.Send(word, values);
        return true;
    }

    private static object?[] Values(string name, RoomOptions options, TypedLobby? lobby) =>
        [name, (int)options.MaxPlayers, options.Properties, options.LobbyProperties, lobby?.Name ?? ""];
}

/// <summary>The settings of a new room.</summary>
public sealed class RoomOptions
{
    /// <summary>0: no limit.</summary>
    public byte MaxPlayers;
    public Dictionary<string, object> Properties = [];
    /// <summary>Names of the properties that the lobby shows.</summary>
    public string[] LobbyProperties = [];
}

/// <summary>Rooms in a named lobby are found by filters; those in the default lobby are listed.</summary>
public sealed class TypedLobby
{
    public string Name = "";
}
