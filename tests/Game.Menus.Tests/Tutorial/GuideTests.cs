using Client.DataModel;
using Client.DataModel.Tables;
using Nexa;
using Server.Common;
using Sixfold.Tests.Data;

namespace Sixfold.Game.Menus.Tests;

public class GuideTests
{
    private enum Button { None, Left, Right }

    private static TutorialManager Guide => TutorialManager.Instance;

    /// <summary>A player with this progress word and grade. Episode 5 is cleared, or not.</summary>
    private static void Open(long word, int grade, bool hasRead = false)
    {
        World.Reset();
        new SceneObject("player").Add<gv>();
        GameData.SetLocalDatabase(Rows.Tables(
        [
            Step(1, TutorialScene.Max, 0), Step(2, TutorialScene.Home, 0), Step(6, TutorialScene.Home, 2), Step(8, TutorialScene.Story, 0, story: 5),
            Row(21, 2, 1), Row(22, 2, 2), Row(61, 6, 1), Row(81, 8, 1),
            new TutorialAcceptButtonIdsRecord { Id = 1, Step = 2, SubStepId = 0, ButtonId = ["Right", "SomewhereElse"] },
            new OpenScenesRecord { Id = (long)TutorialScene.Mission, OpenFG = 1 }, new OpenScenesRecord { Id = (long)TutorialScene.MyRoom, OpenFG = 3, TutorialStep = 7 },
        ]));
        GameData.Uuid = "somebody";
        GameData.SetApiResponse(GameData.ApiKeyOfLaunch, new LaunchResponse());
        GameData.SetApiResponse(GameData.ApiKeyOfLogin, new LoginResponse());
        gv.Instance!.My = new() { Fg = grade, TutorialStep = word };
        gv.Instance.UserStoriesList = [new() { StoryId = 5, IsClear = hasRead }];
    }

    private static TutorialConditionsRecord Step(long id, TutorialScene scene, int grade, int story = -1) => new() { Id = id, Scene = (int)scene, CurrentFG = grade, ProgressStoryId = story };
    private static TutorialStepRecord Row(long id, int step, long number) => new() { Id = id, Step = step, SubStepId = number };

    [Theory]
    [InlineData(2, 0, false, TutorialScene.Home, 2)]
    [InlineData(2, 5, false, TutorialScene.Home, 2)]
    [InlineData(2 + 4, 0, false, TutorialScene.Home, 0)]
    [InlineData(2 + 4, 2, false, TutorialScene.Home, 6)]
    [InlineData(1, 2, true, TutorialScene.Home, 0)]
    [InlineData(2, 0, false, TutorialScene.Story, 0)]
    [InlineData(2, 0, true, TutorialScene.Story, 8)]
    [InlineData(0, 0, true, TutorialScene.MyRoom, 0)]
    public void A_screen_teaches_what_the_player_has_reached_and_not_seen(long word, int grade, bool hasRead, TutorialScene scene, int step)
    {
        Open(word, grade, hasRead);
        Guide.SetupStep(scene);
        Assert.Equal((step, step != 0), (Guide.RunningStep, Guide.IsStepRunning));
    }

    [Theory]
    [InlineData(2, 0, TutorialScene.Mission, false)]
    [InlineData(2, 1, TutorialScene.Mission, true)]
    [InlineData(2, 3, TutorialScene.MyRoom, false)]
    [InlineData(2 + 128, 3, TutorialScene.MyRoom, true)]
    [InlineData(1, 3, TutorialScene.MyRoom, true)]
    [InlineData(1, 2, TutorialScene.MyRoom, false)]
    [InlineData(0, 0, TutorialScene.Home, true)]
    public void Features_open_by_grade_and_lesson(long word, int grade, TutorialScene scene, bool isOpen)
    {
        Open(word, grade);
        Assert.Equal((isOpen, !isOpen), (TutorialConditions.IsSceneOpend(scene), TutorialConditions.GetClosedScenes().Contains(scene)));
    }

    [Fact]
    public void A_running_lesson_accepts_only_its_buttons_and_isnt_replaced()
    {
        Open(2, 0, hasRead: true);
        Assert.True(Guide.CheckClicked(Button.Left));
        Guide.SetupStep(TutorialScene.Home);
        Assert.Equal((false, true), (Guide.CheckClicked(Button.Left), Guide.CheckClicked(Button.Right)));
        Guide.SetupStep(TutorialScene.Story);
        Assert.Equal([2, 1, 2], Guide.TutorialSubStepIds.Prepend(Guide.RunningStep));
        // A restart interrupts it.
        TutorialManager.Forget();
        Assert.False(Guide.IsStepRunning);
    }
}
