namespace Sixfold.Engine;

/// <summary>Something drawn. Its mesh is built in local pixels and kept until <see cref="Changed"/>.</summary>
public abstract class Graphic : Component
{
    private Color _color = Color.White;

    [Scene]
    public Color Color
    {
        get => _color;
        set { if (_color != value) { _color = value; Changed(); } }
    }

    /// <summary>Null = the plain one. Writing a value through <see cref="OwnMaterial"/> gives the graphic an instance of its own.</summary>
    [Scene] public Material? Material { get; set; }

    /// <summary>Catches touches.</summary>
    [Scene] public bool Touchable { get; set; }

    /// <summary>Outside canvases: the sorting layer and order.</summary>
    [Scene] public string SortingLayer { get; set; } = "";
    [Scene] public int SortingOrder { get; set; }

    /// <summary>The size it would take by itself.</summary>
    public virtual Vector2 NativeSize => Vector2.Zero;

    /// <summary>The material for writing: an instance that no other graphic shares.</summary>
    public Material OwnMaterial => throw new NotSupportedException();

    public virtual void Build(Mesh mesh) { }

    /// <summary>The mesh has to be built anew.</summary>
    public void Changed() => Dirty = true;

    internal bool Dirty { get; set; } = true;
}

/// <summary>Draws nothing and catches touches.</summary>
public sealed class TouchArea : Graphic
{
    public TouchArea() => Touchable = true;
}
