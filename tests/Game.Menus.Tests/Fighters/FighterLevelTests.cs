using Nexa;

namespace Sixfold.Game.Menus.Tests;

public class FighterLevelTests
{
    [Theory]
    [InlineData(2, true, 3, 10, "110 3 10/40 bar")]
    [InlineData(3, false, 3, 40, "111  40/40")]
    public void A_level_shows_its_stars_remaining_fights_and_progress(int stars, bool isLimited, int left, int fought, string shown)
    {
        var stage = new Stage();
        using var folder = new TempFolder();
        World.Load(folder.Write("Levels.ui", """
            Levels scene
              Level node:UICharacterFightLv 300x100
                Star0 node -> missionCleared[]
                Star1 node -> missionCleared[]
                Star2 node -> missionCleared[]
                StockLabel text
                ClearLabel text
                ClearGroup node
                Digit0 image -> levelNumImages[]
                Digit1 image -> levelNumImages[]
                Digit2 image -> levelNumImages[]
            """));
        stage.Frames();
        var fights = new CharacterFightRow { MissionCleared1 = stars > 0, MissionCleared2 = stars > 1, MissionCleared3 = stars > 2, IsStockLimited = isLimited, StockCount = left, StartCount = fought };
        var digit = Sprite.Whole(new Texture(1, 1));
        var level = new CharacterFightLvRecord(fights, new() { NextGradeBondsLevel = 40 }, [], [digit, digit]);
        var view = World.Find<UICharacterFightLv>()!;
        view.Setup([0, level, new SceneObject("content").Transform]);

        Assert.Equal(stars == 3, level.MissionCompleted);
        Assert.Equal(shown, $"{string.Concat(view.MissionCleared.Select(star => star.Active ? 1 : 0))} {view.StockLabel!.Text} {view.ClearLabel!.Text}{(view.ClearGroup!.Active ? " bar" : "")}");
        Assert.Equal([true, true, false], view.LevelNumImages.Select(image => image.Object.Active));
    }
}
