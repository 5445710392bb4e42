namespace Client.Scenes.Matchmaker;

/// <summary>What the matchmaker's screens share: a click lives for one tick, and a further screen opens above.</summary>
public abstract class LayerMatchmaker : SceneLayer<ModelMatchmaker>
{
    protected const string Bundle = "scenes/matchmaker";

    public string ButtonName { get; protected set; } = "";
    /// <summary>The screen opened last from here.</summary>
    public SceneLayerBase? CallLayer { get; protected set; }

    /// <summary>The first procedure after each reset.</summary>
    protected abstract StateStackDelegate First { get; }

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(null);
        CollectModelReceptorsIfNullOrEmpty(collectInactive: true);
        SetModel(argv?.FirstOrDefault() as ModelMatchmaker);
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        ButtonName = "";
        Fsm.Init(First);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        ButtonName = "";
    }

    [SceneCall]
    private void OnButtonClicked(string name)
    {
        if (ButtonName == "") ButtonName = name;
    }

    protected void Open(StateStack s, string screen, params object?[] more) =>
        SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(s, Bundle, screen, layer => Show((SceneLayerBase)layer!, more));

    protected void Show(SceneLayerBase layer, params object?[] more)
    {
        CallLayer = layer;
        GameHelper.SetActive(layer, true);
        layer.Initialize([Model, .. more]);
        PushLayer(layer);
    }

    protected void Leave(int exitCode = -1)
    {
        PullLayer();
        ExitCode = exitCode;
    }

    protected static StateStackResult SqStateExit(StateStack s)
    {
        if (s.Began) SharedStateDelegates.PushStateTransition(s, Director.PrevScene is "" or SharedStateDelegates.BootUp ? "DebugMenu" : Director.PrevScene, 0);
        return StateStackResult.Yield;
    }
}
