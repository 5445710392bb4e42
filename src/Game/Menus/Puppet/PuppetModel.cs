namespace Client.Scripts;

/// <summary>
/// Makes a figure stand, breathe and look around. Clips only write its numbers; the figure follows them, so that no motion
/// begins or ends with a jolt. Numbers that no clip writes in a frame are 0.
/// </summary>
public sealed class PuppetModel : Component
{
    private const int MoodNumbers = 10;
    /// <summary>How many pixels beside the face something is when eyes and head turn towards it as far as they can.</summary>
    private const float Far = 420;

    private readonly PuppetShape _shape = new();
    private readonly PuppetLife _life = new();
    private readonly PuppetGaze _gaze = new();
    private PuppetGraphic[] _sheets = [];
    private Follower _turn, _nod, _tilt, _lean, _arm, _brows, _frown, _smile, _lids, _pupil, _blush, _sweat, _shrug;
    private PuppetPose _pose;
    private PuppetMouth? _voice;
    private float _mouth, _swing, _swingSpeed, _headX;

    /// <summary>The rows of faces in fighters.art, one after the other: lift tilt open smile gape pupil lookx looky blush sweat.</summary>
    [Scene] public float[] Moods = [0, 0, 1, 0.4f, 0, 1, 0, 0, 0, 0];
    [Scene] public int Mood = 1;
    [Scene] public float Turn, Nod, Tilt, Lean, Arm, Shrug;
    /// <summary>What the raised hand does: 0 nothing, 1 holds the fighter's own object, 2 points.</summary>
    [Scene] public int Hand;

    /// <summary>Overrides the mood that the clip writes; 0: none.</summary>
    public int Face { get; set; }

    /// <summary>Where to look, in pixels from the bridge of the nose, y up; null: follows the finger, otherwise looks at the player.</summary>
    public Vector2? LookAt { get; set; }

    /// <summary>A finger came down on the figure in this frame.</summary>
    public bool Touched => _shape.Touch.Began;

    /// <summary>The value of <see cref="LookAt"/> for a point in the figure's world.</summary>
    public Vector2 PlaceOf(Vector3 world)
    {
        var own = Transform.FromWorld(world);
        return new(own.X, own.Y - PuppetShape.Eyes);
    }

    protected override void OnCreate()
    {
        _sheets = [.. Object.All<PuppetGraphic>(Reach.Below, hidden: true)];
        foreach (var sheet in _sheets) sheet.Shape = _shape;
        _voice = Object.Get<PuppetMouth>();
    }

    protected override void OnFrame()
    {
        (Turn, Nod, Tilt, Lean, Arm, Shrug, Hand) = (0, 0, 0, 0, 0, 0, 0);
        _shape.Touch.Feel(Object);
    }

    protected override void OnLate()
    {
        var delta = Clock.Delta;
        Follow(Wanted(delta), delta);
        Swing(delta);
        _shape.Touch.Go(delta);
        _shape.Take(_pose, _swing);
        foreach (var sheet in _sheets) sheet.Changed();
    }

    private PuppetPose Wanted(float delta)
    {
        var mood = Moods.AsSpan(Math.Clamp(Face > 0 ? Face : Mood, 0, Moods.Length / MoodNumbers - 1) * MoodNumbers, MoodNumbers);
        var open = _voice?.Running == true ? _voice.Open : 0;
        _mouth += (open - _mouth) * (1 - MathF.Exp(-delta / (open > _mouth ? 0.035f : 0.07f)));
        // A speaker moves more than the mouth, and the whole body balances a raised arm.
        var raised = MathF.Min(1, Arm);
        var pose = new PuppetPose
        {
            Turn = Turn,
            Nod = Nod - 0.12f * _mouth,
            Tilt = Tilt + 0.45f * raised,
            Lean = Lean - 0.5f * raised,
            Arm = Arm,
            Shrug = Shrug,
            Brows = mood[0] + 0.025f * _mouth,
            Frown = mood[1],
            Lids = mood[2],
            Smile = mood[3],
            Mouth = MathF.Max(mood[4], _mouth),
            Pupil = mood[5],
            GazeX = mood[6],
            GazeY = mood[7],
            Blush = mood[8],
            Sweat = mood[9],
        };
        // The held object changes while the hand is behind the back.
        pose.Hand = _pose.Arm < 0.05f ? Hand : _pose.Hand;
        _shape.Touch.Flinch(ref pose);
        var look = LookAt ?? (_gaze.Look(Object, delta) is { } at ? at - new Vector2(0, PuppetShape.Eyes) : null);
        _life.Live(ref pose, look is { } p ? Vector2.Clamp(new(p.X / Far, -p.Y / Far), new(-1), new(1)) : null, new(_pose.Turn, _pose.Nod), delta);
        return pose;
    }

    private void Follow(PuppetPose wanted, float delta)
    {
        _pose = wanted with
        {
            Turn = _turn.Go(Math.Clamp(wanted.Turn, -1, 1), 0.3f, delta),
            Nod = _nod.Go(wanted.Nod, 0.26f, delta),
            Tilt = _tilt.Go(wanted.Tilt, 0.5f, delta),
            Lean = _lean.Go(wanted.Lean, 0.9f, delta),
            Arm = _arm.Go(wanted.Arm, 0.16f, delta),
            Shrug = _shrug.Go(wanted.Shrug, 0.2f, delta),
            Brows = _brows.Go(wanted.Brows, 0.12f, delta),
            Frown = _frown.Go(wanted.Frown, 0.15f, delta),
            Smile = _smile.Go(wanted.Smile, 0.15f, delta),
            Lids = _lids.Go(wanted.Lids, 0.03f, delta),
            Pupil = _pupil.Go(wanted.Pupil, 0.15f, delta),
            Blush = _blush.Go(wanted.Blush, 0.5f, delta),
            Sweat = _sweat.Go(wanted.Sweat, 0.3f, delta),
        };
    }

    /// <summary>Hair lags behind the head and swings out.</summary>
    private void Swing(float delta)
    {
        if (delta <= 0) return;
        var headX = 0.2f * _pose.Turn + 0.3f * _pose.Tilt + 0.3f * _pose.Lean;
        var pull = Math.Clamp((_headX - headX) / delta * 0.3f, -0.6f, 0.6f);
        _headX = headX;
        _swingSpeed += ((pull - _swing) * 60 - _swingSpeed * 5) * delta;
        _swing += _swingSpeed * delta;
    }
}
