using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Calls units from anywhere, or new cards made from card ids.</summary>
public sealed class CommandSuperiorCall : CommandBase
{
    public int PreemptiveId = -1;
    /// <summary>New cards and their triggers; empty when <see cref="UniqueIds"/> names existing units.</summary>
    public long[] UnitIds = [];
    public byte[] TriggerIds = [];
    public int[] UniqueIds = [];
    public CircleId[] CircleIds = [];
    public int SourceId;
    public bool ShouldPublish;
    public bool ShouldRest = true;

    public CommandSuperiorCall() { }
    public CommandSuperiorCall(int uniqueId, CircleId circle, int sourceId, bool shouldPublish, bool shouldRest)
        : this([uniqueId], [circle], sourceId, shouldPublish, shouldRest) { }

    public CommandSuperiorCall(int[] uniqueIds, CircleId[] circles, int sourceId, bool shouldPublish, bool shouldRest)
    {
        PreemptiveId = uniqueIds.FirstOrDefault() & 1;
        (UniqueIds, CircleIds, SourceId, ShouldPublish, ShouldRest) = (uniqueIds, circles, sourceId, shouldPublish, shouldRest);
    }

    public CommandSuperiorCall(int preemptiveId, long[] unitIds, byte[] triggerIds, CircleId[] circles, int sourceId, bool shouldRest) =>
        (PreemptiveId, UnitIds, TriggerIds, CircleIds, SourceId, ShouldRest) = (preemptiveId, unitIds, triggerIds, circles, sourceId, shouldRest);

    public override CommandId Id => CommandId.SuperiorCall;
    public bool IsOutSideCards => UnitIds.Length > 0;
    public int CallCount => CircleIds.Length;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Longs("UnitIds", ref UnitIds);
        f.Bytes("TriggerIds", ref TriggerIds);
        f.Ints("UniqueIds", ref UniqueIds);
        f.Enums("CircleIds", ref CircleIds);
        f.Int("SourceId", ref SourceId);
        f.Bool("ShouldPublish", ref ShouldPublish);
        f.Bool("ShouldRest", ref ShouldRest);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (context.PreemptiveIdToPlayer(PreemptiveId) is not { } player || !IsWhole) yield break;
        var source = ValidUnit(context, SourceId);
        FightUtil.FightVoicePlay(player, "SuperiorCall");
        if (IsOutSideCards) yield return new CommandLoadCards(AbilityUtil.GetNeedLoadIUnitIds(UnitIds, model)).ExecuteCoroutine(model, context, state);

        for (var i = 0; i < CallCount; i++)
        {
            if (!IsFree(player, CircleIds[i]) || Unit(context, player, i) is not { } unit || unit.Player != player) continue;
            var (fromZone, logUnit) = (unit.ZoneId, unit.RealisticCopy());
            var card = model.UniqueIdToCard(unit.UniqueId, createIfMissing: false);
            TakeAway(unit, card);
            player.CallUnit(CircleIds[i], unit, replace: true);
            player.ReorderFieldOrder(unit);
            unit.SetResting(ShouldRest);
            if (fromZone == ZoneId.Library) TryShowMessageWhenLibraryCardMove(player, model);
            player.CollectedData.IncCall();
            player.CollectedData.IncSuperiorCall(fromZone, unit, player.FieldUnits);
            AddInductions(context, new InductionWhenAppear(context.FightPhase, fromZone, unit, null));
            Add1UnitLog(model.LogManager, player, "FIGHT-LOG-SUPERIOR_CALL", logUnit, 0);
            if (card != null) yield return Appear(model, card, source, fromZone);
        }
    }

    /// <summary>Every call has a circle, and every new card its trigger.</summary>
    private bool IsWhole => IsOutSideCards ? UnitIds.Length == CallCount && TriggerIds.Length == CallCount : UniqueIds.Length == CallCount;

    private UnitContext? Unit(FightContext context, PlayerContext player, int index)
    {
        if (!IsOutSideCards) return ValidUnit(context, UniqueIds[index]);
        var unit = new UnitContext();
        unit.Setup(player, UnitIds[index], TriggerIds[index], needsNewUniqueId: true);
        if (!UnitContext.IsValid(unit)) return null;
        player.AddUnit(unit);
        unit.SetZone(ZoneId.Removal);
        return unit;
    }

    private IEnumerator Appear(ModelFight model, CardNodes card, UnitContext? source, ZoneId fromZone)
    {
        var (unit, player) = (card.Unit!, card.Player!);
        player.SetCardToCircle(unit.CircleId, card);
        if (source != null)
            yield return CoInvokingVFXPlaying(model, VFXTiming.B_SuperiorCall, source, effect => (effect as VFXAbilityCircleObject)?.UniqueSetUp(player.GetCircleController(unit.CircleId)), [card]);
        card.AddTweener<CardTweenSuperiorCall>();
        yield return Arrival(card);

        SoundManager.PlayFight("call");
        IInduction[] inductions = [new InductionWhenAppear(model.Context.FightPhase, fromZone, unit, null)];
        yield return CoAppearVFXPlaying(model, card, inductions);
        yield return CoAbilityVFXPlaying(model, unit, VFXTiming.A_AppearPlaying, inductions);
        if (fromZone == ZoneId.Hand) player.ForceLayoutHands(0.12f, 0);
    }

    public override string ToString() => base.ToString()
        + (IsOutSideCards ? $"preemptiveId:{PreemptiveId}unitIds:{ArrayToString(UnitIds)}triggerIds:{ArrayToString(TriggerIds)}" : $"uniqueIds:{ArrayToString(UniqueIds)}")
        + $"circleIds:{ArrayToString(CircleIds)}publish?:{ShouldPublish}, rest?:{ShouldRest}";
}
