using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>Whole fights as they used to be. If one of them is meant to change, <c>./dev fight golden</c> rewrites the file.</summary>
public class GoldenTests
{
    private static readonly string[] Golden = File.ReadAllLines(GoldenFights.File);

    [Fact]
    public void Fights_come_out_as_they_always_did() => Assert.Equal(Golden, GoldenFights.Play());

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Neither_the_frames_length_nor_repeated_ticks_decide_a_fight(int seed) =>
        Assert.Equal(Golden[seed - 1], GoldenFights.Line(new(LabFight.Begin(step: 1.0 / 60)) { RunsOn = false }, (uint)seed));
}
