namespace Client.Scenes.Menus;

/// <summary>Dims the whole screen except for a hole where the player should look. It stays dim from one step to the next.</summary>
public sealed class TutorialEmphasis : Component
{
    public enum Type
    {
        None = 0, Circle = 1, Quad = 2, Fill = 3,
    }

    private const string Hole = "_HallTex", Place = "_HallTex_ST", Across = "_UScale", Up = "_VScale";
    private const float Smallest = 0.01f, FadeSeconds = 0.15f;
    private static readonly Vector2 OffScreen = new(600, 0);

    /// <summary>Covers the screen.</summary>
    [Scene] public Graphic? Emphasis;
    /// <summary>A round hole and a square one.</summary>
    [Scene] private Texture[] _hole = [];

    private Color? _shade;
    private double _seen = double.MinValue;
    private float _dim;
    private bool _leaves;

    /// <param name="type">Fill leaves no hole.</param>
    /// <param name="position">From the screen's centre.</param>
    /// <param name="scale">As fractions of the screen.</param>
    public void Set(Type type, Vector2 position, Vector2 scale)
    {
        if (type == Type.None)
        {
            Reset();
            return;
        }

        GameHelper.SetActive(this, true);
        if (Emphasis == null) return;
        _leaves = false;
        if (Clock.SinceStart - _seen > FadeSeconds) _dim = 0;
        Show();
        if (type == Type.Fill) (position, scale) = (OffScreen, Vector2.Zero);
        Emphasis.OwnMaterial[Hole] = _hole.SafeGetElementAt(type == Type.Quad ? 1 : 0);
        SetPosition(position);
        SetSize(Vector2.Max(scale, new(Smallest)));
    }

    public void SetPosition(Vector2 position)
    {
        var half = Director.TargetScreenSize / 2;
        if (Emphasis != null) Emphasis.OwnMaterial[Place] = new Vector4(1, 1, position.X / half.X * -0.5f, position.Y / half.Y * -0.5f);
    }

    public void Reset()
    {
        _leaves = true;
        if (_dim == 0) GameHelper.SetActive(this, false);
    }

    protected override void OnFrame()
    {
        _dim = Math.Clamp(_dim + (_leaves ? -1 : 1) * Clock.Delta / FadeSeconds, 0, 1);
        if (_dim > 0) _seen = Clock.SinceStart;
        else if (_leaves) GameHelper.SetActive(this, false);
        Show();
    }

    private void Show()
    {
        if (Emphasis == null) return;
        _shade ??= Emphasis.Color;
        Emphasis.Color = _shade.Value.WithAlpha(_shade.Value.A * _dim);
    }

    private void SetSize(Vector2 scale)
    {
        if (Emphasis != null) (Emphasis.OwnMaterial[Across], Emphasis.OwnMaterial[Up]) = (1 / scale.X, 1 / scale.Y);
    }
}
