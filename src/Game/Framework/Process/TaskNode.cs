namespace Plinth.Process;

public interface ITaskNode
{
    bool Enabled { get; set; }
    void OnEnter();
    void OnLeave();
    void OnEnterFrame(TaskNode? root);
    int OnUpdate(float dt);
    void OnLeaveFrame();
    void Kill(bool recursive);
    void Append(TaskNode item, TaskNode? parent = null);
}

/// <summary>
/// A node of a task tree. The tree never changes while it ticks: nodes join and leave at the frame's end.
/// Siblings run by priority, then by age; a node with a priority below 0 updates before its children.
/// </summary>
public partial class TaskNode : BaseObject, ITaskNode
{
    private int _priority;

    /// <summary>Off: neither the node nor its children tick. (The component's own switch stops its hooks.)</summary>
    [Scene] public new virtual bool Enabled { get; set; } = true;

    [Scene]
    public int Priority
    {
        get => _priority;
        set
        {
            if (_priority == value) return;
            _priority = value;
            if (Parent != null) Parent.ShouldSort = true;
        }
    }

    /// <summary>For classes that can also tick themselves; joining a tree clears it.</summary>
    [Scene] public bool Standalone;
    [Scene] public bool ShouldDestroy;
    public bool Killed { get; protected set; }
    public override bool IsVisible => Visible && (Parent == null || Parent.IsVisible);

    public virtual void OnEnter() { }
    public virtual void OnLeave() { }

    public virtual void OnEnterFrame(TaskNode? root = null)
    {
        for (var i = 0; i < Children?.Count; i++) Children[i].OnEnterFrame(root);
    }

    /// <summary>The node's own work in a frame. The result is ignored.</summary>
    public virtual int OnUpdate(float dt) => 0;

    public virtual void OnLeaveFrame()
    {
        for (var i = 0; i < Children?.Count; i++) Children[i].OnLeaveFrame();
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        if (!Enabled || Killed) return;
        if (Priority < 0) OnUpdate(dt);
        int i = 0, count = Children?.Count ?? 0;
        while (i < count && Children![i].Priority < 0) Children[i++].Tick(dt);
        if (Priority >= 0) OnUpdate(dt);
        while (i < count) Children![i++].Tick(dt);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Killed = true;
    }
}
