namespace Plinth.Process;

/// <summary>
/// How every screen and manager behaves: procedures in levels, of which only the top one runs.
/// A procedure pushes a sub-state and goes on when that has pulled itself.
/// Code rebuilds stacks while they run, so nothing here trusts the top level after a call.
/// </summary>
public sealed partial class StateStack
{
    /// <summary>Procedure calls that one tick may make.</summary>
    public const int LoopThreshold = 256;

    private readonly List<StateValue> _values;

    public StateStack(int threshold = 0)
    {
        DepthThreshold = threshold < 1 ? 4 : threshold;
        _values = new(DepthThreshold);
        Push(GatekeeperProc);
    }

    /// <summary>The first capacity, not a limit.</summary>
    public int DepthThreshold { get; }
    /// <summary>Filled levels, the gatekeeper's included.</summary>
    public int Sp { get; private set; }
    public IReadOnlyList<StateValue> Values => _values;
    public StateValue Top { get; private set; } = null!;
    public bool IsEmpty => Sp < 2;
    /// <summary>The last tick ended with the procedure on top, and changed nothing on the stack: it waits for something.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>The level that many positions below the top; null below the bottom.</summary>
    public StateValue? this[int index] => index < Sp ? _values[Sp - 1 - index] : null;

    public static StateStackResult GatekeeperProc(StateStack s) => StateStackResult.Exit;

    public void Init(StateStackDelegate? procedure = null)
    {
        PullAll();
        if (procedure != null) Push(procedure);
    }

    /// <summary>Empties the stack and gives its levels back. It stays usable.</summary>
    public void Term()
    {
        PullAll();
        foreach (var value in _values.Skip(1)) StateValue.DelValue(value);
        _values.RemoveRange(1, _values.Count - 1);
    }

    public void Push(StateStackDelegate? procedure, Action<StateValue>? initializer = null)
    {
        if (Sp == _values.Count) _values.Add(StateValue.NewValue(null));
        Top = _values[Sp++];
        Top.Recycle(cleanUp: true);
        Top.CurrentProcess = procedure;
        initializer?.Invoke(Top);
    }

    public void Pull()
    {
        if (IsEmpty) throw new InvalidOperationException("StateStack: Stack is empty.");
        var left = Top;
        Top = _values[--Sp - 1];
        left.Let();
    }

    public void Swap(StateStackDelegate? procedure, Action<StateValue>? initializer = null)
    {
        Pull();
        Push(procedure, initializer);
    }

    /// <summary>Puts a state below all others: it runs when these have ended.</summary>
    public StateValue Load(StateStackDelegate? procedure, Action<StateValue>? initializer = null) => LoadAt(1, procedure, initializer);

    public StateValue LoadAt(int position, StateStackDelegate? procedure, Action<StateValue>? initializer = null)
    {
        Check1To(position);
        Push(procedure, initializer);
        return Sink(position);
    }

    /// <summary>The procedures run in the order given.</summary>
    public void Flow(params StateStackDelegate[] procedures)
    {
        for (var i = procedures.Length - 1; i >= 0; i--) Push(procedures[i]);
    }

    public void Tick()
    {
        for (var calls = 0; calls < LoopThreshold; calls++)
        {
            var (top, cycle, phase) = (Top, Top.CycleCount, Top.Phase);
            var result = Top.Tick(this);
            if (Top.Break) Pull();
            if (result == StateStackResult.Continue) continue;
            IsWaiting = Top == top && Top.CycleCount == cycle && Top.Phase == phase && Top.Extra is not Stack<IEnumerator> { Count: 0 };
            return;
        }

        throw new InvalidOperationException($"StateStack : Process was interrupted({Top.CurrentProcess?.Method.Name ?? "?"}).");
    }

    private void PullAll()
    {
        while (!IsEmpty) Pull();
    }

    private void Check1To(int position)
    {
        if (position < 1 || position > Sp) throw new ArgumentOutOfRangeException(nameof(position), position, $"from 1 to {Sp}");
    }

    /// <summary>Moves the level just pushed down to a position; the former top is the top again.</summary>
    private StateValue Sink(int position)
    {
        var value = Top;
        _values.RemoveAt(Sp - 1);
        _values.Insert(position, value);
        Top = _values[Sp - 1];
        return value;
    }
}
