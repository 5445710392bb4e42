using System.Net.Sockets;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using Sixfold.Engine;
using static SDL.SDL3;

namespace Sixfold.Desktop;

/// <summary>The sound card. Its own thread pulls from the mixer. Without a card the mixer keeps time by itself: a missing card is never an error.</summary>
public sealed unsafe class SdlSound : IAudioOut, IDisposable
{
    private static readonly float[] Piece = new float[4096];

    private SDL_AudioStream* _stream;
    private int _silent;
    private double _due;

    private SdlSound() { }

    public bool Pulls => _stream != null;

    private static bool HasCard => Cards().Any() || Directory.Exists("/dev/snd")
        && Directory.EnumerateFiles("/dev/snd", "pcm*p", new EnumerationOptions { IgnoreInaccessible = true }).Any();

    public static SdlSound Open()
    {
        var sound = new SdlSound();
        sound.Start();
        return sound;
    }

    /// <summary>Called each frame. SDL changes cards by itself, but misses the first one, and a sound server that starts later or again.</summary>
    public void Tick()
    {
        if (Loop.Host.SinceStart < _due) return;
        _due = Loop.Host.SinceStart + 1;
        _silent = !IsHeard() && CanStart() ? _silent + 1 : 0;
        // The first connection starts a server that runs on demand; a second later it is ready. What fails is tried again after 2, 4, 8 … seconds.
        if (_silent < 2 || !BitOperations.IsPow2(_silent)) return;
        Dispose();
        Start();
    }

    public void Dispose()
    {
        // This ends the stream, too.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        _stream = null;
    }

    private void Start()
    {
        var began = SDL_GetTicks();
        // PipeWire serves PulseAudio's clients, too. With its own driver, SDL doesn't notice that the server has ended, and every sound hangs.
        // Without a card ALSA would fill the terminal with complaints.
        if (OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, HasCard ? "pulseaudio,pipewire,alsa"u8 : "pulseaudio,pipewire"u8);
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Pull, 0);
        if (!Pulls) Log.Info($"No sound: {SDL_GetError()}");
        SDL_ResumeAudioStreamDevice(_stream);
        // A server that accepts connections but never answers would hold up the game again and again.
        if (!Pulls && SDL_GetTicks() > began + 5000) _due = double.PositiveInfinity;
    }

    /// <summary>Whether the card that plays is still there. Without it, SDL goes on asking for sound.</summary>
    private bool IsHeard() => Cards().Contains(SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(_stream)));

    /// <summary>Whether SDL could find a card if it began again.</summary>
    private bool CanStart() => IsServed() || HasCard && SDL_GetCurrentAudioDriver() switch
    {
        // ALSA would take the card from the server that is to return.
        "pulseaudio" => false,
        // It would complain again.
        "alsa" => Pulls,
        _ => true,
    };

    private static IEnumerable<string?> Cards()
    {
        using var cards = SDL_GetAudioPlaybackDevices();
        for (var i = 0; i < cards?.Count; i++) yield return SDL_GetAudioDeviceName(cards[i]);
    }

    /// <summary>Whether a sound server accepts connections. SDL itself would block until one that is still starting answers.</summary>
    private static bool IsServed()
    {
        var place = Environment.GetEnvironmentVariable("PULSE_SERVER") ?? Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") + "/pulse/native";
        place = place.Replace("unix:", "");
        if (!File.Exists(place)) return false;
        try
        {
            using var socket = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
            socket.Connect(new UnixDomainSocketEndPoint(place));
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Pull(nint data, SDL_AudioStream* stream, int bytes, int all)
    {
        for (var left = (bytes + 7) / 8 * 2; left > 0;)
        {
            var part = Piece.AsSpan(0, Math.Min(left, Piece.Length));
            Mixer.Mix(part);
            fixed (float* samples = part) SDL_PutAudioStreamData(stream, (nint)samples, part.Length * sizeof(float));
            left -= part.Length;
        }
    }
}
