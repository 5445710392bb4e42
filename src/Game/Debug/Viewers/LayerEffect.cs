using Client.Scripts;

namespace Client.Scenes.DebugMenu;

/// <summary>Particles: triggers, guards, costs.</summary>
public sealed class LayerEffect : LayerEffectViewer<GlintController>
{
    private const float Distance = 10;

    [Scene] private Slider? _effectTimeSlider;
    [Scene] private Label? _effectTimeLabel;
    private int _nowframe;

    protected override SceneModel? Pool => Model;
    private Effect? Glint => Effect?.Glint;
    private bool IsPlaying => Glint != null && !Glint.Finished;

    protected override StateStackResult SqStateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ViewerButtonId.Exit: PullLayer(); return StateStackResult.Yield;
            case ViewerButtonId.Play when IsPlaying: Refuse("再生中です。"); break;
            case ViewerButtonId.Play:
                GameHelper.SetActive(Make(Chosen(EffectListDropdown!)), true);
                _nowframe = 0;
                break;
            case ViewerButtonId.Pause when Glint != null: Glint.Paused = !Glint.Paused; break;
            case ViewerButtonId.Stop: Stop(); break;
            case ViewerButtonId.Default: (ZoomSlider!.Value, LRSlider!.Value, UDSlider!.Value) = (1, 0, 0); break;
        }

        LookFrom(Distance);
        Follow();
        ShowTime();
        return StateStackResult.Yield;
    }

    private void Follow()
    {
        if (Effect == null) return;
        Glint!.Loop = ToggleLoop!.Value;
        (Effect.Transform.LocalScale, Effect.Transform.LocalAngles) = (new(ZoomSlider!.Value), new(UDSlider!.Value, LRSlider!.Value, 0));
    }

    /// <summary>Counts in frames of a sixtieth of a second.</summary>
    private void ShowTime()
    {
        var length = IsPlaying ? Glint!.Length : 0;
        if (length == 0 || _nowframe > length) _nowframe = 0;
        else if (!Glint!.Paused) _nowframe++;
        _effectTimeSlider!.Value = _nowframe / MathF.Max(1, length - 1);
        _effectTimeLabel!.Text = GameData.GetFixedText($"{_nowframe / 60:00}.{_nowframe % 60:00}/{length / 60:00}.{length % 60:00}秒");
    }
}
