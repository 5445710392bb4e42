namespace Client.Scenes.Fight;

/// <summary>Sets or clears one status bit.</summary>
public sealed class CommandSetUnitStatus : CommandBase
{
    private static readonly Dictionary<UnitStatusBits, string> LogTexts = new()
    {
        [UnitStatusBits.Delete] = "FIGHT-LOG-STATUS_DELETE",
        [UnitStatusBits.Dominate] = "FIGHT-LOG-STATUS_DOMINATE",
        [UnitStatusBits.Lock] = "FIGHT-LOG-STATUS_LOCK",
        [UnitStatusBits.Remove] = "FIGHT-LOG-STATUS_REMOVE",
        [UnitStatusBits.Paralyze] = "FIGHT-LOG-STATUS_PARALYZE",
        [UnitStatusBits.LostTwinDrive] = "FIGHT-LOG-STATUS_LOST_TWIN_DRIVE",
    };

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

    public override void Redo(IFightContext context, ModelFight? model)
    {
        var source = ValidUnit(context, SourceId);
        foreach (var unit in AbilityUtil.ToValidUnits(TargetIds, context))
        {
            // Continuous abilities set their bits again at every check.
            var isNews = !unit.GetStatusBit(BitNo);
            unit.SetOrResStatusBit(BitNo, Value);
            if (!Value) continue;
            if (BitNo == UnitStatusBits.Paralyze) source?.AbilityPlayer!.CollectedData.IncParalyze();
            if (isNews && model != null && LogTexts.TryGetValue(BitNo, out var text)) Add1UnitLog(model.LogManager, unit.Player!, text, unit, 0);
        }
    }
}
