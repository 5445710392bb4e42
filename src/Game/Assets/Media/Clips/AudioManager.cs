namespace Plinth.Media.Engine;

/// <summary>
/// A group of single sounds, which come from bundles and not from cue sheets. It has a volume and pauses, and saves nothing.
/// </summary>
public abstract class AudioManager<T> : Singleton<T> where T : AudioManager<T>
{
    private float _masterVolume = 1;

    public List<AudioPlayer> Players { get; } = [];
    public AudioMap AudioMap { get; } = new();
    public bool Paused { get; protected set; }

    public static bool IsPaused => Instance is var i && i != null && i.Paused;

    public static float MasterVolume
    {
        get => Instance is var i && i != null ? i._masterVolume : 1;
        set
        {
            if (Instance == null) return;
            Instance._masterVolume = Math.Clamp(value, 0, 1);
            foreach (var player in Instance.Players) player.VolumeScale = Instance._masterVolume;
        }
    }

    /// <summary>Which records stay when bundles change.</summary>
    protected virtual AudioRecordType Static => AudioRecordType.StaticSE;

    public static void AddAudioClip(AudioRecordType type, string bundleName, SoundClip clip, string? clipName = null)
    {
        var name = string.IsNullOrEmpty(clipName) ? clip.Name : clipName;
        Instance?.AudioMap.Add(name, new(type, bundleName, clip, name), true);
    }

    /// <summary>Forgets the sounds of other bundles. Those that remain in the list still have to be loaded.</summary>
    public static void PrepareAssetsAndBundleList(List<string> bundleList) => Instance?.AudioMap.Prepare(bundleList, Instance.Static);

    public static AudioPlayer? RegistPlayer(ClipSource? source)
    {
        if (source == null || Instance == null) return null;
        var player = new AudioPlayer(source) { Enabled = true, VolumeScale = MasterVolume };
        Instance.Players.Add(player);
        return player;
    }

    public static void UnregistPlayer(AudioPlayer? player)
    {
        if (player == null) return;
        player.Stop();
        player.Enabled = false;
        Instance?.Players.Remove(player);
    }

    protected override void OnCreate()
    {
        if (Persist()) RegistPlayer(Object.Add<ClipSource>());
    }
}
