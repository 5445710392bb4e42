using Sixfold.Game.Boot;

namespace Plinth.Process;

/// <summary>The root layer of a scene, named like it. The director ticks it once a frame.</summary>
public class SceneFrameBase : SceneLayerBase
{
    [Scene] public float TimeScale = 1;
    [Scene] public int TargetFps = 30;
    [Scene] public bool MultiTouch;
    [Scene] public int LetterBoxType;

    /// <summary>The top of the chain: the one that ticks.</summary>
    public SceneLayerBase TickLayer => TopLayer;

    protected override void OnCreate()
    {
        Managers.Stand();
        if (TimeScale >= 0) Director.TimeScale = TimeScale;
        if (TargetFps > 0) Clock.TargetFps = TargetFps;
        Input.MultiTouch = MultiTouch;
    }

    protected override void OnStart() => Director.EnterSceneFrame(this);

    public override bool OnEnter()
    {
        if (OnEnterCalled) return false;
        (OnEnterCalled, OnLeaveCalled) = (true, false);
        SystemUI.SetLetterBoxType(LetterBoxType);
        return true;
    }

    public override bool OnLeave()
    {
        if (OnLeaveCalled) return false;
        OnLeaveCalled = true;
        Fsm.Term();
        return true;
    }

    /// <summary>The director's tick. It hides the layer's own, which is called when a layer above dives down to here.</summary>
    public new virtual void Tick()
    {
        var top = TickLayer;
        if (top == this) OnTickFrame();
        else top.Tick();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Director.LeaveSceneFrame(this);
    }
}

/// <summary>A frame with its scene's data and resources. If it has a task tree, it runs that between the model's two calls.</summary>
public class SceneFrame<TModel> : SceneFrameBase where TModel : SceneModel
{
    [Scene] public TModel? Model;

    protected override SceneModel? OwnModel => Model == null ? null : Model;

    /// <summary>The scene's own canvases get its camera: without one they would cover every screen.</summary>
    protected override void OnStart()
    {
        foreach (var canvas in Object.All<Canvas>(Reach.Below, hidden: true))
            if (canvas.Camera == null && !canvas.InSpace) canvas.Camera = Model?.UICamera;
        base.OnStart();
    }

    public override void Tick()
    {
        Model?.OnEnterFrame();
        base.Tick();
        Model?.OnLeaveFrame();
    }

    protected override void OnDestroyed()
    {
        Model?.CleanUp();
        base.OnDestroyed();
    }
}
