/*
 * Tests the text language for graphs: how statements become linked states, how values fill a
 * node's fields, how one file builds on another, and how CardMinds writes graphs for a card's
 * choices. Most bodies are put below a "graph" line and read with GraphFile.Read or
 * GraphReader.Read; the latter reports mistakes to a callback, which lets a test collect them. The
 * graphs are then printed as short strings, values by way of Shown, and compared with the expected
 * text.
 */
using Sixfold.Shared.Graphs;

namespace Sixfold.Shared.Tests;

public class GraphTests
{
    private const string Asks = "BranchHasWithCanCallUnit", Also = "BranchDriveSelectStand", Does = "ClearSimulationAttackData", Lists = "CreateHateOrderTargetUnitList";

    /// <summary>Each state as "line:destinations", "yes" before "no".</summary>
    [Theory]
    [InlineData($"{Does}; {Lists}", "2>2 2>. ")]
    [InlineData($"if {Asks}\n    {Does}\n  {Lists}", "2>3,4 3>4 4>. ")]
    [InlineData($"if {Asks} and not {Also}\n    {Does}; end\n  {Lists}", "2>2,4 2>4,3 4>. 3>. ")]
    [InlineData($"while not {Asks}\n    if {Also}\n      {Does}\n  {Lists}", "2>5,3 5>. 3>4,2 4>2 ")]
    [InlineData($"on BranchCompareSimulationAttack 1 2\n    StateB: {Does}; end\n  {Lists}", "2>4,3,4 4>. 3>. ")]
    public void Statements_become_states(string body, string expected)
    {
        var graph = GraphFile.Read("phaseai0000", $"graph Battle\n  {body}\n").Graphs["Battle"];
        // A state without a Node is the end of the graph. It is printed as a dot when something
        // leads to it, and left out as an entry of its own.
        static string To(GraphState? state) => state?.Node == null ? "." : $"{state.Line}";
        // A state has either one Next or a set of Links by answer. The entries follow the order of
        // graph.States, not of the lines, which is why 4 can come before 3. In the while case
        // "4>2" is the way back to the question.
        Assert.Equal(expected, string.Concat(graph.States.Where(state => state.Node != null)
            .Select(state => $"{state.Line}>{string.Join(',', state.Next != null ? [To(state.Next)] : state.Links.Values.Select(To))} ")));
    }

    /// <summary>
    /// Bare values fill the fields in their order, named ones go where they belong, and the output
    /// is always in field order. In "AddGradeCondition===MySHGrade" the first sign ends the name
    /// and the other two are the comparison.
    /// </summary>
    [Theory]
    [InlineData("ResultUnitOfGrade Assign MyHand <=2 5", "Assign|MyHand|LessOrEquals 2|5|")]
    [InlineData("ResultUnitOfGrade MyHand RestrictionCount=1 PriorUnitIds=[7 $me]", "'MyHand' is not a Function")]
    [InlineData("ResultUnitOfGrade RestrictionCount=1 PriorUnitIds=[7 $me] Place=MyDrop AddGradeCondition===MySHGrade", "Add|MyDrop|Equals MySHGrade|1|7 $me")]
    [InlineData("ResultPlacementUnit Assign MyHand 3", "'3' is too much: ResultPlacementUnit takes Function, Place")]
    [InlineData("ResultPlacementUnit Assign Hand=3", "ResultPlacementUnit has no 'Hand'")]
    [InlineData("ResultPlacementUnit Assign AbilityOwner", "AbilityOwner is about an ability's choice, and in a phase graph there is none")]
    [InlineData("ResultAbilityOption 1", "ResultAbilityOption is about an ability's choice, and in a phase graph there is none")]
    [InlineData("BranchHasWithCanCallUnit", "BranchHasWithCanCallUnit asks something: put 'if' before it, in a line of its own")]
    [InlineData("if ResultPlacementUnit Assign MyHand", "ResultPlacementUnit asks nothing, so there can't be 'if' before it")]
    [InlineData("if BranchHasWithCanCallUnit", "what to do then has to follow below this line, indented")]
    public void Values_fill_fields_and_mistakes_are_named(string statement, string expected)
    {
        var told = new List<string>();
        // The name phaseai0000 makes these phase graphs, where nodes about an ability's choice are
        // refused.
        var file = GraphReader.Read("phaseai0000", $"graph Mulligan\n  {statement}\n", mistake => told.Add(mistake.Fault.Message));
        // With a mistake reported only the messages are compared, so Start.Node is touched only
        // after a faultless reading.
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
        // Reading a single text, with nothing to look up other files, has to report the "like"
        // line once and not throw.
        var told = 0;
        GraphReader.Read("first", "like first\n", _ => told++);
        Assert.Equal(1, told);
    }

