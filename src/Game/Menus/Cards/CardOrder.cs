namespace Client.Scenes.Menus;

/// <summary>How cards are laid out. All prints of a card stand together, at the place of its lowest id.</summary>
public static class CardOrder
{
    /// <summary>Orders a deck's cards by grade, then clan.</summary>
    public static IEnumerable<ModelCard> InDeck(IEnumerable<ModelCard> cards) => Arrange(cards, card => (card.Grade, card.ClanId));

    /// <summary>Orders the cards that a deck can be built from by clan, then grade.</summary>
    public static IEnumerable<ModelCard> InPool(IEnumerable<ModelCard> cards) => Arrange(cards, card => (card.ClanId, card.Grade));

    /// <summary>What <paramref name="first"/> doesn't tell apart stands with the oldest, rarest and strongest in front.</summary>
    private static IEnumerable<ModelCard> Arrange<T>(IEnumerable<ModelCard> cards, Func<ModelCard, T> first) => cards
        .Where(card => card.Id > 0)
        .OrderBy(card => card.Id)
        .GroupBy(card => card.CardNameId)
        .OrderBy(name => first(name.First()))
        .ThenBy(name => name.Min(card => card.StartDate))
        .ThenByDescending(name => name.First().Rarity)
        .ThenByDescending(name => name.First().Power)
        .ThenBy(name => name.First().Phonetic, StringComparer.CurrentCulture)
        .SelectMany(name => name);
}
