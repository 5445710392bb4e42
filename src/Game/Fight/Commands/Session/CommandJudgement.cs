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

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, judge:{Judgement}";
}
