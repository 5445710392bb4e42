using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>Puts units from anywhere into the soul.</summary>
public sealed class CommandSendToSoul : CommandBase, ICostCommand
{
    public enum LogTagId
    {
        None = 0, FromZone = 1, Cost = 2,
    }

    public int[] TargetIds = [];
    public LogTagId LogTag;
    public int SourceId;

    public CommandSendToSoul() { }
    public CommandSendToSoul(int[] targetIds, LogTagId logTag, int sourceId) => (TargetIds, LogTag, SourceId) = (targetIds, logTag, sourceId);

    public override CommandId Id => CommandId.SendToSoul;
    public int[] GetTargetIds() => TargetIds;

    public void AllocationCost(RecursionNode node)
    {
        foreach (var unit in AbilityUtil.ToValidUnits(TargetIds, node.FightContext))
        {
            if (unit.ZoneId == ZoneId.Hand) node.Result.HandToSoul++;
            if (unit.IsRearguard) node.Result.ReargurdToSoul++;
        }
    }

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Enum("LogTag", ref LogTag);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        yield return CoInvokingVFXPlaying(model, VFXTiming.B_SendSoulPlaying, ValidUnit(context, SourceId), null, null);
        var units = Targets(context, TargetIds);
        if (units.Length == 0) yield break;
        var cards = Array.ConvertAll(units, unit => model.UniqueIdToCard(unit.UniqueId, createIfMissing: false));
        for (var i = 0; i < units.Length; i++)
        {
            units[i].Player!.RemoveCardFromZone(cards[i], ZoneId.None, CircleId.None);
            cards[i]?.AddTweener<CardTweenSoulCharge>().Delay = i * 0.08f;
        }

        yield return Arrival(cards);
        foreach (var card in cards) model.DelCard(card);
        foreach (var unit in units)
        {
            var (player, from) = (unit.Player!, unit.ZoneId);
            player.RemoveUnitFromZone(unit);
            player.InsertSoulUnitAt(unit, 0);
            Add1UnitLog(model.LogManager, player, FightUtil.ZoneIdToText(from, from: true) + GameData.GetLocalizedText("FIGHT-LOG-PUT_CARD_TO_SOUL"), unit, 0);
            player.CollectedData.UpdateSoulCountMax(player.SoulUnitCount);
            if (from == ZoneId.Library) TryShowMessageWhenLibraryCardMove(player, model);
            if (from == ZoneId.Hand) player.ForceLayoutHands(0.12f, 0);
        }

        AddInductions(context, new InductionWhenSendToSoul(context.FightPhase, units, null));
    }

    public override string ToString() => $"{base.ToString()}targets:{ArrayToString(TargetIds)}logTag:{LogTag}";
}
