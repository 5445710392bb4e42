namespace Client.Scenes.Menus;

/// <summary>The cover over the whole screen. Who raises it sees to it that somebody lowers it.</summary>
public static partial class MenuStateDelegates
{
    public static void PushStateFadeOut(StateStack s, SceneLayerBase? layer, float duration, bool isPullLayer)
    {
        if (isPullLayer) PushStatePullLayer(s, layer);
        s.Push(StateFadeOut_, level => level.Timer = duration);
    }

    public static void PushStateFadeIn(StateStack s, float duration) => s.Push(StateFadeIn_, level => level.Timer = duration);

    /// <summary>It stays on the stack, which ends with the layer.</summary>
    public static void PushStatePullLayer(StateStack s, SceneLayerBase? layer) => s.Push(StatePullLayer_, level => level.Extra = layer);

    /// <summary>While the cover moves already it has nothing to do.</summary>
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

    private static StateStackResult StatePullLayer_(StateStack s)
    {
        (s.Extra as SceneLayerBase)?.PullLayer();
        return StateStackResult.Yield;
    }
}
