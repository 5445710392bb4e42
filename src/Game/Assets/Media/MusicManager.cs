namespace Plinth.Media.Middleware;

/// <summary>Background music. Screens post requests; the newest one wins.</summary>
public sealed class MusicManager : Singleton<MusicManager>
{
    public static SoundSource? CurrentSource => NotBuilt.Answer<SoundSource>();
    public static bool IsActive => NotBuilt.Answer(false);
    public static bool IsPlaying => NotBuilt.Answer(false);
    public static bool IsPaused => NotBuilt.Answer(false);
    public static bool IsMute => NotBuilt.Answer(false);
    public static bool Mute { set => NotBuilt.Answer(); }
    public static float MasterVolume { get => NotBuilt.Answer(1f); set => NotBuilt.Answer(); }
    public static float AdjustedMasterVolume => IsMute ? 0 : MasterVolume;
    public static float BaseVolume { get => NotBuilt.Answer(1f); set => NotBuilt.Answer(); }
    public static float MoveVolume { get => NotBuilt.Answer(1f); set => NotBuilt.Answer(); }
    public static float Volume { get => BaseVolume; set => BaseVolume = value; }

    public static void RequestPlay(AudioPreset preset) => NotBuilt.Answer();
    public static void RequestPlay(string cueSheetName, string cueName, CueingType cueing, float duration, float volume = 1) => RequestPlay(new(cueSheetName, cueName, cueing, duration, volume));
    public static void RequestStop(CueingType cueing, float duration) => RequestPlay("", "", cueing, duration);
    public static void Pause(bool pause) => NotBuilt.Answer();
    public static void Resume() => Pause(false);
    public static void Rewind() => NotBuilt.Answer();
    public static void Abort() => NotBuilt.Answer();
}
