using Client.DataModel.Tables;
using Server.Common;
using Server.Utility;

namespace Client.DataModel;

/// <summary>Texts of quests, missions, episodes, fights and furniture, found by their ids.</summary>
public sealed partial class GameData
{
    public static string GetQuestCondition(QuestRecord questData) =>
        QuestConditionHelper.GetQuestLocalizedText(questData.DispStr, questData.Condition, questData.SubCondition, questData.Times);

    public static string GetQuestCondition(EventQuestRecord questData) =>
        QuestConditionHelper.GetQuestLocalizedText(questData.DispStr, questData.Condition, questData.SubCondition, questData.Times);

    public static string GetMissionCondition(long missionId) => GetLocalizedText($"CHARACTER_MISSION_{missionId}");
    public static string GetStoryMissionCondition(long missionId) => GetLocalizedText($"STORY_MISSION_{missionId}");

    /// <summary>A story's last digit is its part of the episode.</summary>
    public static long StoryIdToEpisodeId(long storyId) => storyId / 10;
    public static string GetEpisodeCaption(long storyId) => GetLocalizedText($"STORY_EPISODE_CAPTION_{storyId / 10:D7}");
    /// <summary>Parts are lettered: A is the first.</summary>
    public static string GetEpisodeSynopsis(long storyId, int partIndex) => GetLocalizedText($"ADVENTURE_SYNOPSIS_{storyId / 10:D7}{(char)('A' + partIndex)}");

    public static string GetTrainingCaption(long fightId) => GetLocalizedText($"TRAINING_NAME_{fightId:D3}");
    public static string GetTrainingDescription(long fightId) => GetLocalizedText($"TRAINING_DESC_{fightId:D3}");
    public static string GetChallengeCaption(long fightId) => GetLocalizedText($"CHALLENGE_NAME_{fightId:D7}");
    public static string GetChallengeDescription(long fightId) => GetLocalizedText($"CHALLENGE_DESC_{fightId:D7}");
    public static string GetFurnitureDescription(long furnitureId) => GetLocalizedText($"FURNITURE_TEXT_{furnitureId}");
    public static string GetFurnitureName(long furnitureId) => GetItemName(gv.ItemType.Furniture, furnitureId);
    public static string GetDifficulyLabelString(int difficulyId) => GetLocalizedText($"FIGHTRECEPTION_COMMON_DIFFICULTY_{difficulyId:D2}");
    public static string SeasonEventIdToDeckName(long seasonEventId) => GetLocalizedText($"SEASON_EVENT_DECK_NAME_{seasonEventId}");
    public static string SeasonEventIdToPlayerName(long seasonEventId) => GetLocalizedText($"SEASON_EVENT_PLAYER_NAME_{seasonEventId}");
    public static string SeasonEventStoryIdToStoryName(long storyId) => GetLocalizedText($"SEASON_EVENT_STORY_NAME_{storyId}");

    /// <summary>When dialogue may interrupt a story's fight; null while the table isn't loaded.</summary>
    public static List<StoryFightTalkRecord>? StoryIdToTalkEventTable(long storyId) =>
        InIdOrder(StoryFightTalkTable)?.Where(talk => talk.StoryId == storyId).ToList();
}
