using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>The stages of an invocation.</summary>
public class InvocationTests
{
    [Fact]
    public void An_ability_without_costs_and_effects_ends_at_once_and_leaves_nothing_behind()
    {
        var lab = Fixture.Read(LabFight.Begin(), "P1 S=3 | P2 S=3");
        var (fight, abilities) = (lab.Fight, lab.Fight.AbilityManager!);
        var before = Fingerprint.Text(fight);
        var steps = new List<AbilityProgressId>();
        foreach (var command in (ICommand[])[new CommandInitializeInvoke(new(fight.P1.SpearheadUnit!, 1, 0)), new CommandStartOfEffect(), new CommandFinalizeInvoke()])
        {
            lab.Run(command);
            steps.Add(fight.AbilityProgress);
        }

        Assert.Equal([AbilityProgressId.Effect_Start, AbilityProgressId.Invoke_End, AbilityProgressId.None], steps);
        Assert.False(abilities.IsExistsInvokingAbility);
        Assert.Equal(before, Fingerprint.Text(fight));
        // Cancelling takes the fight back to this point.
        Assert.True(abilities.ExistsSaveData);
    }

    [Fact]
    public void Nobody_invokes_an_ability_of_a_unit_that_isnt_there()
    {
        var lab = Fixture.Read(LabFight.Begin(), "P1 S=3 | P2 S=3");
        lab.Run(new CommandInitializeInvoke(new()));
        Assert.Equal(AbilityProgressId.None, lab.Fight.AbilityProgress);
    }
}
