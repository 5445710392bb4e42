using Sixfold.Desktop;
using Sixfold.LocalServer;
using Sixfold.Shared.Rooms;

namespace Sixfold.Tests.LocalServer;

/// <summary>When sparring partners are started, their orders, and the players that they log in as.</summary>
public sealed class PartnerTests : IDisposable
{
    private readonly List<int> _started = [];
    private readonly TempFolder _folder = new();
    private GameServer _server;
    private double _seconds = 100;

    public PartnerTests() => _server = NewServer();

    public void Dispose()
    {
        _server.Dispose();
        _folder.Dispose();
    }

    /// <summary>How many people are waiting, and after how many seconds the first partner joins.</summary>
    [Theory]
    [InlineData(1, 3)]
    [InlineData(2, 8)]
    public void Partners_let_people_meet_first(int people, int seconds)
    {
        var alone = Enumerable.Range(1, people).Select(_ => Player()).ToArray();
        _server.Partners.Look(alone, []);
        // They start at once, and wait for their turn.
        Assert.Equal(people, _started.Count);
        for (var waited = 0; waited < seconds; waited++)
        {
            Assert.Equal(Partners.Rest, Ask(1, "0 rest"));
            Pass(1, alone);
        }

        Assert.StartsWith("1 search ", Ask(1, "0 rest"), StringComparison.Ordinal);
    }

    [Fact]
    public void A_partner_matches_its_opponent_and_looks_like_an_invented_player()
    {
        var player = Player();
        _server.Partners.Look([player], []);
        Pass(3, player);
        var uuid = Ask(1, "0 rest").Split(' ')[2];
        var (rank, friend, decks) = _server.Act("look", "", c =>
        {
            c.Account = c.Server.Store.One<long>("SELECT id FROM account WHERE uuid = @0", uuid);
            return (c.Doc<Ranking>().Rank, c.FriendId, c.Doc<Decks>().All);
        });
        Assert.Equal(_server.Act("look", "", c => c.Of(player).Doc<Ranking>().Rank), rank);
        Assert.True(Assert.Single(decks).MayFight(_server.Settings.Master));
        var one = _server.Neighbours[friend]!;
        Assert.Equal((one.Name, true), _server.Act("look", "", c => (c.Person(friend)!.Name, c.Find(friend) == null)));
    }

    /// <summary>A player who comes at the same time each evening would otherwise meet the same opponent, and the same deck at each rank.</summary>
    [Fact]
    public void Chance_decides_who_comes_and_with_which_deck()
    {
        var player = Player();
        var met = Enumerable.Range(0, 60).Select(_ =>
        {
            Pass(86400);
            var account = PartnerAccount.Enlist(_server, player, 0, []).Account;
            return _server.Act("look", "", c => (Person: account, Deck: c.Of(account).Doc<Decks>().All[0].Name));
        }).ToArray();
        Assert.InRange(met.DistinctBy(one => one.Person).Count(), 20, 60);
        Assert.Equal(9, met.DistinctBy(one => one.Deck).Count());
    }

    /// <summary>Half of the invented players climb by themselves: of two neighbours, one does.</summary>
    [Fact]
    public void Partners_who_beat_a_legend_arent_among_the_legends_twice()
    {
        var player = Player();
        foreach (var one in _server.Neighbours.All.Take(2))
        {
            var partner = PartnerAccount.Enlist(_server, player, one.FriendId, []).Account;
            _server.Act("win", "", c =>
            {
                var ranking = c.Of(partner).Doc<Ranking>();
                ranking.Points += 20;
                Sixfold.LocalServer.Api.Seasons.Note(c.Of(partner), ranking);
                return 0;
            });
        }

        Assert.Distinct(_server.Act("look", "", c => Legends.Of(c, c.SeasonId)!.Select(one => one.FriendId).ToArray()));
    }

    /// <summary>A second login would remove the partner from its fight.</summary>
    [Fact]
    public void A_busy_partner_isnt_sent_elsewhere()
    {
        var (first, second) = (Player(), Player());
        _server.Partners.Look([first], []);
        Pass(3, first);
        var fights = Ask(1, "0 rest").Split(' ')[2];
        var sent = new HashSet<string>();
        for (var (order, until) = ("0", _seconds + 3600); _seconds < until;)
        {
            Ask(1, "1 play");
            Pass(5, second);
            if (Ask(2, $"{order} rest").Split(' ') is not [var number, "search", var uuid]) continue;
            order = number;
            sent.Add(uuid);
        }

        Assert.Equal(_server.Neighbours.All.Count - 1, sent.Count);
        Assert.DoesNotContain(fights, sent);
    }

