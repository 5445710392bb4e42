namespace Client.Scenes.Fight;

/// <summary>Ends what lasts for one turn.</summary>
public sealed class CommandFinalizeEndPhase : CommandBase
{
    public int PreemptiveId = -1;

    public CommandFinalizeEndPhase() { }
    public CommandFinalizeEndPhase(int preemptiveId) => PreemptiveId = preemptiveId;

    public override CommandId Id => CommandId.FinalizeEndPhase;

    protected override void Fields(IForm f) => f.Int("PreemptiveId", ref PreemptiveId);

    protected override void Execute(ModelFight model, FightContext context)
    {
        var player = context.PreemptiveIdToPlayer(PreemptiveId);
        foreach (var unit in FieldUnits(player, player?.Oppo)) unit.FinalizeEndPhase();
    }

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}";
}
