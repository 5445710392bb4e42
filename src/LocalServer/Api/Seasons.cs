namespace Sixfold.LocalServer.Api;

/// <summary>What became of the player in ranked seasons.</summary>
internal static class Seasons
{
    public static GetOldSeasonListResponse GetOldSeasonList(Call c) => new()
    {
        UserSeasonList = [.. c.Doc<OldSeasons>().All.Select(season => new GetOldSeasonListResponse.UserSeasonListParam
        {
            SeasonId = season.Key,
            Rank = season.Value.Rank,
            LegendRank = season.Value.Place,
            LegendScore = season.Value.Score,
            RankPoint = season.Value.Points,
        })],
    };

    /// <summary>After each ranked fight.</summary>
    public static void Note(Call c, Ranking ranking)
    {
        var all = c.Doc<OldSeasons>().All;
        if (!all.TryGetValue(c.SeasonId, out var best)) all[c.SeasonId] = best = new();
        if ((ranking.Rank, ranking.Points).CompareTo((best.Rank, best.Points)) > 0) (best.Rank, best.Points) = (ranking.Rank, ranking.Points);
        if (ranking.Rank == Fights.RankedFight.TopRank) best.Score = Math.Max(best.Score, ranking.Points);
    }

    /// <summary>The result of so many seasons ago: the best rank and its points, and the place among the legends.</summary>
    [AccountWord]
    private static void Season(Call c, long ago, long rank, long points, long place)
    {
        var seasons = c.Master.Get<SeasonTable>().Records;
        var season = seasons[seasons.FindIndex(row => row.Id == c.SeasonId) - (int)ago].Id;
        c.Doc<OldSeasons>().All[season] = new() { Rank = (int)rank, Points = points, Place = (int)place, Score = rank == Fights.RankedFight.TopRank ? points : 0 };
    }
}
