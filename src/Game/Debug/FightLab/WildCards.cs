using Client.DataModel.Tables;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>
/// Cards that were never printed: one for each ability that occurs in a case, or for some hundred put together at random.
/// Decks of them combine everything that cards can say, in an order that nobody has thought of.
/// </summary>
public static class WildCards
{
    private const int Random = 400;

    private static readonly Dictionary<string, UnitRecord[]> Kinds = [];

    private static readonly Dictionary<string, Func<IEnumerable<string>>> Abilities = new()
    {
        ["wild"] = () => OfCases,
        ["random"] = () => Enumerable.Range(1, Random).Select(new RandomAbilities(LabAbilities.Words).Make),
    };

    /// <summary>The abilities of all cases, without those that end a fight at once.</summary>
    private static IEnumerable<string> OfCases =>
        AbilityCommand.OfCards().Select(of => of.Line.Split(" :: ")[1])
            .Where(ability => ability.Contains(':') && !ability.Contains("SpecialVictory")).Distinct();

    /// <summary>A card is named after what it does, in brackets, because cases find cards by their names.</summary>
    private static UnitRecord Card(string ability, int index)
    {
        var card = LabAbilities.Card(GameData.UnitTable![LabCards.Id(1 + index % 3)]!, ability);
        card.Name = $"({ability})";
        return card;
    }

    public static bool Has(string kind) => Abilities.ContainsKey(kind);

    /// <summary>Grades and triggers are the same as in the lab's deck.</summary>
    public static SettingData.DeckItem[] Deck(string kind, uint seed) => [.. LabCards.Deck.Select((item, i) =>
    {
        if (!Kinds.TryGetValue(kind, out var all)) Kinds[kind] = all = [.. Abilities[kind]().Select(Card)];
        var alike = Array.FindAll(all, card => card.Grade == GameData.UnitTable![item.UnitId]!.Grade);
        return alike.Length == 0 ? item : new SettingData.DeckItem(alike[(seed * 7919 + i * 31) % alike.Length].Id, item.TriggerId);
    })];
}
