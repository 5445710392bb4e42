namespace Client.Scenes.Fight;

/// <summary>Stays on a card as long as the unit's status lasts. It loops if it is the only one; otherwise it takes turns with another.</summary>
public sealed class VFXUnitStatusObject : VFXObjectBase
{
    public enum PlayVFXState
    {
        Disable = 0, SingleVisible = 1, Looping = 2,
    }

    [Scene] public Clip? LoopPlayable, SinglePlayable;

    public PlayVFXState VFXPlayState { get; private set; }
    public bool IsPlaying => VFXPlayState != PlayVFXState.SingleVisible || Timeline == null || Timeline.Time < Timeline.Duration;
    public bool IsLooping => VFXPlayState == PlayVFXState.Looping;

    public void Setup(ModelFight model, CardNodes target)
    {
        (SourceCard, TargetCards) = (target, [target]);
        // While it waits for its turn it stays in the task tree.
        if (Model == null) Setup(model);
        GameHelper.SetParentAndResetSRT(Transform, target.GetDeformRectTransform());
    }

    public void RequestPlayLoop() => Play(PlayVFXState.Looping, LoopPlayable, TimelineWrap.Loop);
    public void RequestPlaySingle() => Play(PlayVFXState.SingleVisible, SinglePlayable, TimelineWrap.Hold);

    public void Stop()
    {
        VFXPlayState = PlayVFXState.Disable;
        Timeline?.Stop();
    }

    private void Play(PlayVFXState state, Clip? clip, TimelineWrap wrap)
    {
        VFXPlayState = state;
        if (Timeline == null || Timeline.Clip == clip) return;
        (Timeline.Clip, Timeline.Time, Timeline.Wrap) = (clip, 0, wrap);
    }
}
