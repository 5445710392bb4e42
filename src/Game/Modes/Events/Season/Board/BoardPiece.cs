namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>The figure that walks round the board.</summary>
public sealed class BoardPiece : Component
{
    /// <summary>Units a second.</summary>
    private const float Pace = 9;
    private const float Size = 4.4f, Turn = 14, Hop = 0.5f;

    [Scene] private BoardShadow? _shadow;

    private SceneObject? _figure;
    private Animator? _animator;
    private float _angle, _wanted;

    public Vector3 Place { get; private set; }
    public bool IsLaughing => _animator != null && _animator.State.Is("laugh");

    public void Put(SceneObject? template)
    {
        World.Destroy(_figure);
        (_figure, _animator) = (null, null);
        if (template == null) return;
        _figure = World.Copy(template, Transform);
        GameHelper.SetActive(_figure, true);
        (_figure.Transform.LocalPosition, _figure.Transform.LocalScale) = (default, new(Size));
        if (_figure.Transform.Count > 0) _animator = _figure.Transform[0].Object.Get<Animator>();
    }

    public void Stand(Vector3 place, Vector3 next)
    {
        Place = Transform.LocalPosition = place;
        LookAt(next);
        _angle = _wanted;
        Transform.LocalAngles = new(0, _angle, 0);
    }

    /// <summary>0: he hasn't stepped out yet.</summary>
    public void Rise(float way) => Transform.LocalScale = new(MathF.Max(way, 0.001f));

    public void LookAt(Vector3 place)
    {
        var way = place - Place;
        if (way.LengthSquared() > 0.01f) _wanted = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
    }

    public IEnumerator CoWalk(Vector3 place)
    {
        LookAt(place);
        _animator?.Set("hSpeed", 1f);
        while (Place != place)
        {
            var way = place - Place;
            var step = Pace * Clock.Delta;
            Place = way.Length() <= step ? place : Place + Vector3.Normalize(way) * step;
            Transform.LocalPosition = Place;
            if (Place != place) yield return null;
        }
    }

    public void Rest() => _animator?.Set("hSpeed", 0f);
    public void Laugh() => _animator?.Trigger("isLaugh");

    /// <summary>Something heavy has fallen beside him.</summary>
    public void Shake() => Tween.Run(this, 0, 1, 0.24f, Ease.Linear, way => Transform.LocalPosition = Place + new Vector3(0, Hop * MathF.Sin(way * MathF.PI), 0));

    protected override void OnFrame()
    {
        _shadow?.Fall(Place with { Y = 0 }, 1.1f * Transform.LocalScale.X);
        var off = MathF.IEEERemainder(_wanted - _angle, 360);
        if (MathF.Abs(off) < 0.1f) return;
        _angle += off * MathF.Min(1, Turn * Clock.Delta);
        Transform.LocalAngles = new(0, _angle, 0);
    }
}
