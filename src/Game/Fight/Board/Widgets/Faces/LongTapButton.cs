using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>
/// A button for an emote. The one for the last attack must be charged: a bar grows while the finger stays, and only a full one sends it.
/// Its animator gets the trigger "Burst" when the bar is full and "Out" when it's over.
/// </summary>
public sealed class LongTapButton : Component
{
    private const float Empty = 0.1f, Full = 61, PerSecond = 42, BarHeight = 10;

    [Scene] public MenuButtonId Type;
    [Scene] public Transform? GaugeImage, BarImage;
    /// <summary>Where the fighter shows the face that goes with the emote.</summary>
    [Scene] public Transform? Face;
    [Scene] public Animator? Anime;

    private ModelFight? _model;
    private Playback _once, _loop;

    /// <summary>The touch that is charging the bar; otherwise null.</summary>
    public Gesture? Gesture { get; private set; }
    /// <summary>The bar is full: letting go sends the emote.</summary>
    public bool FinalturnEnabled { get; private set; }
    public bool IsEnabled { get; private set; } = true;

    private bool TouchEnded => Gesture == null || Gesture.Released || Gesture.Done;

    protected override void OnCreate() => Object.GetOrAdd<BehaviourProxy>().SetBehaviour(this);
    protected override void OnDisable() => Silence();

    public void SetEnable(bool value)
    {
        if (IsEnabled == value) return;
        IsEnabled = value;
        foreach (var image in Object.All<Image>(Reach.Below, hidden: true)) image.Color = value ? Color.White : new(0.5f, 0.5f, 0.5f, 1);
    }

    public void Setup(ModelFight model, Gesture gesture)
    {
        (_model, Gesture, FinalturnEnabled) = (model, gesture, false);
        ShowBar(true);
        SetEnable(true);
        _once = SoundManager.PlayFight("emote_charge");
        Anime?.ResetTrigger("Burst");
        Anime?.ResetTrigger("Out");
    }

    /// <summary>Drops what has been charged.</summary>
    public void ResetCounter()
    {
        if (Gesture == null) return;
        Gesture = null;
        FinalturnEnabled = false;
        ShowBar(false);
        Anime?.Trigger("Out");
        Silence();
    }

    protected override void OnFrame()
    {
        if (Gesture == null) return;
        if (TouchEnded)
        {
            if (FinalturnEnabled) _model!.SetMenuButtonId(MenuButtonId.Emote_Final);
            ResetCounter();
        }
        else if (!FinalturnEnabled)
        {
            Charge();
        }
    }

    private void Charge()
    {
        var width = BarImage?.Size.X ?? Full;
        if (width < Full)
        {
            BarImage!.Resize(width + PerSecond * Clock.Delta, BarHeight);
            return;
        }

        FinalturnEnabled = true;
        Anime?.Trigger("Burst");
        _once.Stop();
        _once = SoundManager.PlayFight("emote_trigger");
        _loop = SoundManager.PlayFight("emote_idle");
        _model!.RequestInstantMessage(InstantMessageId.EmoteFinalReady, false);
    }

    private void ShowBar(bool shown)
    {
        GameHelper.SetActive(GaugeImage, shown);
        BarImage?.Resize(Empty, BarHeight);
    }

    private void Silence()
    {
        _once.Stop();
        _loop.Stop();
    }
}
