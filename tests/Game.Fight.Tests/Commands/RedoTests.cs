using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>Silent changes, as the computer makes them on its copies while it is thinking, and their reversal.</summary>
public class RedoTests
{
    [Theory]
    [InlineData("P1 S=3 | P2 S=3", ZoneId.Hand)]
    [InlineData("P1 S=3 hand=1,1,1,1,1,1,1,1,1 | P2 S=3", ZoneId.Drop)]
    public void A_new_hand_card_goes_to_hand_or_drop_and_can_be_undone(string position, ZoneId zone)
    {
        var lab = Fixture.Read(LabFight.Begin(), position);
        var command = new CommandAddHandUnit(0, LabCards.Id(1), 0, true);
        command.Redo(lab.Fight, null);
        var unit = lab.Fight.UniqueIdToUnit(command.UniqueId)!;
        Assert.Equal(zone, unit.ZoneId);
        Assert.Null(RuleCheck.Find(lab.Fight));

        command.Undo(lab.Fight, null);
        Assert.Equal(ZoneId.None, unit.ZoneId);
        Assert.Null(RuleCheck.Find(lab.Fight));
    }

    [Fact]
    public void The_first_mulligan_counts_until_it_is_taken_back()
    {
        var lab = Fixture.Read(LabFight.Begin(), "P1 S=0 | P2 S=0");
        var (first, second) = (new CommandMulligan(1, [], [], []), new CommandMulligan(1, [], [], []));
        first.Redo(lab.Fight, null);
        second.Redo(lab.Fight, null);
        Assert.Same(first, lab.Fight.P2.MulliganCommand);
        Assert.Null(lab.Fight.P1.MulliganCommand);
        first.Undo(lab.Fight, null);
        Assert.Null(lab.Fight.P2.MulliganCommand);
    }

    [Fact]
    public void Added_power_can_be_taken_back()
    {
        var lab = Fixture.Read(LabFight.Begin(), "P1 S=3 | P2 S=3");
        var lead = lab.Fight.P1.SpearheadUnit!;
        var command = new CommandAddPower([lead.UniqueId, 99], Expiration.Turn, 5000, CommandAddPower.Reason.Trigger, 0);
        command.Redo(lab.Fight, null);
        Assert.Equal(16000, lead.TotalPower);
        command.Undo(lab.Fight, null);
        Assert.Equal(11000, lead.TotalPower);
    }
}
