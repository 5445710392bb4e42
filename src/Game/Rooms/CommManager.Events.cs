using Sixfold.Shared.Rooms;

namespace Plinth.Networking;

/// <summary>What the service sends. Subscribers leave with their scene.</summary>
public sealed partial class CommManager
{
    private int _keepSeconds;
    private OnlineRoom? _online;

    /// <summary>The connection has ended, on purpose or not.</summary>
    public event Action? Disconnected;
    /// <summary>Code and reason.</summary>
    public event Action<short, string>? JoinFailed;
    public event Action? RoomsChanged;
    /// <summary>A property of the room, whoever wrote it.</summary>
    public event Action<string>? RoomChanged;
    /// <summary>Another player's properties that changed; null for those that are gone.</summary>
    public event Action<RoomPlayer, IReadOnlyDictionary<string, object?>>? PlayerChanged;
    /// <summary>Somebody has joined, left or lost the connection.</summary>
    public event Action<RoomPlayer, Presence>? PlayerMoved;
    /// <summary>The caller's id, the procedure's name and its data.</summary>
    public event Action<int, string, byte[]>? Called;

    private void Hear(RoomMessage message)
    {
        switch (message.Word)
        {
            case RoomWord.Welcome:
                (_requestId, Connected, ConnectedToMaster, InLobby) = (CommRequestId.None, true, true, message.At<bool>(0));
                break;
            case RoomWord.Rooms:
                Rooms = [.. Enumerable.Range(0, message.Count).Select(i => RoomInfo.Read(message.At<object?[]>(i)))];
                RoomsChanged?.Invoke();
                break;
            case RoomWord.Joined:
                _requestId = CommRequestId.None;
                Room = _online = new(_line!, _self, message);
                break;
            case RoomWord.Refused:
                Refuse((short)message.At<int>(0), message.At<string>(1));
                break;
            case RoomWord.Left:
                (_requestId, _keepSeconds) = (CommRequestId.None, 0);
                LoseRoom();
                break;
            case RoomWord.Sign: break;
            default:
                if (_online != null) HearInRoom(_online, message);
                break;
        }
    }

    private void HearInRoom(OnlineRoom room, RoomMessage message)
    {
        switch (message.Word)
        {
            case RoomWord.Member:
                var (player, presence) = room.HearMember(message);
                PlayerMoved?.Invoke(player, presence);
                break;
            case RoomWord.RoomSet:
                var key = room.HearProperty(message);
                RoomChanged?.Invoke(key);
                break;
            case RoomWord.MemberSet when room.Find(message.At<int>(0)) is { } writer:
                var changed = message.At<Dictionary<string, object?>>(1);
                writer.Apply(changed);
                PlayerChanged?.Invoke(writer, changed);
                break;
            case RoomWord.Called:
                room.HearCall(message);
                Called?.Invoke(message.At<int>(0), message.At<string>(1), message.At<byte[]>(2));
                break;
        }
    }

    private void Refuse(short code, string reason)
    {
        var wasJoining = _requestId is CommRequestId.JoinRoom or CommRequestId.JoinOrCreateRoom or CommRequestId.ReJoinRoom;
        _requestId = CommRequestId.None;
        if (code == RoomRefusal.Unknown) ConnectedToMaster = false;
        if (wasJoining) JoinFailed?.Invoke(code, reason);
    }

    private void Forget()
    {
        (_line, _requestId) = (null, CommRequestId.None);
        Connected = ConnectedToMaster = InLobby = false;
        LoseRoom();
        Disconnected?.Invoke();
    }

    private void LoseRoom()
    {
        _lost = Room ?? _lost;
        Room = _online = null;
        _self.Id = -1;
    }
}

/// <summary>A room as the lobby shows it.</summary>
/// <param name="MaxPlayers">0: no limit.</param>
/// <param name="Properties">Only those that the room shows to the lobby.</param>
public sealed record RoomInfo(string Name, int PlayerCount, int MaxPlayers, IReadOnlyDictionary<string, object?> Properties)
{
    internal static RoomInfo Read(object?[] values) =>
        values is [string name, int players, int most, Dictionary<string, object?> shown]
            ? new(name, players, most, shown)
            : throw new InvalidDataException("No room");
}
