namespace Client.Scenes.Fight;

/// <summary>The fight's history as a screen of its own. No button leads here: the menu shows the same page.</summary>
public sealed class LayerLog : LayerOverlayBase
{
    [Scene] public LogPage? LogPage;

    protected override bool HidesBoard => true;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        GameHelper.SetActive(this, true);
        LogPage?.Open(Model!);
        Fsm.Init(SqStateExit);
        Fsm.Push(CoStateTransitionOut());
        Fsm.Push(SqStateIdle);
        Fsm.Push(CoStateTransitionIn());
    }

    public override void Reset()
    {
        base.Reset();
        LogPage?.Close();
        CanvasAlpha = 0;
        GameHelper.SetActive(this, false);
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (LogPage?.Read(Dt, Tapped && !IsTouchingPanel) != true) s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateExit(StateStack s)
    {
        // The scene below all screens needs no focus.
        Model!.SetFocusLayer(PrevLayer as LayerFightBase);
        PullLayer();
        return StateStackResult.Yield;
    }
}
