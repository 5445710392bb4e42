using Client.Scenes.Fight.AI;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Puts units into their owners' drop zones.</summary>
public sealed class CommandDrop : CommandBase, ICostCommand
{
    public enum ReasonId
    {
        None = 0, Attack = 1, DriveCheck = 2, UseByAbility = 3, PutByAbility = 4, UseAsCost = 5, PutAsCost = 6,
    }

    public int[] TargetIds = [];
    public int SourceId;
    public bool ShouldPublish;
    public ReasonId Reason;

    public CommandDrop() { }
    public CommandDrop(int targetId, ReasonId reason, bool shouldPublish, int sourceId) : this([targetId], reason, shouldPublish, sourceId) { }
    public CommandDrop(int[] targetIds, ReasonId reason, bool shouldPublish, int sourceId) =>
        (TargetIds, Reason, ShouldPublish, SourceId) = (targetIds, reason, shouldPublish, sourceId);

    public override CommandId Id => CommandId.Drop;

    public void AllocationCost(RecursionNode node)
    {
        foreach (var unit in AbilityUtil.ToValidUnits(TargetIds, node.FightContext))
        {
            if (unit.ZoneId == ZoneId.Hand) node.Result.HandToDrop++;
            if (unit.IsRearguard) node.Result.RearguardToDrop++;
        }
    }

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
        f.Bool("ShouldPublish", ref ShouldPublish);
        f.Enum("Reason", ref Reason);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (context.AbilityManager?.InvokatingAbility is { Master: { } master } ability
            && Array.Exists(ability.Costs, cost => cost.Keyword == ActionKeyword.PersonaBlast))
            FightUtil.FightVoicePlay(master, "PersonaBlast");

        var units = AbilityUtil.ToValidUnits(TargetIds, context);
        var cards = Array.ConvertAll(units, unit => model.UniqueIdToCard(unit.UniqueId, createIfMissing: false));
        for (var i = 0; i < units.Length; i++)
        {
            units[i].Player!.RemoveCardFromZone(cards[i], ZoneId.None, CircleId.None);
            cards[i]?.AddTweener<CardTweenFlip>();
            cards[i]?.AddTweener<CardTweenSendToDrop>();
        }

        if (units.Length > 0) SoundManager.PlayFight("card_move");
        if (ShouldPublish) model.RequestPublish(PublishReason.Drop, units);
        yield return null;
        yield return Arrival(cards);

        for (var i = 0; i < units.Length; i++)
        {
            var (unit, before, player) = (units[i], units[i].RealisticCopy(), units[i].Player!);
            player.RemoveUnitFromZone(unit);
            DropWithInduction(unit, before.ZoneId, player, context, SourceId);
            if (LogText(before.ZoneId) is { } text) Add1UnitLog(model.LogManager, player, text, before, 0);
            if (before.ZoneId == ZoneId.Hand || i == units.Length - 1) player.ForceLayoutHands(0.12f, 0);
            if (cards[i] != null) player.SetDropCard(cards[i], shouldDelete: true);
        }

        yield return PublishEnds(model);
        if (ValidUnit(context, SourceId) is { } source) yield return CoInvokingVFXPlaying(model, VFXTiming.A_DropPlaying, source, null, null);
    }

    private string? LogText(ZoneId fromZone) => Reason switch
    {
        ReasonId.DriveCheck => null,
        ReasonId.PutAsCost => "FIGHT-LOG-COST_PUT_CARD_TO_DROP_ZONE",
        ReasonId.UseAsCost => "FIGHT-LOG-COST_DROP_CARD",
        ReasonId.PutByAbility => FightUtil.ZoneIdToText(fromZone, from: false) + GameData.GetLocalizedText("FIGHT-LOG-PUT_CARD_TO_DROP_ZONE"),
        _ => "FIGHT-LOG-DROP_CARD",
    };

    public override string ToString() => $"{base.ToString()}, target:{ArrayToString(TargetIds)}sourceId:{SourceId}, reason:{Reason}";
}
