namespace Client.Scenes.Fight;

/// <summary>Moves named units to their owners' hands.</summary>
public sealed class CommandDrawUnit : CommandBase
{
    public int[] TargetIds = [];
    public bool ShouldOpen;

    public CommandDrawUnit() { }
    public CommandDrawUnit(int[] targetIds, bool shouldOpen) => (TargetIds, ShouldOpen) = (targetIds, shouldOpen);

    public override CommandId Id => CommandId.DrawUnit;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Bool("ShouldOpen", ref ShouldOpen);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var isFirst = true;
        foreach (var id in TargetIds)
        {
            var card = model.UniqueIdToCard(id, createIfMissing: true);
            if (card == null) continue;
            var unit = card.Unit!;
            var (player, fromZone) = (unit.Player!, unit.ZoneId);
            var (held, isPastHand) = (player.HandUnitCount, IsHandFull(player));
            var logUnit = LogUnit(unit, ShouldOpen || isPastHand || player.IsOwner);
            TakeAway(unit, card);
            if (!isPastHand) player.AddHandUnit(unit);

            var count = Math.Min(held + TargetIds.Length, FightDefines.MaxHand);
            if (isFirst) MakeRoomInHand(player, count, 0.2f);
            isFirst = false;
            var tween = card.AddTweener<CardTweenDraw>();
            (tween.Index, tween.Count, tween.DrawCount, tween.IsHandOver) =
                (player.HandCardCount, count, Math.Min(TargetIds.Length, FightDefines.MaxHand - held), isPastHand);
            tween.ShouldOpen |= ShouldOpen;
            yield return Arrival(card);
            Join(model, unit, card, fromZone, isPastHand, logUnit);
            TryShowMessageWhenLibraryCardMove(player, model);
        }
    }

    public override string ToString() => $"{base.ToString()}\ntargets:{ArrayToString(TargetIds)}";
}
