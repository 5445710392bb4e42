using System.Diagnostics;
using System.Net.Sockets;
using SDL;
using Sixfold.Engine;
using static SDL.SDL3;

namespace Sixfold.Desktop.Tests;

public sealed class SoundCardTests
{
    [Fact]
    public void A_card_plays_in_real_time()
    {
        Provide("dummy");
        using var card = SdlSound.Open();
        Assert.True(card.Pulls, "SDL's stand-in for a card doesn't play");
        Loop.Start(new HeadlessHost { Audio = card });
        Assert.True(Sheets.Add("test", "mw/atom/test.acb", "mw/atom/test.awb"));
        var source = new SceneObject("o").Add<SoundSource>();
        (source.Sheet, source.Cue) = ("test", "middle");
        var watch = Stopwatch.StartNew();
        var playback = source.Play();
        while (playback.Status != Playing.Removed && watch.Elapsed.TotalSeconds < 5)
        {
            Loop.Frame();
            Thread.Sleep(5);
        }

        Assert.InRange(watch.Elapsed.TotalSeconds, 0.2, 3);
    }

    [Fact]
    public void Sound_begins_soon_after_a_sound_server_has_started()
    {
        Provide("none");
        var folder = Directory.CreateTempSubdirectory();
        var place = Path.Combine(folder.FullName, "native");
        Environment.SetEnvironmentVariable("PULSE_SERVER", $"unix:{place}");
        using var card = SdlSound.Open();
        Loop.Start(new HeadlessHost { Audio = card, Step = 0.5 });
        Provide("dummy");
        Assert.False(PullsWithin(seconds: 10), "without a server, SDL isn't asked");
        using (var server = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified))
        {
            server.Bind(new UnixDomainSocketEndPoint(place));
            server.Listen();
            Assert.True(PullsWithin(seconds: 3));
        }

        Environment.SetEnvironmentVariable("PULSE_SERVER", null);
        folder.Delete(true);

        bool PullsWithin(int seconds)
        {
            for (var until = Loop.Host.SinceStart + seconds; !card.Pulls && Loop.Host.SinceStart < until; Loop.Frame()) card.Tick();
            return card.Pulls;
        }
    }

    /// <summary>Decides which driver SDL finds.</summary>
    private static void Provide(string driver) => SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, driver, SDL_HintPriority.SDL_HINT_OVERRIDE);
}
