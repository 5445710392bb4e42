namespace Client.Scenes.Fight;

/// <summary>A player ran out of time.</summary>
public sealed class CommandTimeOut : CommandBase
{
    /// <summary>What the time-out changed. It is sent, but every client fills in its own.</summary>
    public struct UndoBuffer
    {
        public bool HasTimedOut;
        public int LastTurnCount, TimeOutCount, TimeOutContinuous, LastTimeOutTurn;
    }

    public int TurnCount;
    public int PreemptiveId = -1;
    public UndoBuffer Buf;

    public CommandTimeOut() { }
    public CommandTimeOut(int turnCount, int preemptiveId) => (TurnCount, PreemptiveId) = (turnCount, preemptiveId);

    public override CommandId Id => CommandId.TimeOut;

    public PlayerContext? GetPlayer(IFightContext context) => context.PreemptiveIdToPlayer(PreemptiveId);

    protected override void Fields(IForm f)
    {
        f.Int("TurnCount", ref TurnCount);
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Bool("HasTimedOut", ref Buf.HasTimedOut);
        f.Int("LastTurnCount", ref Buf.LastTurnCount);
        f.Int("TimeOutCount", ref Buf.TimeOutCount);
        f.Int("TimeOutContinuous", ref Buf.TimeOutContinuous);
        f.Int("LastTimeOutTurn", ref Buf.LastTimeOutTurn);
    }

    public override void Redo(IFightContext context, ModelFight? model)
    {
        var player = GetPlayer(context);
        if (player == null) return;
        Buf = new()
        {
            HasTimedOut = context.HasTimedOut,
            LastTurnCount = player.LastTurnCount,
            TimeOutCount = player.TimeOutCount,
            TimeOutContinuous = player.TimeOutContinuous,
            LastTimeOutTurn = player.LastTimeOutTurn,
        };
        if (context.TurnCount == TurnCount && context.InitiativeIndex == player.Index) context.SetTimeOut(true);
        if (player.LastTurnCount >= TurnCount) return;

        player.SetRestTime(0);
        player.SetTimeOutCount(player.TimeOutCount + 1);
        player.SetLastTurnCount(TurnCount);
        player.SetTimeOutContinuous(TurnCount > 1 && TurnCount == player.LastTimeOutTurn + 1 ? 2 : 1);
        player.SetLastTimeOutTurn(TurnCount);
    }

    public override void Undo(IFightContext context, ModelFight? model)
    {
        var player = GetPlayer(context);
        if (player == null) return;
        context.SetTimeOut(Buf.HasTimedOut);
        player.SetLastTurnCount(Buf.LastTurnCount);
        player.SetTimeOutCount(Buf.TimeOutCount);
        player.RestoreTimeOutContinuous(Buf.TimeOutContinuous);
        player.SetLastTimeOutTurn(Buf.LastTimeOutTurn);
    }

    public override string ToString() => $"{base.ToString()}, turnCount:{TurnCount}, preemptiveId:{PreemptiveId}\n";
}
