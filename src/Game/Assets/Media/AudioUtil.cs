namespace Plinth.Media.Middleware;

/// <summary>Single sounds under way.</summary>
public static class AudioUtil
{
    /// <summary>At once, or with the short fade that keeps it from clicking.</summary>
    public static void StopPlayback(Playback playback, bool ignoreReleaseTime = false) => playback.Stop(ignoreReleaseTime);
    public static bool IsPlaybackPlaying(Playback playback) => playback.Status != Playing.Removed;
    public static bool IsPlaybackPaused(Playback playback) => playback.Paused;
    public static void PausePlayback(Playback playback, bool sw) => playback.Pause(sw);
    public static void ResumePlayback(Playback playback) => playback.Pause(false);
}
