using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>What the other client receives of an invocation, and when.</summary>
public class WithheldCommandTests
{
    [Fact]
    public void Commands_are_held_until_their_ability_cant_be_cancelled_then_sent_in_order()
    {
        var (lab, ability) = Begin("act lead: cost SoulBlast 1; do OneSelf -> AddPower Turn 1000");
        ICommand[] commands = [new CommandInitializeInvoke(ability), new CommandSetCostTarget(), new CommandStartOfEffect(), new CommandEndOfEffect()];
        AbilityUtil.CommandsEnqueueSquenceBeforeEffect(lab.Fight, commands[..1]);
        lab.Execute();
        AbilityUtil.CommandsEnqueueSquenceInEffect(lab.Fight, commands[1..3]);
        lab.Execute();
        Assert.All(commands, command => Assert.Equal(0, command.ShippingNo));
        Assert.True(lab.Fight.AbilityManager!.ExistsSaveData);

        ability.SetCanCancel(false);
        AbilityUtil.CommandsEnqueueSquenceInEffect(lab.Fight, commands[3..]);
        Assert.Equal([1, 2, 3, 4], commands.Select(command => command.ShippingNo));
        Assert.False(lab.Fight.AbilityManager.ExistsSaveData);
        // Commands that were already executed aren't executed again.
        Assert.Same(commands[3], lab.Commands.NextAccepted());
        Assert.Null(lab.Commands.NextAccepted());
    }

    [Fact]
    public void A_cancelled_ability_keeps_waiting_unless_it_was_the_only_one()
    {
        var (lab, _) = Begin("auto lead: when EndOfTurn; do None -> ShuffleLibrary own & auto lead: when EndOfTurn; do None -> ShuffleLibrary own");
        var (fight, abilities) = (lab.Fight, lab.Fight.AbilityManager!);
        var units = new List<UnitContext>();
        fight.GetSearchUnitsToList(units);
        abilities.AddInduction([new InductionEndOfTurn()]);
        abilities.InductionCheck(units);
        abilities.RegistActiveList();
        var before = Fingerprint.Text(fight);

        for (var left = 2; left > 0; left--)
        {
            var ability = abilities.Actives.List[0];
            ability.OnAnyChoose();
            lab.Run(new CommandInitializeInvoke(ability));
            fight.Deserialize(abilities.GetSaveData()!, 0, swap: false);
            abilities.Withdraw(ability);
            Assert.Equal(left == 2 ? 2 : 0, abilities.ActivesCount);
            Assert.All(abilities.Actives.List, waiting => Assert.False(waiting.WasChosen));
            Assert.All(abilities.Actives.List, waiting => Assert.Single(waiting.Inductions));
            if (left == 2) abilities.RemoveForActives(abilities.Actives.List[1]);
        }
        Assert.Equal(before, Fingerprint.Text(fight));
    }

    private static (LabFight Lab, AbilityContext Ability) Begin(string ability)
    {
        var stage = LabFight.Begin();
        LabContent.Load();
        var lab = Fixture.Read(stage, "P1 S=3@ soul=1,1 | P2 S=3", like => LabAbilities.Card(like, ability));
        var unit = lab.Fight.P1.SpearheadUnit!;
        var context = new AbilityContext(unit, unit.AbilityIds[0], 0);
        lab.Fight.AbilityManager!.SetUpInvocatingAbility(context);
        return (lab, context);
    }
}
