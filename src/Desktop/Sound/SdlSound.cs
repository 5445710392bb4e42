using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using Sixfold.Engine;
using static SDL.SDL3;

namespace Sixfold.Desktop;

/// <summary>
/// The sound card. Its own thread pulls from the mixer. Without a card SDL's "dummy" driver keeps time,
/// and without that the mixer does it itself: a missing card is never an error.
/// </summary>
public sealed unsafe class SdlSound : IAudioOut, IDisposable
{
    private static readonly float[] Piece = new float[4096];

    private SDL_AudioStream* _stream;

    private SdlSound() { }

    public bool Pulls => _stream != null;

    public static SdlSound Open()
    {
        var sound = new SdlSound();
        // Without a device ALSA would fill the terminal with complaints; the others may still play elsewhere.
        if (OperatingSystem.IsLinux() && !Directory.Exists("/dev/snd")) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pipewire,pulseaudio,dummy"u8);
        if (sound.Start()) return sound;
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        if (!sound.Start()) Log.Info($"No sound: {SDL_GetError()}");
        return sound;
    }

    public void Dispose()
    {
        if (_stream == null) return;
        SDL_DestroyAudioStream(_stream);
        _stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private bool Start()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return false;
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Pull, 0);
        if (_stream != null && SDL_ResumeAudioStreamDevice(_stream)) return true;
        if (_stream != null) SDL_DestroyAudioStream(_stream);
        _stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return false;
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
