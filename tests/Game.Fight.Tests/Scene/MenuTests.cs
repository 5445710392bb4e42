using Plinth.AssetBundles;
using Sixfold.Tests.Fight.Board;

namespace Sixfold.Tests.Fight;

public class MenuTests
{
    /// <summary>Only who confirms gives up, and nobody does once the fight has ended. The menu leaves the board as it was.</summary>
    [Theory]
    [InlineData("tap Fight_Menu/Resume", false, false)]
    [InlineData("tap Fight_Menu/GiveUp / until dialog/0 shows / wait 0.5 / tap dialog/0 / wait 1 / tap Fight_Menu/Resume", false, false)]
    [InlineData("tap Fight_Menu/GiveUp / until dialog/1 shows / wait 0.5 / tap dialog/1", false, true)]
    [InlineData("tap Fight_Menu/GiveUp / until dialog/1 shows / wait 0.5", true, false)]
    [InlineData("tap Fight_Menu/Log / wait 0.5", true, false)]
    public void The_menu_closes(string touches, bool fightEnds, bool givesUp)
    {
        var board = new BoardStage("P1 S=3 | P2 S=3");
        var model = board.Model;
        var loader = new SceneLoader([new LoadScene("scenes/fight", "Fight_Menu")]);
        for (var frames = 0; frames < 600 && !loader.Scenes!.All(scene => scene.IsDone); frames++) board.Stage.Frames();
        var menu = loader.Scenes![0].GetLayer()!;
        model.LoadedLayers[menu.Name] = menu;
        model.SetMenuEnable(true);
        board.Stage.Play($"until Fight_Menu/Log usable\nwait 0.5\n{touches.Replace(" / ", "\n", StringComparison.Ordinal)}");
        if (fightEnds) model.Context.SetJudgement(1, JudgeReason.MaxDamage);
        board.Stage.Play("wait 1.5");
        Assert.Equal((false, givesUp), (model.MenuEnabled, board.P1.GiveUpRequested));
        Assert.Equal((true, true), (model.MainCamera!.Object.Active, model.UICamera!.Object.Active));
    }
}
