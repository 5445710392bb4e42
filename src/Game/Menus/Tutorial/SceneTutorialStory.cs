using Client.Scenes.Adventure;
using Client.Scenes.Menus.Story;

namespace Client.Scenes.Menus;

/// <summary>The three episodes with which every player begins, up to where the player has got.</summary>
public sealed class ModelTutorialStory : ModelMenuBase
{
    private const int Normal = 1;

    public ChapterRecord TutorialChapterRecord => field ??= new(1, 0);
    public MainStoryData AdventureData { get; } = new() { Chapter = 0 };
    /// <summary>The episode that has just been reported as finished, and what it opened.</summary>
    public long StoryIdClearedJustBefore { get; set; }
    public long[] StoryIdsOpenedJustBefore { get; set; } = [];

    public void SetEpisodeRecord(EpisodeRecord record) => TutorialChapterRecord.AddEpisodeRecord(record);
    public EpisodeRecord? GetEpisodeRecord(int episode) => TutorialChapterRecord.GetEpisodeRecord(Normal, episode);
    public EpisodeRecord? GetEpisodeRecord(long storyId) => GameData.MainStoryDataTable?[storyId] is { } story ? GetEpisodeRecord(story.Episode) : null;
    public EpisodeRecord? GetCurrentEpisodeRecord() => TutorialChapterRecord.GetEpisodeRecord(AdventureData.Difficulity, AdventureData.Episode);
}

public sealed class SceneTutorialStory : SceneMenuBase
{
    protected override StateStackResult StateIdle(StateStack s)
    {
        LayerTutorialStoryTop.Open(s, this);
        return StateStackResult.Yield;
    }
}
