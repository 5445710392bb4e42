namespace Client.DataModel;

/// <summary>Names that belong to single screens.</summary>
public sealed partial class GameData
{
    /// <summary>The folder of saved room pictures, or a file in it.</summary>
    public static string ToMyRoomThumbnailPath(string? name) =>
        ToLocalPlayerPath("myroom/thumb") + (string.IsNullOrEmpty(name) ? "" : "/" + name);

    public static string LoginBonusIdToBackGroundAssetName(long loginBonusId) => $"bg{loginBonusId}";
    public static string LoginBonusIdToBackGroundAssetBundleName(long loginBonusId) => LoginBonusDateTable?[loginBonusId]?.BackgroundAssetBundleName ?? "";
    public static string DescNameToBannerAssetName(string descName) => "help/desc/" + descName;
    public static string HelpIconIdToHelpIconAssetName(string helpIconId) => "homemenuui@" + helpIconId;
    public static string CharacterFightGradeDifficultyAssetName(int difficulty) => $"characterfight@difficulty_{difficulty:D2}";
    public static string CharacterStoryEpisodeNumberAssetName(long number) => $"characterfight@kizuna_story_episode_counter{number:D2}";
    public static string FightSeasonIdToAssetBundleName(long fightSeasonId) => $"fightseason/{fightSeasonId:D6}";
}
