namespace Sixfold.Engine;

/// <summary>
/// A perspective camera. Those for screens look along +z at the origin from where 100 px are 1 unit, and so does one without an object.
/// A disabled camera's canvases neither draw nor catch touches.
/// </summary>
public sealed partial class Camera : Component
{
    /// <summary>Draws the screen canvases that have no camera, over everything.</summary>
    internal static readonly Camera Overlay = new() { Mask = 0 };

    private int _depth;
    private uint _mask = ~(1u << Layers.Ui);
    private Target? _target;

    [Scene] public float Fov { get; set; } = 30;
    [Scene] public float Near { get; set; } = 0.3f;
    [Scene] public float Far { get; set; } = 1000;
    /// <summary>Cameras with a higher depth draw later.</summary>
    [Scene] public int Depth { get => _depth; set { _depth = value; World.Version++; } }
    /// <summary>Where the picture goes, in fractions of the screen.</summary>
    [Scene] public Rect Viewport { get; set; } = new(0, 0, 1, 1);
    /// <summary>Null = what was drawn before shows through.</summary>
    [Scene] public Color? Background { get; set; }
    /// <summary>One bit per drawing layer; graphics outside canvases are drawn only if theirs is set.</summary>
    [Scene] public uint Mask { get => _mask; set { _mask = value; World.Version++; } }
    /// <summary>Null = the screen.</summary>
    [Scene] public Target? Target { get => _target; set { _target = value; World.Version++; } }

    /// <summary>Draws now into a target, for thumbnails. The camera may be off.</summary>
    public void Shoot(Target target)
    {
        var before = _target;
        _target = target;
        Picture.Shoot(this);
        _target = before;
    }

    protected internal override void OnEnable() => World.Version++;
    protected internal override void OnDisable() => World.Version++;
}

/// <summary>Belongs beside a camera: after that has drawn, it may copy the picture through materials.</summary>
public interface IPictureFilter
{
    void OnPicture(Target from, Target to);
}

/// <summary>The drawing layers that cameras choose by.</summary>
public static class Layers
{
    public const int Default = 0, Ui = 5, Render = 8, Layer1 = 9, Layer2 = 10, Layer3 = 11, Layer4 = 12;

    private static readonly Dictionary<string, int> Named =
        new() { ["Default"] = Default, ["UI"] = Ui, ["Render"] = Render, ["Layer1"] = Layer1, ["Layer2"] = Layer2, ["Layer3"] = Layer3, ["Layer4"] = Layer4 };

    /// <summary>-1 for an unknown name.</summary>
    public static int Get(string name) => Named.TryGetValue(name, out var layer) ? layer : -1;
}

/// <summary>The design area. Its origin is the lower left corner.</summary>
public static class Screen
{
    public const int Width = 640, Height = 1136;
    public static readonly Vector2 Size = new(Width, Height);
}
