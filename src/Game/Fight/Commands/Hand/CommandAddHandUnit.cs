namespace Client.Scenes.Fight;

/// <summary>Makes a new card and adds it to a hand.</summary>
public sealed class CommandAddHandUnit : CommandBase
{
    public int PreemptiveId = -1;
    public long UnitId;
    public byte TriggerId;
    public bool ShouldOpen = true;
    /// <summary>Doesn't travel: every client works it out itself.</summary>
    public int UniqueId;

    public CommandAddHandUnit() { }
    public CommandAddHandUnit(int preemptiveId, long unitId, byte triggerId, bool shouldOpen) =>
        (PreemptiveId, UnitId, TriggerId, ShouldOpen) = (preemptiveId, unitId, triggerId, shouldOpen);

    public override CommandId Id => CommandId.AddHandUnit;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Long("UnitId", ref UnitId);
        f.Byte("TriggerId", ref TriggerId);
        f.Bool("ShouldOpen", ref ShouldOpen);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (Create(context) is not { } unit) yield break;
        yield return new CommandLoadCards(AbilityUtil.GetNeedLoadIUnitIds([UnitId], model)).ExecuteCoroutine(model, context, state);

        var player = unit.Player!;
        var isPastHand = IsHandFull(player);
        var logUnit = LogUnit(unit, ShouldOpen || isPastHand || player.IsOwner);
        var card = model.UniqueIdToCard(UniqueId, createIfMissing: true)!;
        TakeAway(unit, card);
        if (!isPastHand) player.AddHandUnit(unit);

        MakeRoomInHand(player, player.HandCardCount + 1, 0.2f);
        var tween = card.AddTweener<CardTweenDraw>();
        (tween.Index, tween.Count, tween.IsHandOver) = (player.HandCardCount, player.HandCardCount + 1, isPastHand);
        tween.ShouldOpen |= ShouldOpen;
        yield return Arrival(card);
        Join(model, unit, card, ZoneId.Removal, isPastHand, logUnit);
        if (!isPastHand) player.ForceLayoutHands(0.12f, 0);
        TryShowMessageWhenLibraryCardMove(player, model);
    }

    public override void Redo(IFightContext context, ModelFight? model)
    {
        if (Create(context) is not { } unit) return;
        if (IsHandFull(unit.Player!)) DropWithInduction(unit, ZoneId.Removal, unit.Player!, context, 0);
        else unit.Player!.AddHandUnit(unit);
    }

    public override void Undo(IFightContext context, ModelFight? model)
    {
        if (context.UniqueIdToUnit(UniqueId) is { ZoneId: ZoneId.Hand or ZoneId.Drop } unit) unit.Player!.RemoveUnitFromZone(unit);
    }

    /// <summary>The new unit, not in any zone yet. Null for an unknown card.</summary>
    private UnitContext? Create(IFightContext context)
    {
        if (context.PreemptiveIdToPlayer(PreemptiveId) is not { } player) return null;
        var unit = context.UniqueIdToUnit(UniqueId);
        if (unit == null)
        {
            unit = new();
            unit.Setup(player, UnitId, TriggerId, needsNewUniqueId: true);
            if (!UnitContext.IsValid(unit)) return null;
            player.AddUnit(unit);
            UniqueId = unit.UniqueId;
        }

        player.RemoveUnitFromZone(unit);
        unit.SetZone(ZoneId.Removal);
        return unit;
    }

    public override string ToString() => $"{base.ToString()}, preemptive:{PreemptiveId}, unit:{UnitId}, trigger:{TriggerId}, ShouldOpen:{ShouldOpen}";
}
