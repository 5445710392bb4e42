using System.Collections;

namespace Sixfold.Engine;

/// <summary>
/// Behaviour on a scene object. It also works after a plain <c>new</c>, without object, hooks or scene.
/// Hooks run in this order: create (also on hidden objects), enable, start (before the first frame), frame, late, disable, destroyed.
/// </summary>
public abstract class Component : EngineObject
{
    private bool _enabled = true;
    private Hooks? _hooks;
    internal bool Created, On, Started;

    /// <summary>Null only for a component that was made with a plain <c>new</c>.</summary>
    public SceneObject Object { get; internal set; } = null!;
    public Transform Transform => Object?.Transform!;

    internal Hooks Hooks => _hooks ??= Hooks.Of(GetType());

    public override string Name
    {
        get => Object?.Name ?? base.Name;
        set { if (ReferenceEquals(Object, null)) base.Name = value; else Object.Name = value; }
    }

    [Scene]
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            Refresh();
        }
    }

    /// <summary>Enabled, and its object is showing.</summary>
    public bool Running => On && !Gone;

    protected internal virtual void OnCreate() { }
    protected internal virtual void OnEnable() { }
    protected internal virtual void OnStart() { }
    protected internal virtual void OnFrame() { }
    protected internal virtual void OnLate() { }
    protected internal virtual void OnDisable() { }
    protected internal virtual void OnDestroyed() { }
    /// <summary>The window was minimised or the machine suspended: true. It came back: false.</summary>
    protected internal virtual void OnPause(bool paused) { }

    /// <summary>Runs a routine: its first step at once, then one step per frame. It ends with this component, or when the object is hidden.</summary>
    public Routine Run(IEnumerator steps) => Routines.Run(this, steps);
    public void Stop(Routine? routine) => Routines.Stop(routine);
    public void StopAll() => Routines.StopAll(this);

    internal void Create()
    {
        if (Created || Gone) return;
        Created = true;
        Loop.Enter(this);
        Loop.Guard(this, static c => c.OnCreate());
    }

    /// <summary>Calls the hooks when the component goes on or off. They may change the object again, so each call looks at the current state.</summary>
    internal void Refresh()
    {
        var on = Created && !Gone && _enabled && Object?.Showing == true;
        if (on == On) return;
        On = on;
        if (on)
        {
            if (!Started) Loop.Starting(this);
            Loop.Guard(this, static c => c.OnEnable());
        }
        else
        {
            Loop.Guard(this, static c => c.OnDisable());
        }
    }
}
