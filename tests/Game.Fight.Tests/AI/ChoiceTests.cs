using Client.Scenes.Fight.AI;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight.AI;

/// <summary>How abilities choose from the hand 4, 6, 8, 10: grades 3 1 2 1, of which the last is a sentinel.</summary>
public class ChoiceTests
{
    private const string Position = "P1 S=3 hand=3c,1,2d,1x | P2 S=3";

    [Theory]
    [InlineData("ResultAbilityTargetUnits Assign 2 [LowPower NotSentinel]", "6 10")]
    [InlineData("ResultAbilityTargetUnits Assign 1 [HighGrade]; ResultAbilityTargetUnits Add 1 [Sentinel]", "4 10")]
    [InlineData("ResultAbilityTargetUnits Assign 0 [HighGrade]", "")]
    [InlineData("CreateAbilityTargetList Assign [HighPower]; RemoveAbilityTargetList; ResultDataTargetUnits Assign 2", "8 6")]
    [InlineData("CreateAbilityTargetList Assign [HighPower]; SortAgainAbilityTargetList [LowGrade]; ResultDataTargetUnits Assign 9", "6 10 8 4")]
    [InlineData("FlexibleLongTargetUnitsId [HighPower] -> $best; CreateAbilityTargetList Assign [HighPower]; RemoveAbilityTargetUnitId $best; ResultDataTargetUnits Assign 1", "8")]
    [InlineData("ResultCallAbility Assign R2 [HighPower]; ResultCallAbility Add R1 [LowPower]", "4 6 R2 R1")]
    [InlineData("CreateAbilityTargetList Assign [Sentinel]; ResultCallDataTargetAbility Assign R3", "10 R3")]
    [InlineData("ResultAbilityFlexibleUnitId Assign 1 R4 9900060001 false [HighPower]", "8 R4")]
    [InlineData("ResultAbilityFlexibleUnitId Assign 2 R4 1 false [HighPower]", "4 8 R4 R4")]
    [InlineData("ResultAbilityFlexibleUnitId Assign 1 R4 9900061234 true [HighPower]", "8 R4")]
    [InlineData("ResultAbilityOption 1", "4 6 8 10")]
    [InlineData("if BranchAbilityTargetTrigger ==2 All and BranchAbilityTargetTrigger ==1 Draw\n    ResultAbilityTargetUnits Assign 1 [HighPower]", "4")]
    [InlineData("if BranchHasTargetCircle R1\n    ResultAbilityTargetUnits Assign 1 [HighPower]", "")]
    [InlineData("if BranchHasWithAbilityOwner\n    ResultAbilityTargetUnits Assign 1 [HighPower]", "")]
    public void Targets_are_taken(string deeds, string expected)
    {
        var choice = new MindLab(Fixture.Read(LabFight.Begin(), Position), "").Choose($"graph Select1\n  {deeds}\n", UnitPlace.MyHand);
        Assert.Equal(expected, string.Join(' ', choice.UniqueIds.Cast<object>().Concat(choice.CircleIds.Cast<object>())));
        Assert.Equal(choice.UniqueIds.Length, choice.UnitIds.Length);
    }

