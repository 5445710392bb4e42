using Plinth.Networking;

namespace Client.Scenes.Fight;

/// <summary>The fight's view of its online room. Without a room it behaves as though everybody were there.</summary>
public sealed partial class ModelFight
{
    private CommManager? _commManager;

    /// <summary>Two clients in one process have one each.</summary>
    public CommManager CommManager
    {
        get
        {
            if (_commManager == null) _commManager = Director.CommManager;
            if (_commManager == null) _commManager = new();
            return _commManager;
        }
        set => _commManager = value;
    }

    public RoomPlayer? SelfRoomsPlayer => Context.IsPlayerRole ? CommManager.Player : null;
    public RoomPlayer? OppoRoomsPlayer => Context.IsSinglePlayer || !Context.IsPlayerRole ? null : Opponents.FirstOrDefault();

    /// <summary>The player whose turn it is, unless it is the local player's.</summary>
    public RoomPlayer? TurnRoomsPlayer => Context.IsSinglePlayer ? null : Opponents.FirstOrDefault(player =>
        CommManager.GetPlayerCustomProperty(player, FightDefines.PlayerPropPreemptive, 0) == CommManager.GetRoomCustomProperty(FightDefines.RoomPropInitiative, -1));

    /// <summary>What the room knows about a player's result: 1 = won, 0 = not won, -1 = nothing yet.</summary>
    public int VerdictOf(PlayerContext player) => CommManager.GetRoomCustomProperty(VerdictKey(player), -1);
    public static string VerdictKey(PlayerContext player) =>
        player.PreemptiveId == 0 ? FightDefines.PlayerPropFirstPlayerJudge : FightDefines.PlayerPropSecondPlayerJudge;

    /// <summary>The highest shipping number that the other side has confirmed. Spectators don't count: they may be ahead.</summary>
    public int MaxShippingNo => Context.IsSinglePlayer ? 0 : Opponents.Select(player => CommManager.GetPlayerCustomProperty(player, FightDefines.PlayerPropShippingNo, 0)).DefaultIfEmpty().Max();

    /// <summary>The service knows who has a place in the fight. Clients without a role are only watching.</summary>
    private IEnumerable<RoomPlayer> Opponents => CommManager.OtherPlayers.Where(player =>
        !player.IsInactive && CommManager.GetPlayerCustomProperty(player, FightDefines.PlayerPropRole, FightRole.None) == FightRole.Player);

    /// <summary>Calls a procedure by name on all other clients in the room.</summary>
    public void SendRPC(string name, byte[] buffer, int length) => CommManager.Room?.Call(name, length < buffer.Length ? buffer[..length] : buffer);

    public void SendRPCCommand(ICommand command)
    {
        if (!Context.IsSinglePlayer) SendRPCContext("CMND", command);
    }

    public bool SendRPCResyncState(CommandSync state)
    {
        if (Context.IsSinglePlayer) return true;
        if (!CommManager.ConnectedAndReady || !CommManager.InRoom) return false;
        SendRPCContext("SYNC", state);
        return true;
    }

    private void SendRPCContext(string tag, ICommand command)
    {
        var buffer = new byte[16];
        var length = command.Serialize(ref buffer, FightUtil.PutString(ref buffer, 0, tag));
        SendRPC("NetRpcSendContext", buffer, length);
    }
}
