using Client.Scenes.Fight.AI;
using Sixfold.Game.FightLab;
using Sixfold.Shared.Graphs;

namespace Sixfold.Tests.Fight.AI;

public class NodeTests
{
    /// <summary>The graph texts ask about P1 unless a row's position says otherwise.</summary>
    [Theory]
    [InlineData("P1 S=3 R1=2 | P2 S=3", "BranchExistsUnit MyFrontCircles", false)]
    [InlineData("P1 S=3 R1=2 R2=1* | P2 S=3", "BranchExistsUnit MyFrontCircles", true)]
    [InlineData("P1 S=3 R1=2 R2=1* | P2 S=3", "BranchExistsStandUnit MyFrontCircles", false)]
    [InlineData("P1 S=3 R1=2 R2=1* | P2 S=3", "BranchExistsRestUnit MyRightFrontCircle", true)]
    [InlineData("P1 S=3 | P2 S=3", "BranchExistsRestUnit MyHand", true)]
    [InlineData("P1 S=3 R1=2* R4=1* | P2 S=3", "BranchIsStandableUnit MyLeftCircles", true)]
    [InlineData("P1 S=3 R1=2 | P2 S=3", "BranchIsStandableUnit MyLeftFrontCircle", false)]
    [InlineData("P1 S=3 R4=1 | P2 S=3", "BranchExistsBoostHasUnit MyLeftRearCircle", true)]
    [InlineData("P1 S=3 R4=1 | P2 S=3", "BranchExistsBoostNotHasUnit MyLeftRearCircle", false)]
    [InlineData("P1 S=3 | P2 S=3 R1=2", "BranchExistsInterceptHasUnit OppoLeftFrontCircle", true)]
    [InlineData("P1 S=3 | P2 S=3", "BranchExistsParalyzedUnit MyCircles", false)]
    [InlineData("P1 S=3 | P2 S=3", "BranchHasWithGivenAbility MyCircles", false)]
    [InlineData("P1 S=3 | P2 S=3", "BranchTargetName MyCircles 99000", false)]
    [InlineData("P1 S=3 hand=1,2,3 | P2 S=3", "BranchHasWithCount MyHand ==3", true)]
    [InlineData("P1 S=3 R1=2 | P2 S=3", "BranchHasWithCount MyCircles ==2", true)]
    [InlineData("P1 S=1 hand=2,2 | P2 S=3", "BranchHasWithGradeUnit MyHand ==MyOneMoreThanSHGrade >1", true)]
    [InlineData("P1 S=3 hand=1x,1 | P2 S=3", "BranchHasWithGrade1AndIsSentinel MyHand <=1 ==1 true", true)]
    [InlineData("P1 S=1 hand=2,3 | P2 S=3", "BranchHasWithNoBoostUnit >=1 true", false)]
    [InlineData("P1 S=2 hand=2,3 | P2 S=3", "BranchHasWithNoBoostUnit ==1 true", true)]
    [InlineData("P1 S=2 hand=1x,1 | P2 S=3", "BranchHasWithBoostUnit ==1 false", true)]
    [InlineData("P1 S=2 hand=1x,1 | P2 S=3", "BranchHasWithBoostUnit ==2", true)]
    [InlineData("P1 S=2 hand=2,1 | P2 S=3", "BranchHasWithInterceptUnit ==1", true)]
    [InlineData("P1 S=2 R1=2 R2=1 | P2 S=3", "BranchHasWithNotInterceptUnit MyCircles ==2", true)]
    [InlineData("P1 S=2 R1=2 | P2 S=3", "BranchHasWithMovableUnit MyCircles ==1", true)]
    [InlineData("P1 S=3 R1=2 R2=1 | P2 S=3", "BranchHasComparePower MyFrontCircles >=9000 ==2", true)]
    [InlineData("P1 S=1 hand=1x,2 | P2 S=3", "BranchHasWithCanCallUnit", false)]
    [InlineData("P1 S=2 R1=1 | P2 S=3 R1=0", "BranchHasWithAttackHitUnit MyLeftFrontCircle", true)]
    [InlineData("P1 S=2 | P2 S=3 R1=0", "BranchHasWithAttackHitUnit MyLeftFrontCircle", false)]
    [InlineData("P1 S=2 R1=1 R4=1 R2=2 | P2 S=3", "BranchHasCompareAttackLine > MyLeftRearguard MyRightRearguard", true)]
    [InlineData("P1 S=2 R1=1* R4=1 R2=2 | P2 S=3", "BranchHasCompareAttackLine > MyLeftRearguard MyRightRearguard true", false)]
    [InlineData("P1 S=2 R1=1 R4=2 | P2 S=3", "BranchIsPowerupAfterMove MyLeftCircles", true)]
    [InlineData("P1 S=2 R1=2 R4=1 | P2 S=3", "BranchIsPowerupAfterMove MyLeftCircles", false)]
    [InlineData("P1 S=2 R1=2 hand=1,3 | P2 S=3", "BranchSpecialCriteriaOfMoveState1 MyLeftFrontCircle ==1", true)]
    [InlineData("P1 S=2 dmg=1,1/ | P2 S=3", "BranchCompareConditionForInt MyDamageFaceUp MyCounterB ==", true)]
    [InlineData("turn=3 P1 S=2 | P2 S=3", "BranchCompareConditionForInt TotalTurnCount 5 ==", true)]
    [InlineData("P1 S=2 | P2 S=3", "BranchTurnProgress MainPhase_Playable", true)]
    [InlineData("P1 S=2 R1=2* | P2 S=3", "BranchIsRestingOrStanding R1 false", true)]
    [InlineData("P1 S=2 | P2 S=3", "BranchIsRestingOrStanding R1 false", false)]
    [InlineData("P1 S=2 | P2 S=3", "BranchPowerDefense", false)]
    [InlineData("P1 S=2 | P2 S=3", "BranchInvokedKeywordAbility MyCircles Forerunner", false)]
    [InlineData("P1 S=2 | P2 S=3", "BranchSpearheadStand", false)]
    [InlineData("P1 S=2 hand=3 | P2 S=3", "BranchInvokeKeywordAbilityFromRide BreakRide", false)]
    [InlineData("P1 S=2 | P2 S=3", "BranchExistsInvokeActivatedAbility MyCircles ==0", true)]
    public void Questions_are_answered(string position, string question, bool expected) =>
        Assert.Equal(expected ? MainPhaseAction.ActivateAbility : MainPhaseAction.End, Ask(position, $"if {question}\n    ResultMainPhaseAction ActivateAbility\n  ResultMainPhaseAction End").MainPhaseAction);

