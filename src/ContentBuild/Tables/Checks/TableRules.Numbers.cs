using System.Text.RegularExpressions;
using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

public sealed partial class TableRules
{
    /// <summary>The quest condition whose number is a rank, not a count.</summary>
    private const int ReachRank = 21;

    /// <summary>A text that mentions a row's number must say the right one. Numbers that are the same everywhere come from TextNumbers.</summary>
    private void Numbers()
    {
        foreach (var tea in All<RecoverStaminaRecord>()) Tells(tea, $"ITEM_DESC_{tea.ItemId}", tea.RecoverStaminaAmount);
        foreach (var held in All<ClanEventRecord>()) Tells(held, $"ITEM_DESC_{held.TokenId}", held.GachaTokenConsumption);
        foreach (var ticket in All<PackTicketExchangeRecord>()) Tells(ticket, $"ITEM_DESC_{ticket.RequiredItemId}", ticket.RequiredCount);
        foreach (var cost in All<GachaCostRecord>().Where(cost => cost.DisplayDrawCount > 1)) Tells(cost, cost.ButtonTextId, cost.DisplayDrawCount);
        foreach (var gift in All<QuestItemRecord>())
            foreach (var quest in All<QuestRecord>().Where(quest => quest.QuestItemGroupId == gift.QuestItemGroupId))
            {
                Tells(quest, $"HOMECHARACTER_DETAIL_{gift.ItemId}", quest.Times);
                if (quest is { Times: > 1, Condition: not ReachRank })
                    Tells(quest, _data.Get<TitleNameTable>()[gift.ItemId]?.DescId ?? "", quest.Times);
            }

        foreach (var gift in All<MainStoryRewardGroupRecord>())
            foreach (var episode in All<MainStoryDataRecord>().Where(episode => episode.RewordGroupId == gift.RewordGroupId))
                Tells(episode, $"HOMECHARACTER_DETAIL_{gift.ItemId}", episode.Ride);
        foreach (var mission in All<MissionRecord>())
            foreach (var number in mission.SubCondition.Where(number => number > 1))
            {
                Tells(mission, $"CHARACTER_MISSION_{mission.Id}", number);
                Tells(mission, $"STORY_MISSION_{mission.Id}", number);
            }

        foreach (var rule in All<FightRuleRecord>())
            foreach (var lights in rule.MaxDamages.Zip(rule.InitialDamages, (most, lost) => most - lost).Where(lights => lights != FightRules.Lights))
                Tells(rule, $"STORY_EPISODE_RULE_FIGHT_RULE{rule.Id:D2}", lights);
        foreach (var stronger in All<FightPowerAdjustmentRecord>()) Tells(stronger, $"STORY_EPISODE_RULE_POWER_ADJUST{stronger.Id:D2}", stronger.Values[1]);

        void Tells(object row, string text, long number)
        {
            if (_data.Get<TextTable>()[text]?.ja is { } said && !Regex.IsMatch(said, $@"\b({number}|{TextNumbers.Spelled(number)})\b", RegexOptions.IgnoreCase))
                Wrong(row, $"{text} doesn't say {number}");
        }
    }
}
