using Plinth.Media.Middleware;

namespace Plinth.Media.Engine;

/// <summary>A request for music by the name of its sound; one without a name stops it.</summary>
public sealed class AudioPreset(
    string assetName, CueingType cueing = CueingType.Plain, float duration = 0.25f, bool loop = true, float volume = 1) : IMusicRequest
{
    public string AssetName { get; } = assetName;
    public CueingType CueingType { get; } = cueing;
    public float Duration { get; } = duration;
    public bool Loop { get; } = loop;
    public float Volume { get; } = Math.Clamp(volume, 0, 1);

    bool IMusicRequest.IsSame(IMusicRequest other) => other is AudioPreset a && a.AssetName == AssetName;
}

/// <summary>Music from single sounds, with the same transitions as music from cue sheets.</summary>
public sealed class MusicManager : AudioManager<MusicManager>, IMusicDeck<AudioPreset>
{
    private readonly MusicMachine<AudioPreset> _machine;

    public MusicManager() => _machine = new(this);

    public static AudioPlayer? CurrentPlayer => Instance is var i && i != null ? i.Players[i._machine.Current] : null;

    public static float Volume
    {
        get => Instance is var i && i != null ? i._machine.BaseVolume : 1;
        set
        {
            if (Instance != null) Instance._machine.BaseVolume = value;
        }
    }

    protected override AudioRecordType Static => AudioRecordType.StaticBGM;

    public static void RequestPlay(AudioPreset preset) => Instance?._machine.Request(preset);
    public static void RequestStop(CueingType cueing, float duration) => RequestPlay(new("", cueing, duration));
    public static void Abort() => Instance?._machine.Abort();

    public static void Rewind()
    {
        if (CurrentPlayer is { } player) player.Time = 0;
    }

    public static void Pause(bool pause)
    {
        if (Instance == null) return;
        Instance.Paused = pause;
        foreach (var player in Instance.Players.Where(p => p.Enabled))
        {
            if (pause) player.Pause();
            else player.Resume();
        }
    }

    public static void Resume() => Pause(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        if (this == null) return;
        RegistPlayer(Object.Add<ClipSource>());
        _machine.Abort();
    }

    protected override void OnFrame()
    {
        if (!Paused) _machine.Fsm.Tick();
    }

    bool IMusicDeck<AudioPreset>.Begin(int player, AudioPreset request)
    {
        End(player);
        var clip = AudioMap[request.AssetName]?.Clip;
        if (clip == null) return false;
        Players[player].Enabled = true;
        Players[player].PlayWithClip(clip, request.Volume, 1, request.Loop);
        return true;
    }

    void IMusicDeck<AudioPreset>.End(int player) => End(player);
    void IMusicDeck<AudioPreset>.SetVolume(int player, float volume) => Players[player].Volume = volume;

    private void End(int index)
    {
        var player = Players[index];
        player.Stop();
        (player.Clip, player.Volume, player.Enabled) = (null, 0, false);
    }
}
