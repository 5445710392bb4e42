namespace Sixfold.LocalServer.Tests;

/// <summary>Nothing that is drawn for a player comes again with the server's next start, another day or another player.</summary>
public class ChanceTests
{
    /// <summary>Their decks and places depend on numbers in a row, which mustn't become a pattern.</summary>
    [Fact]
    public void Invented_players_dont_take_turns()
    {
        using var player = new Caller();
        var authors = player.Server.InventedPosts.At(player.Now).Select(one => one.Author.Number).ToArray();
        Assert.InRange(authors.Zip(authors[1..], (newer, older) => newer - older).Distinct().Count(), 30, 59);
        Assert.InRange(SideBySide(20261).Intersect(SideBySide(20262)).Count(), 0, 5);

        (string, string)[] SideBySide(long season)
        {
            var names = player.Ask<GetLegendRankingListResponse>(("SeasonId", season)).LegendRankingList.Select(one => one.Name).ToArray();
            Assert.InRange(names.Length, 20, 40);
            return [.. names.Zip(names[1..])];
        }
    }
}
