namespace Sixfold.Game.Menus.Tests;

public class QuickFightCountTests
{
    [Theory]
    [InlineData(95, 10, null, 9)]
    [InlineData(500, 10, null, 10)]
    [InlineData(95, 10, 3, 3)]
    [InlineData(9, 10, null, 1)]
    [InlineData(95, 10, 0, 1)]
    [InlineData(0, 0, null, 10)]
    public void Stamina_and_the_day_limit_quick_fights_but_never_to_none(int stamina, int price, int? left, int most) =>
        Assert.Equal(most, LayerHomeCharacterFightQuickFightCountDialog.MostFights(stamina, price, 10, left));
}
