using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight.Scene;

/// <summary>What an aiming player sees: attackers, target, and what may be added.</summary>
public class AttackForecastTests
{
    [Theory]
    [InlineData("P1 S=3 R1=3@ R2=2* R5=1* R4=1 | P2 S=3", "R1+R4", "Moth of a Thousand Windows", "6000 0 0")]
    [InlineData("P1 S=3 R1=1@ | P2 S=3", "R1", "Spark Runner", "3000 0 0")]
    [InlineData("P1 S=3 R1=1@ R4=1 | P2 S=3", "R1+R4", "Spark Runner", "0 0 0")]
    [InlineData("P1 S=3 R1=2 R4=1@ | P2 S=3", "R1+R4", "Awning Cat", "3000 0 0")]
    [InlineData("P1 S=3 R1=3@ | P2 S=3", "S", "Lion at Everybody's Door", "3000 0 0")]
    [InlineData("P1 S=3 R1=2@ drop=1 | P2 S=3", "R1", "Ray That Remembers", "0 0 3000")]
    [InlineData("P1 S=3 R1=2@ | P2 S=3", "R1", "Ray That Remembers", "0 0 0")]
    [InlineData("P1 S=3 R1=2@ R2=2 | P2 S=3", "R1", "Beacon Fox", "0 0 0")]
    // The deck's top card is unknown.
    [InlineData("P1 S=3@ lib=3 | P2 S=3", "S", "Octopus of Eight Opinions", "0 0 6000")]
    public void Abilities_count_before_the_attack(string position, string attack, string name, string expected)
    {
        var stage = LabFight.Begin();
        LabContent.Load();
        var card = GameData.UnitTable!.Records.Find(known => known.Name == name)!;
        var fight = Fixture.Read(stage, "phase=battle " + position, _ => card).Fight;
        var before = Fingerprint.Text(fight);
        UnitContext?[] attackers = [.. attack.Split('+').Select(place => LabNames.Find(fight, place))];
        var forecast = AttackForecast.Of(fight, attackers[0]!, attackers.ElementAtOrDefault(1), fight.P2.SpearheadUnit!);
        Assert.Equal(expected, $"{forecast.Offence} {forecast.Defence} {forecast.Chance}");
        Assert.Equal(before, Fingerprint.Text(fight));
    }
}
