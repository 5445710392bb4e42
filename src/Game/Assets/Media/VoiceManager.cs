namespace Plinth.Media.Middleware;

/// <summary>Voices. The latest one is remembered, so that a screen can wait for its end.</summary>
public sealed class VoiceManager : AudioManager<VoiceManager>
{
    static VoiceManager() => World.Resetting += () => LatestPlayback = InvalidPlayback;

    public static AudioPlayer? MainPlayer => Instance?.Players.ElementAtOrDefault(0);
    /// <summary>The player whose level can be read, to move a mouth.</summary>
    public static AudioPlayer? LipSyncPlayer => Instance?.Players.ElementAtOrDefault(1);
    public static Playback LatestPlayback { get; private set; }
    public static bool IsPlayingLatestPlayback => IsPlaying(LatestPlayback);
    public static Analyzer Analyzer { get; } = new();
    public static float MainVolume { get => MainPlayer?.Volume ?? 1; set => SetVolume(MainPlayer, value); }
    public static float LipSyncVolume { get => LipSyncPlayer?.Volume ?? 1; set => SetVolume(LipSyncPlayer, value); }

    protected override string Group => "Voice";

    /// <summary>Without a name nothing happens, and the latest voice stays the latest.</summary>
    public static Playback Play(string? cueSheetName, string? cueName) => Play(MainPlayer, cueSheetName, cueName);

    public static void Play(string? cueSheetName, string? cueName, float delay)
    {
        if (Instance != null) Clock.After(Instance.Object, delay, () => Play(cueSheetName, cueName));
    }

    public static Playback PlayWithLipSync(string? cueSheetName, string? cueName) => Play(LipSyncPlayer, cueSheetName, cueName);

    public static Playback PlayWithPlayer(AudioPlayer? player, string cueSheetName, string cueName, float volume, float pitch) =>
        Play(player, player == MainPlayer || player == LipSyncPlayer, cueSheetName, cueName, volume, pitch);

    public static void UnregistPlayer(AudioPlayer? player)
    {
        if (player == null) return;
        player.Stop();
        player.Enabled = false;
        Instance?.Players.Remove(player);
    }

    public new static void StopAll()
    {
        foreach (var player in Instance?.Players ?? []) player.Stop();
        LatestPlayback = InvalidPlayback;
    }

    public static void AttachAnalyzer()
    {
        if (LipSyncPlayer != null) Analyzer.Attach(LipSyncPlayer.Source);
    }

    public static void DetachAnalyzer()
    {
        LipSyncPlayer?.Stop();
        Analyzer.Detach();
    }

    /// <summary>Ends all voices. Only the manager's own two players stay.</summary>
    public static void Abort()
    {
        StopAll();
        foreach (var player in Instance?.Players.Skip(2).ToArray() ?? []) UnregistPlayer(player);
    }

    protected override void SetUp()
    {
        Register();
        Register();
    }

    /// <summary>The main voice is cut off, the other one paused.</summary>
    protected override void Hold(bool pause)
    {
        if (pause) MainPlayer?.Stop();
        foreach (var player in Players) player.Pause(pause);
    }

    private static Playback Play(AudioPlayer? player, string? cueSheetName, string? cueName) =>
        string.IsNullOrEmpty(cueSheetName) || string.IsNullOrEmpty(cueName)
            ? InvalidPlayback
            : LatestPlayback = PlayWithPlayer(player, cueSheetName, cueName, 1, 0);

    private static void SetVolume(AudioPlayer? player, float value)
    {
        if (player != null) player.Volume = value;
    }
}
