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

/// <summary>Changes scenes: cover, load, hand over the parcel, tidy up, uncover.</summary>
public sealed class TransitionController : Singleton<TransitionController>
{
    public delegate void Callback(TransitionTiming timing);

    public static bool IsBusy => NotBuilt.Answer(false);
    public static bool IsWaiting => NotBuilt.Answer(false);
    public static ITransition? ITransition => NotBuilt.Answer<ITransition>();

    /// <summary>Holds the cover up after a load until the new scene is ready to be seen.</summary>
    public static void SetWaiting(bool value) => NotBuilt.Answer();
    public static Color SetColor(Color color) => NotBuilt.Answer(color);
    public static void LoadScene(string nextScene, float duration, Callback? cb = null, Parcel? parcel = null) => NotBuilt.Answer();
    public static void LoadScene(IEnumerator? fadeOut, IEnumerator loadScene, IEnumerator? fadeIn) => NotBuilt.Answer();
    public static void FadeOut(float duration) => NotBuilt.Answer();
    public static void FadeIn(float duration) => NotBuilt.Answer();
    public static void Reset() => NotBuilt.Answer();
}
