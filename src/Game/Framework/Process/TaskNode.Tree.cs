namespace Plinth.Process;

public partial class TaskNode
{
    // The leaving nodes of all trees together: one that leaves may end another tree.
    private static readonly List<TaskNode> Removes = [];

    static TaskNode() => World.Resetting += Removes.Clear;

    /// <summary>The tree's root.</summary>
    public TaskNode? Manager { get; internal set; }
    public TaskNode? Parent { get; private set; }
    public List<TaskNode>? Children { get; private set; }
    /// <summary>Nodes that were appended, and join the tree when this frame has ended.</summary>
    public List<TaskNode>? Waiting { get; private set; }
    public bool ShouldSort { get; private set; }
    public TaskNode? this[int index] => Children.SafeGetElementAt(index);

    public virtual void Append(TaskNode item, TaskNode? parent = null)
    {
        if (parent != null)
        {
            parent.Append(item);
            return;
        }

        item.Standalone = false;
        (Waiting ??= []).Add(item);
    }

    /// <summary>Stops the node at once; at the frame's end it leaves with everything below it.</summary>
    public virtual void Kill(bool recursive = false)
    {
        Killed = true;
        foreach (var node in Waiting ?? []) node.Kill(true);
        if (!recursive) return;
        foreach (var node in Children ?? []) node.Kill(true);
    }

    public void Remove(TaskNode item) => item.Kill();

    /// <summary>Ends the node's states. Unless it is destroyed, it can be appended again.</summary>
    public virtual void Discard()
    {
        foreach (var stack in Hfsm) stack?.Term();
        if (ShouldDestroy) World.Destroy(Object);
        else Killed = false;
    }

    public void RemoveFromParent()
    {
        Parent?.Children!.Remove(this);
        Parent = null;
    }

    public TaskNode? FindWithId(long id)
    {
        if (id < 1 || Killed) return null;
        if (InstanceUniqueId == id) return this;
        foreach (var child in Children ?? [])
        {
            var found = child.FindWithId(id);
            if (found != null) return found;
        }

        return null;
    }

    /// <summary>This node and all below it that are of that kind, parent before children.</summary>
    public void Collection<TNode>(List<TNode> list) where TNode : TaskNode
    {
        if (this is TNode node) list.Add(node);
        foreach (var child in Children ?? []) child.Collection(list);
    }

    public virtual string DumpString(string text = "", string indent = "") =>
        $"{text}{indent}{Name}\n" + string.Concat((Children ?? []).Select(c => c.DumpString("", indent + "  ")));

    /// <summary>Lets appended nodes in and killed ones out.</summary>
    public void OrganizeNodes()
    {
        Organize();
        // Nodes are collected from the top down: taken from the end, a subtree leaves from the bottom up.
        while (Removes.Count > 0)
        {
            var node = Removes[^1];
            Removes.RemoveLast();
            node.OnLeave();
            node.RemoveFromParent();
            node.Discard();
        }
    }

    private void Organize()
    {
        if (Killed)
        {
            if (Manager != this) Removes.Add(this);
            Kill(true);
        }

        if (Waiting == null) return;
        Join();
        foreach (var child in Children!) child.Organize();
    }

    private void Join()
    {
        Children ??= [];
        for (var i = 0; i < Waiting!.Count; i++)
        {
            var node = Waiting[i];
            if (node.Killed)
            {
                node.Discard();
                continue;
            }

            Children.Add(node);
            node.Parent = this;
            node.OnEnter();
            ShouldSort = true;
        }

        Waiting.Clear();
        if (!ShouldSort) return;
        Stable.Sort(Children, static (a, b) => a.Priority != b.Priority ? a.Priority.CompareTo(b.Priority) : a.InstanceUniqueId.CompareTo(b.InstanceUniqueId));
        ShouldSort = false;
    }
}

/// <summary>The root of a task tree. Its owner calls OnEnterFrame, Tick and OnLeaveFrame once a frame.</summary>
public class TaskManager : TaskNode
{
    [Scene] public TaskNode[]? PreloadNodes;

    protected override void OnCreate()
    {
        Manager = this;
        foreach (var node in PreloadNodes ?? []) Append(node);
    }

    public override void OnLeaveFrame()
    {
        base.OnLeaveFrame();
        OrganizeNodes();
    }

    public override void Append(TaskNode item, TaskNode? parent = null)
    {
        item.Manager = this;
        base.Append(item, parent);
    }

    /// <summary>Every node leaves, and the manager ticks no more.</summary>
    public void DestroyAll()
    {
        Kill();
        OrganizeNodes();
    }
}