    [Theory]
    [InlineData("P1 S=2 hand=3,2,2x,1 | P2 S=3", "ResultCallHand R1", "6 at R1")]
    [InlineData("P1 S=2 hand=3,2,2x,1 | P2 S=3", "ResultCallHand R4", "10 at R4")]
    [InlineData("P1 S=0 hand=3,2 | P2 S=3", "ResultCallHand R1", " at None")]
    [InlineData("P1 S=3 hand=1,3,2 | P2 S=3", "ResultCallHandRemoveAtUnitId R3 9900030001", " at None")]
    [InlineData("P1 S=3 hand=1,3,2 | P2 S=3", "FlexibleIntCircleId MyHand [HighPower] -> $best; ResultCallHandRemoveAtUnitId R1 $best", "8 at R1")]
    [InlineData("P1 S=2 R1=2 R5=1 | P2 S=3", "ResultPlacementUnit Assign MySidesCircles; ResultPlacementUnit Add MySHCircle", "4 0 0 6 2 at None")]
    [InlineData("P1 S=1 hand=3,2,2x,1 | P2 S=3", "ResultUnitOfGrade Assign MyHand <=2 2", "6 10 at None")]
    [InlineData("P1 S=1 hand=3,2,2x,1 | P2 S=3", "ResultUnitOfGrade Assign MyHand <=2 2 [9900030001]", "10 6 at None")]
    [InlineData("P1 S=1 hand=2 | P2 S=3", "ResultUnitOfInvokeKeywordAbilityFromRide BreakRide", " at None")]
    public void Cards_are_chosen(string position, string deed, string expected)
    {
        var result = Ask(position, deed + "; ResultMainPhaseAction End");
        Assert.Equal(expected, $"{string.Join(' ', result.UnitUniqueIds)} at {result.TargetCircleId}");
    }

    /// <summary>Lists the table's words and the classes' fields side by side: neither may have something that the other lacks.</summary>
    [Fact]
    public void Every_node_of_the_table_has_a_class_with_its_fields()
    {
        Assert.Equal(NodeTable.All.Keys.Order(), GraphMaker.Nodes.Keys.Order());
        var mind = new AIPartsController();
        foreach (var kind in NodeTable.All.Values)
        {
            var state = new GraphState(1, kind.Name, new(kind, [.. kind.Fields.Select(field => field.Default)], []));
            foreach (var link in kind.Links) state.Links[link] = state;
            GraphMaker.Make("", new("Main", 1, state), mind);
            var fields = GraphMaker.Nodes[kind.Name].GetFields().Where(field => field.DeclaringType != typeof(NexaStateBehaviour)).Select(field => field.Name);
            Assert.Equal(kind.Fields.Select(field => field.Name).Concat(kind.Links).Order(), fields.Order());
        }
    }

    private static AIResult Ask(string position, string main) => new MindLab(Fixture.Read(LabFight.Begin(), position), $"graph Main\n  {main}\n").Ask("Main", 0);
}
