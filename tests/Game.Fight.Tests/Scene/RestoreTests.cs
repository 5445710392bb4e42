using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class RestoreTests
{
    [Fact]
    public void A_fight_ends_alike_from_each_of_its_saves() =>
        Assert.Equal([], new SceneFights(LabFight.Begin()).PlayFromSaves(() => SceneFights.Settings(1), 1, every: 9));
}
