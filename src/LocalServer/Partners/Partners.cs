using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Sixfold.LocalServer;

/// <summary>
/// Nobody waits long for an opponent: if nobody else is there, an invented player comes. That is a complete client on this machine, with the same screens
/// and messages as anybody's. It asks here, several times a second, what to do; one that stops asking is dead and gets replaced.
/// </summary>
public sealed class Partners
{
    /// <summary>What a client reports.</summary>
    public const string Resting = "rest", Searching = "search", Playing = "play";
    /// <summary>Orders to a client; all others name the account that it logs in with.</summary>
    public const string End = "end", Rest = "0 rest";

    internal const int MostClients = 4;
    private const int MostDeaths = 3;
    /// <summary>Seconds during which real players can still find each other.</summary>
    private const double ComesAfter = 3, ComesLaterAfter = 8;
    /// <summary>Seconds that a player may take from one room to the next. A client that is starting may be silent for longer than one that plays.</summary>
    private const double BetweenRooms = 2, StartSeconds = 20, SilentSeconds = 6, IdleSeconds = 300;

    private readonly GameServer _server;
    private readonly Lock _lock = new();
    private readonly Dictionary<long, Searcher> _searchers = [];
    private readonly List<Errand> _calls = [];
    private readonly List<Client> _clients = [];
    /// <summary>Clients whose fights were open when the last server ended. Each is started again when its opponent returns.</summary>
    private readonly List<Client> _left = [];
    private readonly HashSet<long> _accounts = [];
    private int _orders;

    internal Partners(GameServer server)
    {
        _server = server;
        if (Start == null) return;
        foreach (var (number, order) in PartnerAccount.FindFighting(server))
        {
            var words = order.Text.Split(' ');
            var errand = new Errand(0, order.Friend, words.ElementAtOrDefault(3) ?? "");
            _left.Add(new(number) { Errand = errand, Order = order.Text, Account = order.Account, HeardAt = server.Settings.Seconds() });
            _accounts.Add(order.Account);
            _orders = Math.Max(_orders, int.Parse(words[0], CultureInfo.InvariantCulture));
        }
    }

    private Action<int>? Start => _server.Settings.StartPartner;

    /// <summary>Invites an invented friend to a table.</summary>
    internal void Invite(long friendId, string room)
    {
        lock (_lock)
        {
            _calls.RemoveAll(call => call.Friend == friendId);
            _calls.Add(new(0, friendId, room));
            Send();
        }
    }

    /// <summary>Whether the partner is on the way to this table, or there already.</summary>
    internal bool IsInvited(long friendId, string room) => TablesOf(friendId).Contains(room);

    /// <summary>The tables that the partner, as this friend, is on the way to or at.</summary>
    internal string[] TablesOf(long friendId)
    {
        lock (_lock) return [.. _calls.Concat(_clients.Select(client => client.Errand).OfType<Errand>())
            .Where(errand => errand.Friend == friendId).Select(errand => errand.Room)];
    }

    /// <summary>Called whenever something has happened in the rooms.</summary>
    /// <param name="alone">The players who are waiting alone for any opponent.</param>
    /// <param name="missed">The players who haven't returned to a fight that the last server's end interrupted, but whose opponents have.</param>
    internal void Look(IEnumerable<long> alone, IEnumerable<long> missed)
    {
        if (Start == null) return;
        lock (_lock)
        {
            var now = _server.Settings.Seconds();
            foreach (var user in alone.Where(user => !_accounts.Contains(user)))
            {
                if (!_searchers.TryGetValue(user, out var searcher)) _searchers[user] = searcher = new(now);
                searcher.SeenAt = now;
            }

            foreach (var (user, _) in _searchers.Where(one => now - one.Value.SeenAt > BetweenRooms).ToArray()) _searchers.Remove(user);
            // A partner that has outlived the last server reports within this time.
            foreach (var client in _left.Where(one => now - one.HeardAt > BetweenRooms && missed.Contains(one.Account)).ToArray())
            {
                _left.Remove(client);
                _clients.Add(client);
                client.HeardAt = now;
                Start(client.Number);
            }

            Bury(now);
            Send();
        }
    }

