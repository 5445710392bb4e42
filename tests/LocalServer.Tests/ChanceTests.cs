using Client.DataModel;
using Sixfold.Desktop;

namespace Sixfold.LocalServer.Tests;

/// <summary>Nothing that is drawn for a player comes again with the server's next start, another day or another player.</summary>
public class ChanceTests
{
    private const long Board = 400001, Fair = 351002, Leaf = 535100102, Die = 540000101;
    private const int Win = 14;

    private static readonly Dictionary<string, Func<Caller, string>> Draws = new()
    {
        ["pack"] = player => Text(player.Ask<DrawGachaResponse>(("GachaId", 101), ("Count", 1), ("GachaCostId", 1002)).CardId),
        ["draw of the fair"] = player => Text(player.Ask<DrawClanEventGachaResponse>(("ClanEventId", Fair), ("Count", 1)).CardId),
        ["cards of a tournament"] = player => Text(player.Ask<RetireShopTournamentResponse>(("ShopTournamentId", player.Login().UserData!.ShopTournamentId))
            .ShopTournamentPromotionPacks.Select(card => card.ItemId)),
        ["missions of the day"] = player => Text(player.Ask<GetQuestListResponse>().UserQuestList
            .Where(quest => quest.QuestType == Quest.Daily).Select(quest => quest.QuestId)),
        ["present in the room"] = player => Text(player.Ask<ReceiveMyRoomPresentResponse>().ItemTradeList.Select(trade => $"{trade.ObjectId}: {trade.Count}")),
        ["first house to visit"] = player => player.Ask<VisitMyRoomRandomResponse>().FriendData!.Name,
        ["drops"] = player => Text(Enumerable.Range(0, 6)
            .Select(_ => FightTests.Result(player, FightTests.Start(player, FightType.Character, 10101).FightSessionId!, [Win]).DropItemList.Length)),
        ["dice"] = player => Text(Enumerable.Range(0, 6).Select(_ => Roll(player, 0).DiceCount)),
        ["fights and fevers on the board"] = player => Text(Enumerable.Range(0, 30).Select(_ => Roll(player, 1))
            .Select(roll => $"{roll.ReservedSeasonEventFightId} {roll.FeverRate}")),
        ["wheel"] = player => Text(Enumerable.Range(0, 6).Select(_ => Turn(player))),
    };

    [Fact]
    public void Two_servers_for_players_draw_differently()
    {
        using var one = new GameServer(ServerProcess.Settings(null, null));
        using var other = new GameServer(ServerProcess.Settings(null, null));
        Assert.NotEqual(Numbers(one), Numbers(other));

        static long[] Numbers(GameServer server) => [.. Enumerable.Range(0, 10).Select(_ => server.Chance.NextInt64())];
    }

    /// <summary>The same player does the same on the same day: only the servers' seeds differ.</summary>
    [Fact]
    public void Every_draw_depends_on_the_servers_chance()
    {
        var servers = Enumerable.Range(1, 5).Select(seed =>
        {
            using var player = new Caller(null, [$"{Leaf} 100", "tournament 7 0", "stamina 50"], seed: seed) { Now = new(2026, 1, 20, 12, 0, 0) };
            return Draws.ToDictionary(draw => draw.Key, draw => draw.Value(player));
        }).ToArray();
        Assert.All(Draws.Keys, kind => Assert.True(servers.Select(drawn => drawn[kind]).Distinct().Count() > 1, $"{kind}: always {servers[0][kind]}"));
    }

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

    /// <param name="player">Who rolls, after a fight won on the way.</param>
    /// <param name="number">What the die shows; 0: any number.</param>
    private static RoleDiceSeasonEventResponse Roll(Caller player, int number)
    {
        player.Ask<GetSeasonEventInfoResponse>(("SeasonEventId", Board));
        player.Do(c =>
        {
            c.Give(Die, 1);
            if (number > 0) c.Doc<LoadedDice>().Rolls = [number];
            c.Run(c.SeasonEvent(Board)!).Board = c.Run(c.SeasonEvent(Board)!).Board with { HasWonThisLap = true };
        });
        return player.Ask<RoleDiceSeasonEventResponse>(("SeasonEventId", Board), ("SeasonEventSpecialDiceId", 0));
    }

    private static long Turn(Caller player)
    {
        player.Do(c => c.Run(c.SeasonEvent(Board)!).Board = c.Run(c.SeasonEvent(Board)!).Board with { Fever = FeverTimeState.Wait });
        return player.Ask<DrawSeasonEventRouletteResponse>(("SeasonEventId", Board), ("IsFixedFever", false)).Spot;
    }

    private static string Text<T>(IEnumerable<T> things) => string.Join(", ", things);
}
