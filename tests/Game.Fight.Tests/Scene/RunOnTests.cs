using Plinth.Process;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>How many ticks the main stack gets in one frame.</summary>
public class RunOnTests
{
    private int _ticks;
    private Action? _first;

    public static TheoryData<string, int> Reasons => new()
    {
        { "the stack changes with each tick", 513 },
        { "it waits", 1 },
        { "a routine waits", 1 },
        { "a player is asked", 1 },
        { "it comes to a question", 3 },
        { "the fight is judged", 1 },
        { "an error ends the fight", 1 },
        { "the fight is online", 513 },
        { "the scene stands still", 0 },
        { "a screen lies above", 0 },
    };

    [Theory, MemberData(nameof(Reasons))]
    public void Ticks_are_repeated_while_nobody_waits(string reason, int ticks)
    {
        var played = new LabScene(Fixture.Read(LabFight.Begin(), "P1 S=3 | P2 S=3"));
        var (scene, fight) = (played.Scene, played.Fight);
        fight.P1.SetCpuOperation(false);
        scene.MainState.Init(Moves);
        switch (reason)
        {
            case "it waits": scene.MainState.Init(Waits); break;
            case "a routine waits": scene.MainState.Init(Routine()); break;
            case "a player is asked": scene.MainState.Init(Asks); break;
            case "it comes to a question": scene.MainState.Init(MovesThenAsks); break;
            case "the fight is judged": _first = () => fight.SetJudgement(1, JudgeReason.Default); break;
            case "an error ends the fight": _first = () => fight.SetErrorCode(FightErrorCode.InvalidMatch, ""); break;
            case "the fight is online": played.Lab.Model.CommManager.Room = new LabRoom().Join(); fight.Settings!.IsSinglePlayer = false; fight.Setup(fight.Settings); break;
            case "the scene stands still": scene.Model!.TickEnabled = false; break;
            case "a screen lies above": scene.PushLayer(new SceneObject("Above").Add<SceneLayerBase>()); break;
        }
        played.Lab.Stage.Frames();
        Assert.Equal(ticks, _ticks);
    }

    [Fact]
    public void No_frame_saves_twice()
    {
        var played = LabScene.Dealt(1);
        var frames = new List<long>();
        played.Scene.ShouldSave = true;
        played.Scene.Saving += () => frames.Add(Clock.Frame);
        played.PlayToEnd();
        Assert.True(frames.Count > 20);
        Assert.Distinct(frames);
    }

    private StateStackResult Moves(StateStack s)
    {
        if (_ticks++ == 0) _first?.Invoke();
        s.Phase++;
        return StateStackResult.Yield;
    }

    private StateStackResult Waits(StateStack s)
    {
        _ticks++;
        return StateStackResult.Yield;
    }

    private System.Collections.IEnumerator Routine()
    {
        while (true)
        {
            _ticks++;
            yield return null;
        }
    }

    [Asks]
    private StateStackResult Asks(StateStack s) => Moves(s);

    private StateStackResult MovesThenAsks(StateStack s)
    {
        if (s.Phase == 2) s.Swap(Asks);
        return Moves(s);
    }
}
