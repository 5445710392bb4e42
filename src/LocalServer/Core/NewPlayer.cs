using System.Globalization;

namespace Sixfold.LocalServer;

/// <summary>What an account begins with: the tables' things, cards and deck, then what the chosen file in <c>content/accounts</c> adds.</summary>
internal static class NewPlayer
{
    /// <summary>Where everybody's story begins.</summary>
    private const long FirstEpisode = 10100011;

    private static readonly Dictionary<string, Action<Call, string>> Words = new()
    {
        ["name"] = (c, text) => c.Player.Name = text,
        ["grade"] = (c, number) => c.Player.Grade = (int)Number(number),
        ["tutorial"] = (c, word) => c.Player.TutorialSteps = Number(word),
        ["stamina"] = (c, points) => c.Player.Stamina = (int)Number(points),
        ["rank"] = (c, rank) => c.Doc<Ranking>().Rank = (int)Number(rank),
        ["points"] = (c, points) => c.Doc<Ranking>().Points = Number(points),
        ["clear"] = (c, episode) => Progress.Clear(c, Number(episode)),
        ["deck"] = (c, deck) => AddDeck(c, Number(deck)),
    };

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
        c.Doc<Stories>().Open(FirstEpisode);
        c.Season<SeasonSeen>().IsTold = true;
        foreach (var line in c.Server.Settings.Account.Select(line => line.Split('#')[0].Trim()).Where(line => line != "")) Book(c, line);
        (c.Player.Title, c.Player.Emblem, c.Player.HomeSkin) = (First(c, ItemType.Title), First(c, ItemType.Emblem), First(c, ItemType.HomeSkin));
        c.Player.StaminaSince = c.Now;
        if (c.Player.Stamina == 0) c.Player.Stamina = c.MaxStamina;
        c.Booked.Clear();
    }

    /// <summary>Either a word with its value, or a thing and how many of it.</summary>
    private static void Book(Call c, string line)
    {
        var at = line.IndexOf(' ');
        var (word, value) = at < 0 ? (line, "1") : (line[..at], line[at..].Trim());
        if (Words.TryGetValue(word, out var act)) act(c, value);
        else c.Give(Number(word), Number(value));
    }

    /// <summary>A deck of the tables, with its cards and looks.</summary>
    private static void AddDeck(Call c, long id)
    {
        var deck = Deck.Prepared(c.Master, c.Master.Get<DeckTable>()[id] ?? throw new InvalidDataException($"there is no deck {id}"));
        foreach (var cards in deck.Cards.Append(deck.First).GroupBy(card => card)) c.Give(cards.Key, Math.Max(cards.Count() - c.Owned(cards.Key), 0));
        foreach (var look in new[] { deck.Ground, deck.Sleeve, deck.Skin }) c.Give(look);
        c.Doc<Decks>().Add(deck);
    }

    private static long First(Call c, ItemType kind) => c.OwnedOf(kind).Select(thing => thing.Id).FirstOrDefault();

    private static long Number(string text) => long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new InvalidDataException($"'{text}' is no number");
}
