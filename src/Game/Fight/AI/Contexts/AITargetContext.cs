namespace Client.Scenes.Fight.AI;

/// <summary>What an ability's choice may take.</summary>
public sealed class AITargetContext
{
    public List<UnitContext>? TargetUnits { get; set; }
    public List<CircleId>? TargetCircles { get; set; }
}
