namespace Plinth.Media.Middleware;

/// <summary>Sound effects. Calls never fail loudly: what can't play answers a playback that has already ended.</summary>
public sealed class SoundManager : Singleton<SoundManager>
{
    public static readonly Playback InvalidPlayback;

    public static AudioPlayer? MainPlayer => NotBuilt.Answer<AudioPlayer>();
    public static AudioPlayer? SystemPlayer => NotBuilt.Answer<AudioPlayer>();
    public static bool IsMute => NotBuilt.Answer(false);
    public static bool Mute { set => NotBuilt.Answer(); }
    public static float MasterVolume { get => NotBuilt.Answer(1f); set => NotBuilt.Answer(); }
    public static float AdjustedMasterVolume => IsMute ? 0 : MasterVolume;
    public static float SystemVolume { get => NotBuilt.Answer(1f); set => NotBuilt.Answer(); }
    public static float MainVolume { get => NotBuilt.Answer(1f); set => NotBuilt.Answer(); }
    public static bool IsPaused => NotBuilt.Answer(false);

    public static Playback Play(string? cueSheetName, string? cueName) => NotBuilt.Answer<Playback>();
    public static void Play(string? cueSheetName, string? cueName, float delay) => NotBuilt.Answer();
    public static Playback PlayWithSystemPlayer(string? cueSheetName, string? cueName) => NotBuilt.Answer<Playback>();
    /// <summary>A cue of the sheet "common": select, decide_small, decide_big, cancel, pop_up, swipe.</summary>
    public static Playback PlayCommon(string cueName) => NotBuilt.Answer<Playback>();
    public static Playback PlayFight(string cueName) => Play("fight", cueName);
    public static Playback PlayWithPlayer(AudioPlayer? player, string cueSheetName, string cueName, float volume, float pitch) => NotBuilt.Answer<Playback>();
    public static void StopWithPlayer(AudioPlayer? player) => player?.Stop();
    public new static void StopAll() => NotBuilt.Answer();
    public static bool IsPlaying(Playback playback) => playback.Status != Playing.Removed;
    public static AudioPlayer? NewPlayer(SoundSource? source = null) => NotBuilt.Answer<AudioPlayer>();
    public static void DelPlayer(AudioPlayer? player) => NotBuilt.Answer();
    public static void SetScalingEnabled(bool valid) => NotBuilt.Answer();
    public static void Pause(bool pause) => NotBuilt.Answer();
    public static void Resume() => Pause(false);
    public static void Abort() => NotBuilt.Answer();
}
