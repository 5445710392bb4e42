namespace Plinth.Media.Middleware;

/// <summary>Voices. The latest one is remembered, so that a screen can wait for its end.</summary>
public sealed class VoiceManager : Singleton<VoiceManager>
{
    public static readonly Playback InvalidPlayback;

    public static Playback LatestPlayback => NotBuilt.Answer<Playback>();
    public static bool IsPlayingLatestPlayback => IsPlaying(LatestPlayback);
    public static Analyzer? Analyzer => NotBuilt.Answer<Analyzer>();
    public static bool IsMute => NotBuilt.Answer(false);
    public static bool Mute { set => NotBuilt.Answer(); }
    public static float MasterVolume { get => NotBuilt.Answer(1f); set => NotBuilt.Answer(); }
    public static float AdjustedMasterVolume => IsMute ? 0 : MasterVolume;
    public static float MainVolume { get => NotBuilt.Answer(1f); set => NotBuilt.Answer(); }
    public static float LipSyncVolume { get => NotBuilt.Answer(1f); set => NotBuilt.Answer(); }
    public static bool IsPaused => NotBuilt.Answer(false);

    public static Playback Play(string? cueSheetName, string? cueName) => NotBuilt.Answer<Playback>();
    public static void Play(string? cueSheetName, string? cueName, float delay) => NotBuilt.Answer();
    public static Playback PlayWithLipSync(string? cueSheetName, string? cueName) => NotBuilt.Answer<Playback>();
    public static bool IsPlaying(Playback playback) => playback.Status != Playing.Removed;
    public new static void StopAll() => NotBuilt.Answer();
    public static void AttachAnalyzer() => NotBuilt.Answer();
    public static void DetachAnalyzer() => NotBuilt.Answer();
    public static void Pause(bool pause) => NotBuilt.Answer();
    public static void Resume() => Pause(false);
    public static void Abort() => NotBuilt.Answer();
}
