using Server.Common;

namespace Client.DataModel;

/// <summary>
/// The opponent thinks a step less when a player loses an episode's fight again and again, until he has won it. The fighter says so before.
/// </summary>
public static class Kindness
{
    private const int Losses = 2;

    /// <summary>The number of the opponent's mind; 0 = his deck knows.</summary>
    public static int MindOf(long story) => GameData.MainStoryDataTable?[story] is not { } episode ? 0 : IsDue(story) ? episode.KinderMind : episode.Mind;

    /// <summary>What the fighter says before a kinder fight; null before others.</summary>
    public static string? Word(long story) => IsDue(story) ? GameData.GetLocalizedText($"STORY_KINDER_{GameData.MainStoryDataTable![story]!.EmCharId}") : null;

    private static bool IsDue(long story) =>
        GameData.MainStoryDataTable?[story] is { KinderMind: not 0 } && gv.Instance?.UserStoriesList?.Find(own => own.StoryId == story)?.Losses >= Losses;
}
