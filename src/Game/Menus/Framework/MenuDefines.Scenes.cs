namespace Client.Scenes.Menus;

public static partial class MenuDefines
{
    /// <summary>Each place's scene and music. A place without a scene can't be entered.</summary>
    private static readonly (MenuScenes Place, string? Scene, string? Cue)[] Places =
    [
        (MenuScenes.Home, "Home", "bgm_home"),
        (MenuScenes.Story, "Story", "bgm_story"),
        (MenuScenes.FightReception, "FightReception", null),
        (MenuScenes.CardMenu, "CardMenu", "bgm_organization"),
        (MenuScenes.MyRoom, "MyRoom", "bgm_myroom"),
        (MenuScenes.OpenPack, "OpenPack", "bgm_shop"),
        (MenuScenes.LoginBonus, "LoginBonus", "bgm_home"),
        (MenuScenes.Friend, null, null),
        (MenuScenes.FightResult, "FightResult", "bgm_result"),
        (MenuScenes.Adventure, "Adventure", ""),
        (MenuScenes.ClanEvent, "ClanEvent", "bgm_fighttop"),
        (MenuScenes.ShopTournament, null, null),
        (MenuScenes.SeasonEvent, "SeasonEvent", ""),
        (MenuScenes.ElementalEvent, "ElementalEvent", "bgm_shop"),
        (MenuScenes.AssetDownload, "AssetDownload", ""),
        (MenuScenes.Prologue, "Prologue", ""),
        (MenuScenes.TutorialStory, "TutorialStory", "bgm_story"),
    ];

    public static readonly IReadOnlyDictionary<MenuScenes, string> MenuSceneNames = Places.Where(p => p.Scene != null)
        .ToDictionary(p => p.Place, p => p.Scene!);
    /// <summary>The scenes' music, cues of the sheet "bgm". Empty for a scene that chooses its music itself.</summary>
    public static readonly IReadOnlyDictionary<MenuScenes, string> MenuSceneBgmCueNames = Places.Where(p => p.Cue != null)
        .ToDictionary(p => p.Place, p => p.Cue!);

    /// <summary>The cue that plays there now. Home has one tune, in other arrangements in the evening and at night, as its window shows.</summary>
    public static string MusicOf(MenuScenes scene)
    {
        var cue = MenuSceneBgmCueNames.GetValueOrDefault(scene, "");
        return cue != MenuSceneBgmCueNames[MenuScenes.Home] ? cue : LayerHomeField.RoomAt(Director.CurrentTime) switch
        {
            "Evening" => cue + "_evening",
            "Night" => cue + "_night",
            _ => cue,
        };
    }

    /// <summary>Empty for a place without a scene.</summary>
    public static string GetMenuSceneNames(MenuScenes scene) => MenuSceneNames.GetValueOrDefault(scene, "");
}
