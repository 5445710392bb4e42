using Client.DataModel.Tables;

namespace Client.Scenes.FightResult;

/// <summary>The steps of the season's rewards, and how far a number of points leads along them.</summary>
/// <param name="steps">The rewards in the order of their points.</param>
public sealed class SeasonTrack(IReadOnlyList<ShpRewardGroupRecord> steps)
{
    public IReadOnlyList<ShpRewardGroupRecord> Steps => steps;

    /// <summary>The track between two totals, and before it. Empty without a season, or for one that pays nothing.</summary>
    public static SeasonTrack Of(long seasonId, long from, long to)
    {
        var season = GameData.SeasonTable?[seasonId];
        var group = GameData.SeasonRewardTable?.Records.Find(row => row.SeasonRewardId == season?.SeasonRewardId)?.ShpRewardGroupId;
        return new(GameData.ShpRewardGroupTable?.Way(group, from, to) ?? []);
    }

    /// <summary>The index of the first step not reached yet; the number of steps if all are reached.</summary>
    public int Next(long total)
    {
        var next = 0;
        while (next < steps.Count && steps[next].Points <= total) next++;
        return next;
    }

    /// <summary>The points missing for the next step, and how much of the way to it is done, from 0 to 1. After the last step nothing is missing.</summary>
    public (long Left, float Done) At(long total)
    {
        var next = Next(total);
        if (next == steps.Count) return (0, 1);
        long before = next == 0 ? 0 : steps[next - 1].Points, border = steps[next].Points;
        return (border - total, (float)(total - before) / (border - before));
    }
}