    [Fact]
    public void A_partner_that_crashes_is_restarted_and_plays_on()
    {
        var player = Player();
        _server.Partners.Look([player], []);
        Pass(3, player);
        var order = Ask(1, "0 rest");
        Assert.Equal(order, Ask(1, "1 play"));
        Pass(7);
        Assert.Equal([1, 1], _started);
        Assert.Equal(order, Ask(1, "0 rest"));
        // The next report leaves before the order has arrived.
        Assert.Equal(order, Ask(1, "0 rest"));
    }

    /// <summary>Otherwise the two would keep each other out of the fight, and the player would wait for an opponent.</summary>
    [Fact]
    public void Only_one_program_plays_as_a_partner_that_was_thought_dead()
    {
        var player = Player();
        _server.Partners.Look([player], []);
        Pass(3, player);
        var order = _server.Partners.Ask(1, "0 rest", program: 7);
        // The machine sleeps, and the player's client wakes up first.
        Pass(600);
        Assert.Equal([1, 1], _started);
        Assert.Equal(order, _server.Partners.Ask(1, "1 play", program: 7));
        Assert.Equal(Partners.End, _server.Partners.Ask(1, "0 rest", program: 8));
        Assert.Equal(order, _server.Partners.Ask(1, "1 play", program: 7));
    }

    /// <summary>The opponent shouldn't lose the partner as well.</summary>
    [Fact]
    public void A_partner_plays_on_after_the_servers_restart()
    {
        Assert.Equal(Partners.End, Ask(2, "7 search"));
        Assert.StartsWith("7 ", Ask(2, "7 play"), StringComparison.Ordinal);
        Pass(5);
        Assert.StartsWith("7 ", Ask(2, "7 play"), StringComparison.Ordinal);
        Assert.Equal(Partners.Rest, Ask(2, "7 rest"));
    }

    /// <summary>Otherwise the opponent would wait in vain, and then win for nothing.</summary>
    [Fact]
    public void Partners_killed_with_the_server_return_to_those_who_miss_them()
    {
        var players = new[] { Player(), Player() };
        _server.Partners.Look(players, []);
        Pass(8, players);
        string[] orders = [Ask(1, "0 rest"), Ask(2, "0 rest")];
        long[] fighting = [Fight(orders[0], players[0]), Fight(orders[1], players[1])];
        Restart();
        // The first player searches again, and the second one returns.
        Pass(3, players[0]);
        _server.Partners.Look([players[0]], [fighting[1]]);
        Assert.Equal([1, 2, 3, 2], _started);
        Assert.Equal(orders[1], Ask(2, "0 rest"));
    }

    /// <summary>Another client may have come as the same friend before: two would throw each other out.</summary>
    [Fact]
    public void One_client_returns_as_a_friend_and_stays_at_the_table_afterwards()
    {
        var friend = _server.Neighbours.All.First().FriendId;
        _server.Partners.Invite(friend, "yesterday");
        Ask(1, "0 rest");
        _server.Partners.Invite(friend, "table");
        var order = Ask(2, "0 rest");
        var account = Fight(order, Player());
        Restart();
        _started.Clear();
        _seconds += 3;
        _server.Partners.Look([], [account]);
        Assert.Equal([2], _started);
        Assert.Equal(order, Ask(2, "0 rest"));
        Assert.Equal(order, Ask(2, $"{order[0]} search"));
        Assert.True(_server.Partners.IsInvited(friend, "table"));
    }

    [Fact]
    public void Idle_partners_end_after_five_minutes()
    {
        var player = Player();
        _server.Partners.Look([player], []);
        Pass(3, player);
        Ask(1, "0 rest");
        // The opponent has changed their mind.
        Pass(3);
        Assert.Equal(Partners.Rest, Ask(1, "1 search"));
        var rested = 0;
        for (; Ask(1, "0 rest") == Partners.Rest; rested += 5) Pass(5);
        Assert.InRange(rested, 290, 305);
    }

