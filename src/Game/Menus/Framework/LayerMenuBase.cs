namespace Client.Scenes.Menus;

/// <summary>
/// A screen that fills the whole menu. It has a scene of its own with the screen's name, and takes its model from the first argument.
/// One file per subject: Touches, Motion, Hooks, Moves, SubScreens, Bars.
/// </summary>
public abstract partial class LayerMenuBase<TModel> : SceneLayer<TModel>, IOpener where TModel : ModelMenuBase
{
    /// <summary>Scenes whose screens end together with this one.</summary>
    [Scene] public string[] UnloadAddSceneNames = [];
    [Scene] public Canvas? CanvasLayer;
    [Scene] public Group? CanvasGroup;
    [Scene] public Animator? Animator;
    /// <summary>Nodes that tick with the model while the screen is bound to it.</summary>
    [Scene] public TaskNode[] TaskNodes = [];
    /// <summary>Templates that are added to the model's pool.</summary>
    [Scene] public PrefabMap RegistrationPrefabs = new();
    /// <summary>On: the black cover fades the screen in and out, for pages that replace each other. Off: the animator's "Open" and "Close".</summary>
    [Scene] public bool Legacy = true;

    /// <summary>How many screens have led on from here and will open again.</summary>
    private int _ledOn;

    protected LayerMenuBase() => Stacks = 3;

    Opener IOpener.Opener => Model!.OpenerFor(this);
    /// <inheritdoc/>
    public bool OpensAgain => _ledOn > 0 && !Trail.Current.IsEmpty && !TutorialManager.Instance.IsStepRunning;

    /// <summary>The gate for touches. Controls check it themselves; code that reads gestures has to check it, too.</summary>
    public bool Interactable
    {
        get => CanvasGroup?.Interactable == true;
        set { if (CanvasGroup != null) CanvasGroup.Interactable = value; }
    }

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _ledOn = 0;
        if (Model is Story.ModelStory or ModelMyRoom) Model.PrevScene = Model.CurrentMenuScene;
        // Screens without the cover appear in their in-animation.
        if (Legacy) GameHelper.SetActive(this, true);
    }

    public override void SetModel(SceneModel? model)
    {
        var before = Model;
        base.SetModel(model);
        // Task nodes that are removed can't be added again in the same frame: a screen that reopens keeps them.
        if (Model == before) return;
        foreach (var node in TaskNodes) before?.RootTask?.Remove(node);
        if (Model == null) return;
        foreach (var node in TaskNodes) Model.RootTask?.Append(node);
        foreach (var (name, template) in RegistrationPrefabs.GetDictionary()) Model.AddPrefab(template, name);
    }

    /// <summary>Turns touches into what the states read. Screens call it at the beginning of their tick.</summary>
    public virtual void DoInput() { }

    public override void OnTickFrame()
    {
        CollectGarbage();
        base.OnTickFrame();
    }

    public override void PushLayer(SceneLayerBase? layer)
    {
        base.PushLayer(layer);
        ForceReleaseGesture();
    }

    public override SceneLayerBase? PullLayer()
    {
        SceneLayerBase?[] others = [.. UnloadAddSceneNames.Select(name => SceneHelper.FindGameObjectByName(name, name)?.Get<SceneLayerBase>())];
        if (others.Any(layer => layer != null)) RemoveLayers([.. others.Where(layer => layer != null)]);
        return base.PullLayer();
    }

    /// <summary>A stack beside the main one; the main one if the screen has no other.</summary>
    public StateStack GetSubSm(int subIndex) => subIndex + 1 < Hfsm.Length ? Hfsm[subIndex + 1] : Fsm;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var scene in World.Loaded.Where(scene => scene != World.Active && scene.Name == Name).ToArray()) World.Unload(scene);
        if (Model != null) Model.ShouldGC = true;
    }

    /// <summary>Frees what a destroyed screen held some ticks later, when the next one is there: a collection takes a moment.</summary>
    private void CollectGarbage()
    {
        if (Model?.ShouldGC != true || Model.GCFrameCounter++ <= MenuDefines.GCWaitFrame) return;
        Model.ShouldGC = false;
        Assets.Sweep(background: true);
    }
}
