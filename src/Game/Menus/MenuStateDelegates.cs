namespace Client.Scenes.Menus;

public enum MenuScenes
{
    Home,
    Story,
    FightReception,
    CardMenu,
    MyRoom,
    OpenPack,
    LoginBonus,
    Friend,
    FightResult,
    Adventure,
    ClanEvent,
    ShopTournament,
    SeasonEvent,
    ElementalEvent,
    AssetDownload,
    Prologue,
    TutorialStory,
}

/// <summary>What is looked up before a menu scene opens.</summary>
public enum TransitionCheck
{
    None,
    AssetBundle,
    ServerDate,
    All,
}

/// <summary>States that every menu screen moves by.</summary>
public static class MenuStateDelegates
{
    public static void PushStateMenuScenesTransition(StateStack s, MenuScenes scene, float duration, float delay, TransitionController.Callback? cb, Parcel? parcel, bool waiting, bool showUnitLoading, TransitionCheck transitionCheck) =>
        NotBuilt.Later();
}
