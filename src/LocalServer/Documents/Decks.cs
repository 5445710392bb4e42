namespace Sixfold.LocalServer;

/// <summary>The player's decks.</summary>
internal sealed class Decks
{
    /// <summary>The highest id used so far: none is used twice.</summary>
    public long Last { get; set; }
    /// <summary>How often the player has saved a deck.</summary>
    public int Saves { get; set; }
    public List<Deck> All { get; set; } = [];
    /// <summary>The clans whose first deck was given, even if the player has deleted it.</summary>
    public HashSet<long> Brought { get; set; } = [];

    public Deck Add(Deck deck)
    {
        deck.Id = ++Last;
        All.Add(deck);
        return deck;
    }
}

/// <summary>A deck: the starting card, and the others copy by copy with their triggers.</summary>
internal sealed class Deck
{
    public long Id { get; set; }
    public string Name { get; set; } = "";
    public long Ground { get; set; }
    public long Sleeve { get; set; }
    public long Skin { get; set; }
    public long Clan { get; set; }
    public long First { get; set; }
    public long[] Cards { get; set; } = [];
    public long[] Triggers { get; set; } = [];

    /// <summary>A deck from the tables.</summary>
    public static Deck Prepared(MasterData data, DeckRecord record)
    {
        var deck = new Deck
        {
            Name = data.Get<TextTable>()[record.NameId]?.ja ?? "",
            Ground = record.MatId,
            Sleeve = record.SleeveId,
            Skin = record.SkinId,
            Clan = record.ClanId,
        };
        deck.Fill([.. data.Get<DeckItemTable>().Records.Where(card => card.GroupId == record.GroupId)
            .OrderBy(card => card.Id)
            .Select(card => (card.UnitId, (TriggerId)card.TriggerId))]);
        return deck;
    }

    /// <summary>Fills the deck; the first card is the starting one.</summary>
    public void Fill((long Card, TriggerId Trigger)[] cards) =>
        (First, Cards, Triggers) = (cards[0].Card, [.. cards.Skip(1).Select(card => card.Card)], [.. cards.Skip(1).Select(card => (long)card.Trigger)]);

    /// <summary>Whether the deck follows all rules. It doesn't matter whether the player owns the cards.</summary>
    public bool MayFight(MasterData data) =>
        Cards.Append(First).All(card => data.Get<UnitTable>()[card] != null)
        && !DeckRules.Check(data, Clan, [(First, TriggerId.None), .. Cards.Zip(Triggers, (card, trigger) => (card, (TriggerId)trigger))]).Any();

    public static Deck Of(DeckRow row) => new()
    {
        Id = row.DeckId,
        Name = row.DeckName,
        Ground = row.FightBGId,
        Sleeve = row.SleeveId,
        Skin = row.FightSkinId,
        Clan = row.ClanId,
        First = row.FsCardId,
        Cards = row.CardId,
        Triggers = row.Trigger,
    };

    public Deck Copy() => (Deck)MemberwiseClone();

    /// <summary>Puts copies side by side, as screens expect them.</summary>
    public void Sort()
    {
        var cards = Cards.Zip(Triggers).GroupBy(card => card.First).SelectMany(copies => copies).ToArray();
        (Cards, Triggers) = ([.. cards.Select(card => card.First)], [.. cards.Select(card => card.Second)]);
    }

    public T Row<T>() where T : DeckRow, new() => new DeckRow
    {
        DeckId = Id,
        DeckName = Name,
        FightBGId = Ground,
        SleeveId = Sleeve,
        FightSkinId = Skin,
        ClanId = Clan,
        FsCardId = First,
        CardId = Cards,
        Trigger = Triggers,
    }.As<T>();
}
