using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>Turns damage cards: down for a counter blast, up for a counter charge.</summary>
public sealed class CommandCounterCorB : CommandBase, ICostCommand
{
    public enum ReasonId
    {
        None = 0, Charge = 1, Blast = 2, FaceUp = 3,
    }

    public int[] TargetIds = [];
    public ReasonId Reason;
    public int SourceId;

    public CommandCounterCorB() { }
    public CommandCounterCorB(int[] targetIds, ReasonId reason, int sourceId) => (TargetIds, Reason, SourceId) = (targetIds, reason, sourceId);

    public override CommandId Id => CommandId.CounterCorB;
    public bool IsCharge => Reason == ReasonId.Charge;
    public bool IsBlast => Reason == ReasonId.Blast;
    public bool IsFaceUp => Reason == ReasonId.FaceUp;

    public void AllocationCost(RecursionNode node)
    {
        if (!IsCharge && !IsFaceUp) node.Result.CounterBlast += TargetIds.Length;
    }

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Enum("Reason", ref Reason);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var source = ValidUnit(context, SourceId);
        var units = TargetsIn(ZoneId.Damage, context, TargetIds).OrderBy(unit => Array.IndexOf(unit.Player!.DamagedUnits, unit)).ToArray();
        var cards = new List<CardNodes?>();
        foreach (var unit in units)
        {
            unit.Player!.SetUnitAsCost(unit, IsBlast);
            if (IsBlast) source?.AbilityPlayer!.CollectedData.IncCounterBlast();
            if (IsCharge) source?.AbilityPlayer!.CollectedData.IncCounterCharge();
            var card = unit.Player.FindDamageCardWithUnit(unit);
            if (card == null) continue;
            var tween = card.AddTweener<CardTweenCounterCorB>();
            (tween.Index, tween.Count, tween.Model) = (cards.Count, TargetIds.Length, IsFaceUp ? null : model);
            cards.Add(card);
            yield return null;
        }

        // Without a card left there is no flame to look at.
        if (IsBlast && units.Any(unit => unit.IsOwnerUnit && unit.Player!.DamagedUnits.Any(card => UnitContext.IsValid(card) && !card.UsedAsCost)))
            model.Explain(InterfaceInfo.Told_Flip);
        if (source != null) Add1UnitLog(model.LogManager, source.Player!, CardsText(LogText, TargetIds.Length), source, 0);
        yield return Arrival(cards);
    }

    private string LogText => IsCharge ? "FIGHT-LOG-COUNTER_CHARGE" : IsBlast ? "FIGHT-LOG-COUNTER_BLAST" : "FIGHT-LOG-FACE_UP_DAMAGE";

    public override string ToString() => $"{base.ToString()}, Targets:{ArrayToString(TargetIds)}reason:{Reason}, Source:{SourceId}";
}
