namespace Client.Scripts;

/// <summary>
/// How a figure reacts to a finger, from the frame in which it comes down: the paper gives way under it, the body shrinks back, the eyes widen.
/// It stays that way as long as the finger is held, then springs back.
/// </summary>
public sealed class PuppetTouch
{
    private const float Stiff = 260, Damped = 9;

    private Vector2 _place;
    private float _depth, _speed;
    private bool _held;

    /// <summary>A finger came down in this frame.</summary>
    public bool Began { get; private set; }

    /// <summary>
    /// Looks for fingers, without catching them: a player who presses a button over the figure doesn't mean the
    /// figure, and whatever is below gets the touch as well.
    /// </summary>
    public void Feel(SceneObject figure)
    {
        Began = false;
        _held &= Input.Touches.Count > 0;
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            var touch = Input.Touches[i];
            _held &= touch.Phase < TouchPhase.Ended;
            if (touch.Phase != TouchPhase.Began || Input.PlaceOn(figure, touch.Position) is not { } own) continue;
            var place = PuppetShape.FromPixels(own);
            if (!PuppetShape.Covers(place) || Covered(figure, touch.Position)) continue;
            (Began, _place, _depth, _speed, _held) = (true, place, 0.7f, 0, true);
        }
    }

    public void Flinch(ref PuppetPose pose)
    {
        var depth = MathF.Max(0, _depth);
        if (depth == 0) return;
        var side = Math.Clamp(_place.X * 2, -1, 1);
        pose.Lean -= 0.7f * side * depth;
        pose.Tilt += 0.5f * side * depth;
        pose.Brows += 0.05f * depth;
        pose.Lids *= 1 + 0.2f * depth;
        pose.Mouth = MathF.Max(pose.Mouth, 0.25f * depth);
        pose.Blush = MathF.Max(pose.Blush, 0.6f * depth);
    }

    public void Go(float delta)
    {
        // Short steps: in long ones a spring as stiff as this would fly apart.
        for (var left = delta; left > 0; left -= 0.01f)
        {
            var step = MathF.Min(left, 0.01f);
            _speed += (((_held ? 1 : 0) - _depth) * Stiff - _speed * Damped) * step;
            _depth += _speed * step;
        }

        if (!_held && MathF.Abs(_depth) + MathF.Abs(_speed) * 0.1f < 0.002f) (_depth, _speed) = (0, 0);
    }

    /// <summary>Where a point of the paper moves under the finger.</summary>
    public Vector2 Move(Vector2 p)
    {
        if (_depth == 0) return p;
        var way = p - _place;
        var near = MathF.Exp(-way.LengthSquared() * 7);
        return p - way * (0.22f * _depth * near) + new Vector2(0, 0.035f * _depth * near);
    }

    /// <summary>Whether a button or another screen covers the figure there. Something as large as the screen, such as "tap anywhere", doesn't count.</summary>
    private static bool Covered(SceneObject figure, Vector2 place)
    {
        for (var t = figure.Transform; t != null; t = t.Parent)
            if (t.Object.Get<Group>()?.Covered == true) return true;
        return Input.HitsAt(place) is [var top, ..] && top.Object.Get<Control>() != null && top.Graphic.Transform.Size.Y < Screen.Height / 2f;
    }
}
