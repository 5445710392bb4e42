namespace Client.Scenes.DebugMenu.Examples;

/// <summary>How state procedures push, swap and pull each other. Each left click takes the next step.</summary>
public sealed class Example01 : Component
{
    public StateStack Fsm { get; } = new();

    protected override void OnStart() => Fsm.Init(SqStateMain);
    protected override void OnFrame() => Fsm.Tick();

    public static void PushStateWaitUntilMouseDown_(StateStack s, int button)
    {
        s.Push(SqStateWaitUntilMouseDown);
        s.Index = button;
    }

    private static StateStackResult SqStateWaitUntilMouseDown(StateStack s)
    {
        if (Input.Touches.Any(touch => touch.Id == s.Index && touch.Phase == TouchPhase.Began)) s.Pull();
        return StateStackResult.Yield;
    }

    private static StateStackResult SqStateLog(StateStack s)
    {
        Log.Info(s.Label);
        s.Pull();
        return StateStackResult.Yield;
    }

    private static StateStackResult SqStateMain(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.SetPhase(1);
            s.Push(SqStateFirst);
            return StateStackResult.Yield;
        }

        foreach (var label in new[] { "C", "B", "A" }) s.Push(SqStateLog, level => level.Label = label);
        PushStateWaitUntilMouseDown_(s, 0);
        return StateStackResult.Yield;
    }

    private static StateStackResult SqStateFirst(StateStack s)
    {
        if (s.Began) PushStateWaitUntilMouseDown_(s, 0);
        else s.Swap(SqStateSecond);
        return StateStackResult.Yield;
    }

    private static StateStackResult SqStateSecond(StateStack s)
    {
        s.Swap(SqStateThird);
        s.Push(SqStateLog, level => level.Label = "2");
        return StateStackResult.Yield;
    }

    private static StateStackResult SqStateThird(StateStack s)
    {
        s.Pull();
        return StateStackResult.Yield;
    }
}
