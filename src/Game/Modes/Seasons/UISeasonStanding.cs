using Client.DataModel.Tables;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>How the player stands in a season: rank, points, and the time that is left.</summary>
public abstract class UISeasonStanding : Component
{
    [Scene] public RankStar? RankIcon;
    [Scene] public Label? RankPointLabel, SeasonRemainingPeriodLabel;
    [Scene] public SceneObject? SeasonRemainingPeriodRoot;

    public SeasonRecord? SeasonRecord { get; private set; }

    public virtual void Initialize(SeasonRecord? season, GetLegendRankingListResponse response, SpritePool sprites)
    {
        SeasonRecord = season;
        var score = Math.Max(response.Rank == gv.Rank_Legend_Id ? response.LegendScore : response.RankPoint, 0);
        RankIcon?.Show(sprites, Math.Max(response.Rank, 0), score);
        ShowPoints(response.Rank == gv.Rank_Legend_Id ? GameData.LegendRankPointByPoint(score) : score);
        SetSeasonRemainingTime();
    }

    protected virtual void ShowPoints(long points) => RankPointLabel?.Text = GameData.GetLocalizedTextWithFormat("FIGHTRECEPTION_POINT_FORMAT", points);

    private void SetSeasonRemainingTime()
    {
        GameHelper.SetActive(SeasonRemainingPeriodRoot, SeasonRecord?.Id == SeasonHelper.GetCurrentSeasonId());
        SeasonRemainingPeriodLabel?.Text = SeasonHelper.TimeLeft(SeasonRecord);
    }
}

/// <summary>The player's standing above the rewards.</summary>
public sealed class UIRankFightRewardMySeason : UISeasonStanding
{
    [Scene] public UIGauge? RankGauge;

    protected override void ShowPoints(long points)
    {
        base.ShowPoints(points);
        RankGauge?.SetValue(Math.Clamp(points / (float)MenuDefines.NextRankPoint, 0, 1));
    }
}

/// <summary>The player's standing below the legends: it never scrolls away.</summary>
public sealed class UILegendRankingMySeason : UISeasonStanding
{
    private const int LastPlace = 1000, Crowned = 3;

    [Scene] public Label? LegendRankingNumber, NoteLabel, NameLabel;
    [Scene] public SceneObject? LegendCrownObj;
    [Scene] private EmblemFigure? _face;

    public override void Initialize(SeasonRecord? season, GetLegendRankingListResponse response, SpritePool sprites)
    {
        base.Initialize(season, response, sprites);
        var (place, isLegend) = (response.LegendRank, response.Rank == gv.Rank_Legend_Id);
        NameLabel?.Text = gv.Instance?.My?.Name ?? "";
        _face?.Show(gv.Instance?.My?.Emblem ?? 0);
        LegendRankingNumber?.Text = isLegend && place is >= 1 and <= LastPlace ? $"{place}" : isLegend && place > LastPlace ? $"{LastPlace}+" : "–";
        GameHelper.SetActive(LegendCrownObj, isLegend && place is >= 1 and <= Crowned);
        NoteLabel?.Text = Note(response, isLegend, season?.Id == SeasonHelper.GetCurrentSeasonId());
    }

    /// <summary>A remark on the player's place: usually the legend to pass next.</summary>
    private static string Note(GetLegendRankingListResponse response, bool isLegend, bool isRunning) =>
        !isLegend ? GameData.GetLocalizedText("SEASON_NO_LEGEND")
        : !isRunning ? GameData.GetLocalizedText("SEASON_IT_IS_OVER")
        : response.LegendRank is >= 1 and <= Crowned ? GameData.GetLocalizedText("SEASON_DONT_LOOK_DOWN")
        : response.LegendRankingList.LastOrDefault(one => response.LegendRank < 1 || one.LegendRank < response.LegendRank) is { } next
            ? GameData.GetLocalizedTextWithFormat("SEASON_PASS_NEXT", next.Name)
        : GameData.GetLocalizedText("SEASON_NOBODY_YET");
}
