using System.Globalization;
using System.Reflection;

namespace Sixfold.LocalServer;

/// <summary>Marks a static method that handles a line of an account: the method's name, then a value for each of its parameters.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class AccountWordAttribute : Attribute;

/// <summary>What a new player starts with: the tables' things, cards and deck, then what the chosen account in <c>content/accounts</c> adds.</summary>
internal static class NewPlayer
{
    /// <summary>The episode where everybody's story begins.</summary>
    private const long FirstEpisode = 10100011;
    /// <summary>The invented players who send a friend request at once: nobody starts alone.</summary>
    private static readonly Range FirstRequests = 3..5;

    private static readonly Dictionary<string, MethodInfo> Words = Marked.With<AccountWordAttribute>()
        .ToDictionary(method => method.Name, StringComparer.OrdinalIgnoreCase);

    public static void Fill(Call c)
    {
        foreach (var thing in c.Master.Get<DefaultItemDataTable>().Records) c.Give(thing.ItemId, thing.Count);
        foreach (var card in c.Master.Get<DefaultCardDataTable>().Records) c.Give(card.UnitId, card.Count);
        if (c.Master.Get<DefaultDeckDataTable>()[1] is { } deck)
            c.Doc<Decks>().Add(new()
            {
                Name = c.Master.Get<TextTable>()[deck.NameId]?.ja ?? "",
                Ground = deck.MatId,
                Sleeve = deck.SleeveId,
                Skin = deck.SkinId,
                Clan = deck.ClanId,
                First = deck.CardId[0],
                Cards = deck.CardId[1..],
                Triggers = deck.Trigger,
            });
        c.Player.Emblem = Face(c);
        // The first clans open without being announced.
        Progress.CatchUp(c);
        c.Doc<Stories>().Open(FirstEpisode);
        (c.Season<SeasonSeen>().HasBegun, c.Season<SeasonSeen>().IsTold) = (true, true);
        foreach (var one in c.Server.Neighbours.All.Take(FirstRequests)) c.Doc<Friends>().Requests[one.FriendId] = c.Now;
        var account = c.AccountName != "" && c.Server.Settings.Accounts is { } accounts ? accounts(c.AccountName) : c.Server.Settings.Account;
        foreach (var line in account.Select(line => line.Split('#')[0].Trim()).Where(line => line != "")) Read(c, line);
        if (c.Doc<Ranking>().Rank == Fights.RankedFight.TopRank) Api.Seasons.Note(c, c.Doc<Ranking>());
        (c.Player.Title, c.Player.HomeSkin) = (First(c, ItemType.Title), First(c, ItemType.HomeSkin));
        c.Player.StaminaSince = c.Now;
        if (c.Player.Stamina == 0) c.Player.Stamina = c.MaxStamina;
        c.Booked.Clear();
    }

    /// <summary>A new player's emblem. The first deck has earned several, and the player's friend id picks one: newcomers don't all look alike.</summary>
    private static long Face(Call c)
    {
        var earned = c.Doc<NewEmblems>().Waiting;
        if (earned.Count == 0) return First(c, ItemType.Emblem);
        var face = earned.ElementAt((int)(c.FriendId % earned.Count));
        earned.Remove(face);
        c.Give(face);
        return face;
    }

    /// <summary>Reads a line: either a word with its values, or a thing's id and how many of it.</summary>
    private static void Read(Call c, string line)
    {
        var at = line.IndexOf(' ');
        var (word, value) = at < 0 ? (line, "1") : (line[..at], line[at..].Trim());
        if (Words.TryGetValue(word, out var method)) Act(c, method, value);
        else if (char.IsAsciiDigit(word[0])) c.Give(Number(word), Number(value));
        else throw new InvalidDataException($"accounts: '{line}': there is no such word. There are "
            + string.Join(", ", Words.Keys.Select(known => known.ToLowerInvariant()).Order()));
    }

    /// <summary>Calls a word's method with one value per parameter; the last one gets the rest of the line.</summary>
    private static void Act(Call c, MethodInfo method, string line)
    {
        var wanted = method.GetParameters()[1..];
        var values = line.Split(' ', wanted.Length);
        if (values.Length < wanted.Length)
        {
            var names = string.Join(", ", wanted.Select(parameter => parameter.Name));
            throw new InvalidDataException($"accounts: '{method.Name.ToLowerInvariant()} {line}': it needs {names}");
        }

        method.Call([c, .. values.Zip(wanted).Select(object (value) => value.Second.ParameterType == typeof(long) ? Number(value.First) : value.First)]);
    }

