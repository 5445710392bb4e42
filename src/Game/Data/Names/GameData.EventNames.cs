namespace Client.DataModel;

/// <summary>Names of the pictures and stories of events.</summary>
public sealed partial class GameData
{
    public static string SeasonEventIdToBackGroundAssetName(long seasonEventId) => $"bg{seasonEventId}";
    public static string SeasonEventIdToClearStillAssetName(long seasonEventId) => $"il{seasonEventId}";
    public static string SeasonEventIdToBossAssetName(long seasonEventId) => $"boss{seasonEventId}";
    public static string SeasonEventIdToTitleBannerAssetName(long seasonEventId) => $"bn{seasonEventId}";
    public static string SeasonEventIdToBackGroundAssetBundleName(long seasonEventId) => "seasonevent/" + SeasonEventIdToBackGroundAssetName(seasonEventId);
    public static string SeasonEventIdToClearStillAssetBundleName(long seasonEventId) => "seasonevent/" + SeasonEventIdToClearStillAssetName(seasonEventId);
    public static string SeasonEventIdToBossAssetBundleName(long seasonEventId) => "seasonevent/" + SeasonEventIdToBossAssetName(seasonEventId);
    public static string SeasonEventIdToTitleBannerAssetBundleName(long seasonEventId) => "seasonevent/" + SeasonEventIdToTitleBannerAssetName(seasonEventId);
    public static string SeasonEventIdToTipsAssetName(long seasonEventId, int tipsId) => tipsId switch
    {
        1 => $"tipsplay{seasonEventId}",
        2 => "tipsspecialdice",
        3 => $"tipsfever{seasonEventId}",
        _ => "",
    };
    public static string SeasonEventIdToTipsAssetBundleName(long seasonEventId, int tipsId) =>
        "seasonevent/" + SeasonEventIdToTipsAssetName(seasonEventId, tipsId);

    public static string SeasonEventStoryIdToStoryAssetName(long seasonEventStoryId) => $"story{seasonEventStoryId}";
    public static string SeasonEventIdToStoryAssetBundleName(long seasonEventId, long seasonEventStoryId) =>
        $"seasonevent/{seasonEventId}/{SeasonEventStoryIdToStoryAssetName(seasonEventStoryId)}";
    public static string SeasonEventIdToStoryTitleAssetName(long seasonEventId) => $"storytitle{seasonEventId}";
    public static string SeasonEventIdToStoryTitleAssetBundleName(long seasonEventId) =>
        $"seasonevent/{seasonEventId}/{SeasonEventIdToStoryTitleAssetName(seasonEventId)}";

    public static string ClanEventStoryIdToStoryAssetName(long clanEventStoryId) => $"story{clanEventStoryId}";
    public static string ClanEventIdToStoryAssetBundleName(long clanEventId, long clanEventStoryId) =>
        $"clanevent/st{clanEventId}/{ClanEventStoryIdToStoryAssetName(clanEventStoryId)}";
    public static string ClanEventIdToStoryTitleAssetName(long clanEventId) => $"storytitle{clanEventId}";
    public static string ClanEventIdToStoryTitleAssetBundleName(long clanEventId) =>
        $"clanevent/st{clanEventId}/{ClanEventIdToStoryTitleAssetName(clanEventId)}";

    public static string ElementalEventStoryIdToStoryAssetName(long elementalEventStoryId) => $"story{elementalEventStoryId}";
    public static string ElementalEventIdToStoryAssetBundleName(long elementalEventId, long elementalEventStoryId) =>
        $"elementalevent/{elementalEventId}/{ElementalEventStoryIdToStoryAssetName(elementalEventStoryId)}";
    public static string ElementalEventIdToStoryTitleAssetName(long elementalEventId) => $"storytitle{elementalEventId}";
    public static string ElementalEventIdToStoryTitleAssetBundleName(long elementalEventId) =>
        $"elementalevent/{elementalEventId}/{ElementalEventIdToStoryTitleAssetName(elementalEventId)}";
}
