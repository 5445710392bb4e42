namespace Client.Scenes.Fight;

/// <summary>Frees the turn player's locked, deleted and paralysed units.</summary>
public sealed class CommandDoEndPhase : CommandBase
{
    public int PreemptiveId = -1;

    public CommandDoEndPhase() { }
    public CommandDoEndPhase(int preemptiveId) => PreemptiveId = preemptiveId;

    public override CommandId Id => CommandId.DoEndPhase;

    protected override void Fields(IForm f) => f.Int("PreemptiveId", ref PreemptiveId);

    protected override void Execute(ModelFight model, FightContext context)
    {
        var player = context.PreemptiveIdToPlayer(PreemptiveId);
        if (player == null) return;
        foreach (var unit in FieldUnits(player, player.Oppo)) unit.DoEndPhase();
        AddBannerLog(model.LogManager, player, "FIGHT-LOG-PHASE_END");
    }

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}";
}
