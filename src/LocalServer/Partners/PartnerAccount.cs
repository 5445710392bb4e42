namespace Sixfold.LocalServer;

/// <summary>The account with which an invented player's client logs in. To everybody else it is still the invented player.</summary>
internal static class PartnerAccount
{
    /// <summary>The lowest rank of a partner. Beginners meet the computer without a search, so nobody of their rank could come to others.</summary>
    private const int LeastSubRank = 2;

    /// <param name="server">The server to play on.</param>
    /// <param name="opponent">The player whose rank the partner takes on; 0: it keeps its own.</param>
    /// <param name="friendId">The invented player's friend id; 0: anybody.</param>
    /// <param name="busy">The accounts that other clients are using: a second login would throw them out of their fights.</param>
    public static (long Account, string Uuid) Enlist(GameServer server, long opponent, long friendId, long[] busy) => server.Act("partner", "partner", c =>
    {
        var free = server.Neighbours.All.Where(other => c.FindFighter(other.FriendId) is not { } known || !busy.Contains(known.Account));
        var one = server.Neighbours[friendId] ?? c.Chance.Draw(free, _ => 1);
        if (c.Known(one.FriendId) is not { } uuid)
        {
            c.Register(uuid = GameServer.NewSecret(), one.FriendId);
            NewPlayer.Fill(c);
        }

        (c.Player.Name, c.Player.Emblem, c.Player.Title) = (one.Name, one.Emblem, one.Title);
        // A partner's fights don't count: one that it left isn't lost, or it would be among the legends twice.
        c.Doc<FightBook>().Open = null;
        if (opponent != 0) Match(c, c.Of(opponent).Doc<Ranking>());
        if ((friendId != 0 ? DeckOf(c, one) : DeckAtRank(c)) is { } deck)
        {
            c.Doc<Decks>().All.Clear();
            NewPlayer.Give(c, deck);
        }

        return (c.Account, uuid);
    });

    /// <summary>Stores a client's order, so that the next server can repeat it.</summary>
    public static void Remember(GameServer server, int client, long account, long friend, string order) => server.Act("partner", "partner", c =>
    {
        // Another client may have played with this account before: if both returned, they would throw each other out.
        foreach (var (_, former) in LastOrders(c).Where(one => one.Order.Account == account)) former.Account = 0;
        var last = c.Shared<PartnerOrder>($"{client}");
        return (last.Account, last.Friend, last.Text) = (account, friend, order);
    });

    /// <summary>The clients whose last fight is still open, with their orders.</summary>
    public static (int Client, PartnerOrder Order)[] FindFighting(GameServer server) =>
        server.Act("partner", "partner", c => LastOrders(c).Where(one => IsFighting(c, one.Order.Account)).ToArray());

    private static IEnumerable<(int Client, PartnerOrder Order)> LastOrders(Call c) =>
        Enumerable.Range(1, Partners.MostClients).Select(client => (client, c.Shared<PartnerOrder>($"{client}")));

    /// <summary>The opponent's side decides: a partner doesn't hear that a fight was given up while it wasn't there.</summary>
    private static bool IsFighting(Call c, long account) =>
        account != 0 && c.Of(account).Doc<FightBook>().Open is { } fight && c.FindFighter(fight.Opponent)?.Doc<FightBook>().Open?.Session == fight.Against;

    private static void Match(Call c, Ranking theirs)
    {
        var ranks = c.Master.Get<RankTable>().Records;
        var rank = Math.Max(theirs.Rank, ranks.Where(rank => rank.SubRank >= LeastSubRank).Select(rank => (int)rank.Id).DefaultIfEmpty().Min());
        (c.Doc<Ranking>().Rank, c.Doc<Ranking>().Promotion) = (rank, 0);
    }

    /// <summary>Friends bring the deck that they last posted on the board.</summary>
    private static Deck? DeckOf(Call c, Neighbour friend) =>
        c.Server.InventedPosts.At(c.Now).FirstOrDefault(one => one.Author == friend)?.Post.Deck.Copy()
        ?? (c.Master.Get<DeckTable>().OfFighters is { Length: > 0 } decks ? Deck.Prepared(c.Master, decks[friend.Number % decks.Length]) : null);

    /// <summary>One of the decks that the computer plays at this rank.</summary>
    private static Deck? DeckAtRank(Call c)
    {
        var subRank = c.Master.Get<RankTable>()[c.Doc<Ranking>().Rank]?.SubRank ?? 0;
        var near = c.Master.Get<CpuRankDataTable>().Records.GroupBy(row => Math.Abs(row.SubRank - subRank)).MinBy(same => same.Key);
        return near != null && c.Master.Get<DeckTable>()[c.Chance.Draw(near, _ => 1).DeckId] is { } deck ? Deck.Prepared(c.Master, deck) : null;
    }
}
