namespace Client.Scenes.Fight.AI;

/// <summary>
/// A node of a graph. It works when it is entered, or pass by pass, and can leave only by one of its own links.
/// Its fields are filled from the graph's text; <c>NodeTable</c> lists them.
/// </summary>
public abstract partial class NexaStateBehaviour
{
    private Graph _graph = null!;
    private State _state = null!;
    private string[] _outputs = [];
    private string? _name;

    protected Dictionary<string, object> Parameter => _graph.Parameters;
    protected AIController Controller { get; private set; } = null!;
    protected AIManager? Manager => Controller.Manager;
    protected AbilityManager AbilityManager => Controller.AbilityManager;
    protected AIContext Context => Controller.Context;
    protected AITemporaryData TemporaryData => Controller.TemporaryData;
    protected AIResult Result => Controller.Result;
    protected AIDebugLog Log => Controller.Log;
    protected string StateName => _state.Name;

    /// <summary>True: the node itself decides when and where to go on. False: the next statement follows.</summary>
    public virtual bool MovesItself => false;

    public void Setup(Graph graph, State state, string[] outputs) =>
        (_graph, _state, _outputs, Controller) = (graph, state, outputs, (AIController)graph.Parameters["Controller"]);

    public string GetBehaviorName() => _name ??= GetType().Name;

    public virtual void OnEnter()
    {
        Log.AddStartNodeText(StateName);
        Log.AddBehaviorHeaderText(GetBehaviorName());
    }

    public virtual void OnUpdate() { }
    public virtual void OnLate() { }
    public virtual void OnExit() => Log.AddEndNodeText(_state.Comment);

    protected void Go(State? link) => _graph.Go(link);

    /// <summary>Stores values under the names that follow "->" in the graph; names without a value get 0.</summary>
    protected void HandOut(params ReadOnlySpan<long> values)
    {
        for (var i = 0; i < _outputs.Length; i++) Parameter[_outputs[i]] = i < values.Length ? values[i] : 0L;
    }

    protected List<UnitContext?> Units(UnitPlace place) => Context.GetUnitsForPlace(place);
    protected IEnumerable<UnitContext> Valid(UnitPlace place) => Units(place).OfType<UnitContext>().Where(UnitContext.IsValid);
    protected List<UnitContext> Sorted(IEnumerable<UnitContext?>? units, UnitSorting[] keys, CircleId circle = CircleId.None) =>
        AIHelper.SortingUnits(units, circle, Context, keys);
}

/// <summary>Does its work when it is entered.</summary>
public abstract class ActingState : NexaStateBehaviour
{
    public sealed override void OnEnter()
    {
        base.OnEnter();
        Act();
        Log.AddBehaviorFooterText();
    }

    protected abstract void Act();
}
