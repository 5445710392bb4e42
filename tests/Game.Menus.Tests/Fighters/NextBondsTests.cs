using Client.DataModel.Tables;

namespace Sixfold.Game.Menus.Tests;

public class NextBondsTests
{
    [Theory]
    // The level of bonds, how many of four grades are open, and what is promised.
    [InlineData(1, 1, "2 story")]
    [InlineData(2, 2, "3 grade")]
    [InlineData(2, 3, "4 grade")]
    [InlineData(2, 4, "5 story")]
    [InlineData(5, 4, "0 grade")]
    public void Closer_bonds_promise_only_what_isnt_there_yet(int level, int open, string promised)
    {
        CharacterFightDeckRecord[] grades = [.. Enumerable.Range(1, 4).Select(id => new CharacterFightDeckRecord { Id = id, NextGradeId = id % 4 == 0 ? 0 : id + 1, NextGradeBondsLevel = id + 1 })];
        var (next, isStory) = LayerHomeFighterList.NextOf(level, [2, 5], grades, id => id <= open);
        Assert.Equal(promised, $"{next} {(isStory ? "story" : "grade")}");
    }
}
