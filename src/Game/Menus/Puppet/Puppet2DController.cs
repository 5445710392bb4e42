namespace Client.Scripts;

/// <summary>
/// A figure in a room, on a screen or in a story. Its animator's number "MotionId" chooses what it does (content/motion/figures):
/// a mood, a gesture, or a gesture in a mood as GESTURE00 + MOOD. Some time after its last words it calms down by itself.
/// </summary>
public sealed class Puppet2DController : Component
{
    private const string Wanted = "MotionId", Shown = "Motion";
    private const int Calm = 1;
    /// <summary>Reading a line without a voice takes two seconds; the mood lasts two more after each line.</summary>
    private const float Line = 2, Lasting = 2;

    private int _motion;
    private float _left;

    /// <summary>Everything that is drawn.</summary>
    [Scene] public SceneObject? Drawables;
    /// <summary>Stories choose each mood themselves.</summary>
    [Scene] public bool StaysInMood;

    public Animator? Animator { get; private set; }
    public PuppetModel? Model { get; private set; }
    public PuppetMouth? Mouth { get; private set; }

    /// <summary>The figure's place among the canvases of its screen. Until it is set, the figure is drawn at its place in the tree.</summary>
    public int SortingOrder
    {
        get => Object.Get<Canvas>()!.Order;
        set
        {
            var canvas = Object.Get<Canvas>()!;
            (canvas.Order, canvas.OverrideOrder) = (value, true);
        }
    }

    protected override void OnCreate() => (Animator, Model, Mouth) = (Object.Get<Animator>(), Object.Get<PuppetModel>(), Object.Get<PuppetMouth>());

    protected override void OnFrame()
    {
        if (Animator == null || Model == null) return;
        var motion = (int)Animator.Value(Wanted);
        if (motion != _motion) (_motion, _left) = (motion, Line + Lasting);
        else if (Mouth?.Speaks == true) _left = MathF.Max(_left, Lasting);
        else if (motion > Calm && !StaysInMood && (_left -= Clock.Delta) < 0) Animator.Set(Wanted, motion = Calm);
        Model.Face = motion > 100 ? motion % 100 : 0;
        Animator.Set(Shown, motion > 100 ? motion / 100 : motion);
    }
}