    /// <summary>Returns a client's current order.</summary>
    /// <param name="number">The client's own number.</param>
    /// <param name="report">The order that it is following, and its progress: "3 play".</param>
    /// <param name="program">The program that runs the client.</param>
    public string Ask(int number, string report, int program = 0)
    {
        Errand errand;
        Client client;
        long[] busy;
        lock (_lock)
        {
            var now = _server.Settings.Seconds();
            var (order, doing) = report.Split(' ') is [var first, var second] ? (first, second) : ("", Resting);
            if ((_clients.Find(one => one.Number == number) ?? Adopt(number, order, doing)) is not { } known) return End;
            client = known;
            // A client that died during its errand continues it.
            var isBack = !client.HasCome;
            // After a machine has slept, its partner isn't dead, but has been started again: two would keep each other out of the fight.
            if (!isBack && program != client.Program) return End;
            (client.HeardAt, client.HasCome, client.Program) = (now, true, program);
            // A report that left before the order arrived says nothing about it.
            var knowsOrder = order == client.Order.Split(' ')[0];
            var isDone = knowsOrder && doing == Resting;
            if (client.Errand is { } old && !isDone && !IsAmongPartners(client)
                && (isBack || !knowsOrder || doing == Playing || old.Friend != 0 || _searchers.ContainsKey(old.Searcher)))
            {
                client.BusyAt = now;
                return client.Order;
            }

            (client.Errand, client.Order, client.Account) = (null, Rest, 0);
            if (!TryNext(now, out var next))
            {
                if (now - client.BusyAt <= IdleSeconds) return Rest;
                _clients.Remove(client);
                return End;
            }

            (client.Errand, client.BusyAt) = (errand = next, now);
            busy = [.. _clients.Concat(_left).Select(one => one.Account)];
        }

        // Calls hold the server when they come here: so the server must never be called with this lock held.
        var (account, uuid) = PartnerAccount.Enlist(_server, errand.Searcher, errand.Friend, busy);
        lock (_lock)
        {
            _accounts.Add(client.Account = account);
            client.Order = $"{++_orders} {(errand.Friend == 0 ? $"search {uuid}" : $"table {uuid} {errand.Room}")}";
        }

        PartnerAccount.Remember(_server, number, account, errand.Friend, client.Order);
        return client.Order;
    }

    /// <summary>Whether all real players have left this partner's room. Two partners would play each other forever, and keep the server running.</summary>
    private bool IsAmongPartners(Client client) => _server.Rooms.CompanyOf(client.Account) is { Length: > 0 } others && others.All(_accounts.Contains);

    /// <summary>
    /// A restarted server may find a partner still playing, and without it the opponent would be alone. Once a client knows its order, only the number counts.
    /// </summary>
    private Client? Adopt(int number, string order, string doing)
    {
        if (doing != Playing || !int.TryParse(order, out var orders)) return null;
        _orders = Math.Max(_orders, orders);
        var client = _left.Find(one => one.Number == number) ?? new(number) { Errand = new(0, 0, ""), Order = $"{order} {Playing}" };
        _left.Remove(client);
        _clients.Add(client);
        return client;
    }

    private bool TryNext(double now, [NotNullWhen(true)] out Errand? next)
    {
        next = _calls.FirstOrDefault();
        if (next != null) return _calls.Remove(next);
        var patience = _searchers.Count > 1 ? ComesLaterAfter : ComesAfter;
        next = Lonely.Where(one => now - one.Value.Since >= patience).Select(one => new Errand(one.Key, 0, "")).FirstOrDefault();
        return next != null;
    }

    /// <summary>The searchers to whom no partner is on the way yet.</summary>
    private IEnumerable<KeyValuePair<long, Searcher>> Lonely => _searchers.Where(one => !_clients.Exists(client => client.Errand?.Searcher == one.Key));

    /// <summary>Starts as many clients as will be needed, ahead of time.</summary>
    private void Send()
    {
        if (Start is not { } start) return;
        for (var wanted = _calls.Count + Lonely.Count() - _clients.Count(client => client.Errand == null); wanted > 0 && _clients.Count < MostClients; wanted--)
        {
            // Each number has a folder with all downloads: the lowest free one is taken, if possible one without an open fight.
            var (now, number) = (_server.Settings.Seconds(), Enumerable.Range(1, MostClients)
                .Where(number => !_clients.Exists(client => client.Number == number)).MinBy(number => _left.Exists(client => client.Number == number)));
            _left.RemoveAll(client => client.Number == number);
            _clients.Add(new(number) { HeardAt = now, BusyAt = now });
            start(number);
        }
    }

    /// <summary>Buries silent clients. One that dies during an errand is started again, and continues where it was.</summary>
    private void Bury(double now)
    {
        foreach (var client in _clients.Where(client => now - client.HeardAt > (client.HasCome ? SilentSeconds : StartSeconds)).ToArray())
        {
            if (client.Errand == null || ++client.Deaths > MostDeaths)
            {
                _clients.Remove(client);
                continue;
            }

            (client.HeardAt, client.HasCome) = (now, false);
            Start!(client.Number);
        }
    }

    private sealed class Searcher(double since)
    {
        public double Since => since;
        public double SeenAt;
    }

    /// <summary>A trip to a player who is searching, or, as a certain friend, to a table.</summary>
    private sealed record Errand(long Searcher, long Friend, string Room);

    private sealed class Client(int number)
    {
        public int Number => number;
        public Errand? Errand;
        public string Order = Rest;
        /// <summary>The account that it plays with; 0: none.</summary>
        public long Account;
        public double HeardAt, BusyAt;
        public bool HasCome;
        /// <summary>The first program that asked since the last start.</summary>
        public int Program;
        public int Deaths;
    }
}
