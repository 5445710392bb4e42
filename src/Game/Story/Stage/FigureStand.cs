namespace Scenario;

/// <summary>The place of a figure, which unfolds from the floor, moves to its place and folds away; a speaker comes half a step forward.</summary>
public sealed class FigureStand : Component
{
    private const float Floor = -330, EyesAbove = 106, Rise = 0.38f, Step = 0.25f, Aside = 34;
    /// <summary>How much lower listeners are placed: otherwise the lower ends of the smaller figures would show.</summary>
    private const float BehindBox = 18;

    /// <summary>The places of one, two and three figures: how far apart, how high the eyes, how large.</summary>
    private static readonly (float Apart, float Eyes, float Size)[] Places = [(0, 176, 0.96f), (284, 128, 0.8f), (204, 92, 0.72f)];

    private Vector3 _place, _from;
    private float _size = 1, _fromSize = 1, _way = 1;
    private bool _placed;

    /// <summary>The figure turns around its lower edge.</summary>
    public Transform Hinge { get; private set; }
    public bool Speaks { get; set; }
    /// <summary>The place that the figure moves to.</summary>
    public Vector2 Place => new(_place.X, _place.Y);

    protected override void OnCreate() => Hinge = new SceneObject("Hinge", Transform).Transform;

    public void TakePlace(int index, int count, int? speaker)
    {
        var (apart, eyes, size) = Places[Math.Clamp(count, 1, Places.Length) - 1];
        var x = (index - (count - 1) / 2f) * apart;
        if (count > 1 && speaker is { } who)
        {
            size *= Speaks ? 1.1f : 0.94f;
            // The speaker comes half a step towards the middle, and a little down: nearer.
            // That leaves room for a raised hand, too. Of three, the one in the middle makes room instead.
            if (Speaks) (x, eyes) = (x * (count == 2 ? 0.7f : 0.95f), eyes - 6);
            else (x, eyes) = (x * 1.18f - (x == 0 ? Math.Sign(who - index) * Aside : 0), eyes - BehindBox);
        }

        var place = new Vector3(x, eyes - EyesAbove * size, 0);
        if (place == _place && size == _size) return;
        (_from, _fromSize, _way) = _placed ? (Now, SizeNow, 0) : (place, size, 1);
        (_place, _size, _placed) = (place, size, true);
        Show();
    }

    public void Enter() => Tween.Run(this, 88, 0, Rise, Ease.OutBack, angle => Hinge.LocalAngles = new(angle, 0, 0));
    public void Leave(float seconds, Action gone) => Tween.Run(this, 0, 88, seconds, Ease.InQuad, angle => Hinge.LocalAngles = new(angle, 0, 0), gone);

    protected override void OnFrame()
    {
        if (_way >= 1) return;
        _way = MathF.Min(1, _way + Clock.Delta / Step);
        Show();
    }

    private Vector3 Now => Vector3.Lerp(_from, _place, Tween.At(Ease.OutCubic, _way));
    private float SizeNow => float.Lerp(_fromSize, _size, Tween.At(Ease.OutCubic, _way));

    private void Show()
    {
        var (place, size) = (Now, SizeNow);
        (Hinge.LocalPosition, Hinge.LocalScale) = (new(place.X, Floor, 0), new(size));
        // The hinge is at the floor, so the figure's height is measured from there.
        if (Hinge.Count > 0) Hinge[0].LocalPosition = new(0, (place.Y - Floor) / size, 0);
    }
}
