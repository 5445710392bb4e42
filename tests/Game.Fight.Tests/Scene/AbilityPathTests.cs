using Plinth.Process;
using Sixfold.Game.Boot;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>An ability's way through the fight, seen from the other side of the board, too.</summary>
public class AbilityPathTests
{
    [Theory]
    [InlineData("act lead: do None -> ShuffleLibrary own", "Effect_Start Effect_Resolve Effect_End Invoke_End")]
    [InlineData("act lead: cost SoulBlast 1; do OneSelf -> AddPower Turn 1000", "Cost_SelectTarget Effect_Start Effect_SelectTarget Cost_Pay Effect_Resolve Effect_End Invoke_End")]
    [InlineData("act lead: cost SoulBlast 1; cost CounterBlast 1; do None -> Draw own 1; do None -> Draw own 1",
        "Cost_SelectTarget Effect_Start Cost_Pay Effect_Resolve Effect_End Effect_Start Effect_Resolve Effect_End Invoke_End")]
    [InlineData("act lead: cost SoulBlast 9; do None -> Draw own 1", "Cost_SelectTarget")]
    public void An_invocation_goes_step_by_step(string ability, string path)
    {
        foreach (var byHand in (bool[])[false, true])
        {
            var (played, steps) = Begin(ability, byHand);
            played.Activate();
            Assert.Equal(path, string.Join(' ', steps));
            Assert.Equal((AbilityProgressId.None, CheckProgressId.None), (played.Fight.AbilityProgress, played.Fight.CheckProgress));
        }
    }

    [Fact]
    public void Two_cards_for_one_circle_arent_called_and_dont_hold_the_fight()
    {
        var (played, steps) = Begin("act lead: do FromSoul own all -> CallToSwapRC", byHand: true);
        played.Activate();
        Assert.Equal("Effect_Start Effect_SelectTarget Effect_SelectCircle Invoke_End", string.Join(' ', steps));
        Assert.Equal(2, played.Fight.P1.SoulUnitCount);
    }

    [Fact]
    public void A_cancel_brings_the_whole_fight_back()
    {
        var (played, _) = Begin("act lead: cost SoulBlast 1; do None -> Draw own 1", byHand: true);
        var before = Fingerprint.Text(played.Fight);
        played.Lab.Commands.Executed += command =>
        {
            if (command is CommandSetCostTarget) played.Fight.SetAbilityProgress(AbilityProgressId.Invoke_Cancel);
        };
        played.Activate();
        Assert.Equal(before, Fingerprint.Text(played.Fight));
        Assert.DoesNotContain(played.Executed, command => command is CommandCostsPay);
        Assert.All(played.Fight.Players, player => Assert.Same(player.SpearheadUnit, player.GetCircleCardAt(CircleId.S)?.Unit));
    }

    [Fact]
    public void The_turn_player_comes_first_and_each_side_has_its_own_order()
    {
        string[] kinds = ["auto", "first", "forerunner"];
        var (played, _) = Begin(string.Join(" & ", kinds.Select(kind => $"{kind} must lead: when EndOfTurn; do None -> ShuffleLibrary own")), byHand: false);
        played.Fight.AbilityManager!.AddInduction([new InductionEndOfTurn()]);
        played.Check();
        var order = played.Executed.OfType<CommandInitializeInvoke>().Select(command => $"{command.Ability.OwnerId} {command.Ability.Type}");
        Assert.Equal(["2 ForerunnerAutomatic", "2 PriorityAutomatic", "2 NormalAutomatic", "3 PriorityAutomatic", "3 ForerunnerAutomatic", "3 NormalAutomatic"], order);
    }

    [Theory]
    [InlineData("auto may lead", 0)]
    [InlineData("auto must lead", 2)]
    public void If_nobody_can_choose_only_mandatory_abilities_run(string head, int invoked)
    {
        var (played, _) = Begin(string.Join(" & ", Enumerable.Repeat($"{head}: when EndOfTurn; do None -> ShuffleLibrary own", 2)), byHand: false, "P2 S=3");
        played.Fight.AbilityManager!.AddInduction([new InductionEndOfTurn()]);
        played.Check();
        Assert.Equal(invoked, played.Executed.OfType<CommandInitializeInvoke>().Count());
    }

    /// <summary>A second ability in addition to a bonus for all wings.</summary>
    [Theory]
    [InlineData("auto must lead: when EndOfTurn; do Rearguard own all -> AddPower Turn 3000")]
    [InlineData("auto must lead: when EndOfTurn; do None -> Draw own 1")]
    [InlineData("auto may lead: when EndOfTurn; cost SoulBlast 1; do OneSelf -> AddPower Turn 2000")]
    public void Of_two_abilities_the_player_chooses_which_comes_first(string second)
    {
        var (played, _) = Begin("auto must lead: when EndOfTurn; do Rearguard own all -> AddPower Turn 3000 & " + second, byHand: true, "P2 S=3", "R1=2 R2=2");
        var question = new SceneObject("Fight_ChooseAbility").Add<LayerChooseAbility>();
        played.Lab.Model.LoadedLayers[question.Name] = question;
        played.Fight.AbilityManager!.AddInduction([new InductionEndOfTurn()]);
        played.Fight.SetCheckProgress(CheckProgressId.DefeatCheck_Start);
        played.Scene.MainState.Init(played.Scene.SqStateCheck);
        for (var frames = 0; frames < 3000 && !played.Scene.MainState.IsEmpty && played.Lab.Model.FocusedLayer == null; frames++) played.Lab.Stage.Frames();
        Assert.Equal(question, played.Lab.Model.FocusedLayer);
        Assert.Empty(played.Executed.OfType<CommandInitializeInvoke>());
    }

    [Fact]
    public void Abilities_that_can_neither_be_invoked_nor_cleared_dont_hold_the_fight()
    {
        var (played, _) = Begin("act lead: do None -> ShuffleLibrary own", byHand: false);
        played.Fight.AbilityManager!.Actives.Add(new(played.Fight.P1.SpearheadUnit!, played.Fight.P1.SpearheadUnit!.AbilityIds[0], 0));
        played.Check();
        Assert.False(played.Fight.AbilityManager.HasActive);
    }

    private static (LabScene Played, List<AbilityProgressId> Steps) Begin(string ability, bool byHand, string other = "P2 S=3@", string wings = "")
    {
        var stage = LabFight.Begin();
        // The managers load tables of their own.
        Managers.Stand();
        LabContent.Load();
        var played = new LabScene(Fixture.Read(stage, $"P1 S=3@ {wings} soul=1,1 dmg=1,1/ | {other}", like => LabAbilities.Card(like, ability)));
        played.Fight.P1.IsCpuOperation = !byHand;
        foreach (var screen in (SceneLayerBase[])[new SceneObject("Fight_ChooseZoneCard").Add<LayerChooseZoneCard>(), new SceneObject("Fight_ChooseFieldUnit").Add<LayerChooseFieldUnit>()])
            played.Lab.Model.LoadedLayers[screen.Name] = screen;

        var steps = new List<AbilityProgressId>();
        played.Lab.Commands.Executed += _ =>
        {
            if (played.Fight.InInvokeAbility && steps.LastOrDefault() != played.Fight.AbilityProgress) steps.Add(played.Fight.AbilityProgress);
        };
        return (played, steps);
    }
}
