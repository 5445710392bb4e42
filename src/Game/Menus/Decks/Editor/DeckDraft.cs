using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>How a copy gets into a deck, or why it doesn't.</summary>
public enum DraftAnswer
{
    Added,
    /// <summary>The player owns no copy: the card is only planned.</summary>
    NotOwned,
    /// <summary>All owned copies are already in the deck: this one has to be crafted.</summary>
    NoneLeft,

    // Refused.
    FourOfAName,
    /// <summary>Special prints can't be planned.</summary>
    SpecialPrint,
    AlreadyLeads,
    NoSuchCard,
}

/// <summary>
/// A deck while it is being built, and what it can be built from. It knows rules and no widgets.
/// Whatever changes, three things stay true: a pool card's count is what the player owns minus what the deck holds, below 0 for borrowed copies;
/// a print has at most two entries, the owned one first; all copies of a name have the same trigger.
/// </summary>
public sealed partial class DeckDraft(IllustKit? illustKit = null)
{
    /// <summary>A card for each print that may be put in.</summary>
    public List<ModelCard> AllCardPool { get; } = [];
    /// <summary>In the deck's order, the lead unit first.</summary>
    public List<DeckCardRecord> DeckCards { get; private set; } = [];

    public DeckCardRecord? Lead => DeckCards.Find(entry => entry.Grade == 0);
    public long FsCardId => Lead?.Id ?? 0;
    /// <summary>One id for each copy but the lead unit's.</summary>
    public long[] CardId => EachCopy(entry => entry.Id);
    /// <summary>Parallel to <see cref="CardId"/>.</summary>
    public long[] Trigger => EachCopy(entry => entry.Trigger);

    public int DeckCardCount => Copies(_ => true);
    public int SentinelCountInDeck => Copies(entry => entry.IsSentinel);
    public int GetGradeDeckCardCount(int grade) => Copies(entry => entry.Grade == grade);
    public int GetCardCountFromDeckByName(long cardNameId) => Copies(entry => entry.CardNameId == cardNameId);
    public int GetCardCountFromDeck(long cardId) => Copies(entry => entry.Id == cardId);

    public ModelCard? GetCard(long cardId) => AllCardPool.Find(card => card.Id == cardId);

    /// <summary>What <see cref="AddCardToDeck"/> would return.</summary>
    public DraftAnswer Ask(long cardId)
    {
        if (GetCard(cardId) is not { } card) return DraftAnswer.NoSuchCard;
        if (card.Id == FsCardId) return DraftAnswer.AlreadyLeads;
        if (GetCardCountFromDeckByName(card.CardNameId) >= DeckRules.Copies) return DraftAnswer.FourOfAName;
        if (card.Count > 0) return DraftAnswer.Added;
        return card.IsSp ? DraftAnswer.SpecialPrint : card.Possess ? DraftAnswer.NoneLeft : DraftAnswer.NotOwned;
    }

    /// <summary>Adds a copy. A lead unit replaces the current one.</summary>
    public DraftAnswer AddCardToDeck(long cardId)
    {
        var answer = Ask(cardId);
        if (answer >= DraftAnswer.FourOfAName) return answer;
        if (GetCard(cardId)!.IsFs && Lead is { } lead) Set(lead.Id, 0);
        Set(cardId, GetCardCountFromDeck(cardId) + 1);
        return answer;
    }

    /// <summary>Removes a copy, a borrowed one first.</summary>
    public bool RemoveCardToDeck(long cardId)
    {
        var copies = GetCardCountFromDeck(cardId);
        if (copies > 0) Set(cardId, copies - 1);
        return copies > 0;
    }

    /// <summary>The player has crafted or dissolved copies. A copy that was dissolved out of the deck is removed from it.</summary>
    public void PossessionChanged(long cardId, bool dissolved)
    {
        if (GetCard(cardId) is not { } card) return;
        var copies = GetCardCountFromDeck(cardId);
        Set(cardId, dissolved && copies > card.PossessCount ? copies - 1 : copies);
    }

    public void SetTriggerForSameCardNameIdCard(long cardId, TriggerId trigger)
    {
        var name = GameData.UnitIdToCardNameId(cardId);
        foreach (var card in AllCardPool.Where(card => card.CardNameId == name)) card.SetTrigger(trigger);
        foreach (var entry in DeckCards.Where(entry => entry.CardNameId == name)) entry.SetTrigger((long)trigger);
    }

    private void Set(long cardId, int copies)
    {
        var card = GetCard(cardId)!;
        var owned = Math.Min(copies, card.PossessCount);
        card.SetCount(card.PossessCount - copies);
        Set(card, owned, hasCard: true);
        Set(card, copies - owned, hasCard: false);
    }

    private void Set(ModelCard card, int copies, bool hasCard)
    {
        var entry = DeckCards.Find(entry => entry.Id == card.Id && entry.HasCard == hasCard);
        if (entry != null && copies > 0) entry.ModelCard!.SetCount(copies);
        else if (entry != null) DeckCards.Remove(entry);
        else if (copies > 0) AddNewCardToDeck(new(new(card.Id, card.Trigger, copies, false, false), hasCard, illustKit));
    }

    private void AddNewCardToDeck(DeckCardRecord entry)
    {
        var entries = DeckCards.Append(entry).OrderByDescending(e => e.HasCard).ToDictionary(e => e.ModelCard!);
        DeckCards = [.. CardOrder.InDeck(entries.Keys).Select(card => entries[card])];
    }

    private int Copies(Func<DeckCardRecord, bool> wanted) => DeckCards.Where(wanted).Sum(entry => entry.Count);
    private long[] EachCopy(Func<DeckCardRecord, long> value) =>
        [.. DeckCards.Where(entry => entry.Grade > 0).SelectMany(entry => Enumerable.Repeat(value(entry), entry.Count))];
}
