using Plinth.Networking;

namespace Client.Scenes.Fight;

/// <summary>The room of an online fight as the fight sees it. A fight without one answers as though everybody were there.</summary>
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

    /// <summary>Whose turn it is, unless it's the own one.</summary>
    public RoomPlayer? TurnRoomsPlayer => Context.IsSinglePlayer ? null : Opponents.FirstOrDefault(player =>
        CommManager.GetPlayerCustomProperty(player, FightDefines.PlayerPropPreemptive, 0) == CommManager.GetRoomCustomProperty(FightDefines.RoomPropInitiative, -1));

    /// <summary>What a player has told the room of the fight's end: 1 that he has won, 0 that he hasn't, -1 nothing yet.</summary>
    public int VerdictOf(PlayerContext player) => CommManager.GetRoomCustomProperty(VerdictKey(player), -1);
    public static string VerdictKey(PlayerContext player) =>
        player.PreemptiveId == 0 ? FightDefines.PlayerPropFirstPlayerJudge : FightDefines.PlayerPropSecondPlayerJudge;

    /// <summary>The highest shipping number that the other side has told to have received. Spectators don't count: they may be ahead.</summary>
    public int MaxShippingNo => Context.IsSinglePlayer ? 0 : Opponents.Select(player => CommManager.GetPlayerCustomProperty(player, FightDefines.PlayerPropShippingNo, 0)).DefaultIfEmpty().Max();

    /// <summary>The service knows who has a place in the fight. Whoever tells no role only watches.</summary>
    private IEnumerable<RoomPlayer> Opponents => CommManager.OtherPlayers.Where(player =>
        !player.IsInactive && CommManager.GetPlayerCustomProperty(player, FightDefines.PlayerPropRole, FightRole.None) == FightRole.Player);

    /// <summary>Calls a procedure by name at everybody else in the room.</summary>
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