    [Fact]
    public void An_invented_friend_joins_at_once_with_the_deck_they_posted()
    {
        var now = _server.Settings.Clock();
        var shown = _server.InventedPosts.At(now).First();
        var friend = shown.Author.FriendId;
        _server.Partners.Invite(friend, "table");
        Assert.True(_server.Partners.IsInvited(friend, "table"));
        var order = Ask(1, "0 rest").Split(' ');
        Assert.Equal(("table", "table"), (order[1], order[3]));
        var (deck, seen) = _server.Act("look", "", c =>
        {
            c.Account = c.Server.Store.One<long>("SELECT id FROM account WHERE uuid = @0", order[2]);
            Visits.Begin(c);
            return (Assert.Single(c.Doc<Decks>().All), c.Person(friend)!.LastLoginDate);
        });
        Assert.Equal((shown.Post.Deck.Name, now), (deck.Name, seen));
        Assert.Equal(shown.Post.Deck.Cards, deck.Cards);
        Assert.True(_server.Partners.IsInvited(friend, "table"));
        Assert.Equal(Partners.Rest, Ask(1, "1 rest"));
        Assert.False(_server.Partners.IsInvited(friend, "table"));
    }

    /// <summary>Players of one server have some of the same invented friends, who need a few seconds to come.</summary>
    [Fact]
    public void An_invented_friend_comes_to_the_first_table()
    {
        var (first, second, friend) = (Player(), Player(), _server.Neighbours.All.First().FriendId);
        Sit($"0 table {UuidOf(first)} one");
        Sit($"0 table {UuidOf(second)} two");
        Invite(first, "one");
        Invite(second, "two");
        Assert.EndsWith(" one", Ask(1, "0 rest"), StringComparison.Ordinal);
        Invite(second, "two");
        Assert.Equal(["one"], _server.Partners.TablesOf(friend));
        // The player who has called them may do so again.
        Invite(first, "three");
        Assert.True(_server.Partners.IsInvited(friend, "three"));

        void Invite(long player, string room) => _server.Act("invite", "", c =>
        {
            c.Account = player;
            c.Friends.All[friend] = c.Now;
            return Sixfold.LocalServer.Api.Tables.SendInviteRoomFight(c, friend, room);
        });
        string UuidOf(long player) => _server.Act("look", "", c => c.Server.Store.One<string>("SELECT uuid FROM account WHERE id = @0", player))!;
    }

    /// <summary>A player may invite two friends and leave the table before they come.</summary>
    [Fact]
    public void Partners_dont_stay_with_each_other()
    {
        foreach (var friend in _server.Neighbours.All.Take(2)) _server.Partners.Invite(friend.FriendId, "table");
        string[] orders = [Ask(1, "0 rest"), Ask(2, "0 rest")];
        Sit(orders[0]);
        Assert.Equal(orders[0], Ask(1, "1 search"));
        Sit(orders[1]);
        Assert.Equal([Partners.Rest, Partners.Rest], [Ask(1, "1 play"), Ask(2, "2 play")]);
    }

    private GameServer NewServer()
    {
        var settings = LocalGame.Settings(_folder.Path, () => new DateTime(2026, 6, 1, 12, 0, 0).AddSeconds(_seconds), "legend", seed: 1);
        return new(settings with { Seconds = () => _seconds, StartPartner = _started.Add });
    }

    private void Restart()
    {
        _server.Dispose();
        _server = NewServer();
    }

    private string Ask(int number, string report) => _server.Partners.Ask(number, report);

    /// <summary>Starts a fight between a player and the partner with this order, and returns the partner's account.</summary>
    private long Fight(string order, long player) => _server.Act("fight", "", c =>
    {
        var partner = c.Of(c.Server.Store.One<long>("SELECT id FROM account WHERE uuid = @0", order.Split(' ')[2]));
        c.Of(player).Doc<FightBook>().Open = new() { Session = order };
        partner.Doc<FightBook>().Open = new() { Opponent = c.Of(player).FriendId, Against = order };
        return partner.Account;
    });

    /// <summary>The partner with this order logs in and sits down at its table.</summary>
    private void Sit(string order)
    {
        var session = _server.Act("sit", "", c =>
        {
            c.Account = c.Server.Store.One<long>("SELECT id FROM account WHERE uuid = @0", order.Split(' ')[2]);
            c.Enter();
            return c.Session;
        });
        var say = _server.Rooms.Open(static _ => { });
        say(RoomMessage.Write(RoomWord.Hello, session, false, new Dictionary<string, object?>()));
        say(RoomMessage.Write(RoomWord.JoinOrCreate, order.Split(' ')[3], 2, new Dictionary<string, object?>(), Array.Empty<object?>(), ""));
    }

    private void Pass(double seconds, params long[] alone)
    {
        _seconds += seconds;
        _server.Partners.Look(alone, []);
    }

    private long Player() => _server.Act("player", "legend", c =>
    {
        c.Register(GameServer.NewSecret());
        NewPlayer.Fill(c);
        return c.Account;
    });
}
