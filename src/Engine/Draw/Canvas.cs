namespace Sixfold.Engine;

/// <summary>
/// Draws the graphics below it in one go. A root canvas is a screen canvas (640×1136 on its camera's 1:1 plane)
/// or placed in space by its transform. Nested ones may override the order.
/// </summary>
public sealed class Canvas : Component
{
    private bool _inSpace, _overrideOrder;
    private Camera? _camera;
    private string _sortingLayer = "";
    private int _order, _lift;

    [Scene] public bool InSpace { get => _inSpace; set { _inSpace = value; World.Version++; Place(); } }
    /// <summary>Without a camera a screen canvas draws last, over everything; one in space is drawn by each camera whose mask has its layer.</summary>
    [Scene] public Camera? Camera { get => _camera; set { _camera = value; World.Version++; Place(); } }
    [Scene] public string SortingLayer { get => _sortingLayer; set { _sortingLayer = value; World.Version++; } }
    [Scene] public int Order { get => _order; set { if (_order != value) World.Version++; _order = value; } }
    /// <summary>Added to its order and to those of all canvases in it: screens opened over others are raised without forgetting their own order.</summary>
    public int Lift { get => _lift; set { if (_lift != value) World.Version++; _lift = value; } }
    [Scene] public bool OverrideOrder { get => _overrideOrder; set { if (_overrideOrder != value) World.Version++; _overrideOrder = value; } }
    /// <summary>Kept for code that reads them; they change nothing: the screen is always 640×1136.</summary>
    [Scene] public float PlaneDistance { get; set; }
    [Scene] public float Match { get; set; }

    /// <summary>The canvas's order, and all that lifts it.</summary>
    public int DrawnOrder
    {
        get
        {
            var order = _order;
            for (var t = Transform; t != null; t = t.Parent) order += t.Object.Get<Canvas>()?._lift ?? 0;
            return order;
        }
    }

    /// <summary>The outermost canvas above.</summary>
    public Canvas Root => Object.All<Canvas>(Reach.Above, true)[^1];

    protected internal override void OnCreate() => Place();
    protected internal override void OnDisable() => World.Version++;

    protected internal override void OnEnable()
    {
        World.Version++;
        Place();
    }

    /// <summary>Puts a screen canvas onto its camera's 1:1 plane, wherever the camera is now.</summary>
    internal void Place()
    {
        if (!Created || _inSpace || Nested()) return;
        var camera = _camera != null ? _camera : Camera.Overlay;
        Transform.Resize(Screen.Width, Screen.Height);
        Transform.LocalScale = new(0.01f);
        Transform.Rotation = camera.Transform?.Rotation ?? Quaternion.Identity;
        Transform.Position = camera.Center;
    }

    private bool Nested()
    {
        for (var t = Transform.Parent; t != null; t = t.Parent)
            if (t.Object.Get<Canvas>() != null) return true;
        return false;
    }
}

/// <summary>Fades and locks everything below it.</summary>
public sealed class Group : Component
{
    private float _alpha = 1;

    /// <summary>Multiplied down the tree.</summary>
    [Scene] public float Alpha { get => _alpha; set => _alpha = Math.Clamp(value, 0, 1); }
    /// <summary>Multiplied down the tree: 0 leaves everything below it black.</summary>
    [Scene] public float Light { get; set; } = 1;
    /// <summary>Off: controls below get no touches, but the touches are still caught.</summary>
    [Scene] public bool Interactable { get; set; } = true;
    /// <summary>Off: touches go through.</summary>
    [Scene] public bool BlocksTouches { get; set; } = true;
    [Scene] public bool IgnoreParents { get; set; }
    /// <summary>Another screen covers it: touches end here and reach nothing, neither in it nor behind it.</summary>
    public bool Covered { get; set; }

    /// <summary>Whether no group from here outwards locks its controls.</summary>
    public static bool Unlocked(SceneObject o) => All(o, static g => g.Interactable);

    /// <summary>Whether no group from here outwards lets touches through.</summary>
    internal static bool Catches(SceneObject o) => All(o, static g => g.BlocksTouches);

    internal static bool Open(SceneObject o)
    {
        for (var at = o; at != null; at = at.Transform.Parent?.Object)
            if (at.Get<Group>()?.Covered == true) return false;
        return true;
    }

    private static bool All(SceneObject o, Func<Group, bool> holds)
    {
        for (var at = o; at != null; at = at.Transform.Parent?.Object)
        {
            var group = at.Get<Group>();
            if (group == null || !group.Enabled) continue;
            if (!holds(group)) return false;
            if (group.IgnoreParents) return true;
        }

        return true;
    }
}

/// <summary>Clips what is below it to its rectangle, for the eye and for touches.</summary>
public sealed class Mask : Component
{
    [Scene] public float Radius { get; set; }
    /// <summary>How far past its edge things may still be seen, such as the glow around a chosen tile; touches end at the edge.</summary>
    [Scene] public float Spill { get; set; }

    /// <summary>Whether a point in local pixels is inside; rounded corners are outside.</summary>
    internal bool Holds(Vector2 own)
    {
        var box = Transform.Box;
        if (!box.Contains(own)) return false;
        var corner = Vector2.Max(Vector2.Abs(own - box.Center) - box.Size / 2 + new Vector2(Radius), Vector2.Zero);
        return corner.LengthSquared() <= Radius * Radius;
    }
}
