namespace Client.Scenes.Fight;

/// <summary>Paralyses units; those that stand are rested.</summary>
public sealed class CommandParalyze : CommandBase
{
    public int[] TargetIds = [];
    public int SourceId;

    public CommandParalyze() { }
    public CommandParalyze(int[] targetIds, int sourceId) => (TargetIds, SourceId) = (targetIds, sourceId);

    public override CommandId Id => CommandId.Paralyze;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var source = ValidUnit(context, SourceId);
        var units = AbilityUtil.ToValidUnits(TargetIds, context);
        if (units.Length > 0) model.Explain(units[0].IsOwnerUnit ? InterfaceInfo.Told_Asleep : InterfaceInfo.Told_EnemyAsleep);
        foreach (var unit in units)
        {
            yield return CoLoadCardVFX(model, "paralyze-start");
            ShowCardVFX(model, "paralyze-start", unit.Player!.GetCircleCardAt(unit.CircleId));
            unit.SetParalyzed(true);
            source?.AbilityPlayer!.CollectedData.IncParalyze();
            Add1UnitLog(model.LogManager, unit.Player!, "FIGHT-LOG-STATUS_PARALYZE", unit, 0);
        }

        int[] standing = [.. units.Where(unit => unit.IsStanding).Select(unit => unit.UniqueId)];
        yield return new CommandRest(standing, CommandRest.Reason.None, SourceId).ExecuteCoroutine(model, context, state);
    }
}
