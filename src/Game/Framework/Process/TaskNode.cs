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

/// <summary>A node of a task tree. The tree never changes while it ticks: who joins or leaves does so at the frame's end.</summary>
public class TaskNode : BaseObject, ITaskNode
{
    /// <summary>Off: neither it nor its children tick. (The component's own switch stops its hooks.)</summary>
    public new virtual bool Enabled { get; set; } = true;
    public int Priority { get => NotBuilt.Answer(0); set => NotBuilt.Answer(); }
    [Scene] public bool Standalone;
    [Scene] public bool ShouldDestroy;
    public bool Killed { get; protected set; }
    public bool ShouldSort { get; protected set; }
    public TaskNode? Manager { get; protected set; }
    public TaskNode? Parent { get; protected set; }
    public List<TaskNode>? Children { get; protected set; }
    public List<TaskNode>? Waiting { get; protected set; }
    public TaskNode? this[int index] => NotBuilt.Answer<TaskNode>();

    public virtual void OnEnter() { }
    public virtual void OnLeave() { }
    public virtual void OnEnterFrame(TaskNode? root = null) => NotBuilt.Answer();
    public virtual int OnUpdate(float dt) => 0;
    public virtual void OnLeaveFrame() => NotBuilt.Answer();
    public virtual void Kill(bool recursive = false) => NotBuilt.Answer();
    public virtual void Discard() => NotBuilt.Answer();
    public virtual void Append(TaskNode item, TaskNode? parent = null) => NotBuilt.Answer();
    public virtual string DumpString(string text = "", string indent = "") => NotBuilt.Answer(text);

    public void Remove(TaskNode item) => item.Kill();
    public void RemoveFromParent() => NotBuilt.Answer();
    public TaskNode? FindWithId(long id) => NotBuilt.Answer<TaskNode>();
    public void Collection<TNode>(List<TNode> list) where TNode : TaskNode => NotBuilt.Answer();
}

/// <summary>The root of a task tree.</summary>
public class TaskManager : TaskNode
{
    [Scene] public TaskNode[]? PreloadNodes;

    /// <summary>Every node leaves, and the manager ticks no more.</summary>
    public void DestroyAll() => NotBuilt.Answer();
}
