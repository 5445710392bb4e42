namespace Sixfold.Engine;

/// <summary>Where points of the world appear, and what is under a point of the screen.</summary>
public sealed partial class Camera
{
    private const float Rad = MathF.PI / 180;

    /// <summary>The distance at which 100 px of the screen are 1 unit.</summary>
    public float ScreenDistance => Screen.Height / 200f / MathF.Tan(Fov * Rad / 2);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Turned);

    private Quaternion Turned => Transform?.Rotation ?? Quaternion.Identity;
    private Vector3 Eye => Transform?.Position ?? new(0, 0, -ScreenDistance);

    /// <summary>The middle of the plane on which 100 px are 1 unit.</summary>
    internal Vector3 Center => Eye + Forward * ScreenDistance;

    /// <summary>The picture's size in design pixels.</summary>
    private Vector2 Area => Target != null ? new(Target.Width, Target.Height) : Viewport.Size * Screen.Size;

    /// <summary>From the world to clip space, its viewport included.</summary>
    public Matrix4x4 View
    {
        get
        {
            var turn = Turned;
            var look = Matrix4x4.CreateLookToLeftHanded(Eye, Vector3.Transform(Vector3.UnitZ, turn), Vector3.Transform(Vector3.UnitY, turn));
            var area = Area;
            var view = look * Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(Fov * Rad, area.X / area.Y, Near, Far);
            if (Target != null || Viewport == new Rect(0, 0, 1, 1)) return view;
            var port = Matrix4x4.CreateScale(Viewport.Width, Viewport.Height, 1);
            (port.M41, port.M42) = (2 * Viewport.X + Viewport.Width - 1, 2 * Viewport.Y + Viewport.Height - 1);
            return view * port;
        }
    }

    /// <summary>Screen pixels, and in z the depth in front of the camera.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var depth = Vector3.Dot(world - Eye, Forward);
        var clip = Vector4.Transform(new Vector4(world, 1), View);
        var w = MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new((clip.X / w + 1) / 2 * Screen.Width, (clip.Y / w + 1) / 2 * Screen.Height, depth);
    }

    /// <summary>z is the depth; if that is below <see cref="Near"/>, the result is the point at Near.</summary>
    public Vector3 ToWorld(Vector3 screen)
    {
        var (from, way) = Ray(new(screen.X, screen.Y));
        return from + way * (MathF.Max(screen.Z, Near) / Vector3.Dot(way, Forward));
    }

    /// <summary>From the camera through a point of the screen.</summary>
    public (Vector3 From, Vector3 Way) Ray(Vector2 screen)
    {
        var half = MathF.Tan(Fov * Rad / 2);
        var area = Area;
        var at = ((screen / Screen.Size - Viewport.Min) / Viewport.Size * 2 - Vector2.One) * new Vector2(half * area.X / area.Y, half);
        return (Eye, Vector3.Normalize(Vector3.Transform(new(at, 1), Turned)));
    }

    /// <summary>Where a point of the screen meets an object's plane, in its own pixels. False if the plane is seen edge-on, flattened or behind.</summary>
    internal bool Meets(Transform t, Vector2 screen, out Vector2 own)
    {
        var m = t.Matrix;
        Vector3 x = new(m.M11, m.M12, m.M13), y = new(m.M21, m.M22, m.M23);
        var normal = Vector3.Cross(x, y);
        var (from, way) = Ray(screen);
        var slope = Vector3.Dot(normal, way);
        own = default;
        if (MathF.Abs(slope) <= 1e-5f * normal.Length() || normal == Vector3.Zero) return false;
        var far = Vector3.Dot(normal, m.Translation - from) / slope;
        var at = from + way * far - m.Translation;
        float xx = x.LengthSquared(), yy = y.LengthSquared(), xy = Vector3.Dot(x, y), ax = Vector3.Dot(at, x), ay = Vector3.Dot(at, y);
        own = new Vector2(ax * yy - ay * xy, ay * xx - ax * xy) / (xx * yy - xy * xy);
        return far > 0;
    }
}
