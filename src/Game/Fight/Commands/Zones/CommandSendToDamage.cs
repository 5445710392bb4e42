using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Puts units into their owners' damage zones.</summary>
public sealed class CommandSendToDamage : CommandBase
{
    public enum LogTagId
    {
        None = 0, Given = 1, Put = 2,
    }

    public int[] TargetIds = [];
    public bool NeedsCollect;
    public bool FaceDown;
    public int SourceId;
    /// <summary>Isn't sent: a receiving client has None.</summary>
    public LogTagId LogTag;

    public CommandSendToDamage() { }
    public CommandSendToDamage(int targetId, LogTagId logTag, bool needsCollect, bool faceDown, int sourceId)
        : this([targetId], logTag, needsCollect, faceDown, sourceId) { }
    public CommandSendToDamage(int[] targetIds, LogTagId logTag, bool needsCollect, bool faceDown, int sourceId) =>
        (TargetIds, LogTag, NeedsCollect, FaceDown, SourceId) = (targetIds, logTag, needsCollect, faceDown, sourceId);

    public override CommandId Id => CommandId.SendToDamage;
    public bool IsAbility => SourceId != 0;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Bool("NeedsCollect", ref NeedsCollect);
        f.Bool("FaceDown", ref FaceDown);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var source = ValidUnit(context, SourceId);
        var cards = new List<CardNodes?>();
        for (var i = 0; i < TargetIds.Length; i++)
        {
            if (ValidUnit(context, TargetIds[i]) is not { Player: { } player } unit || Array.TrueForAll(player.DamagedUnits, UnitContext.IsValid)) continue;
            var (before, card) = (unit.RealisticCopy(), model.UniqueIdToCard(unit.UniqueId, createIfMissing: false));
            TakeAway(unit, card);
            cards.Add(card);
            // Not the damage count: that is kept apart from the cards.
            var index = Array.FindIndex(player.DamagedUnits, damaged => !UnitContext.IsValid(damaged));
            if (card != null) Send(model, card, index, before.ZoneId == ZoneId.Library, 0.24f / context.TimeScale * i);
            unit.SetAsCost(FaceDown);
            player.SetDamageUnitAt(index, unit);
            player.SetDamageCardAt(index, card);
            player.IncDamage();

            Add1UnitLog(model.LogManager, player, LogText(before.ZoneId), before, 0);
            AddDamageBanner(model, player);
            if (NeedsCollect) player.Oppo!.CollectedData.GiveDamage(context.TurnCount);
            source?.AbilityPlayer!.CollectedData.IncSendToDamageWithAbility();
            if (player.Damage == player.MaxDamage) yield return ShowLastDamage(context, player, card);
        }

        yield return Arrival(cards);
    }

    private void Send(ModelFight model, CardNodes card, int index, bool isFromLibrary, float delay)
    {
        var tween = card.AddTweener<CardTweenSendToDamage>();
        (tween.LocatorIndex, tween.FaceDown, tween.IsLibrary, tween.Delay) = (index, FaceDown, isFromLibrary, delay);
        if (!isFromLibrary) return;
        card.Flip = 1;
        TryShowMessageWhenLibraryCardMove(card.Player!, model);
    }

    private IEnumerator ShowLastDamage(FightContext context, PlayerContext player, CardNodes? card)
    {
        if (player.IsOwner || LogTag != LogTagId.Given)
        {
            SoundManager.PlayFight("card_drop");
            yield return Arrival(card);
            SoundManager.PlayFight("emote_trigger");
            yield break;
        }

        card?.StopAllTweeners();
        yield return Pause(context, 0.2f);
    }

    private string LogText(ZoneId fromZone) =>
        LogTag == LogTagId.Put
            ? FightUtil.ZoneIdToText(fromZone, from: true) + GameData.GetLocalizedText("FIGHT-LOG-PUT_CARD_TO_DAMAGE_ZONE")
            : "FIGHT-LOG-DAMAGE";

    public override string ToString() =>
        $"{base.ToString()}, target:{ArrayToString(TargetIds)}, logTag:{LogTag}, collect:{NeedsCollect}, facedown?:{FaceDown}, sourceId:{SourceId}";
}
