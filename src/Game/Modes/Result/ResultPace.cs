using Plinth.Media.Middleware;

namespace Client.Scenes.FightResult;

/// <summary>
/// Everything that moves on the result screen moves by this. A tap that hits no button finishes the present step, with exactly its end values
/// and no sound left behind; the next step has its usual pace again. So nobody can tap away a reward that hasn't appeared yet.
/// </summary>
public sealed class ResultPace : Component
{
    /// <summary>Each of several things in a row sounds a step higher, up to this one.</summary>
    private const int Highest = 5;

    private readonly List<Motion> _running = [];
    private float _deaf;

    /// <summary>The player has tapped and doesn't want to wait.</summary>
    public bool IsHurried { get; private set; }

    /// <param name="deaf">For how many seconds taps are ignored: they were meant for what was there before.</param>
    public void Begin(float deaf = 0) => (IsHurried, _deaf) = (false, deaf);

    [SceneCall]
    public void Hurry()
    {
        if (_deaf > 0) return;
        IsHurried = true;
        foreach (var motion in _running.ToArray()) motion.Finish();
        _running.Clear();
    }

    public IEnumerator Wait(float seconds)
    {
        for (var left = seconds; left > 0 && !IsHurried; left -= Clock.Delta) yield return null;
    }

    /// <summary>Moves something while the calling routine continues.</summary>
    /// <param name="seconds">Its length.</param>
    /// <param name="step">Called with values from 0 to 1.</param>
    /// <param name="ease">How it comes to rest.</param>
    public void Move(float seconds, Action<float> step, Ease ease = Ease.OutCubic)
    {
        var motion = new Motion(seconds, step, ease);
        if (IsHurried) motion.Finish();
        else
        {
            motion.Go(0);
            _running.Add(motion);
        }
    }

    /// <summary>Counts with a sound, while digits roll and gauges move.</summary>
    public IEnumerator Count(float seconds, Action<float> step)
    {
        Move(seconds, step);
        if (IsHurried) yield break;
        var sound = SoundManager.Play("common", "gauge_increase");
        yield return Wait(seconds);
        sound.Stop();
    }

    /// <summary>Plays a sound, unless the player is in a hurry: many at once would be noise.</summary>
    /// <param name="cue">Of the sheet "result".</param>
    /// <param name="step">Its number among several in a row.</param>
    public void Play(string cue, int step = 0)
    {
        if (!IsHurried) SoundManager.Play("result", step == 0 ? cue : $"{cue}{Math.Min(step + 1, Highest)}");
    }

    protected override void OnFrame()
    {
        _deaf -= Clock.Delta;
        foreach (var motion in _running.ToArray()) motion.Go(Clock.Delta);
        _running.RemoveAll(motion => motion.IsOver);
    }

    private sealed class Motion(float seconds, Action<float> step, Ease ease)
    {
        private float _time;

        public bool IsOver => _time >= seconds;

        public void Go(float delta)
        {
            _time += delta;
            step(IsOver ? 1 : Tween.At(ease, _time / seconds));
        }

        public void Finish()
        {
            _time = seconds;
            step(1);
        }
    }
}
