namespace Plinth.Media.Engine;

public sealed class SoundManager : EffectManager<SoundManager>;
public sealed class VoiceManager : EffectManager<VoiceManager>;
public sealed class NoiseManager : EffectManager<NoiseManager>;

/// <summary>Sounds that play once on a shared player, or with changes and in loops on one of their own.</summary>
public abstract class EffectManager<T> : AudioManager<T> where T : EffectManager<T>
{
    public static AudioPlayer? MainPlayer => Instance?.Players[0];

    public static bool Play(SoundClip? clip, float volume = 1) => PlayWithPlayer(clip, MainPlayer, volume, 1, false);
    public static bool Play(string assetName, float volume = 1) => PlayWithPlayer(assetName, MainPlayer, volume, 1, false);
    public static bool PlayWithPlayer(string assetName, AudioPlayer? player, float volume, float pitch, bool loop) =>
        PlayWithPlayer(Instance?.AudioMap[assetName]?.Clip, player, volume, pitch, loop);

    /// <summary>True when the clip plays, or would if the group weren't paused.</summary>
    public static bool PlayWithPlayer(SoundClip? clip, AudioPlayer? player, float volume, float pitch, bool loop)
    {
        if (player == null || clip == null) return false;
        if (pitch == 1 && !loop)
        {
            if (!IsPaused) player.PlayOneShot(clip, volume);
            return true;
        }

        if (player == MainPlayer) return false;
        player.PlayWithClip(clip, volume, pitch, loop);
        if (IsPaused) player.Pause();
        return true;
    }

    /// <summary>Stops the shared player and pauses the others.</summary>
    public static void Pause(bool pause)
    {
        if (Instance == null || pause == IsPaused) return;
        if (pause) MainPlayer!.Stop();
        foreach (var player in Instance.Players.Skip(1))
        {
            if (pause) player.Pause();
            else player.Resume();
        }

        Instance.Paused = pause;
    }

    public static void Resume() => Pause(false);
}
