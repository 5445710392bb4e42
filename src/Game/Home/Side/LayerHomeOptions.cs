using Client.Scripts;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerHomeOptionsButtonId { None, Toggle, Slider, Default, Save, Close }

/// <summary>Volumes, what fights decide automatically, and when the player is notified. Volumes apply at once, switches when they are saved.</summary>
public sealed class LayerHomeOptions : LayerMenuButtons<ModelHome, LayerHomeOptionsButtonId>, IUnsaved
{
    private const float HushSeconds = 0.2f;

    private readonly float[] _light = [1, 1, 1];

    [Scene] public UIVolumeSlider? BGMVolumeSlider, SEVolumeSlider, VoiceVolumeSlider;
    /// <summary>The musician that belongs to each slider, and the musician's place. When muted, the musician sleeps in the dark.</summary>
    [Scene] private Graphic[] _musicians = [], _places = [];
    [Scene] private Color _asleep = Color.White, _dark = Color.White;
    [Scene] private Button? _save;
    [Scene] public Toggle? CounterBlastToggle, CounterChargeToggle, SoulBlastToggle, StaminaToggle;

    /// <summary>The options as they were when the screen opened, or last saved.</summary>
    private OptionChecker _optionCheckerOrigin;

    private UIVolumeSlider?[] Sliders => [BGMVolumeSlider, SEVolumeSlider, VoiceVolumeSlider];

    public bool HasChanged => OptionChecker.Now != _optionCheckerOrigin || Switches().Any(x => x.Toggle != null && x.Toggle.Value != x.Stored);

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerHomeOptions>(s, from, "Home_Options");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        InitOptions_();
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm, playSe: false);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _save?.Interactable = HasChanged;
        for (var i = 0; i < _musicians.Length; i++) Shine(i);
    }

    /// <param name="slider">Its index among the three.</param>
    [SceneCall]
    private void OnMuteClicked(int slider)
    {
        if (Interactable) Sliders[slider]?.OnMuteClicked();
    }

    private (Toggle? Toggle, bool Stored, Action<bool> Store)[] Switches() =>
    [
        (CounterBlastToggle, GameOptions.AutoCounterBlastEnabled, on => GameOptions.AutoCounterBlastEnabled = on),
        (CounterChargeToggle, GameOptions.AutoCounterChargeEnabled, on => GameOptions.AutoCounterChargeEnabled = on),
        (SoulBlastToggle, GameOptions.AutoSoulBlastEnabled, on => GameOptions.AutoSoulBlastEnabled = on),
        (StaminaToggle, GameOptions.StaminaNotificationEnabled, GameOptions.SetStaminaNotificationEnableAndApply),
    ];

    private void Shine(int slider)
    {
        var goal = Sliders[slider]?.Slider?.Value > 0 ? 1 : 0;
        if (_light[slider] == goal) return;
        if (_light[slider] == 1 - goal) Play(_musicians[slider].Object.Get<ClipPlayer>(), goal > 0);
        var step = Clock.Delta / HushSeconds;
        var light = _light[slider] = Math.Clamp(_light[slider] + (goal > 0 ? step : -step), 0, 1);
        _musicians[slider].Color = Color.Mix(_asleep, Color.White, light);
        _places[slider].Color = Color.Mix(_dark, Color.White, light);
    }

    private static void Play(ClipPlayer? musician, bool plays)
    {
        if (plays) musician?.Play(musician.PlayAtStart);
        else musician?.Stop();
    }

    private void InitOptions_()
    {
        foreach (var (toggle, stored, _) in Switches()) toggle?.Value = stored;
        foreach (var slider in Sliders) slider?.Apply();
        _optionCheckerOrigin = OptionChecker.Now;
    }

    private void SaveOptions_()
    {
        foreach (var (toggle, stored, store) in Switches()) store(toggle?.Value ?? stored);
        _optionCheckerOrigin = OptionChecker.Now;
    }

    private void SetDefaultOptions_()
    {
        foreach (var (_, _, store) in Switches()) store(true);
        foreach (var slider in Sliders) slider?.Reset();
        InitOptions_();
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case LayerHomeOptionsButtonId.None: PushStateClickedBars(s); break;
            case LayerHomeOptionsButtonId.Toggle: SoundManager.PlayCommon("select"); break;
            case LayerHomeOptionsButtonId.Default: s.Push(CoDefault(s)); break;
            case LayerHomeOptionsButtonId.Save:
                SoundManager.PlayCommon("select");
                SaveOptions_();
                Tell(s, "OPTIONS_SAVE_DIALOG");
                break;
            case LayerHomeOptionsButtonId.Close:
                SoundManager.PlayCommon("cancel");
                s.Push(CoClose(s));
                break;
        }

        return StateStackResult.Yield;
    }

    private IEnumerator CoDefault(StateStack s)
    {
        SoundManager.PlayCommon("select");
        var answer = Tell(s, "OPTIONS_DEFAULT_DIALOG");
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        SetDefaultOptions_();
        Tell(s, "OPTIONS_DEFAULT_FINISH_DIALOG");
    }

    private IEnumerator CoClose(StateStack s)
    {
        if (HasChanged) yield return CoAskToSave(s, this);
        if (!HasChanged) PushStateClose(s);
    }

    /// <summary>"No" restores everything; Escape changes nothing, and the player stays here.</summary>
    public IEnumerator CoAskToSave(StateStack s, IOpener from)
    {
        var answer = MenuStateDelegates.PushStateShowDialog(s, from, "OPTIONS_CHECK_DIALOG");
        yield return null;
        if (answer.Button == DialogButtonId.Button2)
        {
            SaveOptions_();
            Tell(s, "OPTIONS_CHECK_FINISH_DIALOG");
        }
        else if (answer.Button == DialogButtonId.Button1)
        {
            _optionCheckerOrigin.Restore();
            InitOptions_();
        }
    }

    private Answer Tell(StateStack s, string preset) => MenuStateDelegates.PushStateShowDialog(s, this, preset);

    private readonly record struct OptionChecker(bool IsMuteBGM, bool IsMuteSE, bool IsMuteVoice, float BGMVolume, float SEVolume, float VoiceVolume)
    {
        public static OptionChecker Now => new(
            MusicManager.IsMute, SoundManager.IsMute, VoiceManager.IsMute,
            MusicManager.AdjustedMasterVolume, SoundManager.AdjustedMasterVolume, VoiceManager.AdjustedMasterVolume);

        public void Restore()
        {
            (MusicManager.Mute, SoundManager.Mute, VoiceManager.Mute) = (IsMuteBGM, IsMuteSE, IsMuteVoice);
            (MusicManager.MasterVolume, SoundManager.MasterVolume, VoiceManager.MasterVolume) = (BGMVolume, SEVolume, VoiceVolume);
        }
    }
}
