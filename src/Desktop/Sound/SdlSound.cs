using System.Net.Sockets;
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
    private int _cards;
    private bool _isReady, _hadCard;
    private double _due;

    private SdlSound() { }

    public bool Pulls => _stream != null;

    private static bool HasServer => SDL_GetCurrentAudioDriver() == "pulseaudio";
    private static bool HasCard => Directory.Exists("/dev/snd")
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
        var (before, wasReady) = (_cards, _isReady);
        _cards = Cards();
        if (!Pulls && _cards > before) Play();
        _isReady = (Pulls ? _cards == 0 : !HasServer) && (HasCard && !_hadCard || IsServed());
        // The first connection starts a server that runs on demand; a second later it is ready.
        if (!wasReady || !_isReady) return;
        Dispose();
        Start();
        // A server that accepts connections but never answers would hold up the game again and again.
        if (!HasServer && IsServed()) _due = double.PositiveInfinity;
    }

    public void Dispose()
    {
        // This ends the stream, too.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        _stream = null;
    }

    private void Start()
    {
        // PipeWire serves PulseAudio's clients, too. With its own driver, SDL doesn't notice that the server has ended, and every sound hangs.
        // Without a card ALSA would fill the terminal with complaints.
        _hadCard = HasCard;
        if (OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, _hadCard ? "pulseaudio,pipewire,alsa"u8 : "pulseaudio,pipewire"u8);
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) Play();
        if (!Pulls) Log.Info($"No sound: {SDL_GetError()}");
    }

    private void Play()
    {
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Pull, 0);
        SDL_ResumeAudioStreamDevice(_stream);
        _cards = Cards();
    }

    private static int Cards()
    {
        int count;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        return count;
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
