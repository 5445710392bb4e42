using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight.AI;

public class StrengthTests
{
    /// <summary>Opponents climb from phaseai0001 to the default. Each pair plays the same fights from both sides; the ranges are wide enough for chance.</summary>
    [Theory]
    [InlineData("phaseai0001", "phaseai0000", 0, 0.2)]
    [InlineData("phaseai0003", "phaseai0000", 0.05, 0.4)]
    [InlineData("phaseai0000", "quick", 0.85, 1)]
    public void Minds_are_as_strong_as_their_place_says(string first, string second, double least, double most)
    {
        const int Seeds = 20;
        var fights = new SceneFights(LabFight.Begin());
        var won = 0;
        for (uint seed = 1; seed <= Seeds; seed++)
        {
            LabMinds.Choose($"{first},{second}");
            won += fights.Play(SceneFights.Settings(seed), seed).IsWinner ? 1 : 0;
            LabMinds.Choose($"{second},{first}");
            won += fights.Play(SceneFights.Settings(seed), seed).IsLoser ? 1 : 0;
        }
        Assert.InRange(won / (2.0 * Seeds), least, most);
    }
}
