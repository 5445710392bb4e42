using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Returns units to their owners' hands.</summary>
public sealed class CommandBounce : CommandBase
{
    public int[] TargetIds = [];
    public int SourceId;

    public CommandBounce() { }
    public CommandBounce(int targetId, int sourceId) : this([targetId], sourceId) { }
    public CommandBounce(int[] targetIds, int sourceId) => (TargetIds, SourceId) = (targetIds, sourceId);

    public override CommandId Id => CommandId.Bounce;
    public bool IsAbility => SourceId != 0;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        SoundManager.PlayFight("card_put");
        var bounced = new List<Bounced>();
        foreach (var unit in Targets(context, TargetIds))
        {
            var card = model.UniqueIdToCard(unit.UniqueId, createIfMissing: true)!;
            bounced.Add(new(unit, unit.RealisticCopy(), card));
            card.Deselect();
            TakeAway(unit, card);
            unit.Player!.SetCardTo2D(card);
            card.SetCanvasAlpha(0);
            card.AddTweener<CardTweenCircleRiseUp>();
            card.SetToneDown(false);
        }

        yield return Arrival(bounced.Select(item => item.Card));
        yield return Pause(context, bounced.Count * 0.08f);
        yield return SharedCoroutines.WaitForSeconds(0.2f);

        var (kept, dropped) = (new List<Bounced>(), new List<Bounced>());
        foreach (var item in bounced)
        {
            var player = item.Unit.Player!;
            if (IsHandFull(player))
            {
                dropped.Add(item);
                item.Card.Flip = 0;
                item.Card.AddTweener<CardTweenSendToDrop>();
                DropWithInduction(item.Unit, item.Before.ZoneId, player, context, 0);
                Tell(model, player, InstantMessageId.DropWithHandOver);
                continue;
            }

            kept.Add(item);
            player.AddHandUnit(item.Unit);
            player.AddHandCard(item.Card);
            item.Card.ResetSortingOrder();
        }

        yield return null;
        yield return Arrival(dropped.Select(item => item.Card));
        foreach (var item in dropped) item.Unit.Player!.SetDropCard(item.Card, shouldDelete: true);
        yield return Pause(context, 0.12f);

        PlayerContext[] players = [.. bounced.Select(item => item.Unit.Player!).Distinct()];
        foreach (var player in players) player.ForceLayoutHands(0.16f, 0);
        foreach (var item in kept) item.Card.Flip = item.Unit.Player!.ShouldOpenHand ? 0 : 1;
        yield return null;
        yield return Arrival(bounced.Select(item => item.Card));

        foreach (var player in players) InstantMessageHelper.TryRequestWhenHandMax(model, player);
        foreach (var item in bounced) Report(model, context, item);
    }

    private void Report(ModelFight model, FightContext context, Bounced item)
    {
        var (unit, before) = (item.Unit, item.Before);
        Add1UnitLog(model.LogManager, unit.Player!, "FIGHT-LOG-BOUNCE_CARD_TO_HAND", before, 0);
        AddInductions(context, new InductionWhenBounce(context.FightPhase, unit, before.ZoneId, before.CircleId));
        if (ValidUnit(context, SourceId) is { } source && before.IsRearguard && AbilityUtil.IsAllyAbilityPlayer(source, unit))
            source.AbilityPlayer!.CollectedData.IncAllyRgBounceWithAbility();
    }

    /// <summary>A unit on its way, and what it was before.</summary>
    private sealed record Bounced(UnitContext Unit, UnitContext Before, CardNodes Card);

    public override string ToString() => $"{base.ToString()}, target:{ArrayToString(TargetIds)}\nsource:{SourceId}";
}
