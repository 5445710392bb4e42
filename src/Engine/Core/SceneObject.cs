namespace Sixfold.Engine;

/// <summary>A node of a scene: a place in space that carries components.</summary>
public sealed partial class SceneObject : EngineObject
{
    private readonly List<Component> _components = [];
    private bool _active = true;
    private int _layer;

    /// <summary>Makes a living object in the active scene, or below a parent.</summary>
    public SceneObject(string name, Transform? parent = null) : this(name, parent, World.Active) { }

    internal SceneObject(string name, Transform? parent, Scene? scene)
    {
        Name = name;
        Transform = new Transform { Object = this };
        _components.Add(Transform);
        if (parent != null) Transform.SetParent(parent, false);
        else scene?.Take(this);
        Live = parent?.Object.Live ?? scene != null;
        Transform.Created = Live;
        Refresh();
    }

    /// <summary>An object outside every scene: its hooks never run, but copies of it are live.</summary>
    public static SceneObject Template(string name, Transform? parent = null) => new(name, parent, null);

    public Transform Transform { get; }
    public Scene? Scene { get; internal set; }
    public string Tag { get; set; } = "";
    public IReadOnlyList<Component> Components => _components;

    /// <summary>The drawing layer; cameras choose by it what they draw.</summary>
    public int Layer
    {
        get => _layer;
        set { if (_layer != value) World.Version++; _layer = value; }
    }

    /// <summary>A row or template of a layout that is kept: every screen made from it copies this very object.</summary>
    internal bool IsShared { get; set; }

    /// <summary>False for templates.</summary>
    internal bool Live { get; private set; }

    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || Gone) return;
            if (IsShared) Log.Error($"{this} is a pattern for all later copies: change the copy");
            _active = value;
            Arranger.Mark(Transform.Parent);
            Refresh();
        }
    }

    /// <summary>Active, and so is everything above it.</summary>
    public bool Showing { get; private set; }

    /// <summary>Brings the subtree's components in line with the active flags. Hooks may change the flags meanwhile.</summary>
    internal void Refresh(bool all = false)
    {
        var parent = Transform.Parent;
        var showing = Live && !Gone && _active && (parent == null || parent.Object.Showing);
        if (showing == Showing && !all) return;
        if (showing != Showing)
        {
            Showing = showing;
            World.Version++;
            if (!showing) Routines.Hidden(this);
        }

        for (var i = 0; i < _components.Count; i++) _components[i].Refresh();
        for (var i = 0; i < Transform.Count; i++) Transform[i].Object.Refresh(all);
    }

    /// <summary>Runs the creation hooks of a tree that was built as a template, parent before child, then shows it.</summary>
    internal void Enliven()
    {
        MarkLive();
        CreateAll();
        Refresh(all: true);
    }

    private void MarkLive()
    {
        Live = true;
        for (var i = 0; i < Transform.Count; i++) Transform[i].Object.MarkLive();
    }

    private void CreateAll()
    {
        for (var i = 0; i < _components.Count; i++) _components[i].Create();
        for (var i = 0; i < Transform.Count; i++) Transform[i].Object.CreateAll();
    }
}
