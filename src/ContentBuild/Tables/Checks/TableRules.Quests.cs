using Client.DataModel;
using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

public sealed partial class TableRules
{
    private const byte Fight = 1;

    private void Stories()
    {
        var episodes = All<MainStoryDataRecord>();
        Distinct(episodes, e => (e.Series, e.Chapter, e.Episode, e.Difficulity), "the episode");
        Distinct(episodes.Where(e => e.SquareType == Fight), e => string.Join('|', e.StoryMissionId), "the missions");
        foreach (var chapter in episodes.GroupBy(e => (e.Series, e.Chapter, e.Difficulity)))
        {
            Run(chapter, e => e.Episode, 1, $"episodes of chapter {chapter.Key.Chapter}");
            if (chapter.MaxBy(e => e.Episode) is { } last && last.ChapterLast == 0)
                Wrong(last, "the last episode of a chapter has ChapterLast above 0");
            if (All<MainStoryChapterDataRecord>().Count(c => c.Series == chapter.Key.Series && c.Chapter == chapter.Key.Chapter) != 1)
                Wrong(chapter.First(), $"chapter {chapter.Key.Chapter} needs one row in MainStoryChapterData");
        }

        foreach (var episode in episodes.Where(e => e.SquareType == Fight && e.DeckGroupId.All(d => d == 0)))
            Wrong(episode, "a fight needs a deck for the enemy: DeckGroupId");
        foreach (var group in All<MainStoryRewardGroupRecord>().GroupBy(r => r.RewordGroupId).Where(g => g.All(r => r.Type == (int)ItemType.HomeSkin)))
            Wrong(group.First(), "a reward needs something else than a home skin");
    }

    private void Quests()
    {
        foreach (var mission in All<MissionRecord>())
        {
            if (mission.Condition is not ((>= 1 and <= 11) or (>= 13 and <= 23) or (>= 301 and <= 303)))
                Wrong(mission, $"no fight checks the condition {mission.Condition}");
            if (_data.Get<TextTable>()[$"CHARACTER_MISSION_{mission.Id}"] == null && _data.Get<TextTable>()[$"STORY_MISSION_{mission.Id}"] == null)
                Wrong(mission, $"mission {mission.Id} has no text CHARACTER_MISSION_{mission.Id}");
        }

        foreach (var quest in All<QuestRecord>())
        {
            var jump = (QuestJumpId)(_data.Get<QuestConditionTable>()[quest.Condition]?.JumpId ?? 0);
            if (quest.Condition == 0) Wrong(quest, "a quest needs a condition");
            if (jump == QuestJumpId.FigthSelect && !Enum.IsDefined((FightType)quest.SubCondition[1]))
                Wrong(quest, "SubCondition[1] must be a fight type: its button leads there");
            if (jump == QuestJumpId.CharacterFightTop && quest.SubCondition[0] != 0 && _data.Get<CharacterTable>()[quest.SubCondition[0]] == null)
                Wrong(quest, $"there is no character {quest.SubCondition[0]}");
            if (quest.EndDate.Length == 0) Wrong(quest, "a quest needs an EndDate");
            if (_data.Get<EventQuestTable>()[quest.Id] != null) Wrong(quest, $"{quest.Id} is an event's quest already");
        }

        foreach (var condition in All<QuestConditionRecord>().Where(c => c.OpenScenesId == 0)) Wrong(condition, "OpenScenesId must name a screen");
    }
}
