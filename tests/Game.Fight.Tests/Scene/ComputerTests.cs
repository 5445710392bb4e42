using Client.Scenes.Fight.AI;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>How the scene carries out the computer's decisions.</summary>
public class ComputerTests
{
    [Fact]
    public void The_computer_uses_abilities_of_the_main_phase()
    {
        var fights = new SceneFights(LabFight.Begin());
        LabContent.Load();
        LabTexts.Load();
        var user = LabAbilities.Card(GameData.UnitTable![LabCards.Id(1)]!, "act rear: cost SoulBlast 1; do None -> Draw own 1");
        var settings = SceneFights.Settings(1);
        foreach (var side in settings.Players) side.DeckItems = [.. side.DeckItems.Select(item => item.UnitId == LabCards.Id(1) ? item with { UnitId = user.Id } : item)];

        fights.Play(settings, 1);
        Assert.True(fights.Abilities > 3);
    }

    [Fact]
    public void A_mind_that_goes_in_circles_doesnt_hold_the_fight()
    {
        var stage = LabFight.Begin();
        var fights = new SceneFights(stage);
        AIManager.Texts["circles"] = LabMinds.Text(AIManager.DefaultPhaseAI).Split("graph Main")[0] + "graph Main\n  ResultPlacementUnit Assign MySHCircle; ResultMainPhaseAction Move\n";
        AIManager.Chosen = ["circles", "circles"];
        Assert.Equal(3, fights.Play(SceneFights.Settings(1), 1, fight => fight.TurnCount == 3).TurnCount);
        Assert.Contains(stage.Said, text => text.StartsWith("The computer has acted", StringComparison.Ordinal));
    }

    /// <summary>The button passes the local side back and forth between a person and the computer. Here there is no person.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_auto_button_never_hands_a_computers_side_to_a_person(bool auto)
    {
        var fights = new SceneFights(LabFight.Begin());
        var settings = SceneFights.Settings(1);
        settings.AutoMode = auto ? 2 : 0;
        fights.Play(settings, 1, fight => fight.TurnCount == 2);
        fights.Scene.Model!.RequestAutoMode(!auto);
        Assert.True(fights.GoOn().HasJudged);
    }

    [Fact]
    public void Nobody_who_thinks_quickly_runs_out_of_time()
    {
        var fights = new SceneFights(LabFight.Begin());
        var settings = SceneFights.Settings(1);
        settings.TimerMode = 1;
        var fight = fights.Play(settings, 1);
        Assert.Equal((JudgeReason.MaxDamage, 0, 0), (fight.JudgeReason, fight.P1.TimeOutCount, fight.P2.TimeOutCount));
    }
}
