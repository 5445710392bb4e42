using Plinth.UI;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>Shows each piece of the overlay for a while.</summary>
public sealed class SceneGalleryOverlay : GalleryScene<SceneModel>
{
    private const float Seconds = 3;

    private static readonly Dictionary<string, (Action Show, Action Hide)> Pieces = new()
    {
        ["Card"] = (SystemUI.ShowLoadingAtRandom, SystemUI.HideLoading),
        ["Connecting"] = (() => SystemUI.SetConnectingEnabled(true), () => SystemUI.SetConnectingEnabled(false)),
        ["Loading"] = (() => SystemUI.SetLoadingEnabled(true), () => SystemUI.SetLoadingEnabled(false)),
        ["Matching"] = (() => SystemUI.SetMatchingEnabled(true), () => SystemUI.SetMatchingEnabled(false)),
        ["Waiting"] = (() => SystemUI.SetWaitingEnabled(true), () => SystemUI.SetWaitingEnabled(false)),
        ["Mask"] = (() => SystemUI.SetMaskEnabled(true), () => SystemUI.SetMaskEnabled(false)),
        ["Folds"] = (() => Cover(TransitionFade.Mode.CutOut), () => TransitionController.FadeIn(0.5f)),
        ["Fade"] = (() => Cover(TransitionFade.Mode.Alpha), () => TransitionController.FadeIn(0.5f)),
    };

    private readonly Queue<string> _wanted = new(["Connecting", "Card"]);

    [SceneCall] private void OnClickedButton(string name) => _wanted.Enqueue(name);

    protected override void OnDestroyed()
    {
        SetCover(TransitionFade.Mode.CutOut);
        base.OnDestroyed();
    }

    private static void Cover(TransitionFade.Mode mode)
    {
        SetCover(mode);
        TransitionController.FadeOut(0.5f);
    }

    private static void SetCover(TransitionFade.Mode mode) => (TransitionController.ITransition as TransitionFade)?.SetMode(mode);

    protected override IEnumerator CoShow(StateStack s)
    {
        while (true)
        {
            while (_wanted.TryDequeue(out var piece))
            {
                Pieces[piece].Show();
                Clock.After(this, Seconds, Pieces[piece].Hide);
            }

            yield return null;
        }
    }
}
