namespace Plinth.Media.Middleware;

/// <summary>Sound effects. One-shot sounds share a player, looping ones borrow one; the system's player ignores the chosen volume.</summary>
public sealed class SoundManager : AudioManager<SoundManager>
{
    private const int MaxPlayersInPool = 10, Pooled = 2;

    private AudioPlayer? _common;

    public static AudioPlayer? SystemPlayer => Instance?.Players.ElementAtOrDefault(0);
    public static AudioPlayer? MainPlayer => Instance?.Players.ElementAtOrDefault(1);
    public static SoundSource? MainSource => MainPlayer?.Source;
    public static float SystemVolume { get => SystemPlayer?.Volume ?? 1; set => SetVolume(SystemPlayer, value); }
    public static float MainVolume { get => MainPlayer?.Volume ?? 1; set => SetVolume(MainPlayer, value); }

    protected override string Group => "Sound";

    public static Playback Play(string? cueSheetName, string? cueName) => Play(MainPlayer, cueSheetName, cueName);

    public static void Play(string? cueSheetName, string? cueName, float delay)
    {
        if (Instance != null) Clock.After(Instance.Object, delay, () => Play(cueSheetName, cueName));
    }

    public static Playback PlayWithSystemPlayer(string? cueSheetName, string? cueName) => Play(SystemPlayer, cueSheetName, cueName);

    /// <summary>A cue of the sheet "common": select, decide_small, decide_big, cancel, pop_up, swipe.</summary>
    public static Playback PlayCommon(string cueName)
    {
        if (Instance == null) return InvalidPlayback;
        Instance._common ??= NewPlayer();
        return PlayWithPlayer(Instance._common, "common", cueName, 1, 0);
    }

    public static Playback PlayFight(string cueName) => Play("fight", cueName);
    public static Playback PlayWithPlayer(AudioPlayer? player, string cueSheetName, string cueName, float volume, float pitch) =>
        Play(player, player == MainPlayer, cueSheetName, cueName, volume, pitch);
    public static void StopWithPlayer(AudioPlayer? player) => player?.Stop();

    public new static void StopAll()
    {
        foreach (var player in Instance?.Players ?? []) player.Stop();
    }

    /// <summary>A player that nobody uses, to be given back with <see cref="DelPlayer"/>. Null when too many are out.</summary>
    public static AudioPlayer? NewPlayer(SoundSource? source = null)
    {
        if (Instance == null) return null;
        var player = Instance.Players.Skip(Pooled).FirstOrDefault(p => !p.Enabled);
        if (player == null && Instance.Players.Count >= MaxPlayersInPool) return null;
        player ??= Instance.Register(source);
        player.Enabled = true;
        player.Volume = player.VolumeScale = AdjustedMasterVolume;
        return player;
    }

    public static void DelPlayer(AudioPlayer? player)
    {
        if (player == null) return;
        player.Stop();
        player.Enabled = false;
    }

    public static void Abort()
    {
        StopAll();
        if (Instance == null) return;
        foreach (var player in Instance.Players.Skip(Pooled)) DelPlayer(player);
        // The player of common sounds went back, too: somebody else may borrow it next.
        Instance._common = null;
    }

    protected override void SetUp()
    {
        Register().ScalingIsValid = false;
        Register();
    }

    /// <summary>One-shot sounds are cut, the system's go on.</summary>
    protected override void Hold(bool pause)
    {
        if (pause) MainPlayer?.Stop();
        foreach (var player in Players.Skip(1)) player.Pause(pause);
    }

    private static Playback Play(AudioPlayer? player, string? cueSheetName, string? cueName) =>
        string.IsNullOrEmpty(cueSheetName) || string.IsNullOrEmpty(cueName) ? InvalidPlayback : PlayWithPlayer(player, cueSheetName, cueName, 1, 0);

    private static void SetVolume(AudioPlayer? player, float value)
    {
        if (player != null) player.Volume = value;
    }
}
