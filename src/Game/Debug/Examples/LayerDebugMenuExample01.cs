namespace Client.Scenes.DebugMenu.Examples;

/// <summary>Arrow keys push a box about, one state per move; Return sends it on a tour, Escape leaves once its moves are done.</summary>
public sealed class LayerDebugMenuExample01 : LayerExample
{
    private const float Way = 100, Pace = 2;
    private static readonly Vector2 Up = new(0, 1), Down = new(0, -1), Left = new(-1, 0), Right = new(1, 0);
    private static readonly (string Key, Vector2 Direction)[] Keys = [("up", Up), ("down", Down), ("left", Left), ("right", Right)];

    [Scene] private Transform? _movingBox;

    public override void OnTickFrame()
    {
        // The way out is a state like the others: it waits for the moves.
        for (var i = 0; i < Hfsm.Length; i++) Hfsm[i].Tick();
    }

    protected override StateStackResult SqStateIdle(StateStack s)
    {
        if (s.Phase == 9)
        {
            PullLayer();
            return StateStackResult.Yield;
        }

        if (Clicked.Id == ExampleButtonId.Exit) s.SetPhase(9);
        else if (Clicked.Id == ExampleButtonId.Tour || Input.Pressed("return")) s.Push(CoTour(s));
        Clicked.Clear();
        if (Input.Pressed("escape"))
        {
            s.SetPhase(9);
            SharedStateDelegates.PushStateWaitForDeltaSeconds(s, 0.5f);
        }

        foreach (var (key, direction) in Keys)
            if (Input.Pressed(key)) PushMove(s, direction);
        return StateStackResult.Yield;
    }

    private IEnumerator CoTour(StateStack s)
    {
        foreach (var direction in new[] { Up, Down, Down, Up, Left, Right, Right, Left })
        {
            PushMove(s, direction);
            yield return null;
        }
    }

    private void PushMove(StateStack s, Vector2 direction) => s.Push(SqStateMove, level => level.Extra = direction);

    private StateStackResult SqStateMove(StateStack s)
    {
        var direction = new Vector3((Vector2)s.Extra!, 0) * Way;
        if (s.Began) s.Array = [_movingBox!.AnchoredPosition];
        s.Range = Math.Min(1, s.Range + Pace * Dt);
        _movingBox!.AnchoredPosition = (Vector3)s.Array![0]! + direction * s.Range;
        if (s.Range >= 1) s.Pull();
        return StateStackResult.Yield;
    }
}
