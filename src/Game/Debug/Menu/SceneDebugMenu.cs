namespace Client.Scenes.DebugMenu;

/// <summary>Where developers begin, and where their fights return to.</summary>
public sealed class SceneDebugMenu : SceneFrame<ModelDebugMenu>
{
    [Scene] public LayerMain? MainLayer;

    public override bool OnEnter()
    {
        if (!base.OnEnter()) return false;
        SceneHelper.UnloadInactiveScenes();
        if (!Director.BootUpFinished)
        {
            SharedStateDelegates.PushStateTransitionToBootUp(Fsm, nameof(DebugMenu));
            return true;
        }

        // Fights check which scene they came from, however this one was opened.
        Director.ThisScene = nameof(DebugMenu);
        Fsm.Init(SqStateMain);
        Fsm.Push(SqStateInit);
        return true;
    }

    private StateStackResult SqStateInit(StateStack s)
    {
        s.Pull();
        MainLayer?.Initialize([Model]);
        PushLayer(MainLayer);
        TransitionController.FadeIn(0.01f);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateMain(StateStack s)
    {
        if (Model?.InTransition != true) return StateStackResult.Yield;
        s.Pull();
        if (Model.NextScene == "Home") SharedStateDelegates.PushStateTransition(s, Model.NextScene, 0.05f, cb: KeepCover);
        else SharedStateDelegates.PushStateTransition(s, Model.NextScene, 0.25f);
        return StateStackResult.Yield;
    }

    /// <summary>The home scene takes a while: the cover stays until that scene lifts it.</summary>
    private static void KeepCover(TransitionTiming timing)
    {
        if (timing == TransitionTiming.BeforeLoad) TransitionController.SetWaiting(true);
    }

    /// <summary>Once the scene is being left, its screens stand still.</summary>
    public override void Tick()
    {
        if (Model?.InTransition != true)
        {
            base.Tick();
            return;
        }

        Model.OnEnterFrame();
        OnTickFrame();
        Model.OnLeaveFrame();
    }

    public override bool OnLeave()
    {
        if (!base.OnLeave()) return false;
        PullAllLayers(forceDestroy: true);
        return true;
    }
}
