namespace Plinth.Media.Middleware;

/// <summary>
/// What sounds, voices and music share: the volume, which players choose and which is saved, and pauses, including those of the whole program.
/// Calls never fail loudly: for something that can't play they return a playback that has already ended.
/// </summary>
public abstract class AudioManager<T> : Singleton<T> where T : AudioManager<T>
{
    public static readonly Playback InvalidPlayback;

    private bool _pausedForApp;

    /// <summary>The prefix of the preferences' names.</summary>
    protected abstract string Group { get; }
    private string KeyOfMute => Group + "Mute";
    private string KeyOfVolume => Group + "Volume";
    /// <summary>All players that the master volume affects.</summary>
    public List<AudioPlayer> Players { get; } = [];

    public static bool IsMute => Instance is var i && i != null && Prefs.GetInt(i.KeyOfMute) == 1;

    public static bool Mute
    {
        set
        {
            if (Instance == null) return;
            Prefs.Set(Instance.KeyOfMute, value ? 1 : 0);
            MasterVolume = MasterVolume;
        }
    }

    public static float MasterVolume
    {
        get => Instance == null ? 1 : Prefs.GetFloat(Instance.KeyOfVolume, 1);
        set
        {
            if (Instance == null) return;
            Prefs.Set(Instance.KeyOfVolume, Math.Clamp(value, 0, 1));
            foreach (var player in Instance.Players) player.VolumeScale = AdjustedMasterVolume;
        }
    }

    /// <summary>Both as players have set them.</summary>
    public static (float Volume, bool IsMute) Loudness { get => (MasterVolume, IsMute); set => (MasterVolume, Mute) = value; }

    public static float AdjustedMasterVolume => IsMute ? 0 : MasterVolume;
    public static bool IsPaused { get; private set; }

    /// <summary>Pauses everything that is playing, or lets it go on.</summary>
    public static void Pause(bool pause)
    {
        if (pause == IsPaused || Instance == null) return;
        Instance.Hold(pause);
        IsPaused = pause;
    }

    public static void Resume() => Pause(false);
    public static bool IsPlaying(Playback playback) => playback.Status != Playing.Removed;

    protected abstract void Hold(bool pause);
    protected abstract void SetUp();

    protected override void OnCreate()
    {
        if (!Persist()) return;
        IsPaused = false;
        SetUp();
        MasterVolume = MasterVolume;
    }

    /// <summary>A pause that the game itself had set before stays.</summary>
    protected override void OnPause(bool paused)
    {
        if (paused) _pausedForApp = IsPaused;
        Pause(paused || _pausedForApp);
    }

    /// <summary>A player on a source that belongs to somebody else; null without one.</summary>
    public static AudioPlayer? RegistPlayer(SoundSource? source) => source == null || Instance == null ? null : Instance.Register(source);

    protected AudioPlayer Register(SoundSource? source = null)
    {
        var player = new AudioPlayer(source != null ? source : Object.Add<SoundSource>()) { Enabled = true, VolumeScale = AdjustedMasterVolume };
        Players.Add(player);
        return player;
    }

    /// <summary>
    /// While paused, plain sounds are dropped; those with another volume or pitch begin when the pause ends. Shared players only play plain ones.
    /// </summary>
    protected static Playback Play(AudioPlayer? player, bool shared, string cueSheetName, string cueName, float volume, float pitch)
    {
        if (player == null) return InvalidPlayback;
        var plain = volume == 1 && pitch == 0;
        if (plain ? IsPaused : shared) return InvalidPlayback;
        var playback = player.PlayWithCue(cueSheetName, cueName, volume, pitch);
        if (IsPaused) player.Pause(true);
        return playback;
    }
}
