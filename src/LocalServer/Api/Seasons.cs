using Sixfold.LocalServer.Fights;

namespace Sixfold.LocalServer.Api;

/// <summary>The results of ranked seasons, the player's and everybody's.</summary>
internal static class Seasons
{
    public static GetOldSeasonListResponse GetOldSeasonList(Call c) => new()
    {
        UserSeasonList = [.. c.Doc<OldSeasons>().All.Select(season => new GetOldSeasonListResponse.UserSeasonListParam
        {
            SeasonId = season.Key,
            Rank = season.Value.Rank,
            LegendRank = Legends.Own(c, season.Key)?.Place ?? 0,
            LegendScore = season.Value.Score,
            RankPoint = season.Value.Points,
        })],
    };

    /// <summary>The legends of the running season, or of one that is over.</summary>
    public static GetLegendRankingListResponse GetLegendRankingList(Call c, long SeasonId)
    {
        var (all, isNow) = (Legends.Of(c, SeasonId) ?? [], SeasonId == c.SeasonId);
        var (own, now, then) = (Array.Find(all, one => one.Account == c.Account), c.Doc<Ranking>(), c.Doc<OldSeasons>().All.GetValueOrDefault(SeasonId));
        var (rank, points) = isNow ? (now.Rank, now.Points) : (then?.Rank ?? 0, then?.Points ?? 0);
        return new()
        {
            LegendRankingList = [.. all.Select(one => new GetLegendRankingListResponse.LegendRankingListParam
            {
                LegendRank = one.Place,
                FriendId = one.FriendId,
                Name = one.Name,
                LegendScore = one.Score,
                Title = one.Title,
                Emblem = one.Emblem,
                UserId = one.Account,
            })],
            LegendRank = own?.Place ?? 0,
            LegendScore = own?.Score ?? 0,
            Rank = rank,
            // Legends have only one kind of points.
            RankPoint = own?.Score ?? points,
        };
    }

    public static GetLegendRankResponse GetLegendRank(Call c, long[] SeasonId)
    {
        var places = SeasonId.Distinct().ToDictionary(season => season, season => Legends.Own(c, season));
        return new()
        {
            LegendRank = [.. SeasonId.Select(season => places[season]?.Place ?? 0)],
            LegendScore = [.. SeasonId.Select(season => places[season]?.Score ?? 0)],
        };
    }

    /// <summary>Notes the player's rank after each ranked fight.</summary>
    public static void Note(Call c, Ranking ranking)
    {
        // Until the new season has begun for the player, this still counts for the old one.
        if (c.Season<SeasonSeen>().HasBegun) ranking.Season = c.SeasonId;
        var all = c.Doc<OldSeasons>().All;
        if (!all.TryGetValue(ranking.Season, out var best)) all[ranking.Season] = best = new();
        if ((ranking.Rank, ranking.Points).CompareTo((best.Rank, best.Points)) > 0) (best.Rank, best.Points) = (ranking.Rank, ranking.Points);
        if (ranking.Rank == RankedFight.TopRank) Place(c, ranking.Season, best, ranking.Points);
    }

    private static void Place(Call c, long season, OldSeasons.Result result, long score) =>
        c.Shared<LegendBoard>($"{season}").Scores[c.Account] = result.Score = score;

    /// <summary>Sets the player's result in the season this many seasons ago: the best rank and its points.</summary>
    [AccountWord]
    private static void Season(Call c, long ago, long rank, long points)
    {
        var seasons = c.Master.Get<SeasonTable>().Records;
        var season = seasons[seasons.FindIndex(row => row.Id == c.SeasonId) - (int)ago].Id;
        var result = c.Doc<OldSeasons>().All[season] = new() { Rank = (int)rank, Points = points };
        if (rank == RankedFight.TopRank) Place(c, season, result, points);
    }
}
