using Client.Scenes.Menus;
using Plinth.Networking;

namespace Client.Scenes.Matchmaker;

/// <summary>Two machines in one room: each shows its own player to the other, and the room's master decides who begins.</summary>
public sealed partial class LayerSettings
{
    public static string PlayerPropSettings => "Settings";

    private byte[]? _seen;

    private static CommManager? Rooms => Director.CommManager?.InRoom == true ? Director.CommManager : null;
    /// <summary>Without a connection every client is its own master.</summary>
    private static bool IsMaster => Rooms == null || Rooms.IsMasterClient;

    public void CommitPlayerData() => Rooms?.SetPlayerCustomProperty(PlayerPropSettings, P1Data.ToBytes());
    public void CommitRoomData() => Rooms?.SetRoomCustomProperty(ModelMatchmaker.KeyOfPreemptiveId, Model!.PreemptiveUserId, masterOnly: false);

    private void EnterRoom()
    {
        _seen = null;
        FollowRoom();
        CommitPlayerData();
    }

    private void FollowRoom()
    {
        var comm = Rooms;
        if (_settingMode == Mode.Single || comm == null) return;
        Model!.PreemptiveUserId = comm.GetRoomCustomProperty(ModelMatchmaker.KeyOfPreemptiveId, 0L);
        var bytes = comm.GetPlayerCustomProperty<byte[]?>(comm.OtherPlayers.FirstOrDefault(), PlayerPropSettings, null);
        if (bytes == null || bytes == _seen) return;
        _seen = bytes;
        if (RoomFightUtil.ReadPlayer(bytes) is not { } other) return;
        Model.Players[1] = other;
        P2Settings.SetModel(Model);
    }

    private IEnumerator SqStateBack(StateStack s)
    {
        if (_settingMode == Mode.JoinRoom) SharedStateDelegates.PushStateLeaveRoomsRoom(s, true);
        if (_settingMode == Mode.CreateRoom) SharedStateDelegates.PushStateDisconnectFromRooms(s);
        if (_settingMode != Mode.Single) yield return null;
        Leave();
    }
}
