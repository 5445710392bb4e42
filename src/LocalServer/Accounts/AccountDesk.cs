namespace Sixfold.LocalServer;

/// <summary>
/// Stands in for three other services at which people have accounts, and for the place that knows which player belongs to whom.
/// Its calls are below <c>/accounts/</c>; they return an <c>Error</c> or the data asked for.
/// </summary>
internal static class AccountDesk
{
    private const int ShortestPassphrase = 6, LongestText = 60;

    /// <summary>How many passphrases are hashed at once: even a flood of strangers leaves the other processors to the players.</summary>
    private static readonly SemaphoreSlim Sealers = new(2);

    private static readonly Dictionary<string, Func<Call, JsonMap, JsonMap>> Calls = new()
    {
        ["SignIn"] = SignIn,
        ["Enter"] = (c, data) => Enter(c, data, isTyped: false),
        ["Code"] = (c, data) => Enter(c, data, isTyped: true),
        ["Find"] = Find,
        ["Links"] = LinksOf,
        ["Link"] = Link,
        ["Unlink"] = Unlink,
        ["RequestToken"] = Porter.RequestToken,
        ["Authenticate"] = Porter.Authenticate,
        ["AccessToken"] = Porter.AccessToken,
    };

    /// <summary>Answers a call; null: there is no such call.</summary>
    public static JsonMap? Answer(Call c, string name, JsonMap data) => Calls.GetValueOrDefault(name)?.Invoke(c, data);

    /// <summary>Hashes a passphrase, which is slow on purpose: so it happens before the call locks the server and makes everybody else wait.</summary>
    public static async Task Seal(GameServer server, string name, JsonMap data)
    {
        if (name != nameof(SignIn) || ReadPerson(data) is not var (service, person, passphrase)) return;
        var salt = server.Act(name, "", c => PersonOf(c, service, person).Salt);
        if (salt == "") salt = Person.NewSalt();
        await Sealers.WaitAsync();
        try { (data["Salt"], data["Hash"]) = (salt, Person.HashOf(salt, passphrase)); }
        finally { Sealers.Release(); }
    }

    public static Person PersonOf(Call c, int service, string name) => c.Shared<Person>($"{service} {name}");

    /// <summary>Joins a person and a player: one person belongs to one player, and a player has one person of each service.</summary>
    public static void Join(Call c, Ticket person, long player)
    {
        Part(c, person.Service, person.Person);
        if (c.Of(player).Doc<Links>().Persons.TryGetValue(person.Service, out var other)) Part(c, person.Service, other);
        var linked = PersonOf(c, person.Service, person.Person);
        if (!linked.IsKnown) (linked.Salt, linked.Hash) = (person.Salt, person.Hash);
        linked.Player = player;
        c.Of(player).Doc<Links>().Persons[person.Service] = person.Person;
    }

    public static void Part(Call c, int service, string name)
    {
        var person = PersonOf(c, service, name);
        if (person.Player != 0) c.Of(person.Player).Doc<Links>().Persons.Remove(service);
        person.Player = 0;
    }

    /// <summary>The player that a ticket opens; 0: nobody.</summary>
    public static long PlayerOf(Call c, Ticket? ticket) => ticket switch
    {
        null => 0,
        { Player: not 0 } => ticket.Player,
        _ => PersonOf(c, ticket.Service, ticket.Person).Player,
    };

    /// <summary>Reads a text; empty if it is longer than anything expected here.</summary>
    public static string Text(JsonMap data, string key) => data.GetValueOrDefault(key) is string { Length: <= LongestText } text ? text : "";

    private static JsonMap SignIn(Call c, JsonMap data)
    {
        if (ReadPerson(data) is not var (service, name, _)) return Error("Short");
        var ticket = new Ticket { Service = service, Person = name };
        var (salt, hash) = ((string)data["Salt"]!, (string)data["Hash"]!);
        if (PersonOf(c, service, name) is { IsKnown: true } person)
        {
            var knows = person.Knows(hash, c.Now);
            if (knows != true) return Error(knows == null ? "Rest" : "Wrong");
        }
        else
        {
            // A new name: its first link stores this passphrase.
            (ticket.Salt, ticket.Hash) = (salt, hash);
        }

        return new() { ["Ticket"] = Tickets.Give(c, ticket), ["Name"] = name };
    }

    /// <summary>Reads who is signing in. Null: the name is missing or the passphrase too short.</summary>
    private static (int Service, string Name, string Passphrase)? ReadPerson(JsonMap data)
    {
        var (name, passphrase) = (Text(data, "Name").Trim().ToLowerInvariant(), Text(data, "Passphrase"));
        return name == "" || passphrase.Length < ShortestPassphrase ? null : ((int)(data.GetValueOrDefault("Service") as long? ?? 0), name, passphrase);
    }

    private static JsonMap Enter(Call c, JsonMap data, bool isTyped) =>
        c.Account == 0 ? Error("Nobody") : new() { ["Ticket"] = Tickets.Give(c, new() { Player = c.Account }, isTyped) };

    /// <summary>Exchanges a person's ticket for one of the linked player.</summary>
    private static JsonMap Find(Call c, JsonMap data) =>
        PlayerOf(c, Tickets.Find(c, Text(data, "Ticket"))) is var player and not 0
            ? new() { ["Ticket"] = Tickets.Give(c, new() { Player = player }) }
            : Error("Nobody");

    private static JsonMap LinksOf(Call c, JsonMap data)
    {
        if (Tickets.Find(c, Text(data, "Ticket")) is not { Player: var player and not 0 }) return Error("Nobody");
        var links = new JsonMap();
        foreach (var (service, name) in c.Of(player).Doc<Links>().Persons) links[$"{service}"] = name;
        return new() { ["Links"] = links };
    }

    private static JsonMap Link(Call c, JsonMap data)
    {
        if (Tickets.Find(c, Text(data, "Person")) is not { Person: not "" } person) return Error("Nobody");
        if (Tickets.Find(c, Text(data, "Ticket")) is not { Player: var player and not 0 }) return Error("Nobody");
        if (data.GetValueOrDefault("Force") as bool? != true && PlayerOf(c, person) is var other && other != 0 && other != player) return Error("Taken");
        Join(c, person, player);
        return [];
    }

    private static JsonMap Unlink(Call c, JsonMap data)
    {
        if (Tickets.Find(c, Text(data, "Ticket")) is not { Player: var player and not 0 }) return Error("Nobody");
        var service = (int)(data.GetValueOrDefault("Service") as long? ?? 0);
        if (c.Of(player).Doc<Links>().Persons.TryGetValue(service, out var name)) Part(c, service, name);
        return [];
    }

    private static JsonMap Error(string why) => new() { ["Error"] = why };
}
