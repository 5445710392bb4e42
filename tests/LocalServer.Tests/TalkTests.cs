using Client.DataModel;
using Plinth.Process;
using Server.Common;
using Sixfold.Desktop;
using Sixfold.Engine;
using Sixfold.Game.Debug;

namespace Sixfold.LocalServer.Tests;

public class TalkTests
{
    /// <summary>Finds most mistakes in handlers by itself; <c>./dev talk play --seed 11</c> repeats it.</summary>
    [Fact]
    public void What_the_client_keeps_is_what_the_server_says()
    {
        var said = new StringWriter();
        var host = new HeadlessHost { Seed = 11 };
        var client = new TalkClient(host, LocalGame.For(host, new(["--seed", "11"], said)), TextWriter.Null);
        Assert.Null(client.Start());
        var play = new TalkPlay(client, said);
        play.Run(400);
        Assert.Equal("", said.ToString());
        Assert.True(play.Refused > 10);
    }

    /// <summary>No answer mentions it.</summary>
    [Fact]
    public void The_client_knows_the_deck_that_a_clan_brings()
    {
        var host = new HeadlessHost { Seed = 11 };
        var client = new TalkClient(host, LocalGame.For(host, new(["--seed", "11", "--account", "grown"], TextWriter.Null)), TextWriter.Null);
        Assert.Null(client.Start());
        Assert.Null(client.Ask(s => SharedStateDelegates.PushStateRequestReceiveQuestRewardApi(s, [.. gv.Instance!.UserQuestList!.Select(quest => quest.QuestId)])));
        Assert.Null(client.Ask(SharedStateDelegates.PushStateRequestUpgradeFGApi));
        var known = Decks();
        Assert.Contains(gv.Instance!.UserDeckList!, deck => deck.ClanId == 21);
        GameData.RemoveApiResponse(GameData.ApiKeyOfLogin);
        Assert.Null(client.ComeHome());
        Assert.Equal(Decks(), known);

        static string[] Decks() => [.. PlayerText.Lines(gv.Instance!).Where(line => line.StartsWith("UserDeckList", StringComparison.Ordinal))];
    }
}
