namespace Client.Scenes.Fight;

/// <summary>The screen "Fight_Main": board, hands and the widgets around them. It only hands them to the model, and never takes a touch.</summary>
public sealed class LayerMain : SceneLayer<ModelFight>
{
    /// <summary>Templates for the model's pool.</summary>
    [Scene] public PrefabMap Prefabs = new();
    [Scene] public LayerMainContext Context = new();
    /// <summary>By the camera that draws them: the board's, the screens', the menu's.</summary>
    [Scene] public Canvas[] Canvas3D = [], CanvasUI = [], CanvasMenu = [];

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Fsm.Init(SqStateIdle);
    }

    protected override Camera? CameraOf(Canvas canvas) =>
        Canvas3D.Contains(canvas) ? Model?.MainCamera
            : CanvasUI.Contains(canvas) ? Model?.UICamera
            : CanvasMenu.Contains(canvas) ? Model?.MenuCamera
            : canvas.Camera;

    public override void SetModel(SceneModel? model)
    {
        Model?.UnbindMainLayerContxt();
        base.SetModel(model);
        if (Model == null) return;
        foreach (var pair in Prefabs.GetList()) Model.AddPrefab(pair.Value, pair.Key);
        Model.BindMainLayerContxt(Context);
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        Fsm.Init(SqStateIdle);
    }

    [SceneCall] private void OnMenuButtonClicked(MenuButtonId value) => Model?.OnMenuButtonClicked(value);
    [SceneCall] private void OnAutoButtonClicked() => Model?.OnAutoButtonClicked();
    [SceneCall] private void OnAutoSpeedButtonClicked() => Model?.OnAutoSpeedButtonClicked();

    private static StateStackResult SqStateIdle(StateStack s) => StateStackResult.Yield;
}
