namespace Client.Scenes.Menus;

/// <summary>Where the player can be outside a fight.</summary>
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

/// <summary>What is checked before a menu scene opens.</summary>
public enum TransitionCheck
{
    None,
    AssetBundle,
    ServerDate,
    All,
}
