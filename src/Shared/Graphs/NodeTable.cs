namespace Sixfold.Shared.Graphs;

/// <summary>
/// All nodes that a graph may hold: name, where (any, phase, ability), what it needs and makes, fields, links, outputs.
/// A new node is a line here and a class of this name.
/// </summary>
public static class NodeTable
{
    private const string Lines = """
        FlexibleIntCircleId                     any      Place:UnitPlace Sortings:UnitSorting[] ->2
        FlexibleLongTargetUnitsId               ability  Sortings:UnitSorting[] ->2
        FlexibleUnitIdAtGroupName               any      Place:UnitPlace SelectGroupId:long ->50

        BranchAbilityTargetTrigger              ability  ConditionCount:condition SelectTrigger:UnitTrigger
        BranchAbilityWorthItsPrice              ability
        BranchCompareConditionForInt            any      Value1:number Value2:number CompareType:CompareType
        BranchDriveSelectStand                  phase
        BranchExecutionType                     any      Place:UnitPlace Type:ExecutionType
        BranchExistsBoostHasUnit                any      Place:UnitPlace
        BranchExistsBoostNotHasUnit             any      Place:UnitPlace
        BranchExistsInterceptHasUnit            any      Place:UnitPlace
        BranchExistsParalyzedUnit               any      Place:UnitPlace
        BranchExistsRestUnit                    any      Place:UnitPlace
        BranchExistsStandUnit                   any      Place:UnitPlace
        BranchExistsUnit                        any      Place:UnitPlace
        BranchHasCompareAttackLine              any      CompareType:CompareType LfsLine:AttackLine=None RfsLine:AttackLine=None ThinkFrontStand:bool
        BranchHasComparePower                   any      Place:UnitPlace ValueCondition:condition CountCondition:condition
        BranchHasTargetCircle                   ability  CircleId:CircleId
        BranchHasWithAbilityId                  any      Place:UnitPlace AbilityId:long
        BranchHasWithAbilityOwner               ability  Zone:ZoneId Circle:CircleId
        BranchHasWithAttackHitUnit              any      Place:UnitPlace
        BranchHasWithBoostUnit                  any      CountCondition:condition IsSentinel:bool=true
        BranchHasWithCanCallUnit                any
        BranchHasWithCount                      any      Place:UnitPlace CountCondition:condition
        BranchHasWithGivenAbility               any      Place:UnitPlace
        BranchHasWithGrade1AndIsSentinel        any      Place:UnitPlace GradeCondition:condition CountCondition:condition IsSentinel:bool
        BranchHasWithGradeUnit                  any      Place:UnitPlace GradeCondition:condition CountCondition:condition
        BranchHasWithGroupNameId                any      Place:UnitPlace[] SelectGroupId:long CountCondition:condition
        BranchHasWithInterceptUnit              any      CountCondition:condition
        BranchHasWithMovableUnit                any      Place:UnitPlace CountCondition:condition
        BranchHasWithNoBoostUnit                any      CountCondition:condition ShowCanCall:bool
        BranchHasWithNotInterceptUnit           any      Place:UnitPlace CountCondition:condition
        BranchInvokeKeywordAbilityFromRide      any      KeywordType:AbilityKeyword
        BranchInvokedKeywordAbility             any      Place:UnitPlace KeywordType:AbilityKeyword
        BranchIsAttackHitForSimulationResult    any      <attacks SaveNo:int
        BranchIsAttackableForSimulation         any      <attacks SaveNo:int
        BranchIsEmptyAbilityTargetList          ability  <targets
        BranchIsEmptyHateOrderTargetUnitList    any      <hate
        BranchIsPowerupAfterMove                any      Place:UnitPlace=MyLeftCircles
        BranchIsRearguardHateTarget             any      <hate
        BranchIsRestingOrStanding               any      Circle:CircleId IsStanding:bool
        BranchIsStandableUnit                   any      Place:UnitPlace
        BranchPowerDefense                      phase
        BranchRestraintEnabled                  any      SelectUnitPlace:UnitPlace CountCondition:condition IsRestraint:bool
        BranchSpecialCriteriaOfMoveState1       any      Place:UnitPlace=MyRightFrontCircle CountCondition:condition
        BranchShAttackHitPossibility            any      <hate SaveNo:int
        BranchSpearheadStand                    any
        BranchTargetName                        any      Place:UnitPlace NameID:long
        BranchTurnProgress                      any      ProgId:TurnProgressId

        ExecutePartsAI                          any      PartsGraph:graph
        BranchPartsAI                           any      PartsGraph:graph
        BranchExistsInvokeActivatedAbility      phase    Place:UnitPlace CountCondition:condition
        ResultUnitOfCanActivatedAbility         phase    Place:UnitPlace

        ResultAbilityTargetUnits                ability  Function:Function SelectCount:int Sortings:UnitSorting[]
        ResultDataTargetUnits                   ability  <targets Function:Function SelectCount:int
        ResultCallAbility                       ability  Function:Function CircleId:CircleId Sortings:UnitSorting[]
        ResultCallDataTargetAbility             ability  <targets Function:Function CircleId:CircleId
        ResultAbilityFlexibleUnitId             ability  Function:Function SelectCount:int CircleId:circle FlexibleUnitId:id IsNameId:bool Sortings:UnitSorting[]
        ResultAbilityOption                     ability  Option:int
        ResultCallHand                          phase    CircleId:CircleId
        ResultCallHandRemoveAtUnitId            phase    CircleId:CircleId UnitId:id ThinkIllustAndSp:bool
        ResultPlacementUnit                     phase    Function:Function Place:UnitPlace
        ResultUnitOfGrade                       phase    Function:Function Place:UnitPlace AddGradeCondition:condition RestrictionCount:int PriorUnitIds:id[]
        ResultUnitOfInvokeKeywordAbilityFromRide phase   KeywordType:AbilityKeyword PriorUnitIds:id[]
        ResultMainPhaseAction                   phase    >action Action:MainPhaseAction
        ResultShouldInvokeAbility               ability  ShouldInvokeAbility:bool
        ResultIsSuccessedParts                  any      IsSuccess:bool
        ResultAttackForSimulation               phase    <attacks SaveNo:int

        CreateHateOrderTargetUnitList           any      >hate
        CreateHateOrderSelectTargetList         any      >hate UnitSorting:UnitSorting[]
        RemoveHateOrderTargetUnitList           any      <hate
        CreateAbilityTargetList                 ability  >targets Function:Function Sortings:UnitSorting[]
        SortAgainAbilityTargetList              ability  <targets Sortings:UnitSorting[]
        RemoveAbilityTargetList                 ability  <targets
        RemoveAbilityTargetUnitId               ability  <targets UnitId:id

        SimulationAttack                        any      <hate >attacks SaveNo:int AttackColumn:AttackColumn=LeftRearguard
        SimulationLastBlow                      any      >attacks SaveNo:int
        SimulationRearguardDoubleAttack         any      <hate >attacks SaveNo:int FirstAttackColumn:AttackColumn=LeftRearguard TargetSHPowerUpHypothesis:int=10000
        ClearSimulationAttackData               any
        BranchCompareSimulationAttack           any      <attacks SaveNoA:int SaveNoB:int /StateA /StateB /StateC
        BranchCheckCountIsAttackHitHateTarget   any      <attacks SaveNoOfLeftAttack:int SaveNoOfRightAttack:int /HitCountZeroState /HitCountOneState /HitCountTwoState
        """;

