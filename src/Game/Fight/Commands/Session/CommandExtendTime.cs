namespace Client.Scenes.Fight;

/// <summary>Gives a player more time to think.</summary>
public sealed class CommandExtendTime : CommandBase
{
    public int PreemptiveId = -1;
    public float Value;
    public bool ResetTimeOut;

    public CommandExtendTime() { }
    public CommandExtendTime(int preemptiveId, float value, bool resetTimeOut) =>
        (PreemptiveId, Value, ResetTimeOut) = (preemptiveId, value, resetTimeOut);

    public override CommandId Id => CommandId.ExtendTime;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Float("Value", ref Value);
        f.Bool("ResetTimeOut", ref ResetTimeOut);
    }

    protected override void Execute(ModelFight model, FightContext context)
    {
        if (ResetTimeOut) context.SetTimeOut(false);
        if (Value <= 0) return;
        context.PreemptiveIdToPlayer(PreemptiveId)?.ExtendTime(Value);
        model.SegmentedTimer?.RequestExtend();
    }

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}, value:{Value}, resetTimeOut:{ResetTimeOut}";
}