    /// <summary>Sets the month of birth, such as 199001; if it is 0, the gem shop asks for it.</summary>
    [AccountWord] private static void Born(Call c, long month) => c.Player.Birth = (int)month;
    [AccountWord] private static void Name(Call c, string name) => c.Player.Name = name;
    [AccountWord] private static void Stamina(Call c, long points) => c.Player.Stamina = (int)points;
    [AccountWord] private static void Rank(Call c, long rank) => c.Doc<Ranking>().Rank = (int)rank;
    [AccountWord] private static void Points(Call c, long points) => c.Doc<Ranking>().Points = points;
    [AccountWord] private static void Clear(Call c, long episode) => Progress.Clear(c, episode);
    /// <summary>Finishes an episode: gives its reward and counts it for quests.</summary>
    [AccountWord] private static void Finish(Call c, long episode) => Progress.Finish(c, episode);

    [AccountWord]
    private static void Tutorial(Call c, long steps)
    {
        c.Player.TutorialSteps = steps;
        c.Today<BonusesToday>().AreGiven = steps > 0;
        if (steps > 0 && c.Player.Birth == 0) c.Player.Birth = 1990 * 100 + 1;
    }

    /// <summary>Raises the player to a grade and opens the clans of all grades up to it, but without their decks: an account names its own.</summary>
    [AccountWord]
    private static void Grade(Call c, long grade)
    {
        for (c.Player.Grade = 0; c.Player.Grade < grade;) c.Doc<Decks>().Brought.UnionWith(Progress.Rise(c, c.Player.Grade + 1).Clans);
    }

    /// <summary>Puts the player at a grade as if its clans hadn't been in the game yet: they come with the next login.</summary>
    [AccountWord]
    private static void Ahead(Call c, long grade)
    {
        c.Player.Grade = (int)grade;
        c.RenewQuests();
    }

    /// <summary>Gives everything of a kind, up to this many of each: "all HomeSkin 1".</summary>
    [AccountWord]
    private static void All(Call c, string kind, long count)
    {
        if (!Enum.TryParse<ItemType>(kind, out var wanted))
            throw new InvalidDataException($"accounts: 'all {kind}': there is no such kind. There are {string.Join(", ", Enum.GetNames<ItemType>())}");
        foreach (var id in c.Master.Tables.SelectMany(table => table.Rows.OfType<MasterRecord<long>>()).Select(row => row.Id).ToArray())
            if (ItemKinds.Of(c.Master, id) == wanted) c.Give(id, Math.Max(count - c.Owned(id), 0));
    }

    /// <summary>Gives a deck from the tables, with its cards and looks.</summary>
    [AccountWord]
    private static void Deck(Call c, long id)
    {
        var deck = LocalServer.Deck.Prepared(c.Master, c.Master.Get<DeckTable>()[id] ?? throw new InvalidDataException($"there is no deck {id}"));
        if (c.Server.Settings.Decks?.Invoke(id) is { } written) deck.Fill([.. written.Copies(c.Master.Get<UnitTable>().Records)]);
        Give(c, deck);
    }

    /// <summary>Gives a deck with everything it needs.</summary>
    public static void Give(Call c, Deck deck)
    {
        GiveCards(c, deck);
        GiveLooks(c, deck);
        c.Doc<Decks>().Add(deck);
    }

    /// <summary>Gives a deck's looks: a player who changes them can change them back.</summary>
    public static void GiveLooks(Call c, Deck deck)
    {
        foreach (var look in new[] { deck.Ground, deck.Sleeve, deck.Skin }) c.Give(look);
    }

    /// <summary>Gives the cards of a deck that the player lacks.</summary>
    public static void GiveCards(Call c, Deck deck)
    {
        foreach (var cards in deck.Cards.Append(deck.First).GroupBy(card => card)) c.Give(cards.Key, Math.Max(cards.Count() - c.Owned(cards.Key), 0));
    }

    /// <summary>Gives a deck as an old version may have left it: this many of its cards, from the first on, no longer exist.</summary>
    [AccountWord]
    private static void Torn(Call c, long id, long cards)
    {
        Deck(c, id);
        var deck = c.Doc<Decks>().All[^1];
        deck.Name = "Moth-eaten";
        for (var i = 0; i < cards && i < deck.Cards.Length; i++) deck.Cards[i] = 19999999990 + i;
        if (cards >= deck.Cards.Length) (deck.First, deck.Cards, deck.Triggers) = (0, [], []);
    }

    private static long First(Call c, ItemType kind) => c.OwnedOf(kind).Select(thing => thing.Id).FirstOrDefault();

    private static long Number(string text) =>
        long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new InvalidDataException($"'{text}' is no number");
}
