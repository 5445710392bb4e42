/*
 * Checks the rules of single units: whom they may attack, what their statuses forbid, how long
 * changes to them last and that a copy is independent. Positions are given as text, where the
 * number after a circle is the grade of its unit, and the units are then fetched by circle. Power
 * and abilities are kept by expiration, and each closing call on the unit clears its own share.
 */
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class UnitTests
{
    [Theory]
    [InlineData("P1 S=3 | P2 S=3", CircleId.S, CircleId.S, true)]
    [InlineData("P1 S=3 | P2 S=3 R1=1 R4=1", CircleId.S, CircleId.R1, true)]
    [InlineData("P1 S=3 | P2 S=3 R1=1 R4=1", CircleId.S, CircleId.R4, false)]
    [InlineData("P1 S=3 | P2 S=3 R1=1 R4=1", CircleId.S, CircleId.R4, true, UnitStatusBits.AimRear)]
    [InlineData("P1 S=3 | P2 S=3 R1=1 R3=1", CircleId.S, CircleId.R3, true, UnitStatusBits.AimRearOpposite)]
    [InlineData("P1 S=3 R1=2 | P2 S=3 R5=1", CircleId.R1, CircleId.R5, true, UnitStatusBits.AimRearOpposite)]   // the columns are mirrored
    [InlineData("P1 S=3 R1=2 | P2 S=3 R4=1", CircleId.R1, CircleId.R4, false, UnitStatusBits.AimRearOpposite)]
    [InlineData("P1 S=3 | P2 S=3 R1=2", CircleId.S, CircleId.S, false)]                                          // a grade 2 in front intercepts
    [InlineData("P1 S=3 | P2 S=3 R1=2", CircleId.S, CircleId.R1, true)]
    [InlineData("P1 S=3 | P2 S=3 R1=2 R2=1", CircleId.S, CircleId.R2, false)]
    [InlineData("P1 S=3 | P2 S=3 R1=2", CircleId.S, CircleId.S, true, UnitStatusBits.IgnoreIntercept)]
    [InlineData("P1 S=3 | P2 S=3 R4=2", CircleId.S, CircleId.S, true)]
    public void Who_may_attack_whom(string position, CircleId from, CircleId at, bool expected, UnitStatusBits gift = UnitStatusBits.None)
    {
        var fight = Fixture.Read(LabFight.Begin(), position).Fight;
        var attacker = fight.P1.GetFieldUnitAt(from)!;
        if (gift != UnitStatusBits.None) attacker.SetStatusBit(gift);
        // Without a gift only the front units can be aimed at, and a grade 2 on R1 shields the
        // others but not itself. On R4, behind the front, the same grade shields nobody.
        Assert.Equal(expected, UnitContext.CanAim(attacker, fight.P2.GetFieldUnitAt(at)));
    }

    [Theory]
    [InlineData(UnitStatusBits.None, true, true)]
    [InlineData(UnitStatusBits.CanNotAttack, false, true)]
    [InlineData(UnitStatusBits.CanNotBoost, true, false)]
    [InlineData(UnitStatusBits.Rest, false, false)]
    public void Statuses_keep_units_from_attacking_and_boosting(UnitStatusBits status, bool attacks, bool boosts)
    {
        var player = Fixture.Read(LabFight.Begin(), "P1 S=3 R1=1 R4=1 | P2 S=3").Fight.P1;
        foreach (var unit in player.Units) unit.SetStatusBit(status);
        // R1 stands in front and is asked about attacking, R4 behind it about boosting. The two
        // bans are independent of each other, while a rested unit can do neither.
        Assert.Equal((attacks, boosts), (player.GetFieldUnitAt(CircleId.R1)!.IsAttackable, player.GetFieldUnitAt(CircleId.R4)!.IsBoostable));
    }

    [Fact]
    public void Changes_end_with_their_slot()
    {
        var fight = Fixture.Read(LabFight.Begin(), "P1 S=3 | P2 S=3").Fight;
        var unit = fight.P1.SpearheadUnit!;
        foreach (var at in Enum.GetValues<Expiration>())
        {
            unit.AddFluctuationPowerAt(at, 1000);
            // The hundreds digit carries the expiration, so the ids that are left at the end show
            // which slots were cleared.
            unit.AddAbility(new(1011 + (int)at * 100, at, sourceId: 3));
        }
        unit.AddAbility(new(1021, Expiration.Fight, sourceId: 3));

        // 11000 of its own and four changes of 1000. Each of the next three calls ends one of
        // them, which leaves 12000.
        Assert.Equal(15000, unit.TotalPower);
        unit.DoCloseStep();
        Assert.Equal(14000, unit.TotalPower);
        unit.FinalizeEndPhase();
        Assert.Equal(13000, unit.TotalPower);
        unit.ResetContinuous();
        Assert.Equal(12000, unit.TotalPower);
        Assert.Equal([1011L, 1021], unit.AbilityIds);
        Assert.Equal(3, unit.GetGranterId(1));

        // Emptying the circle takes ability 1011 from the unit, but not the remaining power
        // change.
        fight.P1.SetUnitToCircle(CircleId.S, null);
        Assert.Equal(12000, unit.TotalPower);
        Assert.Equal([1021L], unit.AbilityIds);   // the tens digit 2 stays with its card
        unit.AddFluctuationPowerAt(Expiration.Turn, -20000);
        // 12000 - 20000 would be negative; the total stops at 0.
        Assert.Equal(0, unit.TotalPower);
    }

    [Fact]
    public void A_snapshot_stays_as_it_was()
    {
        var unit = Fixture.Read(LabFight.Begin(), "P1 S=3 | P2 S=3").Fight.P1.SpearheadUnit!;
        var copy = unit.RealisticCopy();
        unit.AddTriggerPower();
        unit.AddAbility(new(1011, Expiration.Turn, 3));
        unit.RemoveFromCircle();
        // The original gained power and an ability and left its circle after the copy was made. An
        // ability count of 0 shows that the copy doesn't share the list.
        Assert.Equal((11000, 0, CircleId.S, ZoneId.Field), (copy.TotalPower, copy.AbilityCount, copy.CircleId, copy.ZoneId));
    }
}
