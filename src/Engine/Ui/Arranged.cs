namespace Sixfold.Engine;

/// <summary>Places its children in order, from the upper left corner. Hidden ones take no space. Once it is disabled, children stay where they are.</summary>
public abstract class Arranged : Component
{
    private Vector4 _padding;
    private Align _align;

    /// <summary>Left, bottom, right, top.</summary>
    [Scene] public Vector4 Padding { get => _padding; set => Set(ref _padding, value); }
    /// <summary>Where the children are put if there is more room than they need.</summary>
    [Scene] public Align Align { get => _align; set => Set(ref _align, value); }

    /// <summary>How much room the children had when they were last placed.</summary>
    internal float Room = -1;

    internal Vector2 Margins => new(Padding.X + Padding.Z, Padding.Y + Padding.W);

    /// <summary>Whether the arrangement decides the child's width (X) and height (Y), whatever the child wants.</summary>
    internal abstract (bool X, bool Y) Decides { get; }

    /// <summary>How wide a child may become; a text wraps there.</summary>
    internal abstract float RoomFor(float inner);

    /// <summary>The size that the children need together.</summary>
    internal abstract Vector2 Measure(List<Transform> children, Vector2 inner);

    /// <summary>Gives each child its place, measured from the upper left, and its size.</summary>
    internal abstract void Place(List<Transform> children, Vector2 inner, Vector2 needed);

    /// <summary>0 = left or top, 1 = right or bottom.</summary>
    protected Vector2 Side => new((int)_align % 3 / 2f, (int)_align / 3 / 2f);

    /// <summary>Where the first child begins.</summary>
    protected Vector2 Corner(Vector2 inner, Vector2 needed) => new Vector2(Padding.X, Padding.W) + (inner - needed) * Side;

    protected void Set<T>(ref T store, T value)
    {
        store = value;
        if (Created) Arranger.Mark(Transform);
    }

    protected internal override void OnCreate()
    {
        Transform.Arranged = this;
        Arranger.Mark(Transform);
    }

    protected internal override void OnEnable() => Arranger.Mark(Transform);
}

/// <summary>Takes the size that its text, picture or children want.</summary>
public sealed class Fit : Component
{
    [Scene] public bool Width { get; set; } = true;
    [Scene] public bool Height { get; set; } = true;

    /// <summary>The size that the widget last wanted. A parent that decides its size may give it another one.</summary>
    internal Vector2 Wanted;

    protected internal override void OnCreate()
    {
        Transform.Fit = this;
        Arranger.Mark(Transform);
    }

    protected internal override void OnEnable() => Arranger.Mark(Transform);
}
