using Client.DataModel;
using Client.Scenes.Menus;
using Client.Scenes.Title;
using Nexa;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests;

public class TitleTests
{
    /// <summary>The server forgets a ranked fight when another one begins, or when it has been decided without this client.</summary>
    [Theory]
    [InlineData(FightType.Rank, "a", "a", UnfinishedFight.Asked)]
    [InlineData(FightType.Rank, "a", "b", UnfinishedFight.Dropped)]
    [InlineData(FightType.Rank, "a", "", UnfinishedFight.Dropped)]
    [InlineData(FightType.Rank, "", null, UnfinishedFight.Dropped)]
    [InlineData(FightType.Story, "a", "", UnfinishedFight.Asked)]
    [InlineData(FightType.Friend, "", null, UnfinishedFight.Asked)]
    [InlineData(FightType.Tutorial, "a", "a", UnfinishedFight.Dropped)]
    [InlineData(FightType.Training, "", "", UnfinishedFight.Dropped)]
    [InlineData(FightType.Challenge, "", "", UnfinishedFight.Dropped)]
    public void Only_fights_that_can_go_on_are_offered_again(FightType type, string saved, string? open, UnfinishedFight expected) =>
        Assert.Equal(expected, LayerMain.Judge(type, saved, open));

    /// <summary>After a return to the title, the launch data still names the fight that was open when the program started.</summary>
    [Theory]
    [InlineData("a", "FIGHT-ENDED_WITHOUT_YOU")]
    [InlineData("b", null)]
    public void Only_the_fight_named_at_launch_was_lost(string saved, string? expected)
    {
        _ = new Stage();
        GameData.SetApiResponse(GameData.ApiKeyOfLaunch, new LaunchResponse { FightSessionId = "a", IsFightLost = true });
        Assert.Equal(expected, LayerMain.WhyLost(new() { FightType = FightType.Rank, P1 = new() { SessionId = saved } }));
    }

    [Fact]
    public void A_deleted_player_leaves_nothing_to_the_next()
    {
        _ = new Stage();
        string[] own = [GameData.GetFightSettingDataPath(SaveDataFormat.Encrypted), GameData.KeptResultPath, GameData.KeptClimbPath, GameData.ToMyRoomThumbnailPath("MySet_Slot1.png")];
        foreach (var file in own) Files.Write(file, [1]);
        ModelLoginBonus.UserLoginBonusList = [new(1, 1, 1)];
        LocalPlayer.Forget();
        Assert.DoesNotContain(own, File.Exists);
        Assert.Empty(ModelLoginBonus.UserLoginBonusList);
    }
}
