namespace Client.Scenes.Fight.AI;

/// <summary>The candidates for an ability's choice.</summary>
public sealed class AITargetContext
{
    public List<UnitContext>? TargetUnits { get; set; }
    public List<CircleId>? TargetCircles { get; set; }
}
