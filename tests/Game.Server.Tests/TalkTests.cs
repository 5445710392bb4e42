using Client.DataModel;
using Sixfold.Game.Debug;

namespace Sixfold.Game.Server.Tests;

public class TalkTests
{
    private const string Home = "CheckBeforeTransitionHome, SyncHome, GetInformationList, GetQuestList, GetBannerList 13, GetBannerList 12, GetBuyGemList, GetBannerList 10";

    [Fact]
    public void A_known_player_goes_home()
    {
        Assert.Equal("GetDomain, GetUniqueId, Launch, Login, GetBuyGemList, " + Home, Start(tutorialStep: 1));
        Assert.Equal("""player {"id":7,"friendId":0,"fg":0,"stamina":0,"cards":0,"decks":0,"stories":1}""", TalkClient.Describe());
    }

    [Fact]
    public void A_new_player_plays_the_tutorial_first() => Assert.Equal(
        "GetDomain, GetUniqueId, Launch, Login, GetBuyGemList, ChangeString, UpdateTutorialStep, StartStory, GetQuestList, StartStory, GetQuestList, StartStory, GetQuestList, " + Home, Start(tutorialStep: 0));

    [Fact]
    public void Player_changes_become_lines()
    {
        _ = new ScriptedServer();
        var player = gv.Instance!;
        player.updatePresentCount(1);
        player.updateUserMaterialList(7, 3);
        var before = PlayerText.Lines(player);
        player.updateUserMaterialList(7, 2);
        player.updateUserClanInfo(10, 1, 0, 0);
        Assert.Equal(["+ UserClanInfoList ClanId 10 ClanLv 1 ClanExp 0 RankFightWins 0", "- UserMaterialList MaterialId 7 Count 3", "+ UserMaterialList MaterialId 7 Count 5"], PlayerText.Changes(before, PlayerText.Lines(player)));
    }

    private static string Start(long tutorialStep)
    {
        var server = new ScriptedServer();
        server.Then(new GetDomainResponse { ServerDomain = "http://127.0.0.1/api" }).Then(new GetUniqueIdResponse { Uuid = "machine" }).Then(new LaunchResponse());
        var first = GameData.TutorialEndStoryId - 2;
        server.Then(new LoginResponse { UserData = new() { UserId = 7, TutorialStep = tutorialStep }, UserStoriesList = [new() { StoryId = first }] });
        if (tutorialStep == 0)
        {
            server.Then(new GetBuyGemListResponse()).Then(new ChangeStringResponse()).Then(new UpdateTutorialStepResponse { TutorialStep = 2 });
            for (var story = first; story <= GameData.TutorialEndStoryId; story++)
                server.Then(new StartStoryResponse { UserStoriesList = [new() { StoryId = story, IsClear = true }, new() { StoryId = story + 1, IsNew = true }] }).Then(new GetQuestListResponse());
        }

        var said = new StringWriter();
        Assert.Null(new TalkClient(new(), server, said).Start());
        return string.Join(", ", said.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => string.Join(' ', line.Split(' ', StringSplitOptions.RemoveEmptyEntries)[..^2])));
    }
}
