using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class FixtureTests
{
    [Fact]
    public void A_line_makes_a_whole_position()
    {
        var lab = Fixture.Read(LabFight.Begin(), "phase=battle turn=2 P1 S=3* R4=1 hand=0,2x soul=0 dmg=1,1h/ drop=2 lib=3c | P2 S=2 bind=1/");
        Assert.Null(RuleCheck.Find(lab.Fight));
        var lines = Fingerprint.Of(lab.Fight);
        foreach (var line in "turn 2;phase Battle;0.field 2 0 0 0 4 0;0.hand 6 8;0.soul 10;0.damaged 12 14 0 0 0 0 0 0;0.damage 2;0.drop 16;0.library 18;#2.bits Rest;#14.cost True;#14.icon Heal;1.bind 5;#5.bound 2;1.library 7 9 11 13 15 17 19 21 23 25".Split(';'))
            Assert.Equal(line, $"{line.Split(' ')[0]} {lines[line.Split(' ')[0]]}");
        Assert.Equal((1, 1), (lab.Fight.P1.CounterCost, lab.Fight.P1.SoulCost));
        Assert.True(lab.Fight.Players[0].Units[3].IsSentinel);
        Assert.Equal(4, lab.Fight.P1.GetCircleCardAt(CircleId.R4)!.Unit!.UniqueId);
    }

    [Theory]
    [InlineData("P1 S=4 | P2 S=3", "column 6: expected a grade from 0 to 3, found '4'")]
    [InlineData("P1 S=3q | P2 S=3", "column 7: expected one of c d s h x * / @ after the grade, found 'q'")]
    [InlineData("P1 hnd=3 | P2 S=3", "column 4: expected one of S R1 R2 R3 R4 R5 hand soul drop bind lib dmg, found 'hnd=3'")]
    [InlineData("phase=lunch P1 S=3", "column 7: expected one of stand draw ride main battle end, found 'lunch'")]
    public void Mistakes_name_their_column(string text, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => Fixture.Read(LabFight.Begin(), text)).Message);

    [Fact]
    public void A_misplaced_card_breaks_the_rules()
    {
        var fight = Fixture.Read(LabFight.Begin(), "P1 S=3 hand=1 | P2 S=3").Fight;
        var card = fight.P1.HandUnits[0];
        fight.P1.SoulUnits.Add(card);
        Assert.Equal("#4 lies in Hand and in Soul", RuleCheck.Find(fight));
        fight.P1.HandUnits.Clear();
        Assert.Equal("#4 says it lies in Hand, and lies in Soul", RuleCheck.Find(fight));
        fight.P1.SoulUnits.Clear();
        Assert.Equal("#4 says it lies in Hand, and lies in no zone", RuleCheck.Find(fight));
        fight.P2.HandUnits.Add(card);
        fight.P1.Units.Remove(card);
        Assert.Equal("#4 lies in Hand of player 1, who doesn't own it", RuleCheck.Find(fight));
    }
}
