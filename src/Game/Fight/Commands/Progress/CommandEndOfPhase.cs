namespace Client.Scenes.Fight;

/// <summary>Ends a phase and enters the next.</summary>
public sealed class CommandEndOfPhase : CommandBase
{
    public FightPhase ThisPhase;
    public FightPhase NextPhase;

    public CommandEndOfPhase() { }
    public CommandEndOfPhase(FightPhase thisPhase, FightPhase nextPhase) => (ThisPhase, NextPhase) = (thisPhase, nextPhase);

    public override CommandId Id => CommandId.EndOfPhase;

    protected override void Fields(IForm f)
    {
        f.Known("ThisPhase", ref ThisPhase);
        f.Known("NextPhase", ref NextPhase);
    }

    protected override void Execute(ModelFight model, FightContext context) => context.SetFightPhase(NextPhase);

    public override string ToString() => $"{base.ToString()}, phase:{ThisPhase} to {NextPhase}";
}
