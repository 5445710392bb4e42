namespace Client.Scenes.Fight;

/// <summary>
/// An effect that follows its template's timeline and may hold up the fight meanwhile. It ticks with the board, so it ends
/// even where nobody sees it; then it waits in the model's pool for its next use.
/// </summary>
public abstract partial class VFXObjectBase : TaskNode
{
    [Scene] public TimelinePlayer? Timeline;
    [Scene] public bool UseObjectPool = true;
    /// <summary>Drawn by the camera of the screens.</summary>
    [Scene] public Canvas[] UICanvases = [];
    /// <summary>Hidden while something covers the board.</summary>
    [Scene] public Canvas[] OverlayCanvases = [];
    [Scene] public VFXUpdaterBase[] Updateres = [];
    /// <summary>Cameras that were needed only while the template was made.</summary>
    [Scene] public Camera[] DetachCameras = [];
    private List<Emitter>? _emitters;
    [Scene] public bool IsBlockFightState { get; set; } = true;

    public bool InitBlockFightState { get; private set; } = true;
    public ModelFight? Model { get; private set; }
    public FightContext? Context { get; private set; }
    public CardNodes? SourceCard { get; set; }
    public CardNodes?[] TargetCards { get; set; } = [];
    public CardNodes? TargetCard => TargetCards.FirstOrDefault();

    public bool IsEnabling => IsBlockFightState && Object.Showing;
    public float TimeScale => Context?.TimeScale ?? 1;

    protected void Setup(ModelFight model)
    {
        (Model, Context) = (model, model.Context);
        Killed = false;
        model.RootTask?.Append(this);
        InitBlockFightState = IsBlockFightState;
        if (Timeline != null)
        {
            Timeline.Time = 0;
            if (Timeline.ByItself) Timeline.Play();
            // Otherwise it would begin as its last use ended.
            else Timeline.Sample();
        }

        foreach (var emitter in _emitters ??= Object.All<Emitter>(Reach.Below, hidden: true)) emitter.Speed = TimeScale;
        foreach (var canvas in UICanvases) canvas.Camera = model.UICamera;
        foreach (var camera in DetachCameras) World.Destroy(camera.Object);
        DetachCameras = [];
        foreach (var updater in Updateres) updater.Setup(this);
    }

    public override int OnUpdate(float dt)
    {
        if (Model == null || Loads()) return 0;
        DirectorUpdate(dt);
        foreach (var updater in Updateres) updater.OnUpdate(dt);
        ShowOrHideOverlayLayers(Model);
        if (HasEnded) End();
        return 0;
    }

    private void DirectorUpdate(float dt)
    {
        if (Timeline == null || Timeline.ByItself || !Timeline.Playing) return;
        Timeline.Time += dt * TimeScale;
        Timeline.Sample();
    }

    private void ShowOrHideOverlayLayers(ModelFight model)
    {
        var free = !model.MenuEnabled && model.OverlayLayer == null && model.BrowsingCard == null;
        foreach (var canvas in OverlayCanvases) GameHelper.SetActive(canvas, free);
    }

    /// <summary>Held and looping ones last until they are ended, or the fight is over.</summary>
    private bool HasEnded => Context is { HasJudged: true } or { HasErrorOccurred: true }
        || Timeline == null || Timeline.Wrap == TimelineWrap.None && (!Timeline.Playing || Timeline.Duration < Timeline.Time);

    /// <summary>Gives it back to the model's pool.</summary>
    public void End()
    {
        var model = Model!;
        (IsBlockFightState, Model) = (InitBlockFightState, null);
        model.RootTask?.Remove(this);
        if (UseObjectPool) model.DelObject(Object);
        else World.Destroy(Object);
    }

    protected static void Put(Transform? locator, CardNodes? card)
    {
        if (card?.IsDrawn == true) Put(locator, card.Transform.Position);
    }

    protected static void Put(Transform? locator, Vector3? place)
    {
        if (locator != null && place != null) locator.Position = place.Value;
    }

    internal static void Look(Transform? from, Transform? to)
    {
        if (from != null && to != null && from.Position != to.Position) from.LookAt(to.Position);
    }
}
