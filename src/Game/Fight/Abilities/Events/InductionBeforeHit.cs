namespace Client.Scenes.Fight;

/// <summary>An attack is about to hit.</summary>
public sealed class InductionBeforeHit : InductionBase
{
    /// <summary>Never set, and not written.</summary>
    public FightPhase Phase;
    public int OffenceId;
    public int DefenceId;

    public InductionBeforeHit() { }
    public InductionBeforeHit(AttackContext attack) =>
        (OffenceId, DefenceId) = (FightUtil.ToUniqueId(attack.GetOffenceUnit()), FightUtil.ToUniqueId(attack.GetDefenceUnit()));

    public override InductionId Id => InductionId.BeforeHit;

    public override bool Answers(TriggerType type) => type == TriggerType.BeforeHit;

    protected override bool Meets(AbilityContext ability, IFightContext context) => InPhase(ability, Phase) && IsFirst(DefenceId, ability, context);

    public override void Fields(IForm f)
    {
        base.Fields(f);
        f.Int("OffenceId", ref OffenceId);
        f.Int("DefenceId", ref DefenceId);
    }
}
