namespace Plinth.UI;

/// <summary>For developers: how many frames the scene has run. The P key freezes the number.</summary>
public sealed class FrameCounter : Singleton<FrameCounter>
{
    [Scene] public Label? Number;
    [Scene] public bool Active;
    private string _sceneName = "";
    private bool _paused;
    private double _timer;

    public static void SetActive(bool value)
    {
        if (Instance == null) return;
        Instance.Active = value;
        GameHelper.SetActive(Instance.Number, value);
    }

    public static void Pause(bool value)
    {
        if (Instance != null) Instance._paused = value;
    }

    public static void Resume() => Pause(false);

    public static void Reset()
    {
        if (Instance != null) Instance._timer = 0;
    }

    protected override void OnStart() => SetActive(Active);

    protected override void OnFrame()
    {
        if (Input.Pressed("p")) _paused = !_paused;
        if (_sceneName != Director.ThisScene) (_sceneName, _timer) = (Director.ThisScene, 0);
        _timer += Director.DeltaTime;
        if (Number != null && !_paused) Number.Text = Math.Round(_timer * Clock.TargetFps).ToString();
    }
}
