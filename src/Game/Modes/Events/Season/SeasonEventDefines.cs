namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>
/// The names of the board's sounds and pictures. Sounds are in the sheet <see cref="CueSheetName"/>, pictures in the atlas of the same name.
/// </summary>
public static class SeasonEventDefines
{
    public const string CueSheetName = "seasonevent", SceneBundleName = "scenes/seasonevent";

    /// <summary>The lowest rate that is a fever.</summary>
    public const int MinRate = 2;

    public const string CueGetTokenName = "get_item";
    public const string CueGetPresentMyrRomName = "get_present_myroom";
    public const string CueRoueltMissName = "se_rouelt_miss";
    public const string CueStartFeverName = "start_fever";
    /// <summary>The tick of each lamp that passes the top.</summary>
    public const string CueRouletName = "se_roulet";
    public const string CueOpenStoryName = "open_story";
    public const string CueCutInRouletHitName = "cutin_roulet_hit";
    public const string CueChangeRouletName = "change_roulet";
    public const string CuecCutInCharFightName = "cutin_charfight";
    public const string CueCutInBossFightName = "cutin_bossfight";
    public const string CueGetCardName = "get_card";
    public const string CueEventClearName = "event_clear";
    public const string CueDiceName = "se_dice";
    public const string CueShowDiceNumber = "show_dice_number";
    public const string CueEndFeverName = "end_fever";
    /// <summary>The sound of a step; the step's number is appended, and each sounds one tone higher.</summary>
    public const string CuePlayerWalk = "walk";
    public const string CueWalkAgain = "walk_again";
    public const string CuePrestopRoulette = "prestop_roulette";

    public static string GetSpecialDiceIconAssetName(int spot) => $"seasonevent@dice2_{spot}";
    public static string GetFeverRouletteAssetName(int rate) => $"seasonevent@feverroulette_{rate:D2}";

    /// <summary>The atlas with the squares of one board, each drawn for its place.</summary>
    public static string SeasonEventIdToSquareAssetName(long eventId) => $"square{eventId}";
}
