namespace Sixfold.LocalServer;

/// <summary>
/// What invented players post on the deck board: one deck every three days, the last sixty of them. So the board is never empty and never old.
/// Each post depends on its number alone. Names and comments are in <c>content/texts/neighbours.txt</c>.
/// </summary>
internal sealed class InventedPosts(MasterData data, Neighbours neighbours)
{
    /// <summary>The first number of an invented post. Real players' posts have smaller ones.</summary>
    public const long FirstId = 1_000_000;
    private const int Shown = 60, DaysBetween = 3, FewestChanges = 3, MostChanges = 8, Patience = 200;

    private readonly Dictionary<long, Invented> _known = [];
    private readonly string[] _names = [.. Texts(data, "BOARD_NAME_")], _comments = [.. Texts(data, "BOARD_COMMENT_")];

    /// <summary>The posts that are shown, the newest first.</summary>
    public IEnumerable<Invented> At(DateTime now)
    {
        if (data.Get<DeckTable>().OfFighters.Length == 0 || neighbours.All.Count == 0) return [];
        var newest = (long)(now - DateTime.UnixEpoch).TotalDays / DaysBetween;
        return Enumerable.Range(0, Shown + 1).Select(back => Of(newest - back)).Where(one => one.Post.Date <= now).Take(Shown);
    }

    private Invented Of(long number)
    {
        if (_known.TryGetValue(number, out var known)) return known;
        var chance = Draws.Fixed(number);
        var author = neighbours.All[chance.Next(neighbours.All.Count)];
        var decks = data.Get<DeckTable>().OfFighters;
        var deck = Change(Deck.Prepared(data, decks[chance.Next(decks.Length)]), chance);
        if (_names.Length > 0) deck.Name = _names[chance.Next(_names.Length)];
        var post = new Post
        {
            Id = FirstId + number,
            Deck = deck,
            Comment = _comments.Length == 0 ? "" : _comments[chance.Next(_comments.Length)],
            Date = DateTime.UnixEpoch.AddDays(number * DaysBetween).AddMinutes(chance.Next(DaysBetween * 24 * 60)),
        };
        return _known[number] = new(author, post, chance.Next(3, 80));
    }

    /// <summary>Varies a prepared deck: some cards are swapped for others of its Fold, within the rules. A player who copies it can craft them all.</summary>
    private Deck Change(Deck deck, Random chance)
    {
        var units = data.Get<UnitTable>();
        var pool = units.Records.Where(unit => unit.Grade > 0 && !unit.IsSp && unit.IsShowList && (unit.ClanId == deck.Clan || unit.SubClanId == deck.Clan))
            .OrderBy(unit => unit.Id).ToArray();
        for (int left = chance.Next(FewestChanges, MostChanges + 1), tries = 0; left > 0 && tries < Patience; tries++)
        {
            var at = chance.Next(deck.Cards.Length);
            var others = Array.FindAll(pool, unit => unit.Grade == units[deck.Cards[at]]!.Grade && unit.Id != deck.Cards[at]);
            if (others.Length == 0) continue;
            var card = others[chance.Next(others.Length)].Id;
            // All copies of a card have the same trigger.
            var trigger = Array.IndexOf(deck.Cards, card) is var same && same >= 0 ? deck.Triggers[same] : deck.Triggers[at];
            var before = (Card: deck.Cards[at], Trigger: deck.Triggers[at]);
            (deck.Cards[at], deck.Triggers[at]) = (card, trigger);
            if (deck.MayFight(data)) left--;
            else (deck.Cards[at], deck.Triggers[at]) = before;
        }
        deck.Sort();
        return deck;
    }

    private static IEnumerable<string> Texts(MasterData data, string name) =>
        Enumerable.Range(1, 99).Select(number => data.Get<TextTable>()[$"{name}{number:D2}"]?.ja).TakeWhile(text => text != null)!;
}

/// <summary>An invented player's post.</summary>
/// <param name="Author">The player who posts.</param>
/// <param name="Post">The post.</param>
/// <param name="Fame">How many will like it in the end.</param>
internal sealed record Invented(Neighbour Author, Post Post, int Fame)
{
    private const double DaysOfFame = 20;

    public int Likes(DateTime now) => (int)(Fame * (1 - Math.Exp((Post.Date - now).TotalDays / DaysOfFame)));
}
