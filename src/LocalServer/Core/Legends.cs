namespace Sixfold.LocalServer;

/// <summary>
/// Who stands where at the top. Half of the invented players climb along: their points follow from season and day,
/// so that the board is the same whenever one looks, and never empty.
/// </summary>
internal static class Legends
{
    private const int Shown = 1000, Every = 2, Lowest = 60, Range = 1100, Step = 5;
    private const double Slow = 0.6, Quick = 1.5;

    /// <summary>In order; who has no points yet has no place. Null: there is no such season.</summary>
    public static LegendPlace[]? Of(Call c, long seasonId)
    {
        if (c.Master.Get<SeasonTable>()[seasonId] is not { } season || Periods.Date(season.StartDate) is not { } start || Periods.Date(season.EndDate) is not { } end || start > c.Now) return null;
        var board = c.Shared<LegendBoard>($"{seasonId}");
        // A clock that was ahead may have ended it too early.
        if (c.Now <= end) board.Final = null;
        if (board.Final != null) return board.Final;
        var share = Math.Min((c.Now - start) / (end - start), 1);
        var all = c.Server.Neighbours.All.Where(one => one.Number % Every == 0).Select(one => new LegendPlace(0, 0, one.FriendId, one.Name, ScoreOf(one, seasonId, share), one.Title, one.Emblem))
            .Concat(board.Scores.Select(own => c.Of(own.Key) is var player ? new LegendPlace(0, own.Key, player.FriendId, player.Player.Name, own.Value, player.Player.Title, player.Player.Emblem) : null!));
        LegendPlace[] order = [.. all.Where(one => one.Score > 0).OrderByDescending(one => one.Score).ThenByDescending(one => one.Account).Take(Shown)
            .Select((one, i) => one with { Place = i + 1 })];
        return c.Now > end && c.IsClockSure ? board.Final = order : order;
    }

    public static LegendPlace? Own(Call c, long seasonId) => Array.Find(Of(c, seasonId) ?? [], one => one.Account == c.Account);

    /// <param name="one">Whose.</param>
    /// <param name="season">In which season.</param>
    /// <param name="share">How much of it is over, from 0 to 1.</param>
    private static long ScoreOf(Neighbour one, long season, double share)
    {
        var chance = new Random((int)(season * 100 + one.Number));
        var final = Lowest + Range * Math.Pow(chance.NextDouble(), 2);
        return (long)(final * Math.Pow(share, Slow + (Quick - Slow) * chance.NextDouble()) / Step) * Step;
    }
}
