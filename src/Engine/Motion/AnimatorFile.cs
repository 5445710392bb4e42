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
    private Dictionary<string, Clip> _clips = [];

    public IReadOnlyList<AnimatorNode> States { get; init; } = [];
    public IReadOnlyList<AnimatorRule> Rules { get; init; } = [];
    public IReadOnlyCollection<Clip> Clips => _clips.Values;

    public AnimatorNode? Find(int hash) => States.FirstOrDefault(s => s.Is(hash));
    public AnimatorNode? Find(string name) => States.FirstOrDefault(s => s.Name == name);
    internal Clip? ClipOf(AnimatorNode state) => _clips.GetValueOrDefault(state.Clip);

    /// <summary>Takes those clips that its states name.</summary>
    public void Take(IEnumerable<Clip> clips) => _clips = clips.Where(c => States.Any(s => s.Clip == c.Name)).DistinctBy(c => c.Name).ToDictionary(c => c.Name);

    internal override EngineObject CopySelf() => new AnimatorFile { Name = Name, States = States, Rules = Rules, _clips = _clips };
}
