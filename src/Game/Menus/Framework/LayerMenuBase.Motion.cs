namespace Client.Scenes.Menus;

/// <summary>How screens come and go. All of it is pushed and runs before what the stack did.</summary>
public abstract partial class LayerMenuBase<TModel>
{
    public void PushStateTransitionInAnimation(StateStack s, float duration, bool playSe) => NotBuilt.Answer();
    public void PushStateTransitionOutAnimation(StateStack s, float duration, bool isPullLayer) => PullLayerLater(s, isPullLayer);
    public void PushStateFadeIn(StateStack s, float duration) => NotBuilt.Answer();
    public void PushStateFadeOut(StateStack s, float duration, bool isPullLayer) => PullLayerLater(s, isPullLayer);
    public void PushStateScaleIn(StateStack s, float duration) => NotBuilt.Answer();
    public void PushStateScaleOut(StateStack s, float duration, bool isPullLayer) => PullLayerLater(s, isPullLayer);
    public void PushStateEnter(StateStack s, bool playSe) => NotBuilt.Answer();
    public void PushStateLeave(StateStack s, bool isPullLayer) => PullLayerLater(s, isPullLayer);
    public void PushStatePullLayer(StateStack s) => s.Push(StatePullLayer);
    public void PushStateSetActiveHeaderFooter(StateStack s, bool headerActive, bool footerActive, bool isSimple) => NotBuilt.Answer();

    private void PullLayerLater(StateStack s, bool isPullLayer)
    {
        NotBuilt.Answer();
        if (isPullLayer) PushStatePullLayer(s);
    }

    /// <summary>It stays on the stack, which ends with the layer.</summary>
    private StateStackResult StatePullLayer(StateStack s)
    {
        PullLayer();
        return StateStackResult.Yield;
    }
}
