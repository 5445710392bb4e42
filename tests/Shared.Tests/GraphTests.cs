using Sixfold.Shared.Graphs;

namespace Sixfold.Shared.Tests;

public class GraphTests
{
    private const string Asks = "BranchHasWithCanCallUnit", Also = "BranchDriveSelectStand", Does = "ClearSimulationAttackData", Lists = "CreateHateOrderTargetUnitList";

    /// <summary>Each state as "line:where to", yes before no.</summary>
    [Theory]
    [InlineData($"{Does}; {Lists}", "2>2 2>. ")]
    [InlineData($"if {Asks}\n    {Does}\n  {Lists}", "2>3,4 3>4 4>. ")]
    [InlineData($"if {Asks} and not {Also}\n    {Does}; end\n  {Lists}", "2>2,4 2>4,3 4>. 3>. ")]
    [InlineData($"while not {Asks}\n    if {Also}\n      {Does}\n  {Lists}", "2>5,3 5>. 3>4,2 4>2 ")]
    [InlineData($"on BranchCompareSimulationAttack 1 2\n    StateB: {Does}; end\n  {Lists}", "2>4,3,4 4>. 3>. ")]
    public void Statements_become_states(string body, string expected)
    {
        var graph = GraphFile.Read("phaseai0000", $"graph Battle\n  {body}\n").Graphs["Battle"];
        static string To(GraphState? state) => state?.Node == null ? "." : $"{state.Line}";
        Assert.Equal(expected, string.Concat(graph.States.Where(state => state.Node != null)
            .Select(state => $"{state.Line}>{string.Join(',', state.Next != null ? [To(state.Next)] : state.Links.Values.Select(To))} ")));
    }

    [Theory]
    [InlineData("ResultUnitOfGrade Assign MyHand <=2 5", "Assign|MyHand|LessOrEquals 2|5|")]
    [InlineData("ResultUnitOfGrade MyHand RestrictionCount=1 PriorUnitIds=[7 $me]", "'MyHand' is not a Function")]
    [InlineData("ResultUnitOfGrade RestrictionCount=1 PriorUnitIds=[7 $me] Place=MyDrop AddGradeCondition===MySHGrade", "Add|MyDrop|Equals MySHGrade|1|7 $me")]
    [InlineData("ResultPlacementUnit Assign MyHand 3", "'3' is too much: ResultPlacementUnit takes Function, Place")]
    [InlineData("ResultPlacementUnit Assign Hand=3", "ResultPlacementUnit has no 'Hand'")]
    [InlineData("ResultPlacementUnit Assign AbilityOwner", "AbilityOwner is about an ability's choice, and in a phase graph there is none")]
    [InlineData("ResultAbilityOption 1", "ResultAbilityOption is about an ability's choice, and in a phase graph there is none")]
    [InlineData("BranchHasWithCanCallUnit", "BranchHasWithCanCallUnit asks something: put 'if' before it, in a line of its own")]
    [InlineData("if ResultPlacementUnit Assign MyHand", "ResultPlacementUnit asks nothing, so no 'if' stands before it")]
    [InlineData("if BranchHasWithCanCallUnit", "nothing stands below this line, moved in: say what to do then")]
    public void Values_fill_fields_and_mistakes_are_told(string statement, string expected)
    {
        var told = new List<string>();
        var file = GraphReader.Read("phaseai0000", $"graph Mulligan\n  {statement}\n", mistake => told.Add(mistake.Fault.Message));
        Assert.Equal(expected, told.Count > 0 ? string.Join('\n', told) : string.Join('|', file.Graphs["Mulligan"].Start.Node!.Values.Select(Shown)));
    }

    [Fact]
    public void A_file_may_hold_only_what_differs()
    {
        var texts = new Dictionary<string, string>
        {
            ["first"] = $"graph Ride\n  {Does}\n\ngraph Main\n  ResultMainPhaseAction End\n",
            ["second"] = $"# Rides in another way.\nlike first\ngraph Ride\n  {Lists}\n",
            ["third"] = $"like second\ngraph Main\n  {Does}\n",
        };
        var graphs = GraphFile.Read("phaseai0001", GraphFile.Whole("third", texts.GetValueOrDefault)).Graphs;
        Assert.Equal(["Main 3 " + Does, "Ride 5 " + Lists], graphs.Values.Select(graph => $"{graph.Name} {graph.Start.Line} {graph.Start.Text}"));
    }

    [Fact]
    public void No_file_is_like_itself()
    {
        var texts = new Dictionary<string, string> { ["first"] = "like second\n", ["second"] = "like first\n" };
        Assert.Equal("a mind can't be like itself: first, like second, like first", Assert.Throws<FormatException>(() => GraphFile.Whole("first", texts.GetValueOrDefault)).Message);
        var told = 0;
        GraphReader.Read("first", "like first\n", _ => told++);
        Assert.Equal(1, told);
    }

    [Fact]
    public void A_card_may_say_how_the_computer_chooses()
    {
        var card = CardBlock.Read("a.card", """
            card 11101991 Picker
              ability auto field
                do OneSelf -> Stand
              ability act field
                cost CounterBlast 1
                cost FromHand own 2 -> Discard
                  ai pick NotSentinel LowPower
                do None -> Draw own 1
                do Rearguard enemy 1 | Grade <= 1 -> Retire
                  ai pick HighPower
            """, mistake => throw mistake.Fault)[0];
        var (id, text) = Assert.Single(CardMinds.Of(card, mistake => throw mistake.Fault));
        Assert.Equal(1110199102, id);
        Assert.Equal(["ShouldInvoke: True", "Cost2: Assign 2 NotSentinel LowPower", "Select2: Assign 1 HighPower"],
            GraphFile.Read("abilityai1110199102", text).Graphs.Values.Select(graph => $"{graph.Name}: {string.Join(' ', graph.Start.Node!.Values.Select(Shown))}"));
    }

    private static string Shown(object value) => value switch
    {
        GraphNumber number => number.Name != null ? "$" + number.Name : number.Key?.ToString() ?? $"{number.Value}",
        GraphCondition condition => $"{condition.Compare} {Shown(condition.Value)}",
        object[] list => string.Join(' ', list.Select(Shown)),
        _ => value.ToString()!,
    };
}
