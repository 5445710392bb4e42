using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>A command that may pay for something. A thinking computer counts what its lines of play cost.</summary>
public interface ICostCommand : ICommand
{
    void AllocationCost(RecursionNode node);
}
