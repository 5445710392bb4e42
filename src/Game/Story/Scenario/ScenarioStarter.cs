namespace Scenario;

/// <summary>Holds the set of stories that the engine beside it boots with.</summary>
public sealed class ScenarioStarter : Component
{
    static ScenarioStarter() => Assets.Reader("stories", static (_, stream) => new DataAsset(ScenarioSet.Read(stream)), anywhere: true);

    public ScenarioSet? Scenarios { get; set; }
    /// <summary>There was nothing to boot with.</summary>
    public bool LoadError { get; set; }
}
