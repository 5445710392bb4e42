using Client.Scenes.Fight.AI;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>What the computer counts as paid while it is thinking.</summary>
public class CostTests
{
    [Theory]
    [InlineData("Drop([4,8,10],UseAsCost,false,2)", "HandToDrop 1, RearguardToDrop 1")]
    [InlineData("Retire([2,4,8,99],Cost,2)", "RearguardToDrop 1")]
    [InlineData("SendToSoul([4,8,10,99],Cost,2)", "HandToSoul 1, ReargurdToSoul 1")]
    [InlineData("SoulBlast([6],2)", "SoulBlast 1")]
    [InlineData("CounterCorB([10,12],Blast,2)", "CounterBlast 2")]
    [InlineData("CounterCorB([10,12],Charge,2)", "")]
    [InlineData("CounterCorB([10,12],FaceUp,2)", "")]
    public void Commands_know_what_they_cost(string command, string costs)
    {
        var node = new RecursionNode { FightContext = Fixture.Read(LabFight.Begin(), "P1 S=3 R1=1 soul=1 hand=1 dmg=1,1 | P2 S=3").Fight };
        ((ICostCommand)CommandText.Read(command)).AllocationCost(node);
        var paid = typeof(ResultSimulationAttack).GetFields().Where(field => field.GetValue(node.Result) is not 0).Select(field => $"{field.Name} {field.GetValue(node.Result)}").Order(StringComparer.Ordinal);
        Assert.Equal(costs, string.Join(", ", paid));
    }
}
