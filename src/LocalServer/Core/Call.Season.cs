using Sixfold.LocalServer.Fights;

namespace Sixfold.LocalServer;

/// <summary>The season of ranked fights and its points.</summary>
internal sealed partial class Call
{
    public long SeasonId => Periods.Season(Master, now)?.Id ?? 0;

    /// <summary>True once a season. Its points begin at nothing, those within the top rank too.</summary>
    public bool BeginSeason()
    {
        var season = Season<SeasonSeen>();
        if (season.IsTold) return false;
        season.IsTold = true;
        var points = Currency(ItemType.Shp);
        Pay(points, Owned(points));
        if (Doc<Ranking>().Rank == RankedFight.TopRank) Doc<Ranking>().Points = 0;
        return true;
    }

    /// <summary>Season points, and the rewards of the steps that they reach.</summary>
    public long GiveSeasonPoints(long points)
    {
        var id = Currency(ItemType.Shp);
        var before = Owned(id);
        var given = Give(id, points);
        var kind = Periods.Season(Master, Now)?.SeasonRewardId;
        var group = Master.Get<SeasonRewardTable>().Records.Find(row => row.SeasonRewardId == kind)?.ShpRewardGroupId;
        foreach (var step in Master.Get<ShpRewardGroupTable>().Records.Where(row => row.ShpRewardGroupId == group && row.Points > before && row.Points <= before + given)) Give(step.ItemId, step.Count);
        return given;
    }
}
