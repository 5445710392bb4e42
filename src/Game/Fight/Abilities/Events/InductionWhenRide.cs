namespace Client.Scenes.Fight;

/// <summary>A unit became the lead unit.</summary>
public sealed class InductionWhenRide : InductionBase
{
    public FightPhase Phase;
    public int RideUniqueId;
    public int InSoulUniqueId;

    public InductionWhenRide() { }
    public InductionWhenRide(FightPhase phase, int rideUniqueId, int inSoulUniqueId) =>
        (Phase, RideUniqueId, InSoulUniqueId) = (phase, rideUniqueId, inSoulUniqueId);
    public InductionWhenRide(FightPhase phase, UnitContext? rideUnit, UnitContext? inSoulUnit)
        : this(phase, FightUtil.ToUniqueId(rideUnit), FightUtil.ToUniqueId(inSoulUnit)) { }

    public override InductionId Id => InductionId.WhenRide;

    public override bool Answers(TriggerType type) => type is TriggerType.Ride or TriggerType.WasRidden;

    protected override bool Meets(AbilityContext ability, IFightContext context) =>
        InPhase(ability, Phase) && (ability.Trigger.Type == TriggerType.Ride
            ? IsFirst(RideUniqueId, ability, context) && IsSecond(InSoulUniqueId, ability, context)
            : IsFirst(InSoulUniqueId, ability, context) && IsSecond(RideUniqueId, ability, context));

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("Phase", ref Phase);
        f.Int("RideUniqueId", ref RideUniqueId);
        f.Int("InSoulUniqueId", ref InSoulUniqueId);
    }
}
