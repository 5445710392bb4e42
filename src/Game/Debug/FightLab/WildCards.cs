using Client.DataModel.Tables;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>A card for each ability that stands in a case. Decks of them meet whatever cards can say, in an order that nobody has thought of.</summary>
public static class WildCards
{
    private static UnitRecord[]? _all;

    private static UnitRecord[] All => _all ??= [.. Abilities.Select(Card)];

    /// <summary>Without those that end a fight at once.</summary>
    private static IEnumerable<string> Abilities => AbilityCommand.OfCards().Select(of => of.Line.Split(" :: ")[1]).Where(ability => ability.Contains(':') && !ability.Contains("SpecialVictory")).Distinct();

    /// <summary>Named after what it does. In brackets, since a case finds cards by their names.</summary>
    private static UnitRecord Card(string ability, int index)
    {
        var card = LabAbilities.Card(GameData.UnitTable![LabCards.Id(1 + index % 3)]!, ability);
        card.Name = $"({ability})";
        return card;
    }

    /// <summary>Grades and triggers are those of the lab's deck.</summary>
    public static SettingData.DeckItem[] Deck(uint seed) => [.. LabCards.Deck.Select((item, i) =>
    {
        var alike = Array.FindAll(All, card => card.Grade == GameData.UnitTable![item.UnitId]!.Grade);
        return alike.Length == 0 ? item : new SettingData.DeckItem(alike[(seed * 7919 + i * 31) % alike.Length].Id, item.TriggerId);
    })];
}
