namespace Plinth.Process;

/// <summary>
/// One layer of a screen. Layers form a chain from the scene's frame upwards; only the top one ticks,
/// unless it sets <see cref="ShouldDive"/> in its tick.
/// </summary>
public partial class SceneLayerBase : Component
{
    public StateStack[] Hfsm = [new(16)];
    [Scene] public Camera[]? DetachCameras;
    [Scene] public bool ShouldDestroy;
    [Scene] public bool ResetOnPulled = true;
    [Scene] public bool HideOnPulled = true;
    public int ExitCode;
    public bool ShouldDive;

    public StateStack Fsm => Hfsm[0];
    public SceneLayerBase? NextLayer { get; protected set; }
    public SceneLayerBase? PrevLayer { get; protected set; }
    public bool OnEnterCalled { get; protected set; }
    public bool OnLeaveCalled { get; protected set; } = true;
    public float Dt => Director.DeltaTime;
    public SceneLayerBase RootLayer => NotBuilt.Answer(this);

    /// <summary>Runs while the screen is still hidden. Screens override it to take their arguments.</summary>
    public virtual void Initialize(object?[]? argv) => NotBuilt.Answer();

    /// <summary>Comes when the layer is pulled and again before its next use, so it must bear being called twice.</summary>
    public virtual void Reset() => NotBuilt.Answer();
    public virtual bool OnEnter() => NotBuilt.Answer(true);
    public virtual bool OnLeave() => NotBuilt.Answer(true);
    public virtual void OnTickFrame() => NotBuilt.Answer();
    public void Tick() => NotBuilt.Answer();
    public virtual void PushLayer(SceneLayerBase? layer) => NotBuilt.Answer();
    public virtual SceneLayerBase? PullLayer() => NotBuilt.Answer<SceneLayerBase>();
    public virtual void SwapLayer(SceneLayerBase layer) => NotBuilt.Answer();
    public virtual object? GetResult() => null;
    public virtual T GetResult<T>() where T : new() => new();
    public virtual void PostResult() { }

    public static void CleanUp() => NotBuilt.Answer();
    public static void RemoveLayers(params SceneLayerBase?[] layers) => NotBuilt.Answer();
    public void PullAllLayers(bool forceDestroy) => NotBuilt.Answer();
    public SceneLayerBase? FindLayer(string name) => NotBuilt.Answer<SceneLayerBase>();
    public TLayer? FindLayer<TLayer>() where TLayer : SceneLayerBase => NotBuilt.Answer<TLayer>();
}
