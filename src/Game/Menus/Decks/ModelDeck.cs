using Client.DataModel.Tables;
using Client.Scenes.Menus.SeasonEvent;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>
/// A deck as menus show and change it. Its cards are entries, one for all copies of a print; they are sorted, with the lead unit first.
/// When stored and sent, a deck has one id and one trigger for each copy, and the lead unit separately.
/// </summary>
public sealed partial class ModelDeck
{
    private long _lead;

    public ModelDeck() { }

    public ModelDeck(long deckId, string deckName, long fightBgId, long sleeveId, long skinId, long clanId, long fsCardId, long[]? cardId, long[]? trigger) =>
        Setup(deckId, deckName, fightBgId, sleeveId, skinId, clanId, fsCardId, cardId, trigger);

    /// <summary>A new deck, named after its clan.</summary>
    public ModelDeck(long clanId)
    {
        var (sleeve, skin) = (SupplyHelper.GetDefaultSleeveId(clanId), SupplyHelper.GetDefaultSkinId(clanId));
        Setup(0, GameData.ClanIdToClanName(clanId), MenuDefines.DefaultFightBgId, sleeve, skin, clanId, 0, null, null);
    }

    public ModelDeck(ModelDeck source) =>
        Setup(source.DeckId, source.DeckName, source.FightBgId, source.SleeveId, source.SkinId, source.ClanId, source.FsCardId, source.CardId, source.Trigger);

    public ModelDeck(gv.UserDeck deck) => Setup(deck);
    public ModelDeck(DeckRow deck) => Setup(deck);
    public ModelDeck(gv.Recipe recipe) => Setup(recipe);
    public ModelDeck(ModelRecipe recipe) => Setup(recipe);
    public ModelDeck(DeckRecord deck) => Setup(deck);

    /// <summary>The deck of a season event.</summary>
    public ModelDeck(string deckName, List<DeckInfoRecord> cards)
    {
        var lead = cards.Find(card => IsLead(card.UnitId));
        var rest = cards.Where(card => card != lead).ToArray();
        var (id, clan) = (lead?.UnitId ?? 0, GameData.UnitTable?[lead?.UnitId ?? 0]?.ClanId ?? 0);
        Setup(0, deckName, 0, 0, 0, clan, id, [.. rest.Select(card => card.UnitId)], [.. rest.Select(card => (long)card.Trigger)]);
    }

    /// <summary>0 for a deck that isn't stored.</summary>
    public long DeckId { get; private set; }
    public string DeckName { get; private set; } = "";
    public long FightBgId { get; private set; } = MenuDefines.DefaultFightBgId;
    public long SleeveId { get; private set; } = MenuDefines.DefaultSleeveId;
    public long SkinId { get; private set; }
    public long ClanId { get; private set; } = MenuDefines.DefaultClanId;
    public List<ModelCard> Cards { get; } = [];
    public int DeckCardCount { get; private set; }

    /// <summary>The lead unit that a fight starts with. One that the tables no longer know keeps its place.</summary>
    public ModelCard? FsCard => Cards.Find(card => card.IsFs) ?? Cards.Find(card => card.Id == _lead);
    public long FsCardId => FsCard?.Id ?? 0;
    /// <summary>The rarest card, by which people recognise the deck.</summary>
    public ModelCard? Best => Cards.Where(card => card.Record != null).MaxBy(card => (card.Record!.Rarity, card.Record.Grade));
    /// <summary>One id for each copy except the lead unit's; copies are next to each other.</summary>
    public long[] CardId => EachCopy(card => card.Id);
    /// <summary>Parallel to <see cref="CardId"/>.</summary>
    public long[] Trigger => EachCopy(card => card.Trigger);

    public void Setup(gv.UserDeck deck) =>
        Setup(deck.DeckId, deck.DeckName, deck.FightBGId, deck.SleeveId, deck.FightSkinId, deck.ClanId, deck.FsCardId, [.. deck.CardId], [.. deck.Trigger]);
    public void Setup(DeckRow deck) =>
        Setup(deck.DeckId, deck.DeckName, deck.FightBGId, deck.SleeveId, deck.FightSkinId, deck.ClanId, deck.FsCardId, deck.CardId, deck.Trigger);
    public void Setup(gv.Recipe recipe) =>
        Setup(recipe.RecipeId, recipe.DeckName, 0, 0, 0, recipe.ClanId, recipe.FsCardId, [.. recipe.CardId], [.. recipe.Trigger]);
    public void Setup(ModelRecipe recipe) => Setup(recipe.RecipeId, recipe.DeckName, 0, 0, 0, recipe.ClanId, recipe.FsCardId, recipe.CardId, recipe.Trigger);

