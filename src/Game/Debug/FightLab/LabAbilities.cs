using Client.DataModel.Tables;
using Client.Scenes.Fight.AI;

namespace Sixfold.Game.FightLab;

/// <summary>
/// Cards with abilities in the syntax of the card files, each on one line: <c>auto field: when Attacks | OneSelf; do OneSelf -> AddPower Battle 3000</c>.
/// Several, such as one that grants another, are separated by <c>&amp;</c>. The game's content must be loaded.
/// </summary>
public static class LabAbilities
{
    private static AbilityWords? _words;
    private static long _latest = 9_950_000_001;

    internal static AbilityWords Words => _words ??= new(File.ReadAllText(Path.Combine(Home.Sources, "kinds.csv")), new(
        GameData.RaceTable!.Records
            .DistinctBy(race => race.ja)
            .ToDictionary(race => GameData.GetLocalizedText(race.ja), race => (int)race.Id, StringComparer.OrdinalIgnoreCase),
        GameData.NameGroupTable!.Records
            .DistinctBy(group => group.Ja)
            .ToDictionary(group => group.Ja, group => (int)group.Id, StringComparer.OrdinalIgnoreCase),
        GameData.UnitTable!.Records
            .DistinctBy(card => card.Name)
            .ToDictionary(card => card.Name, card => (int)card.CardNameId, StringComparer.OrdinalIgnoreCase)));

    /// <summary>A copy of a card with these abilities. Throws where a word is wrong.</summary>
    public static UnitRecord Card(UnitRecord like, string abilities)
    {
        var card = new UnitRecord
        {
            Id = _latest += 10_000,
            Grade = like.Grade,
            Power = like.Power,
            IsSentinel = like.IsSentinel,
            Name = like.Name,
            Rarity = like.Rarity,
            ClanId = like.ClanId,
            RaceIds = like.RaceIds,
        };
        var reader = new AbilityReader(Words, (_, fault) => throw new FormatException(fault.Message));
        var printed = new List<long>();
        foreach (var text in abilities.Split(" & ", StringSplitOptions.RemoveEmptyEntries))
        {
            var source = AbilitySource.OfLine(text);
            var ability = reader.Read(source);
            if (ability.Number == 0) ability.Number = printed.Count + 1;
            var id = card.AbilityGroupId * 100 + ability.Number;
            if (ability.Number < 10) printed.Add(id);
            Add([.. AbilityRows.Write(ability, id)]);
            if (LabMinds.OfAbilities.Of(source) is { Length: > 0 } mind) AIManager.Texts[GameData.AbilityIdToAbilityAIAssetName(id)] = mind;
        }

        card.AbilityIds = [.. printed];
        GameData.UnitTable!.Append([card]);
        return card;
    }

    private static void Add(object[] rows)
    {
        GameData.AbilityTable!.Append(rows.OfType<AbilityRecord>());
        GameData.TriggerConditionTable!.Append(rows.OfType<TriggerConditionRecord>());
        GameData.InvokeConditionTable!.Append(rows.OfType<InvokeConditionRecord>());
        GameData.InvokeCostTable!.Append(rows.OfType<InvokeCostRecord>());
        GameData.AbilityEffectTable!.Append(rows.OfType<AbilityEffectRecord>());
    }
}
