namespace Client.Scenes.DebugMenu.Examples;

/// <summary>What the samples share: a model, a clicked button that lives for one tick, and the way out.</summary>
public abstract class LayerExample : SceneLayer<ModelDebugMenu>
{
    public string ButtonName { get; protected set; } = "";

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(null);
        SetModel(argv?.FirstOrDefault() as ModelDebugMenu);
        GameHelper.SetActive(this, true);
    }

    public override void Reset()
    {
        base.Reset();
        GameHelper.SetActive(this, false);
        SetModel(null);
        ButtonName = "";
        Fsm.Init(SqStateIdle);
    }

    public override void OnTickFrame()
    {
        if (ButtonName == "Exit") PullLayer();
        else base.OnTickFrame();
        ButtonName = "";
    }

    protected abstract StateStackResult SqStateIdle(StateStack s);

    [SceneCall]
    private void OnButtonClicked(string name)
    {
        if (ButtonName == "") ButtonName = name;
    }
}
