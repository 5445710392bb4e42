using Client.Scripts;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A character that can talk.</summary>
public sealed class Speaker : Component
{
    private const float TurnSeconds = 1;

    /// <summary>The left edge of the speaker's balloon, if it floats beside the speaker.</summary>
    [Scene] public float BalloonLeft;
    /// <summary>How high the speaker's balloon ends above the bottom of the screen, so that its tip stays below the chin.</summary>
    [Scene] public float BalloonFoot;

    private readonly Behavior<SpeakerMove> _turn = new();
    private Playback _voice;

    public new long Id { get; private set; }
    public string CueSheet { get; private set; } = "";
    public bool IsStreamingSound { get; private set; }
    /// <summary>The speaker begins to talk at the next opportunity.</summary>
    public bool IsStarter { get; private set; }
    /// <summary>The speaker takes part in the current conversation.</summary>
    public bool IsPlaying { get; private set; }
    /// <summary>The speaker is in a group that waits for its conversation.</summary>
    public bool IsWaiting { get; private set; }
    public bool IsStop => !IsPlaying && !IsWaiting;
    public bool IsPlayingSound => SoundManager.IsPlaying(_voice);
    /// <summary>Plays a motion by its name.</summary>
    public Action<string>? CallBackPlayAnimation { get; set; }

    public void Initialize(long id, string cueSheet, bool isStreamingSound) => (Id, CueSheet, IsStreamingSound) = (id, cueSheet, isStreamingSound);
    public void SetStarter() => IsStarter = true;
    public void ClearStarter() => IsStarter = false;
    public void SetPlaying() => (IsPlaying, IsWaiting) = (true, false);
    public void SetWaiting() => IsWaiting = true;

    public void SetEnd()
    {
        if (IsPlayingSound) _voice.Stop();
        (IsStarter, IsPlaying, IsWaiting) = (false, false, false);
    }

    public void Move(Quaternion from, Quaternion to) => _turn.Start(new() { Rotation = from }, new() { Rotation = to }, TurnSeconds);

    public void Tick()
    {
        if (!_turn.IsRun) return;
        _turn.Update();
        Transform.Rotation = _turn.C.Rotation;
    }

    public void PlayAnimation(string name)
    {
        if (name != "") CallBackPlayAnimation?.Invoke(name);
    }

    /// <summary>Plays a cue. Without one the last one continues.</summary>
    public void PlaySound(string cueName)
    {
        if (cueName == "" || CueSheet == "") return;
        if (IsPlayingSound) _voice.Stop();
        _voice = VoiceManager.PlayWithLipSync(CueSheet, cueName);
    }
}
