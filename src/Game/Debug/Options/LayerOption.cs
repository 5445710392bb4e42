namespace Client.Scenes.DebugMenu;

/// <summary>The developers' switches. They are saved, and have an effect only with --debug.</summary>
public sealed class LayerOption : LayerViewer
{
    [Scene] private OptionSwitch[] _switches = [];
    /// <summary>The step of a purchase at which the program quits.</summary>
    [Scene] private Slider? _crashIAPStepSlider;
    [Scene] private Label? _crashIAPStepLabel;

    protected override StateStackResult SqStateInit_(StateStack s)
    {
        foreach (var one in _switches) one.Show();
        _crashIAPStepSlider!.Value = DebugOptions.GetCrashIAPStep;
        OnCrashIAPStepChanged(DebugOptions.GetCrashIAPStep);
        return base.SqStateInit_(s);
    }

    protected override StateStackResult SqStateIdle_(StateStack s)
    {
        SystemUI.ShowFpsCounter(DebugOptions.ShowsFpsCounter);
        if (Clicked.Id == ViewerButtonId.Exit) PullLayer();
        return StateStackResult.Yield;
    }

    [SceneCall]
    private void OnCrashIAPStepChanged(float value)
    {
        DebugOptions.GetCrashIAPStep = (int)value;
        _crashIAPStepLabel!.Text = $"Crash IAP Step({(int)value})";
    }
}
