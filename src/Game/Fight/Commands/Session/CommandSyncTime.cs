namespace Client.Scenes.Fight;

/// <summary>Sends a player's clock to the others.</summary>
public sealed class CommandSyncTime : CommandBase
{
    public int PreemptiveId = -1;
    public float TimeLimit;
    public float RestTime;

    public CommandSyncTime() { }
    public CommandSyncTime(int preemptiveId, float timeLimit, float restTime) => (PreemptiveId, TimeLimit, RestTime) = (preemptiveId, timeLimit, restTime);
    public CommandSyncTime(PlayerContext player) : this(player.PreemptiveId, player.TimeLimit, player.RestTime) { }

    public override CommandId Id => CommandId.SyncTime;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Float("TimeLimit", ref TimeLimit);
        f.Float("RestTime", ref RestTime);
    }

    public override void Redo(IFightContext context, ModelFight? model)
    {
        var player = context.PreemptiveIdToPlayer(PreemptiveId);
        // The local player's clock runs here; nobody else knows it better.
        if (player == null || player.IsFighter && player.IsOwner) return;
        player.SetTimeLimit(TimeLimit);
        player.SetRestTime(RestTime);
    }

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}, timeLimit:{TimeLimit}, restTime:{RestTime}";
}
