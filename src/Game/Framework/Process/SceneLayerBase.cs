using Plinth.Devices;

namespace Plinth.Process;

/// <summary>
/// One layer of a screen. Layers form a chain from the scene's frame upwards; only the top one ticks,
/// unless it sets <see cref="ShouldDive"/> in its tick.
/// </summary>
public partial class SceneLayerBase : Component
{
    private StateStack[]? _hfsm;

    /// <summary>How many state stacks run side by side. A screen's class sets it in its constructor, and its layout may change it.</summary>
    [Scene] public int Stacks = 1;
    /// <summary>Cameras that are only there to draw the screen on its own.</summary>
    [Scene] public Camera[]? DetachCameras;
    [Scene] public bool ShouldDestroy;
    [Scene] public bool ResetOnPulled = true;
    [Scene] public bool HideOnPulled = true;
    public int ExitCode;
    public bool ShouldDive;

    /// <summary>Made on first use, when the layout has been read.</summary>
    public StateStack[] Hfsm
    {
        get => _hfsm ??= [.. Enumerable.Range(0, Math.Max(1, Stacks)).Select(_ => new StateStack(16))];
        set => _hfsm = value;
    }

    public StateStack Fsm => Hfsm[0];
    public bool OnEnterCalled { get; protected set; }
    public bool OnLeaveCalled { get; protected set; } = true;
    public float Dt => Director.DeltaTime;

    /// <summary>Runs while the screen is still hidden. Screens override it to take their arguments.</summary>
    public virtual void Initialize(object?[]? argv)
    {
        // A layer that was pulled in this very frame mustn't be reset after it has started again.
        if (RemovedLayers.Remove(this) && HideOnPulled) GameHelper.SetActive(this, false);
        Reset();
        foreach (var camera in DetachCameras ?? []) World.Destroy(camera?.Object);
        DetachCameras = null;
    }

    /// <summary>Called when the layer is pulled and again before its next use, so it must work when called twice.</summary>
    public virtual void Reset()
    {
        foreach (var stack in Hfsm) stack?.Init();
        OnEnterCalled = OnLeaveCalled = false;
    }

    public virtual bool OnEnter()
    {
        if (OnEnterCalled) return false;
        (OnEnterCalled, OnLeaveCalled) = (true, false);
        return true;
    }

    public virtual bool OnLeave()
    {
        if (OnLeaveCalled) return false;
        (OnEnterCalled, OnLeaveCalled) = (false, true);
        Reset();
        TouchDispatcher.Reset();
        return true;
    }

    public virtual void OnTickFrame()
    {
        for (var i = 0; i < Hfsm.Length; i++) Hfsm[i]?.Tick();
    }

    public void Tick()
    {
        ShouldDive = false;
        ForgetRaycast();
        OnTickFrame();
        if (ShouldDive) PrevLayer?.Tick();
        CleanUp();
    }

    public virtual object? GetResult() => null;
    public virtual T GetResult<T>() where T : new() => new();
    public virtual void PostResult() { }

    protected override void OnDestroyed()
    {
        foreach (var stack in Hfsm) stack?.Term();
        FreeBelow();
    }
}
