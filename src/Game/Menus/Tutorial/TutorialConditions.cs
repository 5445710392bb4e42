using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>
/// How far the guide has got, and which features are open. The player's progress word on the server has a bit for each step;
/// the lowest one stands for all of them.
/// </summary>
public static class TutorialConditions
{
    private const int Everything = 0, NoStory = -1;

    private static int Grade => gv.Instance?.My?.Fg ?? 0;

    /// <summary>Whether exactly this step is done.</summary>
    public static bool IsOn(int step) => (GameData.TutorialStep & 1L << step) != 0;
    /// <summary>Whether this step is done, or the whole guide.</summary>
    public static bool IsCompleted(int step) => IsOn(step) || IsCompletedAll();
    public static bool IsCompletedAll() => IsOn(Everything);

    /// <summary>The player has the required grade, and has read the story before it.</summary>
    public static bool IsStepOpend(int step) =>
        GameData.TutorialConditionsTable?[step] is { } conditions && Grade >= conditions.CurrentFG
        && (conditions.ProgressStoryId == NoStory
            || gv.Instance?.UserStoriesList?.Exists(story => story.StoryId == conditions.ProgressStoryId && story.IsClear) == true);

    public static bool IsNotSeenYet(int step) => IsStepOpend(step) && !IsCompleted(step);

    /// <summary>The step to start on a screen; 0 for none.</summary>
    public static int GetRunStep(TutorialScene scene)
    {
        var steps = GameData.TutorialConditionsTable?.Records.Where(row => row.Scene == (int)scene).OrderBy(row => row.Id);
        return (int)(steps?.FirstOrDefault(row => IsNotSeenYet((int)row.Id))?.Id ?? 0);
    }

    public static bool IsSceneOpend(int scene) => IsSceneOpend((TutorialScene)scene);

    public static bool IsSceneOpend(TutorialScene scene)
    {
        if (!GameData.IsLoggedIn) return false;
        if (scene == TutorialScene.Max || GameData.OpenScenesTable?[(long)scene] is not { } opening) return true;
        return Grade >= opening.OpenFG && (opening.TutorialStep == 0 || IsCompleted(opening.TutorialStep));
    }

    public static List<TutorialScene> GetClosedScenes() =>
        [.. Enum.GetValues<TutorialScene>().Where(scene => scene is >= TutorialScene.Home and <= TutorialScene.EventBanner && !IsSceneOpend(scene))];
}
