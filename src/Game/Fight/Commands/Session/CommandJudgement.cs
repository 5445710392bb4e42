namespace Client.Scenes.Fight;

/// <summary>Decides the fight, once.</summary>
public sealed class CommandJudgement : CommandBase
{
    public int Judgement;
    public JudgeReason Reason;

    public CommandJudgement() { }
    public CommandJudgement(int judgement, JudgeReason reason) => (Judgement, Reason) = (judgement, reason);

    public override CommandId Id => CommandId.Judgement;

    protected override void Fields(IForm f)
    {
        f.Int("Judgement", ref Judgement);
        f.Enum("Reason", ref Reason);
    }

    protected override void Execute(ModelFight model, FightContext context)
    {
        if (context.Shows(this)) context.SetJudgement(Judgement, Reason);
    }

    public override string ToString() => $"{base.ToString()}, judge:{Judgement}";
}
