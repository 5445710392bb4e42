using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>The real fight scene on a lab fight, with nothing loaded and no player.</summary>
public sealed class LabScene
{
    private const int MaxFrames = 100_000;

    /// <param name="lab">Dealt, or set up from a position.</param>
    public LabScene(LabFight lab)
    {
        Lab = lab;
        Director.BootUpFinished = true;
        Scene = new SceneObject("Fight").Add<SceneFight>();
        Scene.Model = lab.Model;
        Scene.ShouldSave = false;
        lab.Commands.Executed += Executed.Add;
        lab.Stage.Frames();
        Scene.MainState.Init();
        Scene.LoadingFinished = true;
    }

    public LabFight Lab { get; }
    public SceneFight Scene { get; }
    public FightContext Fight => Lab.Fight;
    /// <summary>All commands since the last <c>Clear</c>.</summary>
    public List<ICommand> Executed { get; } = [];

    /// <summary>Both sides with the lab's deck, up to the first turn.</summary>
    public static LabScene Dealt(uint seed, double step = 0.1)
    {
        var stage = LabFight.Begin(seed);
        stage.Host.Step = step;
        var lab = new LabFight(stage, LabFight.Settings(seed));
        new Referee(lab).Start();
        return new(lab);
    }

    public LabScene PlayToEnd()
    {
        Scene.MainState.Init(Scene.SqStateTurn);
        Until(() => Fight.Finished);
        return this;
    }

    /// <summary>Plays a whole check timing.</summary>
    public void Check()
    {
        Fight.SetCheckProgress(CheckProgressId.DefeatCheck_Start);
        Play(Scene.SqStateCheck);
    }

    /// <summary>Plays a battle from the declaration to the close step; 0 = no booster.</summary>
    public void Attack(int offence, int booster, int defence)
    {
        Begin(offence, booster, defence);
        Until(() => Scene.MainState.IsEmpty || Fight.HasJudged);
    }

    /// <summary>Declares an attack and leaves the rest to the caller, who may have to make choices.</summary>
    public void Begin(int offence, int booster, int defence)
    {
        (Fight.AttackContext.OffenceId, Fight.AttackContext.BoosterId, Fight.AttackContext.DefenceId) = (offence, booster, defence);
        Scene.MainState.Init(Scene.SqStateBattle_Attack);
    }

    /// <summary>The lead unit of the turn player uses its first ability.</summary>
    public void Activate()
    {
        var lead = Fight.TurnPlayer.SpearheadUnit!;
        Fight.SetAbilityProgress(AbilityProgressId.Invoke_Start);
        Fight.AbilityManager!.SetUpInvocatingAbility(new(lead, lead.AbilityIds[0], 0));
        Play(Scene.SqStateAbility);
        Play(Scene.SqStateCheck);
    }

    /// <summary>Runs one procedure until it has finished, or until the fight is decided.</summary>
    private void Play(StateStackDelegate procedure)
    {
        Scene.MainState.Init(procedure);
        Until(() => Scene.MainState.IsEmpty || Fight.HasJudged);
    }

    private void Until(Func<bool> reached)
    {
        for (var frames = 0; !reached(); frames++)
        {
            if (frames == MaxFrames) throw new InvalidOperationException($"It doesn't end: {Scene.MainState}");
            Lab.Stage.Frames();
        }
    }
}