    public static IReadOnlyDictionary<string, NodeKind> All { get; } =
        Lines.Split('\n').Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Where(words => words.Length > 0).Select(Read)
            .ToDictionary(kind => kind.Name);

    private static NodeKind Read(string[] words)
    {
        string[] After(char mark) => [.. words.Where(word => word[0] == mark).Select(word => word[1..])];
        var links = After('/');
        if (links.Length == 0 && words[0].StartsWith("Branch", StringComparison.Ordinal)) links = [NodeKind.Success, NodeKind.Failure];
        var outputs = words[^1].StartsWith("->", StringComparison.Ordinal) ? int.Parse(words[^1][2..], System.Globalization.CultureInfo.InvariantCulture) : 0;
        var fields = words[2..].Where(word => word.Contains(':')).Select(Field);
        return new(words[0], Enum.Parse<GraphScope>(words[1], ignoreCase: true), After('<'), After('>'), links, outputs, [.. fields]);
    }

    private static NodeField Field(string word)
    {
        var (name, rest) = word.Split(':') is [var first, var second] ? (first, second) : throw new FormatException(word);
        var type = ValueType.Of(rest.Split('=')[0]);
        return new(name, type, rest.Contains('=') ? type.Read(rest.Split('=')[1]) : type.Empty);
    }
}
