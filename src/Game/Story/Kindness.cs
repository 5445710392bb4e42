using Server.Common;

namespace Client.DataModel;

/// <summary>
/// Whoever loses an episode's fight again and again meets an opponent who thinks a step less, until he has won it. The fighter says so before.
/// </summary>
public static class Kindness
{
    private const int Losses = 2;

    /// <summary>The number of the opponent's mind; 0 = his deck knows.</summary>
    public static int MindOf(long story) => GameData.MainStoryDataTable?[story] is not { } episode ? 0 : IsDue(story) ? episode.KinderMind : episode.Mind;

    /// <summary>Null while he has no reason.</summary>
    public static string? Word(long story) => IsDue(story) ? GameData.GetLocalizedText($"STORY_KINDER_{GameData.MainStoryDataTable![story]!.EmCharId}") : null;

    private static bool IsDue(long story) =>
        GameData.MainStoryDataTable?[story] is { KinderMind: not 0 } && gv.Instance?.UserStoriesList?.Find(own => own.StoryId == story)?.Losses >= Losses;
}
