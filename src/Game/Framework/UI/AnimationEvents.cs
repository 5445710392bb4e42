using Plinth.Media.Middleware;

namespace Plinth.Utility;

/// <summary>Plays the sounds that clips ask for: "sheet cue", with one space. Anything else plays nothing.</summary>
public sealed class AnimationEvents : Component
{
    /// <summary>Plays the sound that goes on until the clip stops it.</summary>
    public AudioPlayer? Player { get; private set; }

    [SceneCall]
    public void OnPlaySE(string name)
    {
        if (name.Split(' ') is [var sheet, var cue]) SoundManager.Play(sheet, cue);
    }

    [SceneCall]
    public void OnStartLoopSE(string name)
    {
        OnStopLoopSE();
        if (name.Split(' ') is not [var sheet, var cue]) return;
        Player = SoundManager.NewPlayer();
        SoundManager.PlayWithPlayer(Player, sheet, cue, 1, 0);
    }

    [SceneCall]
    public void OnStopLoopSE()
    {
        SoundManager.DelPlayer(Player);
        Player = null;
    }

    protected override void OnDestroyed() => OnStopLoopSE();
}
