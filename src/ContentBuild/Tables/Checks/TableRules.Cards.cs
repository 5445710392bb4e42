using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

public sealed partial class TableRules
{
    /// <summary>Keywords whose explanation has placeholders.</summary>
    private static readonly long[] Formatted = [13, 14];

    private void Cards()
    {
        var cards = All<UnitRecord>();
        foreach (var special in cards.Where(c => c.IsSp && _data.Get<UnitTable>()[c.Id / 10 * 10 + 1] == null))
            Wrong(special, $"the special print {special.Id} needs its regular one");
        foreach (var group in cards.GroupBy(c => c.AbilityGroupId))
        {
            var first = group.First();
            foreach (var print in group)
                if ((print.Grade, print.Power, print.ClanId) != (first.Grade, first.Power, first.ClanId) || !print.AbilityIds.SequenceEqual(first.AbilityIds))
                    Wrong(print, $"{print.Name}: all prints of a card share grade, power, clan and abilities");
        }

        // Triggers are found by name, abilities by group.
        foreach (var name in cards.Where(c => c.Grade == 3).GroupBy(c => c.CardNameId).Where(n => n.Select(c => c.AbilityGroupId).Distinct().Count() > 1))
            Wrong(name.Last(), $"{name.Last().Name}: a name of grade 3 has one skill only");
        foreach (var card in cards.Where(c => c.RaceIds[0] == 0)) Wrong(card, $"{card.Name} needs a race");
        var groups = cards.Select(c => c.AbilityGroupId).ToHashSet();
        foreach (var ability in All<AbilityRecord>().Where(a => !groups.Contains(a.Id / 100))) Wrong(ability, $"ability {ability.Id} belongs to no card");
        foreach (var grade in All<GradeRecord>().Where(g => g.Id is < 0 or > 3)) Wrong(grade, "grades go from 0 to 3");
        Exactly(All<GradeRecord>(), g => g.Id, 0, 3, "Grade");
        if (_data.Get<TriggerConditionTable>()[0] is not { Type: 0 } || _data.Get<AbilityEffectTable>()[0] is not { ExecutionType: 0 })
            Missing("the pieces of abilities need an empty row 0");
        foreach (var outside in All<OutsideCardGroupRecord>().Where(o => _data.Get<UnitTable>()[o.UnitSkilId * 1000 + 11] == null))
            Wrong(outside, $"there is no card {outside.UnitSkilId}");
    }

    private void CardTexts()
    {
        foreach (var card in All<UnitRecord>())
        {
            if (_data.Get<UnitTextTable>()[card.Id] is not { } text) Wrong(card, $"{card.Id} has no UnitText");
            else if (text.Name != _data.Get<TextTable>()[card.NameId]?.ja)
                Wrong(card, $"{card.Id} is called '{text.Name}' in one place and '{_data.Get<TextTable>()[card.NameId]?.ja}' in another");
            foreach (var ability in card.AbilityIds.Where(a => a != 0 && _data.Get<AbilityTextTable>()[a] == null))
                Wrong(card, $"ability {ability} has no text");
        }

        foreach (var keyword in All<KeywordDefinitionRecord>().Where(k => k.Text.Contains('{') && !Formatted.Contains(k.Id)))
            Wrong(keyword, "only the keywords 13 and 14 have places like {0}");
    }
}
