namespace Client.Scenes.Fight.AI;

/// <summary>Plays a side's phases.</summary>
public sealed partial class AIPhaseController
{
}
