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
        using var card = Open();
        using var server = new SoundServer();
        Assert.False(PlaysWithin(5, card));
        // The first attempt has failed.
        Provide("dummy");
        Assert.True(PlaysWithin(5, card));
    }

    [Fact]
    public void Sound_returns_with_the_sound_server()
    {
        // A card that is lost at the first sound.
        Provide("disk");
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, "/dev/full");
        using var card = Open();
        Assert.True(card.Pulls);
        Provide("dummy");
        using var server = new SoundServer();
        Assert.True(PlaysWithin(1000, card));
    }

    private static SdlSound Open()
    {
        var card = SdlSound.Open();
        Loop.Start(new HeadlessHost { Audio = card, Step = 0.5 });
        return card;
    }

    private static bool PlaysWithin(int seconds, SdlSound card)
    {
        for (var until = Loop.Host.SinceStart + seconds; Loop.Host.SinceStart < until; Loop.Frame())
        {
            card.Tick();
            if (SDL_GetCurrentAudioDriver() == "dummy") return card.Pulls;
            Thread.Sleep(1);
        }

        return false;
    }

    /// <summary>Decides which driver SDL finds.</summary>
    private static void Provide(string driver) => SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, driver, SDL_HintPriority.SDL_HINT_OVERRIDE);

    /// <summary>Accepts connections where SDL looks for a server.</summary>
    private sealed class SoundServer : IDisposable
    {
        private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();
        private readonly Socket _socket = new(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);

        public SoundServer()
        {
            var place = Path.Combine(_folder.FullName, "native");
            Environment.SetEnvironmentVariable("PULSE_SERVER", $"unix:{place}");
            _socket.Bind(new UnixDomainSocketEndPoint(place));
            _socket.Listen();
        }

        public void Dispose()
        {
            Environment.SetEnvironmentVariable("PULSE_SERVER", null);
            _socket.Dispose();
            _folder.Delete(true);
        }
    }
}
