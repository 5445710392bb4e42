using Client.DataModel;
using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

public sealed partial class TableRules
{
    private const int LastSubRank = 7;

    /// <summary>How many decks are allowed to fight.</summary>
    public int LegalDecks { get; private set; }

    private void Decks()
    {
        var items = All<DeckItemRecord>().ToLookup(i => i.GroupId);
        foreach (var deck in All<DeckRecord>())
        {
            // A deck with unknown cards has been reported already.
            if (compiler.Decks.FirstOrDefault(d => d.Id == deck.Id)?.Cards.Any(c => !compiler.Cards.ContainsKey(c.Card)) == true) continue;
            var cards = items[deck.GroupId].ToArray();
            var faults = DeckRules.Check(_data, deck.ClanId, [.. cards.Select(c => (c.UnitId, (TriggerId)c.TriggerId))]).ToArray();
            foreach (var fault in faults) Wrong(fault.Card < 0 ? deck : cards[fault.Card], fault.Text);
            if (faults.Length == 0) LegalDecks++;
        }

        if (_data.Get<DefaultDeckDataTable>()[1] == null) Missing("the first deck 1100 must be there, with 40 cards: new players get it as DefaultDeckData 1");
        for (var rank = 0; rank <= LastSubRank; rank++)
            if (All<CpuRankDataRecord>().All(r => r.SubRank != rank)) Missing($"CpuRankData needs an opponent for SubRank {rank}");
    }

    private void Fights()
    {
        foreach (var rule in All<FightRuleRecord>().Where(r => r.MaxDamages.Any(d => d > 8)))
            Wrong(rule, "nobody survives more than 8 damage: there is no room for it");
        if (_data.Get<FightTimeTable>()[0] == null) Missing("FightTime needs a row 0");
        if (All<FightBGRecord>().FirstOrDefault()?.Id != 600100001 || All<SleeveRecord>().FirstOrDefault()?.Id != 610100001)
            Missing("the first rows of FightBG and Sleeve are everybody's default: 600100001 and 610100001");
        var grades = All<CharacterFightDeckRecord>();
        Distinct(grades, g => $"{g.DeckId} with missions {string.Join('|', g.MissionId)}", "deck");
        foreach (var grade in grades.Where(g => g.NextGradeId != 0 && Circles(g))) Wrong(grade, $"the grades behind {grade.Id} lead back to it");
    }

    private bool Circles(CharacterFightDeckRecord from)
    {
        var seen = new HashSet<long>();
        for (var at = from; at != null && at.NextGradeId != 0; at = _data.Get<CharacterFightDeckTable>()[at.NextGradeId])
            if (!seen.Add(at.Id)) return true;
        return false;
    }
}
