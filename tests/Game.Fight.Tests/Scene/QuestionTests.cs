using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>Sides that are played by hand.</summary>
public class QuestionTests
{
    [Fact]
    public void A_trigger_asks_which_unit_stands()
    {
        var played = new LabScene(Fixture.Read(LabFight.Begin(), "phase=battle P1 S=3 R1=1* R2=1* lib=3s,1,1,1 | P2 S=3"));
        played.Fight.P1.IsCpuOperation = false;
        var screen = new SceneObject("Fight_ChooseFieldUnit").Add<LayerChooseFieldUnit>();
        played.Lab.Model.LoadedLayers[screen.Name] = screen;
        screen.Circles = [.. Enumerable.Range(0, 12).Select(_ => new CircleController())];
        played.Begin(2, 0, 3);
        for (var frames = 0; frames < 3000 && !played.Scene.MainState.IsEmpty; frames++)
        {
            screen.OnCircleChoiceButtonClicked(1);
            played.Lab.Stage.Frames();
        }

        Assert.Single(played.Executed.OfType<CommandStand>());
        Assert.Null(played.Lab.Model.FocusedLayer);
    }

    [Fact]
    public void In_auto_mode_a_fight_needs_no_touches()
    {
        var played = LabScene.Dealt(1);
        played.Fight.P1.IsCpuOperation = false;
        played.Lab.Model.RequestAutoMode(true);
        Assert.True(played.PlayToEnd().Fight.HasJudged);
    }
}
