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
    public InductionWhenRide(FightPhase phase, UnitContext? rideUnit, UnitContext? inSoulUnit) : this(phase, FightUtil.ToUniqueId(rideUnit), FightUtil.ToUniqueId(inSoulUnit)) { }

    public override InductionId Id => InductionId.WhenRide;

    public override bool IsInducing(AbilityContext ability, IFightContext context) => NotBuilt.Answer(false);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Enum("Phase", ref Phase);
        f.Int("RideUniqueId", ref RideUniqueId);
        f.Int("InSoulUniqueId", ref InSoulUniqueId);
    }
}
