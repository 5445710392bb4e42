using Client.DataModel.Tables;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class LastBlowTests
{
    /// <summary>The loser isn't advised to do what they did anyway.</summary>
    [Theory]
    [InlineData("P1 S=3 | P2 S=3", "FIGHT-JUDGE-NO_GUARD")]
    [InlineData("P1 S=1 | P2 S=1", "FIGHT-JUDGE-LOW_LEAD")]
    [InlineData("P1 S=3 R1=2 | P2 S=3", "FIGHT-JUDGE-GUARD_FELL")]
    [InlineData("P1 S=3 R1=1 | P2 S=3", "FIGHT-JUDGE-NO_GUARD")]
    [InlineData("P1 S=3 R1=2 R2=2 | P2 S=3", "")]
    [InlineData("P1 S=3 R1=2 hand=1x,1 | P2 S=3", "FIGHT-JUDGE-GUARD_HELD")]
    public void Advice_fits_what_happened(string position, string advice)
    {
        var lab = Fixture.Read(LabFight.Begin(), position);
        GameData.TextTable!.Append([.. new[] { "BLOW_EQUAL", "GUARD_FELL", "GUARD_HELD" }.Select(text => new TextRecord { Id = "FIGHT-JUDGE-" + text, ja = "FIGHT-JUDGE-" + text })]);
        var (own, enemy) = (lab.Fight.P1, lab.Fight.P2.SpearheadUnit!);
        foreach (var guard in new[] { own.GetFieldUnitAt(CircleId.R1), own.GetFieldUnitAt(CircleId.R2) }.OfType<UnitContext>())
        {
            lab.Run(new CommandAttack(enemy, null, guard));
            lab.Run(new CommandRetire(guard.UniqueId, CommandRetire.RetireReason.Attack, 0));
        }

        lab.Run(new CommandAttack(enemy, null, own.SpearheadUnit));
        lab.Run(new CommandHit(own.SpearheadUnit!.UniqueId, 1, enemy.TotalPower));
        Assert.Equal($"FIGHT-JUDGE-BLOW_EQUAL\n{advice}".TrimEnd(), lab.Model.LastBlow!.Tell());
    }
}
