namespace Client.Scenes.Fight;

public enum ConnectionPhase
{
    Connected = 0, Connecting = 1, Disconnected = 2,
}

public enum FightRollcall
{
    AllSet = 0, NotInRoomMyself = 1, NotInRoomOthers = 2, NotEnoughPlayers = 3,
}

/// <summary>Who is present, and who has to catch up. A fight without a room is always complete.</summary>
public sealed partial class ModelFight
{
    private bool _commEnabled;

    public ConnectionPhase ConnectionPhase { get; private set; }
    public bool DisconnectedFromRooms => ConnectionPhase == ConnectionPhase.Disconnected;
    public bool CommEnabled => ConnectionPhase == ConnectionPhase.Connected && _commEnabled;
    /// <summary>The scene still wants its room.</summary>
    public bool RoomsEnabled { get; private set; } = true;

    public FightRollcall Rollcall =>
        Context.IsSinglePlayer ? FightRollcall.AllSet
        : !CommManager.InRoom ? FightRollcall.NotInRoomMyself
        : CommManager.OtherPlayers.Count == 0 ? FightRollcall.NotInRoomOthers
        : Opponents.Count() + (Context.IsPlayerRole ? 1 : 0) == 2 ? FightRollcall.AllSet : FightRollcall.NotEnoughPlayers;
    public int ActivePlayerCount => Context.IsSinglePlayer ? 2 : !CommManager.InRoom ? 0 : Opponents.Count() + (Context.IsPlayerRole ? 1 : 0);
    public bool IsDisconnecting => Rollcall != FightRollcall.AllSet;
    public bool IsDisconnectedOthers => Rollcall is FightRollcall.NotInRoomOthers or FightRollcall.NotEnoughPlayers;

    /// <summary>The longest that a spectator waits for the players, in seconds.</summary>
    public const float WaitTimeThreashold = 5;
    public float WaitTimeCounter { get; set => field = Math.Clamp(value, 0, WaitTimeThreashold); }
    public bool HasWaitTimeOver => WaitTimeCounter >= WaitTimeThreashold;

    /// <summary>The latest request of a client that has fallen out of step.</summary>
    public CommandSync? ResyncState { get; private set; }
    public bool InResyncState => GetResyncState() != null;

    public void SetConnectionPhase(ConnectionPhase phase) => ConnectionPhase = phase;
    public void SetRoomsEnable(bool value) => RoomsEnabled = value;
    public void SetRoomsDisable() => RoomsEnabled = false;

    /// <summary>Returns the previous value.</summary>
    public bool SetCommEnable(bool value)
    {
        var before = CommEnabled;
        _commEnabled = value;
        return before;
    }

    public void SetResyncState(CommandSync? state) => ResyncState = state;
    public void ResetResyncState() => ResyncState = null;
    public CommandSync? GetResyncState() => ResyncState is { Phase: not (ResyncPhase.Done or ResyncPhase.Reject) } state ? state : null;
    public ResyncPhase GetResyncPhase() => ResyncState?.Phase ?? ResyncPhase.None;
    public ResyncReply GetResyncReply() => ResyncState?.Reply ?? ResyncReply.None;
}
