namespace Client.Scenes.Menus;

/// <summary>To another scene. Nothing that stands below on the stack runs any more.</summary>
public static partial class MenuStateDelegates
{
    private const float Quick = 0.05f;

    public static void PushStateTransition(StateStack s, string sceneName, Parcel? parcel) => PushStateTransition(s, sceneName, Quick, 0, null, parcel, false, false, TransitionCheck.All);
    public static void PushStateTransition(StateStack s, string sceneName, float duration, float delay, TransitionController.Callback? cb, Parcel? parcel, bool waiting, bool showUnitLoading, TransitionCheck transitionCheck) => NotBuilt.Answer();

    public static void PushStateMenuScenesTransition(StateStack s, MenuScenes scene, Parcel? parcel) => PushStateMenuScenesTransition(s, scene, Quick, 0, null, parcel, true, true, TransitionCheck.All);
    public static void PushStateMenuScenesTransition(StateStack s, MenuScenes scene, float duration, float delay, TransitionController.Callback? cb, Parcel? parcel, bool waiting, bool showUnitLoading, TransitionCheck transitionCheck) => NotBuilt.Answer();
}
