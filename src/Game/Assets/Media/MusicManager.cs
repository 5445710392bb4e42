namespace Plinth.Media.Middleware;

/// <summary>Background music. Screens post requests; the newest one wins.</summary>
public sealed class MusicManager : AudioManager<MusicManager>, IMusicDeck<AudioPreset>
{
    private readonly MusicMachine<AudioPreset> _machine;
    private Playback _newest;

    public MusicManager() => _machine = new(this);

    public static AudioPlayer? CurrentPlayer => Instance is var i && i != null ? i.Players.ElementAtOrDefault(i._machine.Current) : null;
    public static AudioPlayer? AnotherPlayer => Instance is var i && i != null ? i.Players.ElementAtOrDefault(i._machine.Other) : null;
    public static SoundSource? CurrentSource => CurrentPlayer?.Source;
    public static bool IsActive => CurrentPlayer?.Enabled == true || AnotherPlayer?.Enabled == true;
    public new static bool IsPlaying => (CurrentPlayer?.Enabled == true ? CurrentPlayer : AnotherPlayer) is { Enabled: true, IsPlaying: true };

    /// <summary>How loud the game wants its music.</summary>
    public static float BaseVolume
    {
        get => Instance?._machine.BaseVolume ?? 1;
        set
        {
            if (Instance != null) Instance._machine.BaseVolume = value;
        }
    }

    /// <summary>The weight of the present music against the other one while they change.</summary>
    public static float MoveVolume
    {
        get => Instance?._machine.MoveVolume ?? 1;
        set
        {
            if (Instance != null) Instance._machine.MoveVolume = value;
        }
    }

    public static float Volume { get => BaseVolume; set => BaseVolume = value; }

    protected override string Group => "Music";

    /// <summary>Music that is already playing goes on.</summary>
    public static void RequestPlay(AudioPreset preset) => Instance?._machine.Request(preset);
    public static void RequestPlay(string cueSheetName, string cueName, CueingType cueing, float duration, float volume = 1) =>
        RequestPlay(new(cueSheetName, cueName, cueing, duration, volume));
    public static void RequestStop(CueingType cueing, float duration) => RequestPlay("", "", cueing, duration);

    /// <summary>The present music from its beginning.</summary>
    public static void Rewind()
    {
        CurrentPlayer?.Stop();
        CurrentPlayer?.Play();
    }

    public static void Abort() => Instance?._machine.Abort();

    protected override void SetUp()
    {
        Register();
        Register();
        _machine.Abort();
    }

    protected override void OnFrame()
    {
        if (!IsPaused) _machine.Fsm.Tick();
    }

    protected override void Hold(bool pause)
    {
        foreach (var player in Players) player.Pause(pause);
    }

    bool IMusicDeck<AudioPreset>.Begin(int player, AudioPreset request)
    {
        End(player);
        if (request.CueSheetName == "" || request.CueName == "") return false;
        Players[player].Enabled = true;
        var before = _newest;
        _newest = Players[player].PlayWithCue(request.CueSheetName, request.CueName, request.Volume, 0);
        if (request.Beginning > 0) _newest.BeginAt(request.Beginning);
        if (request.GoesOn) _newest.GoOnFrom(before);
        return _newest.Status != Playing.Removed;
    }

    void IMusicDeck<AudioPreset>.End(int player) => End(player);
    void IMusicDeck<AudioPreset>.SetVolume(int player, float volume) => Players[player].Volume = volume;

    private void End(int index)
    {
        var player = Players[index];
        player.Stop();
        (player.CueSheetName, player.CueName, player.Volume, player.Enabled) = ("", "", 0, false);
    }
}
