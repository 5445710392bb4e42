namespace Client.Scenes.Fight;

/// <summary>A drive check revealed a card.</summary>
public sealed class InductionDriveCheckReveal : InductionBase
{
    public int CheckUnitId;
    public int PreemptiveId;

    public InductionDriveCheckReveal() { }
    public InductionDriveCheckReveal(int checkUnitId, int preemptiveId) => (CheckUnitId, PreemptiveId) = (checkUnitId, preemptiveId);
    public InductionDriveCheckReveal(UnitContext? checkUnit, int preemptiveId) : this(FightUtil.ToUniqueId(checkUnit), preemptiveId) { }

    public override InductionId Id => InductionId.DriveCheckReveal;

    public override bool Answers(TriggerType type) => type == TriggerType.DriveCheckReveals;

    protected override bool Meets(AbilityContext ability, IFightContext context) =>
        InTurn(ability) && ability.Master?.PreemptiveId == PreemptiveId && IsFirst(CheckUnitId, ability, context);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Int("CheckUnitId", ref CheckUnitId);
        f.Int("PreemptiveId", ref PreemptiveId);
    }
}
