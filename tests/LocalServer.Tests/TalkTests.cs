using Sixfold.Desktop;
using Sixfold.Engine;
using Sixfold.Game.Debug;

namespace Sixfold.LocalServer.Tests;

public class TalkTests
{
    /// <summary>Finds most faults of handlers by itself; <c>./dev talk play --seed 11</c> repeats it.</summary>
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
}
