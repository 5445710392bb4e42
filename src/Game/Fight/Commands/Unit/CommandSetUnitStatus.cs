namespace Client.Scenes.Fight;

/// <summary>Sets or clears one status bit.</summary>
public sealed class CommandSetUnitStatus : CommandBase
{
    public int[] TargetIds = [];
    public UnitStatusBits BitNo;
    public bool Value = true;
    public int SourceId;

    public CommandSetUnitStatus() { }
    public CommandSetUnitStatus(int targetId, UnitStatusBits bitNo, bool value, int sourceId) : this([targetId], bitNo, value, sourceId) { }
    public CommandSetUnitStatus(int[] targetIds, UnitStatusBits bitNo, bool value, int sourceId) =>
        (TargetIds, BitNo, Value, SourceId) = (targetIds, bitNo, value, sourceId);

    public override CommandId Id => CommandId.SetUnitStatus;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Enum("BitNo", ref BitNo);
        f.Bool("Value", ref Value);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
    public override void Redo(IFightContext context, ModelFight? model) => NotBuilt.Answer();
}
