namespace Client.Scenes.Menus;

/// <summary>Copies that a deck only plans, each with its crafting cost.</summary>
/// <param name="Craftable">One for each copy.</param>
/// <param name="Others">How many can't be crafted.</param>
public sealed record MissingCards(IReadOnlyList<(long CardId, CraftData Cost)> Craftable, int Others)
{
    public static MissingCards Of(DeckDraft draft, SpritePool? icons)
    {
        var borrowed = draft.DeckCards.Where(entry => !entry.HasCard).ToArray();
        var costs = MaterialHelper.Costs(borrowed.Select(entry => entry.ModelCard!), icons);
        (long CardId, CraftData Cost)[] craftable =
        [
            .. from entry in borrowed
               where entry.ModelCard!.IsCraftable
               let cost = Array.Find(costs, cost => cost.ClanId == entry.ClanId && cost.Rarity == entry.Rarity && !cost.IsSp)
               where cost != null
               from copy in Enumerable.Repeat((entry.Id, cost), entry.Count)
               select copy,
        ];
        return new(craftable, borrowed.Sum(entry => entry.Count) - craftable.Length);
    }
}
