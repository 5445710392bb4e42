namespace Client.Scenes.Fight.AI;

/// <summary>Binds the graphs of one template to the run that they serve.</summary>
public abstract class AIController : Component
{
    /// <summary>An engine of its own: thoughts never touch the fight's.</summary>
    [Scene] public AbilityManager AbilityManager { get; set; } = null!;
    public AIManager? Manager { get; set; }
    public AIResult Result { get; set; } = new();

    public void SetManager(AIManager manager) => Manager = manager;
}
