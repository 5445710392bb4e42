namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>The board's stories. One that has opened since the list was last seen loses its lock before the player's eyes.</summary>
public sealed class LayerSeasonEventStory : LayerEventStory
{
    protected override string GetPicture(long storyId) => GameData.SeasonEventIdToStoryAssetBundleName(Model.EventId, storyId);

    protected override string GetLockCondition(Menus.StoryInfoRecord story) => story is not StoryInfoRecord own ? "" : own.ReleaseCondition switch
    {
        ReleaseStoryCondition.Card => GameData.GetLocalizedText("SEASON_EVENT_STORY_LOCK_CONDITION_CARD", own.SubCondition),
        ReleaseStoryCondition.Boss => GameData.GetLocalizedText("SEASON_EVENT_STORY_LOCK_CONDITION_BOSS"),
        ReleaseStoryCondition.Perfect => GameData.GetLocalizedText("SEASON_EVENT_STORY_LOCK_CONDITION_PERFECT"),
        _ => "",
    };

    protected override HashSet<int> TakeReleased(int[] open)
    {
        var last = GameData.GetLastSeasonEventStoryIndex();
        if (open.Length > 0 && open[^1] > last) GameData.SetLastSeasonEventStoryIndex(open[^1]);
        return [.. open.Where(story => story > last)];
    }
}
