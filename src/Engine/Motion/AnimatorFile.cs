namespace Sixfold.Engine;

/// <summary>One state: its clip by name, and the state that follows at the clip's end. Either may be empty.</summary>
public sealed record AnimatorNode(string Name, string Clip = "", string Next = "")
{
    public int Hash { get; init; } = Animator.HashOf(Animator.LayerName + "." + Name);
    public int ShortHash { get; init; } = Animator.HashOf(Name);

    internal bool Is(int hash) => hash == Hash || hash == ShortHash;
}

/// <summary>Leads to a state when a parameter has this value, or without one when its trigger or flag is set.</summary>
public sealed record AnimatorRule(string Parameter, float? Value, string From, string To)
{
    public const string Any = "any";
}

/// <summary>States with clips, and what leads from one to the next. It begins with the first state.</summary>
public sealed class AnimatorFile : Asset
{
    private IReadOnlyCollection<Clip> _own = [];
    private Dictionary<string, Clip>? _clips;
    private HashSet<string>? _missed;

    public IReadOnlyList<AnimatorNode> States { get; init; } = [];
    public IReadOnlyList<AnimatorRule> Rules { get; init; } = [];
    /// <summary>The clips of its own file, and others from the bundles that are open when they are first needed.</summary>
    public IReadOnlyCollection<Clip> Clips => Found.Values;

    public AnimatorNode? Find(int hash) => States.FirstOrDefault(s => s.Is(hash));
    public AnimatorNode? Find(string name) => States.FirstOrDefault(s => s.Name == name);
    internal Clip? ClipOf(AnimatorNode state) => Found.GetValueOrDefault(state.Clip);

    /// <summary>Looks for the clips. Those that aren't there yet are looked for again when they are needed.</summary>
    internal void FindClips()
    {
        if (Found.Count < States.Select(s => s.Clip).Where(name => name != "").Distinct().Count()) _clips = null;
    }

    /// <summary>Warns that a clip is missing, since nobody notices what doesn't move: once, not each time its state begins.</summary>
    internal void Miss(string clip)
    {
        if ((_missed ??= []).Add(clip)) Log.Warn($"The animator '{Name}' has no clip '{clip}': its bundle isn't open, or there is none");
    }

    internal void Take(IReadOnlyCollection<Clip> clips) => _own = clips;

    internal override EngineObject CopySelf() => new AnimatorFile { Name = Name, States = States, Rules = Rules, _own = _own };

    private Dictionary<string, Clip> Found => _clips ??= States.Select(s => s.Clip).Where(name => name != "").Distinct()
        .Select(name => _own.FirstOrDefault(c => c.Name == name) is var own && own != null ? own : Assets.Find<Clip>(name))
        .OfType<Clip>().ToDictionary(c => c.Name);
}
