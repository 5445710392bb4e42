namespace Client.DataModel;

/// <summary>Names and sprites of ranks.</summary>
public sealed partial class GameData
{
    /// <summary>Null for a number that no rank has.</summary>
    public static string? RankNoToRankName(int rankNo) =>
        RankTable?.Records.Find(rank => rank.Rank == rankNo) is { } found ? GetLocalizedText(found.NameId) : null;

    /// <summary>The three steps of a letter share an icon.</summary>
    public static string RankNoToRankIconAssetBundleName(int rankNo) =>
        "rankicon@" + (IsRank(rankNo) ? ((RankFightRankId)rankNo).ToString().TrimEnd('1', '2', '3') + "Base" : "");
    public static string RankNoToRankTextImageAssetBundleName(int rankNo) => "rankicon@" + (IsRank(rankNo) ? "Rank" + (RankFightRankId)rankNo : "");
    public static string NumberToLegendStageNumberAssetBundleName(int number) => $"rankicon@RankLegend{number}";

    private static bool IsRank(int rankNo) => rankNo is >= (int)RankFightRankId.Rookie and <= (int)RankFightRankId.Legend;
}
