namespace Sixfold.Game.Demo.Gallery;

/// <summary>Shows each piece of the overlay for a while.</summary>
public sealed class SceneGalleryOverlay : SceneFrame<SceneModel>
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
        ["Cover"] = (() => TransitionController.FadeOut(0.5f), () => TransitionController.FadeIn(0.5f)),
    };

    private readonly Queue<string> _wanted = new(["Connecting", "Card"]);

    protected override void OnStart()
    {
        base.OnStart();
        Fsm.Init(CoShow(Fsm));
    }

    [SceneCall] private void OnClickedButton(string name) => _wanted.Enqueue(name);

    private IEnumerator CoShow(StateStack s)
    {
        // The card's picture is a download: a scene that is entered first goes through the start.
        if (SharedStateDelegates.PushStateTransitionToBootUp(s, Name)) yield return null;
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
