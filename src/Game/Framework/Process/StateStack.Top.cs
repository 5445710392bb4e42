namespace Plinth.Process;

/// <summary>
/// The variables of the level that is on top at this moment: after a push, <c>Index = 3</c> writes into the new state.
/// Read your own before you push.
/// </summary>
public sealed partial class StateStack
{
    public StateStackDelegate? CurrentProcess => Top.CurrentProcess;
    public bool Began => Top.Began;
    public bool Break => Top.Break;
    public int Phase { get => Top.Phase; set => Top.Phase = value; }
    public int Index { get => Top.Index; set => Top.Index = value; }
    public int Count { get => Top.Count; set => Top.Count = value; }
    /// <summary>The reset reason that a request handed back; 0 for none.</summary>
    public int Reply { get => Top.Reply; set => Top.Reply = value; }
    /// <summary>The result code of the last request; 0 for success.</summary>
    public int Error { get => Top.Error; set => Top.Error = value; }
    public float Timer { get => Top.Timer; set => Top.Timer = value; }
    public float Delta { get => Top.Delta; set => Top.Delta = value; }
    public float Range { get => Top.Range; set => Top.Range = value; }
    public bool Check { get => Top.Check; set => Top.Check = value; }
    public string Label { get => Top.Label; set => Top.Label = value; }
    public object? Extra { get => Top.Extra; set => Top.Extra = value; }
    public object?[]? Array { get => Top.Array; set => Top.Array = value; }
    public EngineObject? Asset { get => Top.Asset; set => Top.Asset = value; }
    public IDisposable? Subject { get => Top.Subject; set => Top.Subject = value; }
    public Action<object?>? CustomCallback { get => Top.CustomCallback; set => Top.CustomCallback = value; }

    public void SetPhase(int phase, bool shouldClear = false)
    {
        Top.Phase = phase;
        if (shouldClear) Top.ClearNumbers();
    }

    public void SetPhaseAndClearNumericalVariables(int phase) => SetPhase(phase, true);

    /// <summary>The levels from below, each with its phase: a call stack to read.</summary>
    public override string ToString() => IsEmpty ? "-" : string.Join(" > ", _values.Take(Sp).Skip(1).Select(v => $"{NameOf(v)} {v.Phase}"));

    private static string NameOf(StateValue value) => value.Extra is Stack<IEnumerator> routines
        ? string.Join('/', routines.Reverse().Select(r => r.GetType().Name.Split('<', '>') is [_, var name, ..] ? name : r.GetType().Name))
        : value.CurrentProcess?.Method.Name ?? "nothing";
}
