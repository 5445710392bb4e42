namespace Client.Scenes.Menus;

/// <summary>
/// Completes a deck from the player's cards. Names that are already in it come first, then those of which the player has the most copies.
/// If the player's cards can make a legal deck, the result is one.
/// </summary>
public static class DeckFiller
{
    /// <summary>The steps of filling, in order.</summary>
    public static readonly Action<DeckDraft>[] Steps = [AutoOrganizeSentinel, AutoOrganizeAdd, AutoOrganizeFs, AutoOrganizeRemove, TriggerSharer.Share];

    private static readonly int[] Grades = [.. Enumerable.Range(1, MenuDefines.MaxGrade)];

    public static void Fill(DeckDraft deck)
    {
        foreach (var step in Steps) step(deck);
    }

    /// <summary>Removes whatever the player doesn't own, except the lead unit: that one stays until an owned print of it is found.</summary>
    private static void AutoOrganizeSentinel(DeckDraft deck)
    {
        foreach (var entry in deck.DeckCards.Where(entry => !entry.HasCard && entry.Grade > 0).ToArray()) Remove(deck, entry.Id, entry.Count);
        var owned = GetListDivideByCardNameId(deck, card => card.IsSentinel);
        Take(deck, owned, deck.DeckCards.Where(entry => entry.IsSentinel));
        while (deck.SentinelCountInDeck > DeckRules.Sentinels)
        {
            var worst = deck.DeckCards.Where(entry => entry.IsSentinel)
                .OrderBy(entry => entry.Count).ThenBy(entry => entry.Rarity).ThenBy(entry => entry.ModelCard!.Power).ThenBy(entry => entry.Id).First();
            deck.RemoveCardToDeck(worst.Id);
        }
    }

    private static void AutoOrganizeAdd(DeckDraft deck)
    {
        foreach (var grade in Grades) Add(deck, grade);
    }

    private static void Add(DeckDraft deck, int grade)
    {
        var own = GetListDivideByCardNameId(deck, card => card.Grade == grade && card.ClanId != DeckRules.AnyClan);
        Take(deck, own, deck.DeckCards.Where(entry => entry.Grade == grade));
        Take(deck, deck.AllCardPool.Where(card => card.Possess && card.Grade == grade && card.ClanId == DeckRules.AnyClan));
    }

    /// <summary>An owned lead unit stays; a borrowed one is replaced by an owned print of it, or otherwise by the best one.</summary>
    private static void AutoOrganizeFs(DeckDraft deck)
    {
        if (deck.Lead is { HasCard: true }) return;
        var owned = deck.AllCardPool.Where(card => card.Possess && card.IsFs).ToArray();
        var best = owned.FirstOrDefault(card => card.CardNameId == deck.Lead?.CardNameId)
            ?? owned.GroupBy(card => card.CardNameId)
                .Select(name => name.First())
                .OrderByDescending(card => card.Rarity)
                .ThenByDescending(card => card.Power)
                .ThenBy(card => card.CardNameId).FirstOrDefault();
        if (best != null) deck.AddCardToDeck(best.Id);
    }

    private static void AutoOrganizeRemove(DeckDraft deck)
    {
        foreach (var grade in Grades) Trim(deck, grade);
        MakeRoomForSentinels(deck);
    }

    /// <summary>Names of the lowest rarity lose their copies first.</summary>
    private static void Trim(DeckDraft deck, int grade)
    {
        while (deck.GetGradeDeckCardCount(grade) > DeckRules.OfEachGrade)
        {
            var names = deck.DeckCards.Where(entry => entry.Grade == grade).GroupBy(entry => entry.CardNameId)
                .Select(name => name.OrderBy(entry => entry.Count).ToArray());
            deck.RemoveCardToDeck(names.OrderBy(name => name[0].Rarity).ThenBy(name => name.Sum(entry => entry.Count)).First()[0].Id);
        }
    }

    /// <summary>If only sentinels could complete a grade, it gets them from a grade that has other cards left.</summary>
    private static void MakeRoomForSentinels(DeckDraft deck)
    {
        foreach (var grade in Grades)
        {
            while (deck.GetGradeDeckCardCount(grade) < DeckRules.OfEachGrade)
            {
                var wanted = Free(deck, grade, sentinel: true);
                var given = deck.DeckCards.Find(entry => entry.IsSentinel && entry.Grade != grade && Free(deck, entry.Grade, sentinel: false) != null);
                if (wanted == null || given == null) break;
                var other = Free(deck, given.Grade, sentinel: false)!;
                deck.RemoveCardToDeck(given.Id);
                deck.AddCardToDeck(other.Id);
                deck.AddCardToDeck(wanted.Id);
            }
        }
    }

    private static ModelCard? Free(DeckDraft deck, int grade, bool sentinel) =>
        deck.AllCardPool.Find(card => card.Grade == grade && card.IsSentinel == sentinel
            && card.Count > 0 && deck.GetCardCountFromDeckByName(card.CardNameId) < DeckRules.Copies);

    /// <summary>First the names that the deck already has, then the others.</summary>
    private static void Take(DeckDraft deck, IReadOnlyList<ModelCard> cards, IEnumerable<DeckCardRecord> known)
    {
        var names = known.Select(entry => entry.CardNameId).ToHashSet();
        Take(deck, cards.Where(card => names.Contains(card.CardNameId)));
        Take(deck, cards);
    }

    /// <summary>Takes as many copies of each card as the player owns and the rules allow.</summary>
    private static void Take(DeckDraft deck, IEnumerable<ModelCard> cards)
    {
        foreach (var card in cards)
            while (card.Count > 0 && deck.GetGradeDeckCardCount(card.Grade) < DeckRules.OfEachGrade
                && (!card.IsSentinel || deck.SentinelCountInDeck < DeckRules.Sentinels) && deck.AddCardToDeck(card.Id) == DraftAnswer.Added) { }
    }

    /// <summary>The owned cards by name: those with the most copies first, then the rarest, the strongest, the oldest.</summary>
    private static ModelCard[] GetListDivideByCardNameId(DeckDraft deck, Func<ModelCard, bool> wanted) =>
    [
        .. deck.AllCardPool.Where(card => card.Possess && wanted(card))
            .GroupBy(card => card.CardNameId, (_, prints) => prints.OrderByDescending(card => card.Id).ToArray())
            .OrderByDescending(name => Math.Min(name.Sum(card => card.PossessCount), MenuDefines.MaxHasCard))
            .ThenByDescending(name => name[0].Rarity).ThenByDescending(name => name[0].Power).ThenBy(name => name[0].Id)
            .SelectMany(name => name),
    ];

    private static void Remove(DeckDraft deck, long cardId, int copies)
    {
        for (var i = 0; i < copies; i++) deck.RemoveCardToDeck(cardId);
    }
}
