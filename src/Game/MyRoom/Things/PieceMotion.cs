namespace Client.Scenes.Menus;

/// <summary>
/// How a thing moves in the hand: it follows from cell to cell, leans into the movement and swings out, hops when taken, bounces when put down.
/// It moves the model alone; the thing itself stands on its cells at once.
/// </summary>
public sealed class PieceMotion(Transform? model)
{
    /// <summary>How high a held thing hangs: half a cell, low enough to see where it will stand.</summary>
    public const float Held = 0.34f;
    private const float FollowSeconds = 0.1f, LandSeconds = 0.3f, RefuseSeconds = 0.4f, UnfoldSeconds = 0.32f, MostLean = 14, LeanPerSpeed = 2.6f;

    private Vector3 _rest, _lag;
    private Spring _height = new(24, 0.55f), _turn = new(30, 0.5f), _leanX = new(18.4f, 0.3f), _leanZ = new(18.4f, 0.3f);
    private float _glide = FollowSeconds, _land = 1, _refuse = 1, _unfold = 1;
    private bool _moves = true;

    /// <summary>The height that the model swings to.</summary>
    public float Lift { get => _height.Target; set => (_height.Target, _moves) = (value, true); }

    /// <summary>Where the model stands when nothing moves it.</summary>
    public void Rest(Vector3 place) => (_rest, _moves) = (place, true);

    /// <summary>The thing jumped; the model is still <paramref name="behind"/>.</summary>
    public void Follow(Vector3 behind) => (_lag, _glide, _moves) = (_lag + behind, FollowSeconds, true);

    /// <summary>The thing returns to its old place, a little slower.</summary>
    public void Glide(Vector3 behind) => (_lag, _glide, _moves) = (behind, 0.2f, true);

    /// <summary>The thing turned by so many degrees at once.</summary>
    public void Turn(float degrees) => (_turn.Value, _moves) = (_turn.Value + degrees, true);

    public void Land() => (_land, _moves) = (0, true);
    public void Refuse() => (_refuse, _moves) = (0, true);

    /// <summary>The model lies flat on the floor until the delay is over.</summary>
    public void Unfold(float delay) => (_unfold, _moves) = (-delay / UnfoldSeconds, true);

    public void Update(float seconds, Quaternion turned)
    {
        if (!_moves || model == null || seconds <= 0) return;
        var before = _lag;
        // After its time the model is as good as there.
        _lag *= MathF.Exp(-seconds * 4 / _glide);
        // It leans into the movement, and swings past upright when it stops.
        var speed = (before - _lag) / seconds;
        (_leanX.Target, _leanZ.Target) = (-Tilt(speed.Z), Tilt(speed.X));
        _height.Go(seconds);
        _turn.Go(seconds);
        _leanX.Go(seconds);
        _leanZ.Go(seconds);
        (_land, _refuse, _unfold) =
            (MathF.Min(1, _land + seconds / LandSeconds), MathF.Min(1, _refuse + seconds / RefuseSeconds), MathF.Min(1, _unfold + seconds / UnfoldSeconds));

        var back = Quaternion.Inverse(turned);
        model.LocalPosition = _rest + Vector3.Transform(_lag + new Vector3(0, _height.Value, 0), back);
        // It shakes its head, quickly and less and less.
        var shake = 16 * (1 - _refuse) * MathF.Sin(_refuse * MathF.Tau * 3);
        var lean = Vector3.Transform(new(_leanX.Value, 0, _leanZ.Value), back);
        model.LocalAngles = new(lean.X, _turn.Value + shake, lean.Z);
        model.LocalScale = Squash() * Folded();
        _moves = _lag.LengthSquared() > 1e-6f || _leanX.Moves || _leanZ.Moves || _height.Moves || _turn.Moves || _land < 1 || _refuse < 1 || _unfold < 1;
    }

    private static float Tilt(float pace) => Math.Clamp(pace * LeanPerSpeed, -MostLean, MostLean);

    private Vector3 Squash()
    {
        var way = 1 - MathF.Abs(1 - 2 * MathF.Pow(_land - 1, 4));
        return Vector3.Lerp(Vector3.One, new(1.1f, 0.8f, 1.1f), Math.Clamp(way, 0, 1));
    }

    private Vector3 Folded()
    {
        if (_unfold >= 1) return Vector3.One;
        var t = MathF.Max(0, _unfold) - 1;
        // The model grows a little too tall, and back.
        var height = 1 + 2.7f * t * t * t + 1.7f * t * t;
        return new(1, MathF.Max(0.02f, height), 1);
    }

    /// <summary>A value that springs to its target, beyond it and back.</summary>
    private struct Spring(float pace, float calm)
    {
        public float Value, Target, Speed;

        public readonly bool Moves => MathF.Abs(Value - Target) + MathF.Abs(Speed) > 0.002f;

        public void Go(float seconds)
        {
            // Small steps: in a slow frame the spring would fly out of the room.
            for (var left = seconds; left > 0; left -= 0.008f)
            {
                var step = MathF.Min(left, 0.008f);
                Speed += ((Target - Value) * pace * pace - Speed * 2 * calm * pace) * step;
                Value += Speed * step;
            }

            if (!Moves) (Value, Speed) = (Target, 0);
        }
    }
}
