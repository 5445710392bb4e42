namespace Client.Scenes.Menus;

/// <summary>How dialogs come and go. Also a dialog brings light: it may be the first thing that a scene shows.</summary>
public abstract partial class LayerMenuDialogBase
{
    /// <summary>Seconds that the animator's clips get.</summary>
    public const float AnimationWaitTime = 0.2f;
    protected const float MoveSeconds = 0.15f;
    private const float LandSeconds = 0.2f;

    /// <summary>What the dialog is about, on the frame's upper edge.</summary>
    [Scene] private Transform? _about;

    /// <summary>Ends <see cref="Initialize"/>: the dialog comes up and waits for an answer. What runs first gets it ready while nobody sees it.</summary>
    protected void Open(StateStackDelegate? first = null)
    {
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(first ?? StateInit_);
    }

    /// <summary>The dialog goes for good.</summary>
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
        CanvasGroup?.Alpha = s.Range;
        if (!TransitionController.Uncover(s.Timer) || !stands) return StateStackResult.Yield;
        Interactable = true;
        SetCloseButton();
        Land();
        s.Pull();
        return StateStackResult.Yield;
    }

    /// <summary>What the dialog is about comes down on the frame when that stands.</summary>
    private void Land()
    {
        if (_about != null) Tween.Run(this, 0.5f, 1, LandSeconds, Ease.OutBack, scale => _about.LocalScale = new(scale));
    }

    private StateStackResult StateScaleOut_(StateStack s)
    {
        GameHelper.SetActive(ButtonClose, false);
        var gone = Pop.Step(s, FrameTransform, Pop.Out);
        CanvasGroup?.Alpha = 1 - s.Range;
        if (!gone || TransitionController.IsBusy) return StateStackResult.Yield;
        GameHelper.SetActive(this, false);
        s.Pull();
        return StateStackResult.Yield;
    }
}
