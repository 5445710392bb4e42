using Client.Scenes.Menus.Story;

namespace Client.Scenes.Adventure;

/// <summary>An interrupted story can be continued: its record outlives the program.</summary>
public sealed partial class ModelAdventure
{
    private const string Story = "StoryId", Half = "Progress", Deck = "DeckId", Skip = "IsFightSkip", Reward = "FirstClearRewardObjectId";

    public static bool HasInterruptedData => GameData.GetAdventureInterruptedData(Story, 0L) != 0;

    /// <summary>Records the current story.</summary>
    public static void SetInterruptedData()
    {
        var story = MainStoryData!;
        Write(story.StoryId, story.Progress, story.SelectDeckId, story.IsFightSkip);
        if (story.ModelFirstClearReward is { } reward) GameData.SetAdventureInterruptedData(Reward, reward.ObjectId);
    }

    public static void ResetInterruptedData()
    {
        Write(0, 0, 0, false);
        GameData.SetAdventureInterruptedData(Reward, 0L);
    }

    /// <summary>Makes the recorded story the current one.</summary>
    public static void SetStoryDataForInterruptedData()
    {
        SetStoryData(new(
            GameData.GetAdventureInterruptedData(Story, 0L), GameData.GetAdventureInterruptedData(Half, 0L), GameData.GetAdventureInterruptedData(Deck, 0L),
            GameData.GetAdventureInterruptedData(Skip, false), GameData.GetAdventureInterruptedData(Reward, 0L)));
        ModelStory.GetItemRecords.Clear();
    }

    private static void Write(long story, long half, long deck, bool skip)
    {
        GameData.SetAdventureInterruptedData(Story, story);
        GameData.SetAdventureInterruptedData(Half, half);
        GameData.SetAdventureInterruptedData(Deck, deck);
        GameData.SetAdventureInterruptedData(Skip, skip);
    }
}
