namespace Client.Scenes.Menus;

/// <summary>The cover over the whole screen.</summary>
public static partial class MenuStateDelegates
{
    public static void PushStateFadeOut(StateStack s, SceneLayerBase? layer, float duration, bool isPullLayer) => NotBuilt.Answer();
    public static void PushStateFadeIn(StateStack s, float duration) => NotBuilt.Answer();
    public static void PushStatePullLayer(StateStack s, SceneLayerBase? layer) => NotBuilt.Answer();
}
