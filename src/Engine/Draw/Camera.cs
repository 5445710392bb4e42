namespace Sixfold.Engine;

/// <summary>
/// A perspective camera. Those for screens look along +z at the origin from where 100 px are 1 unit.
/// A disabled camera's canvases neither draw nor catch touches.
/// </summary>
public sealed class Camera : Component
{
    [Scene] public float Fov { get; set; } = 30;
    [Scene] public float Near { get; set; } = 0.3f;
    [Scene] public float Far { get; set; } = 1000;
    /// <summary>Higher ones draw later.</summary>
    [Scene] public int Depth { get; set; }
    /// <summary>In parts of the screen.</summary>
    [Scene] public Rect Viewport { get; set; } = new(0, 0, 1, 1);
    /// <summary>Null = what was drawn before shows through.</summary>
    [Scene] public Color? Background { get; set; }
    /// <summary>One bit a drawing layer; graphics outside canvases need theirs.</summary>
    [Scene] public uint Mask { get; set; } = ~(1u << Layers.Ui);
    /// <summary>Null = the screen.</summary>
    [Scene] public Target? Target { get; set; }

    /// <summary>The distance at which 100 px of the screen are 1 unit.</summary>
    public float ScreenDistance => Screen.Height / 200f / MathF.Tan(Fov * MathF.PI / 360);

    public Vector3 Forward => Transform.Forward;
    public Matrix4x4 View => throw new NotSupportedException();

    /// <summary>Screen pixels, and in z the depth in front of the camera.</summary>
    public Vector3 ToScreen(Vector3 world) => throw new NotSupportedException();
    /// <summary>z is the depth; below <see cref="Near"/> it answers the point at Near.</summary>
    public Vector3 ToWorld(Vector3 screen) => throw new NotSupportedException();
    public (Vector3 From, Vector3 Way) Ray(Vector2 screen) => throw new NotSupportedException();

    /// <summary>Draws now into a target, for thumbnails.</summary>
    public void Shoot(Target target) => throw new NotSupportedException();
}

/// <summary>After a camera has drawn, its object may copy the picture through materials.</summary>
public interface IPictureFilter
{
    void OnPicture(Target from, Target to);
}

/// <summary>The drawing layers that cameras choose by.</summary>
public static class Layers
{
    public const int Default = 0, Ui = 5, Render = 8, Layer1 = 9, Layer2 = 10, Layer3 = 11, Layer4 = 12;

    private static readonly Dictionary<string, int> Named = new() { ["Default"] = Default, ["UI"] = Ui, ["Render"] = Render, ["Layer1"] = Layer1, ["Layer2"] = Layer2, ["Layer3"] = Layer3, ["Layer4"] = Layer4 };

    /// <summary>-1 for an unknown name.</summary>
    public static int Get(string name) => Named.TryGetValue(name, out var layer) ? layer : -1;
}

/// <summary>The design area. Its origin is the lower left corner.</summary>
public static class Screen
{
    public const int Width = 640, Height = 1136;
    public static readonly Vector2 Size = new(Width, Height);
}