    /// <summary>A prepared deck, whose rows hold the lead unit among the others.</summary>
    public void Setup(DeckRecord deck)
    {
        var rows = GameData.DeckItemTable?.Records.Where(row => row.GroupId == deck.GroupId).OrderBy(row => row.Id).ToList() ?? [];
        var lead = rows.Find(row => IsLead(row.UnitId));
        var rest = rows.Where(row => row != lead).OrderBy(row => row.UnitId).ToArray();
        long[] cards = [.. rest.Select(row => row.UnitId)], triggers = [.. rest.Select(row => (long)row.TriggerId)];
        Setup(deck.Id, deck.NameId, deck.MatId, deck.SleeveId, deck.SkinId, deck.ClanId, lead?.UnitId ?? 0, cards, triggers);
    }

    /// <summary>For ids below 1 the deck wears the defaults.</summary>
    public void Setup(long deckId, string deckName, long fightBgId, long sleeveId, long skinId, long clanId, long fsCardId, long[]? cardId, long[]? trigger)
    {
        (DeckId, DeckName) = (deckId, deckName);
        SetClanId(clanId);
        SetFightBgId(fightBgId);
        SetSleeveId(sleeveId);
        SetSkinId(skinId);
        SetFsCard(fsCardId);
        SetCard(cardId, trigger);
        DeckCardCount = GetDeckCardCount();
    }

    public void SetDeckId(long id) => DeckId = id;
    public void SetDeckName(string name) => DeckName = name;
    public void SetClanId(long id) => ClanId = id > 0 ? id : GameData.ClanDataTable?.Records.FirstOrDefault()?.Id ?? 0;
    public void SetFightBgId(long id) => FightBgId = id > 0 ? id : SupplyHelper.GetDefaultFightBgId();
    public void SetSleeveId(long id) => SleeveId = id > 0 ? id : SupplyHelper.GetDefaultSleeveId();
    public void SetSkinId(long id) => SkinId = id > 0 ? id : SupplyHelper.GetDefaultSkinId(ClanId);

    /// <summary>0 removes the lead unit.</summary>
    public void SetFsCard(long cardId)
    {
        var lead = FsCard;
        _lead = cardId;
        if (lead != null && cardId > 0) lead.Setup(cardId, 0, 1, false, false);
        else if (lead != null) Cards.Remove(lead);
        else if (cardId > 0) Arrange([.. Cards, new(cardId, 0, 1, false, false)]);
    }

    /// <summary>
    /// Replaces all cards except the lead unit. Equal ids next to each other become one entry, with the trigger of the last copy;
    /// the first id below 1 ends the list. If either argument is null, nothing changes.
    /// </summary>
    public void SetCard(long[]? cardId, long[]? trigger)
    {
        if (cardId == null || trigger == null) return;
        var lead = FsCard;
        List<ModelCard> cards = [];
        foreach (var (i, id) in cardId.TakeWhile(id => id > 0).Index())
        {
            if (cards.LastOrDefault() is { } last && last.Id == id) last.Increment();
            else cards.Add(new(id, 0, 1, false, false));
            cards[^1].SetTrigger(trigger.ElementAtOrDefault(i));
        }

        Arrange(lead == null ? cards : cards.Append(lead));
    }

    public int GetDeckCardCount() => Cards.Sum(card => card.Count);

    /// <summary>Removes all cards, and clears the entries for everything that still holds them.</summary>
    public void ResetCard()
    {
        foreach (var card in Cards) card.Reset();
        Cards.Clear();
    }

    public void Reset()
    {
        (DeckId, DeckName, FightBgId, SleeveId, SkinId, ClanId) = (0, "", 0, 0, 0, 0);
        ResetCard();
    }

    private static bool IsLead(long unitId) => GameData.UnitTable?[unitId] is { Grade: 0 };

    private long[] EachCopy(Func<ModelCard, long> value) =>
        [.. Cards.Where(card => !card.IsFs && card != FsCard).SelectMany(card => Enumerable.Repeat(value(card), card.Count))];

    private void Arrange(IEnumerable<ModelCard> cards)
    {
        var sorted = CardOrder.InDeck(cards).ToArray();
        Cards.Clear();
        Cards.AddRange(sorted);
    }
}
