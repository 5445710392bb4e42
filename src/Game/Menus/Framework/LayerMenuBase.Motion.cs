using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>How screens appear and disappear. Every motion is pushed, and ends before the stack continues.</summary>
public abstract partial class LayerMenuBase<TModel>
{
    /// <summary>Seconds after which an opening screen can be used.</summary>
    private const float OpenSeconds = 0.1f;

    /// <summary>Seconds that each motion takes.</summary>
    protected const float MoveSeconds = 0.15f;

    protected void PushStateShow(StateStack s, bool playSe = true) => PushStateTransitionInAnimation(s, MoveSeconds, playSe);
    /// <summary>Closes the screen for good. If another one follows, it closes under the cover: otherwise the screen below would flash up.</summary>
    protected void PushStateClose(StateStack s)
    {
        if (Model?.MenuTransitionData != null || PrevLayer is IOpener { OpensAgain: true }) PushStateFadeOut(s, MoveSeconds, isPullLayer: true);
        else PushStateTransitionOutAnimation(s, MoveSeconds, isPullLayer: true);
    }

    public void PushStateTransitionInAnimation(StateStack s, float duration, bool playSe)
    {
        if (Legacy) PushStateFadeIn(s, duration);
        else PushStateEnter(s, playSe);
    }

    public void PushStateTransitionOutAnimation(StateStack s, float duration, bool isPullLayer)
    {
        if (Legacy) PushStateFadeOut(s, duration, isPullLayer);
        else PushStateLeave(s, isPullLayer);
    }

    /// <summary>Lowers the black cover.</summary>
    public void PushStateFadeIn(StateStack s, float duration) => s.Push(StateFadeIn_, level => level.Timer = duration);

    /// <summary>Raises the black cover. The screen below, or the next scene, has to lower it.</summary>
    public void PushStateFadeOut(StateStack s, float duration, bool isPullLayer) => MenuStateDelegates.PushStateFadeOut(s, this, duration, isPullLayer);

    public void PushStateEnter(StateStack s, bool playSe) => s.Push(StateEnter_(s, playSe));

    public void PushStateLeave(StateStack s, bool isPullLayer) => MenuStateDelegates.PushStateLeave(s, this, Animator, isPullLayer);

    public void PushStatePullLayer(StateStack s) => MenuStateDelegates.PushStatePullLayer(s, this);

    public void PushStateSetActiveHeaderFooter(StateStack s, bool headerActive, bool footerActive, bool isSimple) =>
        s.Push(SetActiveHeaderFooter(headerActive, footerActive, isSimple));

    private StateStackResult StateFadeIn_(StateStack s)
    {
        if (!TransitionController.Uncover(s.Timer)) return StateStackResult.Yield;
        Interactable = true;
        s.Pull();
        return StateStackResult.Yield;
    }

    private IEnumerator StateEnter_(StateStack s, bool playSe)
    {
        GameHelper.SetActive(this, true);
        Animator?.Trigger("Open");
        if (playSe) SoundManager.PlayCommon("pop_up");
        SharedStateDelegates.PushStateWaitForRealSeconds(s, OpenSeconds);
        yield return null;
        while (!TransitionController.Uncover(OpenSeconds)) yield return null;
        Interactable = true;
    }

    private IEnumerator SetActiveHeaderFooter(bool headerActive, bool footerActive, bool isSimple)
    {
        if (headerActive) Model?.MenuHeader?.Show(isSimple);
        else Model?.MenuHeader?.Hide();
        if (footerActive) Model?.MenuFooter?.Show(Model.CurrentMenuScene == MenuScenes.Home);
        else Model?.MenuFooter?.Hide();
        yield break;
    }
}
