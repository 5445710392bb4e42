using Client.Scenes.Fight.AI;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Pays with cards of the soul.</summary>
public sealed class CommandSoulBlast : CommandBase, ICostCommand
{
    public int[] TargetIds = [];
    public int SourceId;

    public CommandSoulBlast() { }
    public CommandSoulBlast(int[] targetIds, int sourceId) => (TargetIds, SourceId) = (targetIds, sourceId);

    public override CommandId Id => CommandId.SoulBlast;

    public void AllocationCost(RecursionNode node) => node.Result.SoulBlast += TargetIds.Length;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var units = TargetsIn(ZoneId.Soul, context, TargetIds);
        if (units.Length == 0) yield break;
        // Without a card left there is no jewel to look at.
        if (units[0].IsOwnerUnit && units[0].Player!.SoulUnitCount > units.Length) model.Explain(InterfaceInfo.Told_Spend);
        var source = ValidUnit(context, SourceId);
        SoundManager.PlayFight("card_move");
        var cards = new CardNodes?[units.Length];
        for (var i = 0; i < units.Length; i++)
        {
            cards[i] = model.UniqueIdToCard(units[i].UniqueId, createIfMissing: false);
            if (cards[i]?.AddTweener<CardTweenSoulBlast>() is var tween && tween != null) (tween.Index, tween.Count) = (i, units.Length);
            units[i].Player!.RemoveSoulUnit(units[i]);
            source?.AbilityPlayer!.CollectedData.IncSoulBlast();
        }

        yield return Arrival(cards);
        for (var i = 0; i < units.Length; i++)
        {
            DropWithInduction(units[i], ZoneId.Soul, units[i].Player!, context, SourceId);
            if (cards[i] != null) units[i].Player!.SetDropCard(cards[i], shouldDelete: true);
        }

        if (source != null) Add1UnitLog(model.LogManager, source.Player!, CardsText("FIGHT-LOG-SOUL_BLAST", units.Length), source, 0);
    }

    public override string ToString() => $"{base.ToString()}\ntargets:{ArrayToString(TargetIds)},sourceId:{SourceId}";
}
