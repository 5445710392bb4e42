namespace Sixfold.Game.Framework.Tests;

public class TaskTreeTests
{
    private static readonly List<string> Trace = [];
    private readonly TaskManager _root;

    private sealed class Node : TaskNode
    {
        public Action? Acts;

        public override void OnEnter() => Trace.Add($"+{Name}");
        public override void OnLeave() => Trace.Add($"-{Name}");

        public override int OnUpdate(float dt)
        {
            Trace.Add(Name);
            Acts?.Invoke();
            return 0;
        }
    }

    public TaskTreeTests()
    {
        Loop.Start(new HeadlessHost());
        Trace.Clear();
        _root = new SceneObject("root").Add<TaskManager>();
    }

    private Node Make(string name, int priority = 0, TaskNode? parent = null)
    {
        var node = new SceneObject(name).Add<Node>();
        node.Priority = priority;
        _root.Append(node, parent);
        return node;
    }

    private string Frame()
    {
        Trace.Clear();
        _root.OnEnterFrame();
        _root.Tick(0.1f);
        _root.OnLeaveFrame();
        return string.Join(' ', Trace);
    }

    [Fact]
    public void Nodes_run_by_priority_around_their_parent()
    {
        var p = Make("p");
        foreach (var priority in new[] { 5, -1, 0, -3 }) Make($"{priority}", priority, p);
        Make("0b", 0, p);
        Assert.Equal("+p +5 +-1 +0 +-3 +0b", Frame());
        Assert.Equal("-3 -1 p 0 0b 5", Frame());
        p.Priority = -2;
        p[4]!.Priority = -9; // "5"
        Frame();
        Assert.Equal("p 5 -3 -1 0 0b", Frame());
        p.Enabled = false;
        Assert.Equal("", Frame());
    }

    [Fact]
    public void Nodes_join_and_leave_at_the_frames_end()
    {
        var a = Make("a");
        var b = Make("b", parent: a);
        Make("c", parent: b);
        b.ShouldDestroy = true;
        Frame();
        Assert.Equal("root\n  a\n    b\n      c\n", _root.DumpString());
        Assert.Same(b, _root.FindWithId(b.InstanceUniqueId));
        a.Acts = () =>
        {
            Make("late", parent: a).Kill();
            b.Kill();
        };
        Assert.Equal("a -c -b", Frame());
        a.Acts = null;
        Assert.Equal("a", Frame());
        Loop.Frame();
        Assert.True(b == null && a != null);
        _root.Remove(a);
        Frame();
        _root.Append(a);
        Assert.Equal("+a", Frame());
        _root.DestroyAll();
        Assert.Equal("", Frame());
    }

    [Fact]
    public void A_node_that_leaves_may_end_another_tree()
    {
        var other = new SceneObject("other").Add<TaskManager>();
        other.Append(new SceneObject("x").Add<Node>());
        other.OnLeaveFrame();
        var ender = new SceneObject("ender").Add<Ender>();
        ender.Other = other;
        _root.Append(ender);
        var last = Make("last");
        Frame();
        ender.Kill();
        last.Kill();
        Assert.Equal("-last -x", Frame());
        Assert.Empty(_root.Children!);
    }

    private sealed class Ender : TaskNode
    {
        public TaskManager? Other;
        public override void OnLeave() => Other!.DestroyAll();
    }
}
