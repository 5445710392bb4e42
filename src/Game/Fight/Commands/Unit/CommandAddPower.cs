using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Adds power for as long as its slot lasts.</summary>
public sealed class CommandAddPower : CommandBase
{
    public enum Reason
    {
        Boost = 0, Trigger = 1, Shield = 2, NormalAbility = 3, SilentAbility = 4,
    }

    public int[] TargetIds = [];
    public Expiration Expiration = Expiration.Battle;
    public int Value;
    public Reason ExecReason = Reason.NormalAbility;
    public int SourceId;

    public CommandAddPower() { }
    public CommandAddPower(int targetId, Expiration expiration, int value, Reason reason, int sourceId)
        : this([targetId], expiration, value, reason, sourceId) { }
    public CommandAddPower(int[] targetIds, Expiration expiration, int value, Reason reason, int sourceId) =>
        (TargetIds, Expiration, Value, ExecReason, SourceId) = (targetIds, expiration, value, reason, sourceId);

    public override CommandId Id => CommandId.AddPower;
    public bool IsSilent => ExecReason == Reason.SilentAbility;
    public bool IsDamageShield => ExecReason == Reason.Shield;
    public bool IsTriggeEffect => ExecReason == Reason.Trigger;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Enum("Expiration", ref Expiration);
        f.Int("Value", ref Value);
        f.Enum("ExecReason", ref ExecReason);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (IsSilent)
        {
            Redo(context, null);
            yield break;
        }

        yield return CoInvokingVFXPlaying(model, VFXTiming.B_AddPowerPlaying, ValidUnit(context, SourceId), null, null);
        foreach (var unit in AbilityUtil.ToValidUnits(TargetIds, context))
        {
            var card = model.UniqueIdToCard(unit.UniqueId, createIfMissing: false);
            if (card != null) yield return VFXHelper.CoPlayingPowerBuffVFX(model, card, Value, VFXHelper.ToBuffType(ExecReason));
            unit.AddFluctuationPowerAt(Expiration, Value);
            if (IsDamageShield) model.Explain(InterfaceInfo.Told_Shield);
            yield return CountPower(unit);
            Add1UnitLog(model.LogManager, unit.Player!, GameData.GetLocalizedText(IsDamageShield ? "FIGHT-LOG-ADD_SHIELD_POWER" : "FIGHT-LOG-ADD_POWER", Value), unit, 0);
        }
    }

    /// <summary>A battle that shows this unit's power counts up to the new one.</summary>
    private IEnumerator CountPower(UnitContext unit)
    {
        var panel = unit.Player!.UIContext?.BattlePower;
        if (panel == null || !panel.IsActive || !panel.ConstainsUnit(unit.UniqueId)) yield break;
        SoundManager.PlayFight("power_count");
        yield return PowerCounted(unit.Player);
    }
    public override void Redo(IFightContext context, ModelFight? model) => Add(context, Value);
    public override void Undo(IFightContext context, ModelFight? model) => Add(context, -Value);

    private void Add(IFightContext context, int value)
    {
        foreach (var unit in AbilityUtil.ToValidUnits(TargetIds, context))
        {
            unit.AddFluctuationPowerAt(Expiration, value);
            if (Expiration == Expiration.Continuous && SourceId != unit.UniqueId) unit.SupporterId = SourceId;
        }
    }

    public override string ToString() => $"{base.ToString()}, targets:{ArrayToString(TargetIds)}exp:{Expiration}, value:{Value}, reason:{ExecReason}";
}
