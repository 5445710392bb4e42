namespace Sixfold.Engine;

/// <summary>Something drawn. Its mesh is built in local pixels and kept until <see cref="Changed"/>.</summary>
public abstract class Graphic : Component
{
    private static readonly List<Vertex> Triangles = [];
    private Color _color = Color.White;
    private string _sortingLayer = "";
    private int _sortingOrder;
    private Material? _material;

    [Scene]
    public Color Color
    {
        get => _color;
        set { if (_color != value) { _color = value; Changed(); } }
    }

    /// <summary>Multiplied in when drawing: controls show their state with it and leave <see cref="Color"/> alone.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Light: it is added to what is behind it instead of covering that.</summary>
    [Scene] public bool Additive { get; set; }

    /// <summary>Null = the plain one. To write values, use <see cref="OwnMaterial"/>.</summary>
    [Scene] public Material? Material { get => _material; set => _material = value; }

    /// <summary>The material for writing: an instance that no other graphic shares.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (_material == null) _material = new Material("plain") { Owner = this };
            else if (!ReferenceEquals(_material.Owner, this))
            {
                _material = _material.Copy();
                _material.Owner = this;
            }

            return _material;
        }
    }

    /// <summary>Catches touches.</summary>
    [Scene] public bool Touchable { get; set; }

    /// <summary>Outside canvases: the sorting layer and order.</summary>
    [Scene] public string SortingLayer { get => _sortingLayer; set { _sortingLayer = value; World.Version++; } }
    [Scene] public int SortingOrder { get => _sortingOrder; set { if (_sortingOrder != value) World.Version++; _sortingOrder = value; } }

    /// <summary>The size that the graphic would take by itself.</summary>
    public virtual Vector2 NativeSize => Vector2.Zero;

    public virtual void Build(Mesh mesh) { }

    /// <summary>The mesh has to be built again, and a fitted widget measured.</summary>
    public void Changed()
    {
        Dirty = true;
        if (Created) Arranger.Mark(Transform);
    }

    /// <summary>Stores a value that the mesh depends on.</summary>
    protected void Set<T>(ref T store, T value)
    {
        if (EqualityComparer<T>.Default.Equals(store, value)) return;
        store = value;
        Changed();
    }

    internal bool Dirty { get; set; } = true;
    internal Mesh Mesh { get; } = new();
    protected internal virtual Snap Snap => Snap.Corners;
    /// <summary>Drawn first: outlines and shadows of letters.</summary>
    internal virtual Mesh? Beneath => null;

    /// <summary>The box that the mesh was built for, and the placement it was last drawn with.</summary>
    private Rect _box;
    private int _placed = -1;

    /// <summary>Builds the mesh if anything about it changed. <paramref name="scale"/>: target pixels per local pixel.</summary>
    internal virtual void Refresh(float scale)
    {
        var box = Transform.Box;
        if (!Dirty && box == _box) return;
        (Dirty, _box) = (false, box);
        Mesh.Clear();
        Build(Mesh);
        for (var i = 0; i < Object.Components.Count; i++)
            if (Object.Components[i] is IMeshModifier m && Object.Components[i].Running) Mesh.Modify(m, Triangles);
    }

    /// <summary>Whether the graphic is where it was in the last picture. What moves isn't snapped to pixels: it would stutter.</summary>
    internal bool Rests()
    {
        var version = Transform.Version;
        var rests = _placed < 0 || _placed == version;
        _placed = version;
        return rests;
    }
}

/// <summary>What is snapped to whole pixels while a flat graphic is at rest.</summary>
public enum Snap { None, Whole, Corners }

/// <summary>Draws nothing and catches touches.</summary>
public sealed class TouchArea : Graphic
{
    public TouchArea() => Touchable = true;
}
