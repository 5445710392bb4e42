namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>What a story of the board waits for: cards, the whole deck, or the boss's defeat.</summary>
public enum ReleaseStoryCondition { None, Card, Boss, Perfect }

/// <summary>A story of the board. Received: it has been told once, and its reward given.</summary>
/// <param name="storyId">The story.</param>
/// <param name="isReceived">It has been told.</param>
/// <param name="releaseCondition">What opens it.</param>
/// <param name="subCondition">The number of cards.</param>
public sealed class StoryInfoRecord(long storyId, bool isReceived, ReleaseStoryCondition releaseCondition, int subCondition)
    : Menus.StoryInfoRecord(storyId, isReceived, 0)
{
    public bool IsReceived => IsBrowsed;
    public ReleaseStoryCondition ReleaseCondition { get; } = releaseCondition;
    public int SubCondition { get; } = subCondition;
}
