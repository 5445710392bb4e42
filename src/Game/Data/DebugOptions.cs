namespace Client.DataModel;

/// <summary>Switches for developers. Nothing stores them: each has one answer, changed here.</summary>
public static class DebugOptions
{
    public static bool AutoDownloadEnabled => false;
    /// <summary>The tutorial's progress comes from <see cref="GetTutorialStep"/> and not from the server.</summary>
    public static bool TutorialEnabled => false;
    public static long GetTutorialStep => 0;
    /// <summary>Hides everything that only developers should see.</summary>
    public static bool FormalModeEnabled => DebugHelper.IsReleaseBuild;
    public static bool FpsCounterEnabled => DebugHelper.IsDebugBuild;
    /// <summary>The step of a purchase at which the program quits, 1 to 4.</summary>
    public static int GetCrashIAPStep => 0;
    public static bool GetFightCommandLog => false;
    public static bool GetFightAbilityLog => false;
    public static bool GetFightCollectedLog => false;
    public static bool GetFightVFXLog => false;
    /// <summary>The route of each decision goes to the log.</summary>
    public static bool GetFightAILog { get; set; }
    public static bool GetFightAICorrectionLog => false;
    /// <summary>Nobody is hurried in the workshop's fights, unless a script asks for it.</summary>
    public static bool GetFightTimeLimit { get => TimeLimit.Value; set => TimeLimit.Value = value; }
    private static readonly PerWorld<bool> TimeLimit = new(() => false);
    public static bool GetFightAutoMode => false;
    public static bool GetFightQuickAI => false;
    public static bool GetFightFixManualPlayer => false;
    public static bool GetUseDummyImagesForEventButtons => true;
    public static bool GetShowAllCard => false;
    public static bool GetForceDateChangeWithApi => false;
}
