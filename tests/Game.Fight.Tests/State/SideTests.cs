/*
 * Checks what one side of a fight keeps account of, and how turns and the judgement move on. Read
 * turns a short position text into a fight; the tests then change it through its sides and compare
 * unique ids. Those ids follow the order of the cards in the text, 2, 4, 6 and so on for P1, so
 * inserting a card into a position shifts the expected numbers.
 */
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class SideTests
{
    private static FightContext Read(string position) => Fixture.Read(LabFight.Begin(), position).Fight;

    [Fact]
    public void Damage_cards_close_their_gaps_and_heal_those_turned_down_first()
    {
        var side = Read("P1 S=3 dmg=1,1/,1 | P2 S=3").P1;
        // S has id 2 and the damage cards 4, 6 and 8, of which only 6, marked with a slash, is
        // turned down. Two cards can therefore pay, and a cost of 3 yields no ids rather than a
        // part of them.
        Assert.Equal((2, 6), (side.CounterCost, side.GetHealUnit()!.UniqueId));
        Assert.Empty(side.GetCounterBlastCostIds(3));
        Assert.Equal([4, 8], side.GetCounterBlastCostIds(2));
        Assert.Equal([6], side.GetCounterChargeTargetIds(2));

        side.RemoveUnitFromZone(side.DamagedUnits[0]);
        // Card 4 is gone and the others moved up; the empty third slot reads as 0.
        Assert.Equal([6, 8, 0], side.DamagedUnits.Take(3).Select(FightUtil.ToUniqueId));
        Assert.Equal((2, 1), (side.Damage, side.CounterCost));
    }

    [Theory]
    [InlineData(CircleId.R1, false, CircleId.R4, 10)]   // the old one steps back, and pushes out the unit that stood there
    [InlineData(CircleId.R1, true, CircleId.None, 4)]
    [InlineData(CircleId.R3, false, CircleId.None, 8)]  // units don't move behind the lead circle
    [InlineData(CircleId.R2, false, CircleId.R5, 0)]
    public void A_call_onto_a_taken_circle(CircleId circle, bool replace, CircleId movedTo, int left)
    {
        var side = Read("P1 S=3 R1=1 R2=1 R3=1 R4=1 hand=1 | P2 S=3").P1;
        var before = side.GetFieldUnitAt(circle)!;
        side.RemoveHandUnit(side.HandUnits[0]);
        // Units[5] is the hand card, after the five on circles with ids 2 to 10. The result is the
        // unit that has to leave, 0 for none.
        Assert.Equal(left, FightUtil.ToUniqueId(side.CallUnit(circle, side.Units[5], replace)));
        Assert.Equal(movedTo, before.CircleId);
        Assert.Same(side.Units[5], side.GetFieldUnitAt(circle));
    }

    [Fact]
    public void Serial_numbers_run_once_and_in_order()
    {
        var fight = Read("P1 S=3 | P2 S=3");
        Assert.Equal([2, 4, 1, 3], [fight.P1.TakeSerialNo(), fight.P1.TakeSerialNo(), fight.P2.TakeSerialNo(), fight.P2.TakeSerialNo()]);
        // 7 is above P1's latest number 4, but P1 counts in even numbers. P2 accepts it once, then
        // refuses the same or a lower one.
        Assert.False(fight.P1.ModifyLatestSerialNo(7));
        Assert.True(fight.P2.ModifyLatestSerialNo(7));
        Assert.False(fight.P2.ModifyLatestSerialNo(7));
        Assert.False(fight.P2.ModifyLatestSerialNo(5));
        Assert.Equal(9, fight.P2.TakeSerialNo());
    }

    [Fact]
    public void Turns_alternate_and_count_by_two()
    {
        var fight = new FightContext();
        fight.SetPreemptiveIndex(1);
        Assert.Equal((1, fight.P2, true, 1), (fight.TurnCount, fight.TurnPlayer, fight.P2.IsTurnFighter, fight.P1.PreemptiveId));
        fight.SwitchInitiative();
        Assert.Equal((1, fight.P1), (fight.TurnCount, fight.TurnPlayer));
        fight.GoNextTurn();
        Assert.Equal((2, fight.P2), (fight.TurnCount, fight.TurnPlayer));
        // The first judgement stands; the second changes neither result nor reason.
        fight.SetJudgement(1, JudgeReason.MaxDamage);
        fight.SetJudgement(-1, JudgeReason.GiveUp);
        Assert.Equal((1, JudgeReason.MaxDamage, false, true), (fight.Judgement, fight.JudgeReason, fight.IsWinner, fight.IsLoser));
    }
}
