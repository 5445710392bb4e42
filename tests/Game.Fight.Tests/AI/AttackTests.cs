using Client.Scenes.Fight.AI;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight.AI;

/// <summary>How the computer judges a battle. Powers by grade: 5000, 7000, 9000, 11000.</summary>
public class AttackTests
{
    [Theory]
    [InlineData("P1 S=3 | P2 S=3", "2>3", true)]
    [InlineData("P1 S=2 | P2 S=3", "2>3", false)]
    [InlineData("P1 S=2 R3=0 | P2 S=3", "2+4>3", true)]
    [InlineData("P1 S=2 R3=2 | P2 S=3", "2+4>3", false)]
    [InlineData("P1 S=2 R3=1* | P2 S=3", "2+4>3", false)]
    [InlineData("P1 S=3* | P2 S=3", "2>3", false)]
    [InlineData("P1 S=3 | P2 S=3 R3=0", "2>5", false)]
    [InlineData("P1 S=3 | P2 S=3", "2>99", false)]
    public void Attacks_hit_or_miss(string position, string attack, bool expected)
    {
        var ids = attack.Split('+', '>').Select(int.Parse).ToArray();
        var fight = new AIFightContext(Fixture.Read(LabFight.Begin(), position).Fight, new(), 0);
        Assert.Equal(expected, new AttackUnitsData(ids[0], ids.Length > 2 ? ids[1] : 0, ids[^1], 0).IsAttackHit(fight, null));
    }

    [Theory]
    // The cheapest attack that hits: a boost only where it is needed.
    [InlineData("P1 S=3 R1=2 R4=1 | P2 S=2", "SimulationAttack 1 LeftRearguard", "4 -> 3 hits for 0")]
    [InlineData("P1 S=3 R1=2 R4=1 | P2 S=3", "SimulationAttack 1 LeftRearguard", "4+6 -> 3 hits for 0")]
    [InlineData("P1 S=3 R1=0 R4=0 | P2 S=3", "SimulationAttack 1 LeftRearguard", "4+6 -> 3 misses")]
    [InlineData("P1 S=3 R1=0* | P2 S=3", "SimulationAttack 1 LeftRearguard", "no attack")]
    // Interceptors first; if two are equal, the left one.
    [InlineData("P1 S=3 | P2 S=3 R2=2", "SimulationAttack 1 Spearhed", "2 -> 5 hits for 0")]
    [InlineData("P1 S=3 | P2 S=3 R2=2 R1=2", "SimulationAttack 1 Spearhed", "2 -> 7 hits for 0")]
    [InlineData("P1 S=3 | P2 S=3 R1=3 R4=1", "SimulationAttack 1 Spearhed", "2 -> 3 hits for 0")]
    [InlineData("P1 S=3 | P2 S=3 R1=3", "RemoveHateOrderTargetUnitList; SimulationAttack 1 Spearhed", "2 -> 5 hits for 0")]
    [InlineData("P1 S=3 | P2 S=3 R1=3 R4=1", "CreateHateOrderSelectTargetList [LowPower]; SimulationAttack 1 Spearhed", "no attack")]
    [InlineData("P1 S=3 R1=3 R2=2 R5=1 | P2 S=3", "SimulationRearguardDoubleAttack 1 RightRearguard", "6+8 -> 3 hits for 0")]
    [InlineData("P1 S=3 R1=3 R2=2 | P2 S=3", "SimulationRearguardDoubleAttack 1", "no attack")]
    public void Attacks_are_tried(string position, string deeds, string expected) => Assert.Equal(expected, Battle(position, $"{deeds}; ResultAttackForSimulation 1"));

    [Theory]
    [InlineData("P1 S=3 R1=3 R2=2 | P2 S=2", "6 -> 3 hits for 0")]
    [InlineData("P1 S=3 R1=2 R2=3 | P2 S=2", "4 -> 3 hits for 0")]
    [InlineData("P1 S=3 R1=1 R2=3 | P2 S=2", "6 -> 3 hits for 0")]
    [InlineData("P1 S=3 R1=1 R2=1 | P2 S=2", "2 -> 3 hits for 0")]
    public void The_weaker_column_goes_first(string position, string expected) =>
        Assert.Equal(expected, Battle(position, "SimulationAttack 1 LeftRearguard; SimulationAttack 2 RightRearguard; SimulationAttack 3 Spearhed\n  on BranchCompareSimulationAttack 1 2\n"
            + "    StateA: ResultAttackForSimulation 1; end\n    StateB: ResultAttackForSimulation 2; end\n  ResultAttackForSimulation 3"));

    [Theory]
    [InlineData("P1 S=3 | P2 S=3 R1=2", true)]
    [InlineData("P1 S=0 | P2 S=3", false)]
    // One drive check of 5000 below grade 3.
    [InlineData("P1 S=1 | P2 S=3", true)]
    [InlineData("P1 S=0 R3=0 | P2 S=3", true)]
    [InlineData("P1 S=3* | P2 S=3", false)]
    public void Luck_may_carry_the_lead_unit(string position, bool expected) =>
        Assert.Equal(expected, Battle(position, "SimulationAttack 1 Spearhed\n  if not BranchShAttackHitPossibility 1\n    ClearSimulationAttackData\n  ResultAttackForSimulation 1") != "no attack");

    private static string Battle(string position, string deeds)
    {
        var lab = new MindLab(Fixture.Read(LabFight.Begin(), "phase=battle " + position), $"graph Battle\n  CreateHateOrderTargetUnitList; {deeds}\n");
        return lab.Describe("Battle", lab.Ask("Battle", 0));
    }
}
