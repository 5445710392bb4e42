namespace Client.Scenes.Fight;

/// <summary>Rests units.</summary>
public sealed class CommandRest : CommandBase
{
    public enum Reason
    {
        None = 0, Attack = 1, Boost = 2, Cost = 3, Others = 0,
    }

    public int[] TargetIds = [];
    public int SourceId;
    public Reason RestReason;

    public CommandRest() { }
    public CommandRest(int targetId, Reason reason, int sourceId) : this([targetId], reason, sourceId) { }
    public CommandRest(int[] targetIds, Reason reason, int sourceId) => (TargetIds, RestReason, SourceId) = (targetIds, reason, sourceId);

    public override CommandId Id => CommandId.Rest;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
        f.Enum("RestReason", ref RestReason);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var source = ValidUnit(context, SourceId);
        yield return CoInvokingVFXPlaying(model, VFXTiming.B_RestPlaying, source, null, null);

        var units = Array.ConvertAll(TargetIds, id => ValidUnit(context, id));
        if (Array.TrueForAll(units, unit => unit == null)) yield break;
        var cards = new List<CardNodes>();
        foreach (var unit in units)
        {
            if (unit == null) continue;
            unit.SetResting(true);
            var card = unit.Player!.GetCircleCardAt(unit.CircleId);
            if (card == null) continue;
            card.AddTweener<CardTweenRest>();
            cards.Add(card);
        }

        yield return null;
        yield return Arrival(cards);
        yield return CoInvokingVFXPlaying(model, VFXTiming.A_RestPlaying, source, null, [.. cards]);
        foreach (var unit in units)
            if (unit != null && LogText is { } text) Add1UnitLog(model.LogManager, unit.Player!, text, unit, 0);
        AddInductions(context, new InductionWhenRest(context.FightPhase, units));
    }

    private string? LogText => RestReason switch
    {
        Reason.None => "FIGHT_LOG_REST",
        Reason.Cost => "FIGHT-LOG-COST_REST_CARD",
        _ => null,
    };

    public override string ToString() => $"{base.ToString()}, targets:{ArrayToString(TargetIds)}, reason:{RestReason}, source:{SourceId}";
}