    /// <summary>The computer gives up what it needs least, and hits what hurts the enemy most. In order, P1's cards are 2, 4, 6 …, P2's 3, 5, 7 …</summary>
    [Theory]
    [InlineData("R1=3 R2=2 R4=1 | P2 S=3", "cost Rearguard own 1 -> Retire; do None -> Draw own 1", "8")]
    [InlineData("R1=2 R2=3* R4=1 | P2 S=3", "do Rearguard own 1 -> Bounce", "6")]
    [InlineData("R4=3 R1=1 R2=2* | P2 S=3", "do Rearguard own 1 -> AddPower Turn 3000", "6")]
    [InlineData("hand=1x,2,3,1 | P2 S=3", "cost FromHand own 2 -> Discard; do None -> Draw own 1", "6 10")]
    [InlineData("hand=1,3c,2 | P2 S=3", "cost FromHand own 1 -> ReturnToTop; do None -> Draw own 1", "6")]
    [InlineData("drop=3,1,2 | P2 S=3", "do FromDropZone own 1 -> AddHand", "8")]
    [InlineData("| P2 S=3 R4=3 R1=1 R2=2", "do Rearguard enemy 1 -> Paralyze", "9")]
    [InlineData("drop=1,2 | P2 S=3", "do FromDropZone own 1 -> CallNotUnitRC", "6 R1")]
    [InlineData("R1=3 R2=3 drop=1 | P2 S=3", "do FromDropZone own 1 -> CallNotUnitRC", "8 R3")]
    [InlineData("R2=3 R3=1 drop=1 | P2 S=3", "do FromDropZone own 1 -> CallNotUnitRC", "8 R5")]
    [InlineData("drop=0 | P2 S=3", "do FromDropZone own 1 -> Call", "4 R4")]
    [InlineData("drop=1,2 | P2 S=3", "do FromDropZone own all -> CallNotUnitRC", "4 6 R1 R3")]
    public void The_computer_chooses_as_a_person_would(string position, string effects, string expected)
    {
        var stage = LabFight.Begin();
        LabContent.Load();
        var choice = new MindLab(Fixture.Read(stage, "P1 S=3@ " + position, like => LabAbilities.Card(like, "act lead: " + effects)), "").Choose();
        Assert.Equal(expected, string.Join(' ', choice.UniqueIds.Order().Cast<object>().Concat(choice.CircleIds.Order().Cast<object>())));
    }

    [Theory]
    [InlineData("if BranchPartsAI partsyes", "ActivateAbility")]
    [InlineData("if BranchPartsAI partsno", "End")]
    [InlineData("ExecutePartsAI partsdecides; ResultMainPhaseAction End\n  if BranchPartsAI partsno", "Move")]
    [InlineData("if BranchPartsAI partsmissing", "End")]
    public void Parts_decide_for_those_that_run_them(string question, string expected)
    {
        var lab = Fixture.Read(LabFight.Begin(), Position + " R1=2");
        AIManager.Texts["partsyes"] = "graph partsyes\n  ResultIsSuccessedParts true\n";
        AIManager.Texts["partsno"] = "graph partsno\n  CreateHateOrderTargetUnitList\n";
        AIManager.Texts["partsdecides"] = "graph partsdecides\n  ResultPlacementUnit Assign OppoLeftFrontCircle; ResultMainPhaseAction Move\n";
        Assert.Equal(expected, $"{new MindLab(lab, $"graph Main\n  {question}\n    ResultMainPhaseAction ActivateAbility\n  ResultMainPhaseAction End\n").Ask("Main", 0).MainPhaseAction}");
    }

    [Fact]
    public void The_log_shows_the_route_if_developers_want_it()
    {
        string Route(bool logs)
        {
            var lab = Fixture.Read(LabFight.Begin(), Position);
            DebugOptions.GetFightAILog = logs;
            AIManager.Texts["partsyes"] = "graph partsyes\n  ResultIsSuccessedParts true\n";
            new MindLab(lab, "graph Main\n  if not BranchExistsUnit MyCircles and BranchPartsAI partsyes\n    ResultMainPhaseAction Move\n  ResultMainPhaseAction End\n").Ask("Main", 0);
            return lab.Fight.P1.AIController!.Log.LogText;
        }

        Assert.Equal("", Route(logs: false));
        var route = Route(logs: true);
        Assert.Contains("==== ノード開始 2: if not BranchExistsUnit MyCircles and BranchPartsAI partsyes", route);
        Assert.Contains("    >FailureStateへ遷移", route);
        Assert.Contains("    >    >==== ノード開始 2: ResultIsSuccessedParts true", route);
        Assert.Contains("パーツAI実行終了　SuccessStateへ遷移", route);
    }
}
