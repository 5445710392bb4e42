namespace Client.Scenes.Menus;

/// <summary>Shared by the home field and the tabs that lie over it.</summary>
public sealed partial class ModelHome : ModelMenuBase
{
    /// <summary>Links in the tables name them.</summary>
    public enum HomeSubScene { None, Mission, Present, CharacterFight, RewardList }

    private static readonly Dictionary<MenuScenes, HomeTopScene> Tabs = new()
    {
        [MenuScenes.Home] = HomeTopScene.Home,
        [MenuScenes.FightReception] = HomeTopScene.Fight,
        [MenuScenes.CardMenu] = HomeTopScene.Card,
        [MenuScenes.OpenPack] = HomeTopScene.Shop,
    };

    /// <summary>The tab shown now.</summary>
    public HomeTopScene CurrentTopScene { get; set; } = HomeTopScene.Home;
    /// <summary>Moves the things over each tab in and out.</summary>
    public Dictionary<HomeTopScene, Animator> TopUIAnimators { get; } = [];

    /// <summary>None for a scene without a tab.</summary>
    public static HomeTopScene MenuScenesToTopScene(MenuScenes scene) => Tabs.GetValueOrDefault(scene);
}
