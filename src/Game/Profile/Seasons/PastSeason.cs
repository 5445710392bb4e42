using System.Globalization;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>A season of ranked fights, and how far the player came in it.</summary>
/// <param name="id">The season.</param>
/// <param name="name">The name that players know.</param>
/// <param name="start">Its first day.</param>
/// <param name="end">Its last one.</param>
/// <param name="isInSeason">Whether it is running.</param>
/// <param name="entry">Null if the player took no part.</param>
public sealed class ProfilePastAchievementsRecord(
    long id, string name, DateTime start, DateTime end, bool isInSeason, GetOldSeasonListResponse.UserSeasonListParam? entry) : CircularRecordMenu
{
    private const int None = -1;

    public long SeasonId { get; } = id;
    public string SeasonName { get; } = name;
    public string Period { get; } = string.Create(CultureInfo.InvariantCulture, $"{start:d MMMM} – {end:d MMMM yyyy}");
    public bool IsInSeason { get; } = isInSeason;
    public bool IsEntry { get; } = entry != null;
    public long BestLegendRank { get; } = entry?.LegendRank ?? None;
    public long BestLegendScore { get; } = entry?.LegendScore ?? None;
    public int BestRank { get; } = entry?.Rank ?? None;
    public long RankPoint { get; } = entry?.RankPoint ?? None;

    public SpritePool? Sprites { get; init; }

    public string BestRankText => RankName(BestRank, BestLegendScore);

    /// <summary>Gold for the first ten, silver to 50, bronze to 100.</summary>
    public int Medal => BestLegendRank switch { < 1 or > 100 => 0, <= 10 => 1, <= 50 => 2, _ => 3 };

    /// <summary>The seasons that have begun, the newest first.</summary>
    public static ProfilePastAchievementsRecord[] All(GetOldSeasonListResponse.UserSeasonListParam[] entries, DateTime now, SpritePool? sprites) =>
    [
        .. from season in GameData.SeasonTable?.Records ?? []
           let start = Periods.Date(season.StartDate) ?? DateTime.MaxValue
           let end = Periods.Date(season.EndDate) ?? DateTime.MaxValue
           where start <= now
           orderby season.Id descending
           let name = GameData.GetLocalizedText(season.SeasonNameId)
           let own = Array.Find(entries, entry => entry.SeasonId == season.Id)
           select new ProfilePastAchievementsRecord(season.Id, name, start, end, end > now, own) { Sprites = sprites },
    ];

    /// <summary>The season with the best place among the legends; if tied, the newer one.</summary>
    public static ProfilePastAchievementsRecord? BestPlace(IEnumerable<ProfilePastAchievementsRecord> seasons) =>
        seasons.Where(season => season.BestLegendRank > 0).MinBy(season => season.BestLegendRank);

    public static ProfilePastAchievementsRecord? Highest(IEnumerable<ProfilePastAchievementsRecord> seasons) =>
        seasons.Where(season => season.BestRank >= 0).MaxBy(season => (season.BestRank, season.RankPoint));

    /// <summary>A legend's rank is named after the stage that their points reach.</summary>
    public static string RankName(int rank, long points)
    {
        var stage = rank == Server.Common.gv.Rank_Legend_Id ? GameData.LegendStageTable?.GetLegendStage((int)points) : null;
        return stage != null ? GameData.GetLocalizedText(stage.NameId) : GameData.RankNoToRankName(rank) ?? "–";
    }
}

public sealed class UIProfilePastAchievementsListItem : CircularEntityMenu
{
    [Scene] private Label? _seasonName, _seasonPeriod, _bestRank, _bestLegendRank;
    [Scene] private RankStar? _star;
    [Scene] private Image? _medal;
    /// <summary>Gold, silver, bronze.</summary>
    [Scene] private Color[] _metals = [];
    [Scene] private SceneObject? _rankingButton;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ProfilePastAchievementsRecord season) return;
        _seasonName?.Text = season.SeasonName;
        _seasonPeriod?.Text = season.Period;
        _bestRank?.Text = season.IsEntry
            ? GameData.GetLocalizedTextWithFormat("HOME_PROFILE_LAST_SEASON_RANK", season.BestRankText, season.RankPoint)
            : GameData.GetLocalizedText(season.IsInSeason ? "HOME_PROFILE_SEASON_WAITS" : "HOME_PROFILE_NO_SEASON");
        _bestLegendRank?.Text = season.BestLegendRank > 0 ? GameData.GetLocalizedTextWithFormat("HOME_PROFILE_LAST_RANK", season.BestLegendRank) : "";
        GameHelper.SetActive(_medal, season.Medal > 0);
        if (season.Medal > 0) _medal?.Color = _metals[season.Medal - 1];
        GameHelper.SetActive(_star, season.IsEntry);
        if (season.IsEntry && season.Sprites != null) _star?.Show(season.Sprites, season.BestRank, season.BestLegendScore);
        GameHelper.SetActive(_rankingButton, season.IsInSeason);
    }
}
