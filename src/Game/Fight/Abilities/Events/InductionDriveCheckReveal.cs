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

    public override bool IsInducing(AbilityContext ability, IFightContext context) => NotBuilt.Answer(false);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Int("CheckUnitId", ref CheckUnitId);
        f.Int("PreemptiveId", ref PreemptiveId);
    }
}
