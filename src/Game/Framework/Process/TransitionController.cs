using Plinth.UI;

namespace Plinth.Process;

public enum TransitionTiming
{
    BeforeLoad = -1,
    AfterLoad = 1,
}

/// <summary>A scene that takes data from the one before it. The parcel may be null or hold something else.</summary>
public interface IParcelRecipient
{
    void OnReceiveParcel(Parcel? parcel);
}

/// <summary>
/// Changes scenes: cover, load, hand over the parcel, tidy up, uncover. It runs on engine routines,
/// so a new scene ticks once before its parcel arrives.
/// </summary>
public sealed partial class TransitionController : Singleton<TransitionController>
{
    public delegate void Callback(TransitionTiming timing);

    /// <summary>Seconds after which a scene that never says it is ready is shown all the same.</summary>
    private const float Patience = 60;
    /// <summary>A fade without a duration moves nothing.</summary>
    private const float Shortest = 0.01f;

    [Scene] internal TransitionFade? Cover;
    private bool _busy, _waiting, _held;
    private Routine? _fadeOut, _fadeIn;
    private Parcel? _parcel;

    public static bool IsBusy => Instance?._busy == true;
    public static bool IsWaiting => Instance?._waiting == true;
    /// <summary>The new scene is there and stays covered until it says that it is ready.</summary>
    public static bool IsHeld => Instance?._held == true;
    public static bool IsCovered => ITransition?.GetRatio() > 0;
    public static ITransition? ITransition => Instance?.Cover == null ? null : Instance.Cover;

    protected override void OnCreate() => Persist();
    protected override void OnFrame() => ITransition?.UpdateMaterial();

    /// <summary>Holds the cover up after a load until the new scene is ready to be seen. Set it after <see cref="LoadScene"/>, which clears it.</summary>
    public static void SetWaiting(bool value)
    {
        if (Instance != null) Instance._waiting = value;
    }

    /// <summary>Returns the previous colour.</summary>
    public static Color SetColor(Color color) => ITransition?.SetColor(color) ?? color;

    public static void LoadScene(string nextScene, float duration, Callback? cb = null, Parcel? parcel = null)
    {
        var i = Instance;
        if (i != null) LoadScene(i.Fade(duration, 1), i.Load(nextScene, cb, parcel), i.Fade(duration, 0));
    }

    /// <summary>Unloads the current scene at once and loads it again, with what it was given. It is shown as soon as it says that it is ready.</summary>
    public static void LoadAgain()
    {
        var i = Instance;
        if (i == null) return;
        ITransition?.SetRatio(1);
        LoadScene(null, i.Load(Director.ThisScene, null, i._parcel), i.Fade(Shortest, 0));
        SetWaiting(true);
    }

    public static void LoadScene(IEnumerator? fadeOut, IEnumerator loadScene, IEnumerator? fadeIn)
    {
        var i = Instance;
        if (i == null) return;
        (i._busy, i._waiting, i._held) = (true, false, false);
        i.Run(i.Change(fadeOut, loadScene, fadeIn));
    }

    public static void FadeOut(float duration) => Instance?.StartFade(ref Instance._fadeOut, duration, 1);
    public static void FadeIn(float duration) => Instance?.StartFade(ref Instance._fadeIn, duration, 0);

    /// <summary>
    /// Uncovers a screen, whatever covered it: a scene change that waits goes on, a raised cover is lowered, the loading card is hidden.
    /// Call it each tick until it returns true.
    /// </summary>
    public static bool Uncover(float duration)
    {
        SystemUI.HideLoading();
        if (IsHeld) SetWaiting(false);
        if (IsBusy) return false;
        if (!IsCovered) return true;
        FadeIn(MathF.Max(duration, Shortest));
        return false;
    }

    public static void Reset()
    {
        var i = Instance;
        if (i == null) return;
        i.StopAll();
        (i._busy, i._waiting, i._held) = (false, false, false);
        ITransition?.SetRatio(0);
    }

    private void StartFade(ref Routine? running, float duration, float to)
    {
        (_busy, _waiting) = (true, false);
        Stop(running);
        running = Run(FadeAlone(duration, to));
    }

    private IEnumerator FadeAlone(float duration, float to)
    {
        yield return Fade(duration, to);
        _busy = false;
    }

    /// <summary>Moves the cover from where it is: half way takes half the time. Without a cover or duration nothing moves.</summary>
    private IEnumerator Fade(float duration, float to)
    {
        if (duration <= 0 || ITransition is not { } cover) yield break;
        var t = cover.GetRatio();
        do
        {
            yield return null;
            var step = Director.DeltaTime / duration;
            // A scene change and its screen may both uncover: the slower one doesn't pull the cover up again.
            t = to > 0 ? Math.Min(MathF.Max(t, cover.GetRatio()) + step, 1) : Math.Max(MathF.Min(t, cover.GetRatio()) - step, 0);
            cover.SetRatio(t);
        }
        while (t != to);
    }
}
