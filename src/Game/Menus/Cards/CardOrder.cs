namespace Client.Scenes.Menus;

/// <summary>The order of cards. All prints of a card stay together, at the place of its lowest id.</summary>
public static class CardOrder
{
    /// <summary>Orders a deck's cards by grade, then clan.</summary>
    public static IEnumerable<ModelCard> InDeck(IEnumerable<ModelCard> cards) => Arrange(cards, card => card.Grade, card => card.ClanId);

    /// <summary>Orders the cards that a deck can be built from by clan, then grade.</summary>
    public static IEnumerable<ModelCard> InPool(IEnumerable<ModelCard> cards) => Arrange(cards, card => card.ClanId, card => card.Grade);

    /// <summary>Where <paramref name="first"/> and <paramref name="second"/> are equal, the oldest, rarest and strongest come first.</summary>
    private static IEnumerable<ModelCard> Arrange(IEnumerable<ModelCard> cards, Func<ModelCard, long> first, Func<ModelCard, long> second) => cards
        .Where(card => card.Id > 0)
        .OrderBy(card => card.Id)
        .GroupBy(card => card.CardNameId)
        .OrderBy(name => first(name.First()))
        .ThenBy(name => second(name.First()))
        .ThenBy(name => name.Min(card => card.StartDate))
        .ThenByDescending(name => name.First().Rarity)
        .ThenByDescending(name => name.First().Power)
        .ThenBy(name => name.First().Phonetic, StringComparer.CurrentCulture)
        .SelectMany(name => name);
}
