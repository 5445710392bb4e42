namespace Client.Scenes.Menus;

/// <summary>How screens disappear: under the cover over the whole screen, which has to be lowered again afterwards, or by an animator.</summary>
public static partial class MenuStateDelegates
{
    private const float LeaveSeconds = 0.2f;

    public static void PushStateFadeOut(StateStack s, SceneLayerBase? layer, float duration, bool isPullLayer)
    {
        if (isPullLayer) PushStatePullLayer(s, layer);
        s.Push(StateFadeOut_, level => level.Timer = duration);
    }

    public static void PushStateFadeIn(StateStack s, float duration) => s.Push(StateFadeIn_, level => level.Timer = duration);

    /// <summary>Plays the animator's "Close".</summary>
    public static void PushStateLeave(StateStack s, SceneLayerBase layer, Animator? animator, bool isPullLayer)
    {
        if (isPullLayer) PushStatePullLayer(s, layer);
        s.Push(CoLeave(s, animator));
    }

    /// <summary>Pushes a state that removes the layer; the stack ends with it.</summary>
    public static void PushStatePullLayer(StateStack s, SceneLayerBase? layer) => s.Push(StatePullLayer_, level => level.Extra = layer);

    /// <summary>Raises the cover over the screen, unless it is already moving.</summary>
    private static StateStackResult StateFadeOut_(StateStack s)
    {
        if (s.Began && !TransitionController.IsBusy) TransitionController.FadeOut(s.Timer);
        else if (s.Began || !TransitionController.IsBusy) s.Pull();
        return StateStackResult.Yield;
    }

    private static StateStackResult StateFadeIn_(StateStack s)
    {
        if (TransitionController.Uncover(s.Timer)) s.Pull();
        return StateStackResult.Yield;
    }

    private static IEnumerator CoLeave(StateStack s, Animator? animator)
    {
        SystemUI.SetMaskEnabled(false);
        animator?.Trigger("Close");
        SharedStateDelegates.PushStateWaitForRealSeconds(s, LeaveSeconds);
        yield return null;
    }

    private static StateStackResult StatePullLayer_(StateStack s)
    {
        (s.Extra as SceneLayerBase)?.PullLayer();
        return StateStackResult.Yield;
    }
}
