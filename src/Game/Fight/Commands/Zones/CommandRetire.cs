using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>Sends units from the field to the drop zone.</summary>
public sealed class CommandRetire : CommandBase, ICostCommand
{
    public enum RetireReason
    {
        None = 0, Attack = 1, Cost = 2, Effect = 3,
    }

    public int[] TargetIds = [];
    public int SourceId;
    public RetireReason Reason;

    public CommandRetire() { }
    public CommandRetire(int targetId, RetireReason reason, int sourceId) : this([targetId], reason, sourceId) { }
    public CommandRetire(int[] targetIds, RetireReason reason, int sourceId) => (TargetIds, Reason, SourceId) = (targetIds, reason, sourceId);

    public override CommandId Id => CommandId.Retire;
    public bool IsReasonByAbillity => Reason is RetireReason.Cost or RetireReason.Effect;

    public void AllocationCost(RecursionNode node) =>
        node.Result.RearguardToDrop += AbilityUtil.ToValidUnits(TargetIds, node.FightContext).Count(unit => unit.IsRearguard);

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
        f.Enum("Reason", ref Reason);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var (source, phase) = (ValidUnit(context, SourceId), context.FightPhase);
        yield return CoInvokingVFXPlaying(model, VFXTiming.B_RetirePlaying, source, null, null);

        var units = Targets(context, TargetIds);
        var before = Array.ConvertAll(units, unit => unit.RealisticCopy());
        var cards = Array.ConvertAll(units, unit => model.UniqueIdToCard(unit.UniqueId, createIfMissing: false));
        if (IsReasonByAbillity) yield return CoRetireVFXPlayingByAbility(model, source, cards);
        if (Reason == RetireReason.Attack)
        {
            model.FallenGuards.AddRange(units.Where(unit => unit.HasInterceptSkill && unit.IsFrontPlaced).Select(unit => (context.TurnCount, unit.Player!, unit.Name)));
            yield return CoPlayingByAttack(model);
            ValidUnit(context, context.AttackContext.OffenceId)?.Player!.CollectedData.AddRetireOppoRgWithAttack(units.Length);
        }

        for (var i = 0; i < units.Length; i++)
        {
            units[i].Player!.RemoveCardFromZone(cards[i], ZoneId.None, CircleId.None);
            if (source == null || !VFXHelper.GetIsPlayingReitreVFX(context, units[i], source)) cards[i]?.AddTweener<CardTweenRetire>();
        }

        for (var i = 0; i < units.Length; i++)
        {
            var player = units[i].Player!;
            yield return Arrival(cards[i]);
            if (cards[i] != null) player.SetDropCard(cards[i], shouldDelete: true);
            player.RemoveUnitFromZone(units[i]);
            DropWithInduction(units[i], before[i].ZoneId, player, context, SourceId);
            Add1UnitLog(model.LogManager, player, Reason == RetireReason.Cost ? "FIGHT-LOG-COST_RETIRE_CARD" : "FIGHT-LOG-RETIRE", before[i], 0);
            source?.AbilityPlayer!.CollectedData.RetireRgWithAbility(phase, source, before[i]);
        }

        if (units.Length > 0) AddInductions(context, new InductionWhenRetire(phase, before, Array.ConvertAll(before, unit => unit.CircleId), source));
    }

    private IEnumerator CoPlayingByAttack(ModelFight model)
    {
        var context = model.Context;
        if (Battle(context) is not (var offence, var booster, var defence)) yield break;
        var player = defence.Player!;
        SetEmotionExpression(offence.Player!, UIEmotion.Expression.Attack);
        if (!context.IsTutorialFight) SetEmotionExpression(player, UIEmotion.Expression.Damage);
        yield return CoCameraVsAngle(model, 0.2f);
        FightUtil.ShowBattlePower(offence, defence, booster);
        yield return CoAttackVFXPlaying(model, offence, defence);
        FightUtil.FallToZero(player);
        yield return PowerCounted(player);
        yield return Pause(context, 0.2f);
        FightUtil.HideBattlePower(context);
        PlayDamageVoice(offence, defence);
    }

    public override string ToString() => $"{base.ToString()}targets:{ArrayToString(TargetIds)}, source:{SourceId}";
}
