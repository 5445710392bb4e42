namespace Client.Scenes.Fight.AI;

/// <summary>One step of a graph. Without a node the run ends here.</summary>
public sealed class State(string name, string comment)
{
    /// <summary>Includes its line in the graph's text, so that the log shows a run's route.</summary>
    public string Name { get; } = name;
    public string Comment { get; } = comment;
    public NexaStateBehaviour? Node { get; set; }
    /// <summary>The state that follows if the node doesn't ask for one.</summary>
    public State? Next { get; set; }
}

/// <summary>A running graph. A transition is made only after the pass that asked for it, so a branch judges once.</summary>
public sealed class Graph(string name)
{
    /// <summary>More than any decision needs: a run that enters so many states is going round in circles.</summary>
    private const int MaxEntries = 10_000;

    private State? _now, _asked;
    private bool _isAsked;
    private int _entries;

    public string Name { get; } = name;
    public State? Start { get; set; }
    /// <summary>Everything that has a name: the controller, the end, and what nodes pass to each other.</summary>
    public Dictionary<string, object> Parameters { get; } = new() { ["EndAI"] = false };
    public bool IsEnd { get => Parameters["EndAI"] is true; set => Parameters["EndAI"] = value; }

    public void Play() => (_now, _asked, _isAsked, _entries, IsEnd) = (null, Start, true, 0, false);
    public void Stop() => (_now, _isAsked, IsEnd) = (null, false, false);

    /// <summary>Only the first request of a pass counts.</summary>
    public void Go(State? to)
    {
        if (!_isAsked) (_asked, _isAsked) = (to, true);
    }

    /// <summary>An update pass and a late one. A node that fails ends the run, since a caller is waiting for it.</summary>
    public void Step()
    {
        try
        {
            if (Enter() is { } updated) updated.OnUpdate();
            if (Enter() is not { } node) return;
            node.OnLate();
            if (!node.MovesItself) Go(_now!.Next);
        }
        catch (Exception e)
        {
            Log.Error($"{Name}, {_now?.Name}: {e}");
            IsEnd = true;
        }
    }

    /// <summary>Makes the transition that was asked for, if any. Returns the current node; null at the end.</summary>
    private NexaStateBehaviour? Enter()
    {
        if (IsEnd) return null;
        if (!_isAsked) return _now?.Node;
        _isAsked = false;
        _now?.Node?.OnExit();
        var from = _now;
        _now = _asked;
        if (_now == null) Log.Warn($"{Name}, {from?.Name} leads nowhere; the decision ends there");
        if (++_entries > MaxEntries) Log.Warn($"{Name}, {_now?.Name} comes again and again; the decision ends there");
        if (_now?.Node == null || _entries > MaxEntries) IsEnd = true;
        else _now.Node.OnEnter();
        return IsEnd ? null : _now!.Node;
    }
}
