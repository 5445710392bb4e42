using Client.DataModel;

namespace Client.Scenes.Adventure;

/// <summary>A story that was broken off can be gone on with: its record outlives the program.</summary>
public sealed partial class ModelAdventure
{
    public static bool HasInterruptedData => GameData.GetAdventureInterruptedData("StoryId", 0L) != 0;

    /// <summary>Makes the recorded story the one to go on with.</summary>
    public static void SetStoryDataForInterruptedData() => NotBuilt.Answer();

    public static void ResetInterruptedData()
    {
        foreach (var key in (string[])["StoryId", "Progress", "DeckId"]) GameData.SetAdventureInterruptedData(key, 0L);
        GameData.SetAdventureInterruptedData("IsFightSkip", false);
        GameData.SetAdventureInterruptedData("FirstClearRewardObjectId", 0L);
    }
}
