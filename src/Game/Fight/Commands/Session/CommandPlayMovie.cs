namespace Client.Scenes.Fight;

/// <summary>Plays a phase's film.</summary>
public sealed class CommandPlayMovie : CommandBase
{
    public FightPhase FightPhase;

    public CommandPlayMovie() { }
    public CommandPlayMovie(FightPhase fightPhase) => FightPhase = fightPhase;

    public override CommandId Id => CommandId.PlayMovie;

    protected override void Fields(IForm f) => f.Enum("FightPhase", ref FightPhase);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) =>
        FightPhase == FightPhase.Battle ? CoFilmNamed(model, "phases/battle.usm", _ => true) : End();

    public override string ToString() => $"{base.ToString()}, phase:{FightPhase}";
}
