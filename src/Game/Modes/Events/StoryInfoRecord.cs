namespace Client.Scenes.Menus;

/// <summary>A story of an event.</summary>
public class StoryInfoRecord(long storyId, bool isBrowsed, int storyLevel)
{
    public long StoryId { get; } = storyId;
    public bool IsBrowsed { get; private set; } = isBrowsed;
    /// <summary>The level that opens it.</summary>
    public int StoryLevel { get; } = storyLevel;

    public void SetIsBrowsed(bool isBrowsed) => IsBrowsed = isBrowsed;
}
