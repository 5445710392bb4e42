namespace Sixfold.LocalServer;

/// <summary>
/// The places at the top. Half of the invented players climb, too: their points are computed from the season and the time,
/// so that the board is never empty and the same for everybody.
/// </summary>
internal static class Legends
{
    private const int Shown = 1000, Every = 2, Lowest = 60, Range = 1100, Step = 5;
    private const double Slow = 0.6, Quick = 1.5;

    /// <summary>The legends in order; a player without points has no place yet. Null: there is no such season.</summary>
    public static LegendPlace[]? Of(Call c, long seasonId)
    {
        if (c.Master.Get<SeasonTable>()[seasonId] is not { } season) return null;
        if (Periods.Date(season.StartDate) is not { } start || Periods.Date(season.EndDate) is not { } end || start > c.Now) return null;
        var board = c.Shared<LegendBoard>($"{seasonId}");
        // A clock that was ahead may have ended the season too early.
        if (c.Now <= end) board.Final = null;
        if (board.Final != null) return board.Final;
        var share = Math.Min((c.Now - start) / (end - start), 1);
        LegendPlace Invented(Neighbour one) => new(0, 0, one.FriendId, one.Name, ScoreOf(one, seasonId, share), one.Title, one.Emblem);
        LegendPlace Played(long account, long score)
        {
            var (friendId, player) = (c.Of(account).FriendId, c.Of(account).Player);
            return new(0, account, friendId, player.Name, score, player.Title, player.Emblem);
        }

        var all = c.Server.Neighbours.All.Where(one => one.Number % Every == 0).Select(Invented)
            // Sparring partners have won points in their own accounts, too: each of them would be there twice.
            .Concat(board.Scores.Where(own => c.Server.Neighbours[c.Of(own.Key).FriendId] == null).Select(own => Played(own.Key, own.Value)));
        LegendPlace[] order = [.. all.Where(one => one.Score > 0).OrderByDescending(one => one.Score).ThenByDescending(one => one.Account).Take(Shown)
            .Select((one, i) => one with { Place = i + 1 })];
        return c.Now > end && c.IsClockSure ? board.Final = order : order;
    }

    public static LegendPlace? Own(Call c, long seasonId) => Array.Find(Of(c, seasonId) ?? [], one => one.Account == c.Account);

    /// <param name="one">The invented player whose score it is.</param>
    /// <param name="season">In which season.</param>
    /// <param name="share">How much of it is over, from 0 to 1.</param>
    private static long ScoreOf(Neighbour one, long season, double share)
    {
        var chance = Draws.Fixed(one.Number, season);
        var final = Lowest + Range * Math.Pow(chance.NextDouble(), 2);
        return (long)(final * Math.Pow(share, Slow + (Quick - Slow) * chance.NextDouble()) / Step) * Step;
    }
}
