namespace Client.Scenes.Fight;

/// <summary>A screen that opens over the board and fades in and out.</summary>
public abstract class LayerOverlayBase : LayerFightBase
{
    private const float FadeSeconds = 0.1f;

    [Scene] public Group? CanvasGroup;
    /// <summary>The parent of everything that the screen shows.</summary>
    [Scene] public Transform? Body;

    public float CanvasAlpha
    {
        get => CanvasGroup?.Alpha ?? 1;
        set { if (CanvasGroup != null) CanvasGroup.Alpha = value; }
    }

    public void DoReset() => Reset();

    /// <summary>While an opaque screen is open, nothing behind it is drawn.</summary>
    protected virtual bool HidesBoard => false;

    protected IEnumerator CoStateTransitionIn()
    {
        yield return CoFade(1);
        if (HidesBoard) ShowBoard(false);
    }

    protected IEnumerator CoStateTransitionOut()
    {
        PassesTouches = true;
        if (HidesBoard) ShowBoard(true);
        yield return CoFade(-1);
    }

    /// <summary>Cards don't inherit the screen's fade, so each gets it separately.</summary>
    private IEnumerator CoFade(int way)
    {
        var cards = Object.All<ICanvasAlphaSyncer>(Reach.Below, hidden: true);
        do
        {
            CanvasAlpha = Math.Clamp(CanvasAlpha + way * Director.DeltaTime / FadeSeconds, 0, 1);
            foreach (var card in cards) card.SetCanvasAlpha(CanvasAlpha);
            yield return null;
        }
        while (way > 0 ? CanvasAlpha < 1 : CanvasAlpha > 0);
    }
}
