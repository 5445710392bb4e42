using System.Globalization;
using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

public sealed partial class TableRules
{
    private void Crafts()
    {
        foreach (var clan in All<ClanDataRecord>())
        {
            if (!All<MaterialRecord>().Where(m => m.ClanId == clan.Id).Select(m => (int)m.Rarity).Order().SequenceEqual([2, 3, 4]))
                Wrong(clan, $"clan {clan.Id} needs materials of rarity 2, 3 and 4");
            for (var rarity = 1; rarity <= 4; rarity++)
            {
                if (!All<CraftRecord>().Where(c => c.ClanId == clan.Id && c.Rarity == rarity).Select(c => c.SpCard)
                    .SequenceEqual(clan.Id == DeckRules.AnyClan ? [] : [false, true]))
                    Wrong(clan, clan.Id == DeckRules.AnyClan
                        ? $"cards of clan {clan.Id} can't be crafted"
                        : $"crafting rarity {rarity} of clan {clan.Id} needs a normal row, then a special one");
                if (!All<MaterializeRecord>().Where(m => m.Clan == clan.Id && m.Rarity == rarity).Select(m => m.Sp).SequenceEqual([false, true]))
                    Wrong(clan, $"taking rarity {rarity} of clan {clan.Id} apart needs a normal row, then a special one");
            }
        }

        foreach (var craft in All<CraftRecord>().Where(c => c.Type.SkipWhile(t => t > 0).Any(t => t > 0)))
            Wrong(craft, "materials are filled from the first one on");
    }

    private void Ladders()
    {
        Exactly(All<RankRecord>(), r => r.Id, 0, 17, "Rank");
        foreach (var rank in All<RankRecord>().Where(r => r.Id != r.Rank || r.SubRank is < 0 or > 7))
            Wrong(rank, $"rank {rank.Id}: Rank must be its id, SubRank lie between 0 and 7");
        var seasons = All<SeasonRecord>();
        foreach (var (last, next) in seasons.Zip(seasons.Skip(1)))
            if (Date(last.EndDate).AddSeconds(1) != Date(next.StartDate)) Wrong(next, $"season {next.Id} must begin one second after {last.Id} ends");
        var stages = All<LegendStageRecord>();
        foreach (var stage in stages)
            if (stage.Stage < 1 || stage.MinPoint != stage.Stage * 100 || (stage.MaxPoint != stage.MinPoint + 99 && stage.Stage != stages.Max(s => s.Stage)))
                Wrong(stage, $"legend stage {stage.Stage} must have the points {stage.Stage * 100} to {stage.Stage * 100 + 99}");
        foreach (var reward in All<LegendRewardGroupRecord>().Where(r => All<LegendStageRecord>().All(s => s.Stage != r.EndStage)))
            Wrong(reward, $"there is no legend stage {reward.EndStage}");
        foreach (var group in All<ShpRewardGroupRecord>().GroupBy(r => r.ShpRewardGroupId))
            foreach (var (last, next) in group.Zip(group.Skip(1)).Where(p => p.First.Points >= p.Second.Points))
                Wrong(next, $"Points must rise: {next.Points} follows {last.Points}");
        foreach (var group in All<RankingRewardGroupRecord>().OrderBy(r => r.MaxRank).GroupBy(r => r.RankingRewardGroupId))
            foreach (var (last, next) in group.Zip(group.Skip(1))
                .Where(p => (p.First.MaxRank, p.First.MinRank) != (p.Second.MaxRank, p.Second.MinRank) && p.First.MinRank >= p.Second.MaxRank
                    || p.First.MaxRank > p.First.MinRank))
                Wrong(next, $"places {next.MaxRank} to {next.MinRank} overlap with {last.MaxRank} to {last.MinRank}");
        Run(All<FightersGradeRecord>(), g => g.Grade, 1, "fighter grades");
        foreach (var grade in All<FightersGradeRecord>())
        {
            // Everybody begins with the first grade: only the others need a quest.
            if (grade.Grade > 1 && grade.QuestId.All(q => q == 0)) Wrong(grade, $"fighter grade {grade.Grade} needs a quest");
            if (grade.ItemId <= 0 && All<ClanDataRecord>().All(c => c.ReleaseFG != grade.Grade))
                Wrong(grade, $"fighter grade {grade.Grade} gives nothing: it needs an item, or a clan with this ReleaseFG");
        }

        Run(All<RecoverStaminaGemRecord>(), r => r.ReceoverCount, 1, "refills");
        Run(All<RecoverCharacterFightLimitGemRecord>(), r => r.ReceoverCount, 1, "refills");
    }

    private static DateTime Date(string text) =>
        DateTime.TryParseExact(text, Json.DateForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : default;
}