    /// <summary>The card's own rules come before the general ones; calling a card also means choosing a circle. Names in filters don't matter.</summary>
    [Fact]
    public void Each_choice_gets_a_graph()
    {
        const string Kinds = """
            Family,Name,Number,Values,Cards,Where,Text,Note,Picks
            value,side,,both:0 own:1 enemy:2,,,
            value,count,,all:0 1..50,,,
            value,pick,,exactly:0 upto:1 random:2 needed:3,,,
            target,FromHand,21,side count=1 pick=exactly,,,
            target,Rearguard,3021,side count=1 pick=exactly,,,
            target,OneSelf,3001,,,alone,
            execution,Discard,1072,,,cost effect,,,LowPower
            execution,Retire,1073,,,cost effect,,,LowGrade|FrontPlaced HighPower
            execution,Stand,8011,,,effect,,,HighPower
            execution,Call,6001,,,effect circle,,,HighPower
            cost,CounterBlast,21,count=1,,,
            """;
        // Targets that leave nothing to choose, such as OneSelf, "all" or "random", need no graph,
        // so the first ability gets none at all. In the second, only the discard, the retiring and
        // the call ask for a choice.
        var card = CardBlock.Read("a.card", """
            card 11101991 Picker
              ability auto field
                do OneSelf -> Stand
                do Rearguard own all -> Stand
                do Rearguard own 1 random -> Stand
              ability act field
                cost CounterBlast 1
                cost FromHand own 2 -> Discard
                  ai pick NotSentinel LowPower
                do None -> Draw own 1
                do Rearguard enemy 1 | Race Nobody, Grade <= 1 -> Retire
                do OneSelf -> Call
            """, mistake => throw mistake.Fault)[0];
        // The id is the card's number followed by the ability's two-digit position: 11101991 and
        // 02. Single also proves that the first ability yields no entry.
        var (id, text) = Assert.Single(new CardMinds(Kinds, mistake => throw mistake.Fault).Of(card));
        Assert.Equal(1110199102, id);
        // Cost2 and Select2 are numbered by their place among all costs and all "do" lines,
        // including those without a graph: CounterBlast is cost 1 and Draw is "do" 1.
        Assert.Equal(["ShouldInvoke: ", "Cost2: Assign 2 NotSentinel LowPower", "Select2: Assign 1 FrontPlaced HighPower", "Select3: Assign 5 "],
            GraphFile.Read("abilityai1110199102", text).Graphs.Values.Select(graph => $"{graph.Name}: {string.Join(' ', graph.Start.Node!.Values.Select(Shown))}"));
    }

    /// <summary>
    /// Prints a value as a graph would name it: a variable with $, a known key by its name, any
    /// other number in digits. Conditions and lists go through here again for their parts. An array
    /// of a value type isn't an object[] and would print only its type name.
    /// </summary>
    private static string Shown(object value) => value switch
    {
        GraphNumber number => number.Name != null ? "$" + number.Name : number.Key?.ToString() ?? $"{number.Value}",
        GraphCondition condition => $"{condition.Compare} {Shown(condition.Value)}",
        object[] list => string.Join(' ', list.Select(Shown)),
        _ => value.ToString()!,
    };
}
