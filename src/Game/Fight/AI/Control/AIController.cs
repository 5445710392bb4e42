namespace Client.Scenes.Fight.AI;

/// <summary>Connects the graphs of one template with the run that they serve.</summary>
public abstract class AIController : Component
{
    /// <summary>An engine of its own, so that thinking never touches the fight's.</summary>
    [Scene] public AbilityManager AbilityManager { get; set; } = null!;
    public AIManager? Manager { get; set; }
    public AIContext Context { get; set; } = new();
    public AITemporaryData TemporaryData { get; } = new();
    public AIResult Result { get; set; } = new();
    public AIDebugLog Log { get; set; } = new();

    public void SetManager(AIManager manager) => Manager = manager;

    protected void Head(string kind, string name, string running, object what)
    {
        if (!AIDebugLog.IsOn) return;
        foreach (var line in (string[])[kind, $"{name} :{Name}", $"{running}   :{what}", new('◇', 30)]) Log.AddLineText(line, AIDebugLog.Green);
    }

    protected void Foot(string text)
    {
        Log.AddLineFeed();
        Log.AddLineText(text, AIDebugLog.Green);
    }
}
