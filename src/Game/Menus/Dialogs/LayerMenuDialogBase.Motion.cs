namespace Client.Scenes.Menus;

/// <summary>How dialogs appear and disappear. A dialog lowers the cover, too: it may be the first thing that a scene shows.</summary>
public abstract partial class LayerMenuDialogBase
{
    /// <summary>Seconds allowed for the animator's clips.</summary>
    public const float AnimationWaitTime = 0.2f;
    protected const float MoveSeconds = 0.15f;
    private const float LandSeconds = 0.2f;
    /// <summary>Seconds for which the shade outlasts its window: the opener may need some frames until it asks the next question.</summary>
    private const float ShadeSeconds = 0.25f;

    /// <summary>A picture of what the dialog is about, on the frame's upper edge.</summary>
    [Scene] private Transform? _about;

    /// <summary>Lifts the shade of a closed dialog.</summary>
    private Tween? _lifting;

    /// <summary>What fades apart from the shade; without a frame, the whole dialog.</summary>
    private Group? Window => FrameTransform == null ? CanvasGroup : FrameTransform.Object.GetOrAdd<Group>();

    /// <summary>What is left of the shade stays over the screen, and just below the next dialog.</summary>
    public override SceneLayerBase? PullLayer()
    {
        var lift = CanvasLayer?.Lift ?? 0;
        var below = base.PullLayer();
        CanvasLayer?.Lift = lift - 1;
        return below;
    }

    /// <summary>Ends <see cref="Initialize"/>: the dialog appears and waits for an answer. The first state prepares it while it is still invisible.</summary>
    protected void Open(StateStackDelegate? first = null)
    {
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(first ?? StateInit_);
    }

    /// <summary>Closes the dialog for good.</summary>
    protected void Close(StateStack s) => PushStateTransitionOutAnimation(s, MoveSeconds, isPullLayer: true);

    public void PushStateTransitionInAnimation(StateStack s, float duration)
    {
        if (Legacy) PushStateScaleIn(s, duration);
        else PushStateEnter(s);
    }

    public void PushStateTransitionOutAnimation(StateStack s, float duration, bool isPullLayer)
    {
        if (Legacy) PushStateScaleOut(s, duration, isPullLayer);
        else PushStateLeave(s, isPullLayer);
    }

    public void PushStateScaleIn(StateStack s, float duration) => s.Push(StateScaleIn_, level => level.Timer = duration);
    public void PushStateEnter(StateStack s) => s.Push(StateEnter(s));

    public void PushStateScaleOut(StateStack s, float duration, bool isPullLayer)
    {
        if (isPullLayer) MenuStateDelegates.PushStatePullLayer(s, this);
        s.Push(StateScaleOut_, level => level.Timer = duration);
    }

    public void PushStateLeave(StateStack s, bool isPullLayer) => MenuStateDelegates.PushStateLeave(s, this, Animator, isPullLayer);

    private IEnumerator StateEnter(StateStack s)
    {
        GameHelper.SetActive(this, true);
        Animator?.Trigger("Open");
        Interactable = true;
        SharedStateDelegates.PushStateWaitForRealSeconds(s, AnimationWaitTime);
        yield return null;
        while (!TransitionController.Uncover(AnimationWaitTime)) yield return null;
        SetCloseButton();
    }

    private StateStackResult StateScaleIn_(StateStack s)
    {
        GameHelper.SetActive(this, true);
        if (s.Began) _about?.LocalScale = Vector3.Zero;
        var stands = Pop.Step(s, FrameTransform, Pop.In);
        CanvasGroup?.Alpha = MathF.Max(CanvasGroup.Alpha, s.Range);
        Window?.Alpha = s.Range;
        if (!TransitionController.Uncover(s.Timer) || !stands) return StateStackResult.Yield;
        Interactable = true;
        SetCloseButton();
        Land();
        s.Pull();
        return StateStackResult.Yield;
    }

    /// <summary>The picture of what the dialog is about lands on the frame once that is open.</summary>
    private void Land()
    {
        if (_about != null) Tween.Run(this, 0.5f, 1, LandSeconds, Ease.OutBack, scale => _about.LocalScale = new(scale));
    }

    private StateStackResult StateScaleOut_(StateStack s)
    {
        GameHelper.SetActive(ButtonClose, false);
        var gone = Pop.Step(s, FrameTransform, Pop.Out);
        Window?.Alpha = 1 - s.Range;
        if (!gone || TransitionController.IsBusy) return StateStackResult.Yield;
        LiftShade();
        s.Pull();
        return StateStackResult.Yield;
    }

    /// <summary>
    /// The shade outlasts the window for a moment, and lets touches through. If another dialog follows, the screen stays dark: several in a row would flash
    /// more than three times a second, which is dangerous for people with photosensitive epilepsy.
    /// </summary>
    private void LiftShade()
    {
        var left = CanvasGroup?.Alpha ?? 0;
        CanvasGroup?.BlocksTouches = HideOnPulled = false;
        _lifting = Tween.Run(this, left, 0, left * ShadeSeconds, Ease.InCubic, alpha => CanvasGroup?.Alpha = alpha, () => GameHelper.SetActive(this, false));
    }

    /// <summary>The dialog stays invisible until it grows, but keeps what is left of its shade.</summary>
    private void KeepShade()
    {
        if (_lifting?.Finished != false) CanvasGroup?.Alpha = 0;
        _lifting?.Stop();
        CanvasGroup?.BlocksTouches = HideOnPulled = true;
    }
}
