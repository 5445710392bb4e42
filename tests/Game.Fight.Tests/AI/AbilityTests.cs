using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight.AI;

/// <summary>How the computer uses abilities: they may add the power that an attack lacks, if their cost can be paid. The @ marks the card under test.</summary>
public class AbilityTests
{
    private const string Attacks = "auto field: when Attacks | OneSelf; do OneSelf -> AddPower Battle 3000";

    [Theory]
    [InlineData("P1 S=2@ | P2 S=3", Attacks, "2 -> 3 hits for 0")]
    [InlineData("P1 S=1@ | P2 S=3", Attacks, "2 -> 3 misses")]
    [InlineData("P1 S=2@ soul=1 | P2 S=3", "auto field: when Attacks | OneSelf; cost SoulBlast 1; do OneSelf -> AddPower Battle 3000", "2 -> 3 hits for 1")]
    [InlineData("P1 S=2@ | P2 S=3", "auto field: when Attacks | OneSelf; cost SoulBlast 1; do OneSelf -> AddPower Battle 3000", "2 -> 3 misses")]
    [InlineData("P1 S=2@ dmg=1,1 hand=1 | P2 S=3", "auto field: when Attacks | OneSelf; cost CounterBlast 2; cost FromHand own 1 -> Discard; do OneSelf -> AddPower Battle 3000", "2 -> 3 hits for 120")]
    [InlineData("P1 S=2@ | P2 S=3 R1=2", "auto field: when Attacks | OneSelf | Spearhead enemy; do OneSelf -> AddPower Battle 3000", "2 -> 5 hits for 0")]
    [InlineData("P1 S=1@ | P2 S=3 R1=2", "auto field: when Attacks | OneSelf | Spearhead enemy; do OneSelf -> AddPower Battle 3000", "2 -> 5 misses")]
    [InlineData("P1 S=0 R3=0@ | P2 S=3", "auto field: when Boosts | OneSelf | Spearhead own; do OneSelf -> AddPower Battle 2000", "2+4 -> 3 hits for 0")]
    [InlineData("P1 S=2@ | P2 S=3", "auto field: when Attacks | OneSelf; do OneSelf -> AddPower Turn 3000", "2 -> 3 misses")]
    public void Abilities_help_an_attack(string position, string ability, string expected) =>
        Assert.Equal(expected, Ask(position, ability, "SimulationAttack 1 Spearhed"));

    /// <summary>What is paid for the first attack isn't there for the second.</summary>
    [Theory]
    [InlineData("soul=1,1", "4 -> 3 hits for 2")]
    [InlineData("soul=1", "no attack")]
    public void A_price_is_paid_once(string soul, string expected) =>
        Assert.Equal(expected, Ask($"P1 S=3 R1=2@ R2=2@ {soul} | P2 S=3", "auto field: when Attacks | OneSelf; cost SoulBlast 1; do OneSelf -> AddPower Battle 3000", "SimulationRearguardDoubleAttack 1"));

    /// <summary>The default mind uses all that its cards offer before it calls; of several abilities, the last one on the field comes first.</summary>
    [Theory]
    [InlineData("P1 S=3@ dmg=1 hand=2 | P2 S=3", "act lead: cost CounterBlast 1; do None -> Draw own 1", "ActivateAbility of 2")]
    [InlineData("P1 S=3@ R1=1@ dmg=1 hand=2 | P2 S=3", "act field: cost CounterBlast 1; do None -> Draw own 1", "ActivateAbility of 4")]
    [InlineData("P1 S=3@ hand=2 | P2 S=3", "act lead: cost CounterBlast 1; do None -> Draw own 1", "Call of ")]
    [InlineData("P1 S=3 hand=1@ lib=1,1 | P2 S=3", "auto field: when Appear | OneSelf; do SoulCharge own 1", "End of ")]
    public void Abilities_are_used_in_the_main_phase(string position, string ability, string expected)
    {
        var result = Mind(position, ability, LabMinds.Text("phaseai0000")).Ask("Main", 0);
        Assert.Equal(expected, $"{result.MainPhaseAction} of {result.InvokeActivatedAbilityContext?.OwnerId}");
    }

    /// <summary>An ability that only helps this attack has to improve it by more than it costs.</summary>
    [Theory]
    [InlineData("S=3@ R1=2 | P2 S=3", "cost Rearguard own 1 -> Retire; do OneSelf -> AddPower Battle 5000", false)]
    [InlineData("S=2@ R1=2 | P2 S=3", "cost Rearguard own 1 -> Retire; do OneSelf -> AddPower Battle 5000", true)]
    [InlineData("S=0@ R1=2 | P2 S=3", "cost Rearguard own 1 -> Retire; do OneSelf -> AddPower Battle 5000", false)]
    [InlineData("S=3@ soul=1 | P2 S=3", "cost SoulBlast 1; do OneSelf -> AddPower Battle 5000", false)]
    [InlineData("S=3@ R1=3 R2=3 | P2 S=3", "cost Rearguard own 2 -> Retire; do OneSelf -> AddCritical Battle 1", false)]
    [InlineData("S=3@ R1=3 R2=3 | P2 S=3 dmg=1,1,1,1", "cost Rearguard own 2 -> Retire; do OneSelf -> AddCritical Battle 1", true)]
    [InlineData("S=3@ R1=2 | P2 S=3", "cost Rearguard own 1 -> Retire; do None -> Draw own 1", true)]
    [InlineData("S=3@ R1=2 lib=1,1 | P2 S=3", "cost Rearguard own 1 -> Retire; do None -> Draw own 1", false)]
    public void An_ability_is_worth_its_price(string position, string deeds, bool expected) =>
        Assert.Equal(expected, Mind("phase=battle P1 " + position, "auto lead: when Attacks | OneSelf; " + deeds, LabMinds.Text("phaseai0000")).Uses());

    /// <summary>A side that can attack past guards does so for the last light, and only then.</summary>
    [Theory]
    [InlineData("dmg=1,1,1,1,1", "4 -> 3 hits for 0")]
    [InlineData("dmg=1,1,1,1", "4 -> 5 hits for 0")]
    public void The_last_blow_slips_past_guards(string damage, string expected)
    {
        var fight = Fixture.Read(LabFight.Begin(), $"phase=battle P1 S=2 R1=3 | P2 S=2 R1=2 {damage}");
        fight.Fight.P1.GetFieldUnitAt(CircleId.R1)!.IgnoreIntercept = true;
        var mind = new MindLab(fight, LabMinds.Text("phaseai0000"));
        Assert.Equal(expected, mind.Describe("Battle", mind.Ask("Battle", 0)));
    }

    private static MindLab Mind(string position, string ability, string text)
    {
        var stage = LabFight.Begin();
        LabContent.Load();
        return new(Fixture.Read(stage, position, card => LabAbilities.Card(card, ability)), text);
    }

    private static string Ask(string position, string ability, string deed)
    {
        var lab = Mind("phase=battle " + position, ability, $"graph Battle\n  CreateHateOrderTargetUnitList; {deed}; ResultAttackForSimulation 1\n");
        return lab.Describe("Battle", lab.Ask("Battle", 0));
    }
}
