namespace Client.Scenes.Menus;

public abstract partial class LayerMenuDialogBase
{
    /// <summary>Seconds that the animator's clips get.</summary>
    public const float AnimationWaitTime = 0.2f;

    public void PushStateTransitionInAnimation(StateStack s, float duration) => NotBuilt.Answer();
    public void PushStateTransitionOutAnimation(StateStack s, float duration, bool isPullLayer) => PullLayerLater(s, isPullLayer);
    public void PushStateScaleIn(StateStack s, float duration) => NotBuilt.Answer();
    public void PushStateScaleOut(StateStack s, float duration, bool isPullLayer) => PullLayerLater(s, isPullLayer);
    public void PushStateEnter(StateStack s) => s.Push(StateEnter);
    public void PushStateLeave(StateStack s, bool isPullLayer) => PullLayerLater(s, isPullLayer);

    private void PullLayerLater(StateStack s, bool isPullLayer)
    {
        NotBuilt.Answer();
        if (isPullLayer) s.Push(StatePullLayer);
    }
}
