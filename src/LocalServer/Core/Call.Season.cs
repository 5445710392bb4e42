using Sixfold.LocalServer.Fights;

namespace Sixfold.LocalServer;

/// <summary>The season of ranked fights and its points.</summary>
internal sealed partial class Call
{
    public const long Pell = 101;

    public long SeasonId => Periods.Season(Master, now)?.Id ?? 0;

    /// <summary>This call's trades, preceded by the season points that the new season has taken.</summary>
    public IEnumerable<ItemTradeRow> Trades
    {
        get
        {
            var season = Season<SeasonSeen>();
            if (season.Taken > 0) Booked.Insert(0, new() { Type = (int)ItemType.Shp, ObjectId = Currency(ItemType.Shp), Count = -season.Taken });
            season.Taken = 0;
            return Booked;
        }
    }

    /// <summary>
    /// Begins a season before the player's first call in it: the last one is settled, and season points start again at 0.
    /// Only a fight that ran past the season's end still belongs to the last one, with the two calls that end a fight.
    /// </summary>
    public void BeginSeason()
    {
        if (Name is nameof(Api.Start.CheckBeforeTransitionHome) or nameof(Api.Fighting.ResultFight)) return;
        if (SeasonId == 0 || Season<SeasonSeen>() is not { HasBegun: false, IsTold: false } season) return;
        var (ranking, points) = (Doc<Ranking>(), Currency(ItemType.Shp));
        if (!IsClockSure)
        {
            season.Old ??= Owned(points);
            return;
        }

        season.HasBegun = true;
        if (ranking.Season >= SeasonId)
        {
            // This season had begun before a clock that was ahead ended it.
            ranking.Season = SeasonId;
            return;
        }

        if (ranking.Rank == RankedFight.TopRank && ranking.Season != 0)
        {
            SendPrizes(ranking.Season);
            ranking.Points = 0;
        }

        ranking.Season = SeasonId;
        season.Taken = Math.Min(season.Old ?? long.MaxValue, Owned(points));
        Pay(points, season.Taken);
        season.Kept = Owned(points);
        Booked.Clear();
    }

    /// <summary>True once a season, for the home screen. Not for a legend who has already fought in it: the client would take away the new points.</summary>
    public bool TellSeason()
    {
        if (!IsClockSure || Season<SeasonSeen>().IsTold) return false;
        Season<SeasonSeen>().IsTold = true;
        return Doc<Ranking>() is not { Rank: RankedFight.TopRank, Points: > 0 };
    }

    /// <summary>Gives season points, and the rewards of the steps that they reach.</summary>
    public long GiveSeasonPoints(long points)
    {
        var (id, season) = (Currency(ItemType.Shp), Season<SeasonSeen>());
        var before = Owned(id) - season.Kept;
        season.Kept = 0;
        var given = Give(id, points);
        var after = Owned(id);
        var group = SeasonReward(SeasonId)?.ShpRewardGroupId;
        var way = Master.Get<ShpRewardGroupTable>().Way(group, before, after);
        foreach (var step in way.Where(step => step.Points > before && step.Points <= after)) Give(step.ItemId, step.Count);
        return given;
    }

    /// <summary>The rewards of a season.</summary>
    public SeasonRewardRecord? SeasonReward(long season) =>
        Master.Get<SeasonTable>()[season]?.SeasonRewardId is { } kind ? Master.Get<SeasonRewardTable>().Records.Find(row => row.SeasonRewardId == kind) : null;

    /// <summary>Sends the prizes for the player's place among the legends.</summary>
    private void SendPrizes(long season)
    {
        if (Legends.Own(this, season)?.Place is not { } place || Doc<OldSeasons>().All.GetValueOrDefault(season) is not { IsPaid: false } result) return;
        result.IsPaid = true;
        var group = SeasonReward(season)?.RankingRewardGroupId;
        var prizes = Master.Get<RankingRewardGroupTable>().Records.Where(row => row.RankingRewardGroupId == group);
        foreach (var prize in prizes.Where(row => row.MaxRank <= place && place <= row.MinRank))
            Send(Pell, "LETTER_SEASON_PLACE", prize.ItemId, prize.Count);
    }
}
