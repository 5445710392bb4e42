namespace Client.Scenes.Fight;

/// <summary>An attack is about to hit.</summary>
public sealed class InductionBeforeHit : InductionBase
{
    /// <summary>Never set, and not written.</summary>
    public FightPhase Phase;
    public int OffenceId;
    public int DefenceId;

    public InductionBeforeHit() { }
    public InductionBeforeHit(AttackContext attack) => (OffenceId, DefenceId) = (FightUtil.ToUniqueId(attack.GetOffenceUnit()), FightUtil.ToUniqueId(attack.GetDefenceUnit()));

    public override InductionId Id => InductionId.BeforeHit;

    public override bool IsInducing(AbilityContext ability, IFightContext context) => NotBuilt.Answer(false);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Int("OffenceId", ref OffenceId);
        f.Int("DefenceId", ref DefenceId);
    }
}
