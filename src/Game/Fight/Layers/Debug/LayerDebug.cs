namespace Client.Scenes.Fight;

/// <summary>The developers' screen over a running fight: ready-made commands, the camera, saves and reports. Each page is a canvas of its own.</summary>
public sealed partial class LayerDebug : LayerFightBase
{
    /// <summary>The exit code by which the scene learns that it has commands to run and checks to make.</summary>
    public const int CommandsGiven = 1;

    private const int FastFps = 60, SlowFps = 30;

    [Scene] public Canvas? MenuCanvas, SlackCanvas, CameraCanvas, SaveCanvas;
    [Scene] public TextField? Title, Description, DataNameInputField;
    [Scene] public Toggle? ToggleFps, ShouldSendSaveData;
    /// <summary>How many, for most commands.</summary>
    [Scene] public Slider? TakeCountSlider;
    [Scene] public Label? TakeCountLabel, DataPathLabel;
    [Scene] public Button? RestartButton, DisconnectButton;
    [Scene] public Dropdown? AngleDropDown;

    static LayerDebug() => World.Resetting += () => SavePath = "";

    /// <summary>The last file that was saved here; a restart begins from it.</summary>
    public static string SavePath { get; private set; } = "";
    /// <summary>The player whom the commands are for.</summary>
    public int PlayerIndex { get; private set; }
    /// <summary>Clicked since the last tick.</summary>
    public string ButtonName { get; private set; } = "";

    public int TakeCount => (int)(TakeCountSlider?.Value ?? 0);
    public PlayerContext Player => Context!.Players[PlayerIndex];
    public UnitContext? MySpearhead => Player.SpearheadUnit;
    public CommandManager? CommandManager => Context?.CommandManager;

    private bool IsFightOver => Context!.HasJudged || Context.HasTimedOut;
    private bool IsLeaving => IsFightOver || Model!.SelectedMenuButtonId == MenuButtonId.Exit;

    public static void SetSavePath(string path) => SavePath = path;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        GameHelper.SetActive(this, true);
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        ButtonName = "";
        GameHelper.SetActive(this, false);
        ShowPage(MenuCanvas);
        Fsm.Init(CoStateExit());
        Fsm.Push(SqStateIdle_Menu);
        Fsm.Push(CoStateInit());
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        ButtonName = "";
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ShowPage(MenuCanvas);
    }

    [SceneCall]
    private void OnClickedCommandButton(string name)
    {
        if (name != "") ButtonName = name;
    }

    [SceneCall] private void OnPlayerSwitchValueChanged(int index) => PlayerIndex = index;
    [SceneCall] private void OnFpsToggleChanged() => Clock.TargetFps = ToggleFps!.Value ? FastFps : SlowFps;
    [SceneCall] private void OnAngleValueChanged(int value) => ButtonName = CameraButton + (CameraAngleType)value;

    [SceneCall]
    private void OnSliderValueChanged()
    {
        if (TakeCountLabel != null) TakeCountLabel.Text = $"{TakeCount}";
    }

    private IEnumerator CoStateInit()
    {
        if (ToggleFps != null) ToggleFps.Value = Clock.TargetFps == FastFps;
        if (AngleDropDown != null) AngleDropDown.Options = [.. Enumerable.Range(0, (int)CameraAngleType.MAX).Select(angle => $"{(CameraAngleType)angle}")];
        OnSliderValueChanged();
        AllowButtons();
        yield break;
    }

    private IEnumerator CoStateExit()
    {
        Model!.SetFocusLayer(null);
        PullLayer();
        yield break;
    }

    private void AllowButtons()
    {
        if (RestartButton != null) RestartButton.Interactable = SavePath != "";
        if (DisconnectButton != null) DisconnectButton.Interactable = Model!.Context.IsMultiPlayer;
    }

    private void ShowPage(Canvas? page)
    {
        foreach (var other in new[] { MenuCanvas, CameraCanvas, SlackCanvas, SaveCanvas }) GameHelper.SetActive(other, other == page);
    }
}
