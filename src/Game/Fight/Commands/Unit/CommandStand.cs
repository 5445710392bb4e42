using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Stands units up.</summary>
public sealed class CommandStand : CommandBase
{
    public enum StandReason
    {
        None = 0, Phase = 1, Trigger = 2, AbilityCost = 3, AbilityEffect = 4,
    }

    public int[] TargetIds = [];
    public StandReason Reason;
    public int SourceId;

    public CommandStand() { }
    public CommandStand(int targetId, StandReason reason, int sourceId) : this([targetId], reason, sourceId) { }
    public CommandStand(int[] targetIds, StandReason reason, int sourceId) => (TargetIds, Reason, SourceId) = (targetIds, reason, sourceId);

    public override CommandId Id => CommandId.Stand;
    public bool IsPhase => Reason == StandReason.Phase;
    public bool IsTrigger => Reason == StandReason.Trigger;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Enum("Reason", ref Reason);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var source = ValidUnit(context, SourceId);
        yield return CoInvokingVFXPlaying(model, VFXTiming.B_StandPlaying, source, null, null);

        var standing = new List<(UnitContext Unit, CardNodes Card)>();
        foreach (var id in TargetIds)
        {
            if (ValidUnit(context, id) is not { } unit) continue;
            var card = unit.Player!.GetCircleCardAt(unit.CircleId);
            if (card == null) continue;
            Raise(model, card);
            standing.Add((unit, card));
            CollectedData.IncStandCount(context, Reason, unit, source);
            AddInductions(context, new InductionWhenStand(context.FightPhase, unit));
        }

        // A card whose animation hangs mustn't leave its unit resting on one client only.
        yield return Wait.Until(this, "cards to stand up", () => standing.TrueForAll(item => item.Card.TweenFinished), limit: 5);
        foreach (var (unit, _) in standing)
        {
            if (unit.IsStanding) continue;
            unit.SetStanding(true);
            if (!IsPhase) Add1UnitLog(model.LogManager, unit.Player!, "FIGHT-LOG-STAND", unit, 0);
        }

        if (!IsPhase) yield return Pause(context, 0.25f);
    }

    private void Raise(ModelFight model, CardNodes card)
    {
        var tween = card.AddTweener<CardTweenStand>();
        if (IsPhase || model.Context.WillSkipActing) return;
        FireOnCard(model, "stand", card);
        (tween.Delay, tween.Duration) = (0.12f, 0.15f);
        SoundManager.PlayFight("trigger_stand");
    }

    public override string ToString() => $"{base.ToString()}, targets:{ArrayToString(TargetIds)}, source:{SourceId}";
}
