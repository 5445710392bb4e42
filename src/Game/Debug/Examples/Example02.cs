namespace Client.Scenes.DebugMenu.Examples;

/// <summary>How a task tree grows, and what becomes of the children of a killed node.</summary>
public sealed class Example02 : Component
{
    public StateStack Fsm { get; } = new();
    public TaskManager RootTask { get; private set; } = null!;

    protected override void OnCreate() => RootTask = Object.Add<TaskManager>();
    protected override void OnStart() => Fsm.Init(SqStateMain);
    protected override void OnFrame() => Fsm.Tick();

    public void AddTask_(TaskNode parent, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var node = new SceneObject($"{parent.Name}.{i}").Add<TaskNode>();
            node.ShouldDestroy = true;
            RootTask.Append(node, parent);
        }

        RootTask.OrganizeNodes();
    }

    private StateStackResult SqStateMain(StateStack s)
    {
        if (s.Phase != 0) return StateStackResult.Yield;
        s.SetPhase(1);
        AddTask_(RootTask, 3);
        AddTask_(RootTask[1]!, 2);
        AddTask_(RootTask[1]![1]!, 3);
        RootTask[1]!.Kill();
        RootTask.OrganizeNodes();
        return StateStackResult.Yield;
    }
}
