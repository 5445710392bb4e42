using Client.DataModel;
using Nexa;
using Server.Common;
using UserLoginBonus = Client.Scenes.Menus.ModelLoginBonus.UserLoginBonus;

namespace Sixfold.Game.Menus.Tests;

public class LoginBonusTests
{
    [Fact]
    public void New_players_are_greeted_after_their_first_hour()
    {
        World.Reset();
        new SceneObject("player").Add<gv>();
        GameData.Uuid = "somebody";
        GameData.SetApiResponse(GameData.ApiKeyOfLaunch, new LaunchResponse());
        GameData.SetApiResponse(GameData.ApiKeyOfLogin, new LoginResponse());
        gv.Instance!.My = new() { TutorialStep = 2 };
        ModelLoginBonus.setUserLoginBonusList([new(5, 2, 3), new(7, 1, 1)]);
        Assert.False(ModelLoginBonus.ShouldTransitionLoginBonus());

        // The program ends, and the first hour ends in the next run.
        ModelLoginBonus.UserLoginBonusList = [];
        gv.Instance.My.TutorialStep = 1;
        Assert.True(ModelLoginBonus.ShouldTransitionLoginBonus());
        Assert.Equal([new(5, 2, 3), new UserLoginBonus(7, 1, 1)], GameData.GetLoginBonusParamList()!.Values.Select(ModelLoginBonus.ConvertToUserLoginBonus));
        Assert.False(ModelLoginBonus.ShouldTransitionLoginBonus());
    }

    [Fact]
    public void The_daily_hello_comes_first_and_the_others_as_they_came()
    {
        World.Reset();
        ModelLoginBonus.UserLoginBonusList = [new(5, 2, 1), new(7, 1, 1), new(4, 2, 1)];
        ModelLoginBonus.sortUserLoginBonusList();
        Assert.Equal([7, 5, 4], ModelLoginBonus.UserLoginBonusList.Select(bonus => bonus.LoginBonusId));
    }

    [Theory]
    [InlineData("")]
    [InlineData("5,1")]
    [InlineData("5,1,x")]
    public void A_damaged_memory_greets_nobody(string stored) => Assert.Null(ModelLoginBonus.ConvertToUserLoginBonus(stored));
}
