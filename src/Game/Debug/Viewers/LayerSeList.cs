using Plinth.Media.Middleware;

namespace Client.Scenes.DebugMenu;

/// <summary>The cues of one sheet: a tap plays one.</summary>
public sealed class LayerSeList : LayerViewer
{
    public const int ToTheWorkshop = -1;
    private const float Away = 640;

    [Scene] private SeViewer? _viewer;
    [Scene] private Transform? _panelTransform;
    [Scene] private Label? _headerLabel, _timerLabel;
    [Scene] private Toggle? _toggleTimer;
    private Playback _playback;

    public string SheetName { get; private set; } = "";

    public void Show(SceneModel? model, string sheet) => Initialize([model, sheet]);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        SheetName = _headerLabel!.Text = argv?.ElementAtOrDefault(1) as string ?? "";
        (ExitCode, _timerLabel!.Text) = (0, "");
        EnterTransition(0);
        // The screen is visible before its first tick.
        CueManager.Register(SheetName, SheetName + ".acb", SheetName + ".awb");
        _viewer!.SetRecords(SheetName, (CueManager.GetCueSheet(SheetName)?.Cues ?? []).Order(StringComparer.Ordinal));
        _viewer.Tick();
    }

    public void EnterTransition(float t) => _panelTransform!.AnchoredPosition = _panelTransform.AnchoredPosition with { X = float.Lerp(Away, 0, t) };
    public void LeaveTransition(float t) => EnterTransition(1 - t);

    protected override StateStackResult SqStateIdle_(StateStack s)
    {
        if (Clicked.Id != ViewerButtonId.None)
        {
            if (Clicked.Id == ViewerButtonId.Exit) ExitCode = ToTheWorkshop;
            _viewer!.ClearRecords();
            SoundManager.StopAll();
            CueManager.Unregister(SheetName);
            PullLayer();
            return StateStackResult.Yield;
        }

        if (_viewer!.SelectedCueName is not "" and var cue)
        {
            SoundManager.StopAll();
            _playback = SoundManager.Play(SheetName, cue);
            _viewer.ResetSelectedCueName();
        }

        if (_toggleTimer!.Value && SoundManager.IsPlaying(_playback))
            _timerLabel!.Text = GameData.GetFixedText($"{(int)_playback.Seconds:00}.{(int)(_playback.Seconds % 1 * 1000):00}秒");
        _viewer.Tick();
        return StateStackResult.Yield;
    }
}
