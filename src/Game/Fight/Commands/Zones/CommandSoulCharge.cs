namespace Client.Scenes.Fight;

/// <summary>Puts the top cards of a library into the soul.</summary>
public sealed class CommandSoulCharge : CommandBase
{
    public int[] TargetIds = [];
    public int SourceId;

    public CommandSoulCharge() { }
    public CommandSoulCharge(int[] targetIds, int sourceId) => (TargetIds, SourceId) = (targetIds, sourceId);

    public override CommandId Id => CommandId.SoulCharge;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var charged = new List<UnitContext>();
        var source = ValidUnit(context, SourceId);
        if (source != null && TargetIds.Length > 0) FightUtil.FightVoicePlay(source.Player!, "SoulCharge");
        foreach (var id in TargetIds)
        {
            // Issuers name the top cards in order.
            if (ValidUnit(context, id) is not { Player: { } player } unit) continue;
            var card = model.UniqueIdToCard(unit.UniqueId, createIfMissing: false);
            TakeAway(unit, card);
            if (card != null)
            {
                card.AddTweener<CardTweenMoveToHub>().DoPublish = true;
                yield return Arrival(card);
                card.AddTweener<CardTweenSoulCharge>();
                yield return Arrival(card);
                model.DelCard(card);
            }

            charged.Add(unit);
            player.InsertSoulUnitAt(unit, 0);
            TryShowMessageWhenLibraryCardMove(player, model);
            player.CollectedData.IncSoulCharge();
            player.CollectedData.UpdateSoulCountMax(player.SoulUnitCount);
        }

        if (charged.Count == 0) yield break;
        AddInductions(context, new InductionWhenSendToSoul(context.FightPhase, [.. charged], null));
        if (source != null) Add1UnitLog(model.LogManager, source.Player!, CardsText("FIGHT-LOG-SOUL_CHARGE", charged.Count), source, 0);
    }

    public override string ToString() => $"{base.ToString()}\ntargets:{ArrayToString(TargetIds)},sourceId:{SourceId}";
}
