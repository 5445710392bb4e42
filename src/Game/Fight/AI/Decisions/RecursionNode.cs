namespace Client.Scenes.Fight.AI;

/// <summary>One step of a thinking computer's search through attacks, with its own copy of the fight.</summary>
public sealed partial class RecursionNode
{
    public IFightContext FightContext = null!;
    /// <summary>Shared by all steps of a search.</summary>
    public ResultSimulationAttack Result = new(new(0, 0, 0, 0));
}
