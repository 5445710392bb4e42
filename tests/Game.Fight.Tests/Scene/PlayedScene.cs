using Plinth.Foundation;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>The fight scene on a position, or on a fight that was dealt.</summary>
internal sealed class PlayedScene
{
    public PlayedScene(string fixture) : this(Fixture.Read(LabFight.Begin(), fixture)) { }

    public PlayedScene(LabFight lab)
    {
        Lab = lab;
        Director.BootUpFinished = true;
        Scene = new SceneObject("Fight").Add<SceneFight>();
        Scene.Model = lab.Model;
        Scene.ShouldSave = false;
        lab.Commands.Executed += Executed.Add;
        lab.Stage.Frames();
        Scene.LoadingFinished = true;
        Scene.MainState.Init(Scene.SqStateTurn);
    }

    public LabFight Lab { get; }
    public SceneFight Scene { get; }
    public FightContext Fight => Lab.Fight;
    public List<ICommand> Executed { get; } = [];

    /// <summary>Both sides with the lab's deck, up to the first turn.</summary>
    public static PlayedScene Dealt(uint seed)
    {
        var lab = new LabFight(LabFight.Begin(seed), LabFight.Settings(seed));
        new Referee(lab).Start();
        return new(lab);
    }

    /// <summary>Answers the frames that it took.</summary>
    public int PlayUntil(Func<bool> reached, int limit = 20_000)
    {
        for (var frames = 0; frames < limit; frames++)
        {
            if (reached()) return frames;
            Lab.Stage.Frames();
        }
        throw new InvalidOperationException($"After {limit} frames: {Scene.MainState}\n{Fingerprint.Text(Fight)}");
    }
}
