namespace Client.Scenes.Menus.ClanEvent;

/// <summary>The fighter's stories. Each opens together with a grade of the fighter's fights.</summary>
public sealed class LayerClanEventStory : LayerEventStory
{
    protected override string GetPicture(long storyId) => GameData.ClanEventIdToStoryAssetBundleName(Model.EventId, storyId);
    protected override string GetLockCondition(StoryInfoRecord story) =>
        GameData.GetLocalizedText("CLAN_EVENT_STORY_UNLOCK", GameData.GetDifficulyLabelString(StoryLevelToDifficulty(story.StoryLevel)));

    private static int StoryLevelToDifficulty(int storyLevel) =>
        GameData.ClanEventFightDeckTable?.Records.Find(fight => fight.StoryLevel == storyLevel)?.Difficulty ?? 1;
}
