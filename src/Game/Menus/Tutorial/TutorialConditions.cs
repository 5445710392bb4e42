namespace Client.Scenes.Menus;

/// <summary>How far the tutorial has come, and which features are open.</summary>
public static class TutorialConditions
{
    /// <summary>That very step is done.</summary>
    public static bool IsOn(int step) => NotBuilt.Answer(true);
    /// <summary>That step is done, or the whole tutorial.</summary>
    public static bool IsCompleted(int step) => NotBuilt.Answer(true);
    public static bool IsCompletedAll() => NotBuilt.Answer(true);
    public static bool IsStepOpend(int step) => NotBuilt.Answer(true);
    public static bool IsNotSeenYet(int step) => NotBuilt.Answer(false);
    /// <summary>The step to begin on a screen; 0 for none.</summary>
    public static int GetRunStep(TutorialScene scene) => NotBuilt.Answer(0);
    public static bool IsSceneOpend(TutorialScene scene) => NotBuilt.Answer(true);
    public static bool IsSceneOpend(int scene) => IsSceneOpend((TutorialScene)scene);
    public static List<TutorialScene> GetClosedScenes() => NotBuilt.Answer<List<TutorialScene>>([]);
}
