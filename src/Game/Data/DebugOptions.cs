namespace Client.DataModel;

/// <summary>
/// Switches for developers, stored by the workshop. They have an effect only with --debug: without it each returns its default. What a tool or
/// a script sets applies at once, and until the program ends.
/// </summary>
public static class DebugOptions
{
    public const string PrefsKey = "Config.Debug";
    private const string KeyOfTutorialStep = "TutorialStep", KeyOfCrashIAPStep = "Option.CrashIAP.Step";

    private static readonly StoredObject Stored = new(() => PrefsKey, "デバッグ");
    private static readonly PerWorld<Dictionary<string, object>> Now = new(() => []);

    /// <summary>The guide's progress comes from <see cref="GetTutorialStep"/> and not from the server.</summary>
    public static bool TutorialEnabled { get => IsOn("TutorialEnabled"); set => Switch("TutorialEnabled", value); }
    public static long GetTutorialStep { get => Get(KeyOfTutorialStep, 0L); set => Set(KeyOfTutorialStep, value); }
    /// <summary>Starts that lead to the title download missing files, too, without asking.</summary>
    public static bool AutoDownloadEnabled { get => IsOn("AutoDownloadEnabled"); set => Switch("AutoDownloadEnabled", value); }
    /// <summary>Card list and deck editor show every card, owned or not, including future ones.</summary>
    public static bool GetShowAllCard => IsOn("Card.ShowAllCard");
    /// <summary>The lists of items, quests and offers show everything in the tables.</summary>
    public static bool ListsAllThings => IsOn("Lists.ShowAll");
    /// <summary>Players' screens have buttons for developers.</summary>
    public static bool ShowsTools => DebugHelper.IsDebugBuild && !FormalModeEnabled;
    /// <summary>Hides everything that only developers should see.</summary>
    public static bool FormalModeEnabled => IsOn("Option.FormalModeEnable");
    public static bool FpsCounterEnabled => IsOn("Option.FpsCounterEnable");
    public static bool ShowsFpsCounter => FpsCounterEnabled && !FormalModeEnabled;
    /// <summary>The step of a purchase at which the program quits, 1 to 4.</summary>
    public static int GetCrashIAPStep { get => Get(KeyOfCrashIAPStep, 0); set => Set(KeyOfCrashIAPStep, value); }
    /// <summary>Each command is logged when it arrives and when it is queued.</summary>
    public static bool GetFightCommandLog { get => IsOn("Fight.CommandLog"); set => Switch("Fight.CommandLog", value); }
    /// <summary>Missions are logged when they are accomplished.</summary>
    public static bool GetFightCollectedLog => IsOn("Fight.CollectedLog");
    /// <summary>The path through each decision is logged.</summary>
    public static bool GetFightAILog { get => IsOn("Fight.AILog"); set => Switch("Fight.AILog", value); }
    /// <summary>Fights from the workshop have no time limit unless this is on.</summary>
    public static bool GetFightTimeLimit { get => IsOn("Fight.TimeLimit"); set => Switch("Fight.TimeLimit", value); }
    public static bool GetFightAutoMode => IsOn("Fight.AutoMode");
    public static bool GetFightQuickAI => IsOn("Fight.QuickAI");
    public static bool GetFightFixManualPlayer => IsOn("Fight.FixManualPlayer");

    public static bool IsOn(string key) => Get(key, IsUsuallyOn(key));
    public static void Switch(string key, bool value) => Set(key, value);

    private static bool IsUsuallyOn(string key) => key switch
    {
        "Option.FormalModeEnable" => DebugHelper.IsReleaseBuild,
        "Option.FpsCounterEnable" => DebugHelper.IsDebugBuild,
        _ => false,
    };

    private static T Get<T>(string key, T usual) =>
        Now.Value.TryGetValue(key, out var set) ? (T)set : DebugHelper.IsDebugBuild ? Stored.Get(key, usual) : usual;

    private static void Set<T>(string key, T value) where T : notnull
    {
        Now.Value[key] = value;
        if (DebugHelper.IsDebugBuild) Stored.Set(key, value);
    }
}
