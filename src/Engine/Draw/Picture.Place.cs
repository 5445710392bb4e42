namespace Sixfold.Engine;

/// <summary>Brings each graphic's mesh to its place in the world, on whole pixels where that keeps it sharp.</summary>
public static partial class Picture
{
    private static Camera _camera = Camera.Overlay;
    private static Matrix4x4 _view;
    private static Vector3 _eye, _forward, _plane;
    private static Vector2 _size;
    /// <summary>Target pixels per design pixel, and per unit at distance 1.</summary>
    private static float _scale = 1, _focus;
    private static bool _flat;

    /// <summary>Target pixels per design pixel.</summary>
    internal static float Scale => _scale;

    private static void Look(Camera camera)
    {
        _camera = camera;
        _view = camera.View;
        _scale = camera.Target == null ? Batch.Graphics.Scale : 1;
        _size = camera.Target == null ? Screen.Size * _scale : new(camera.Target.Width, camera.Target.Height);
        _plane = camera.Center;
        _forward = camera.Forward;
        _eye = _plane - _forward * camera.ScreenDistance;
        _focus = camera.ScreenDistance * 100 * _scale;
        _flat = _forward == Vector3.UnitZ && camera.Target == null && camera.Viewport == new Rect(0, 0, 1, 1);
        Cuts.Clear();
        _depthOf = null;
    }

    private static void Draw(in Drawn drawn)
    {
        var graphic = drawn.Graphic;
        if (!IsLit(drawn, out var tint)) return;
        if (graphic is Solid solid)
        {
            Draw(solid, tint, drawn.Mask);
            return;
        }

        var m = graphic.Transform.Matrix;
        if (!IsSeen(drawn, m, out var cut)) return;
        var snap = _flat && graphic.Rests() && Upright(m) ? graphic.Snap : Snap.None;
        if (snap == Snap.Whole) m.Translation = new(OnPixel(m.M41, _plane.X, _size.X), OnPixel(m.M42, _plane.Y, _size.Y), m.M43);
        if (graphic.Beneath is { Count: > 0 } beneath) Write(beneath, graphic, m, tint, drawn.Mask, cut, snap);
        Write(graphic.Mesh, graphic, m, tint, drawn.Mask, cut, snap);
    }

    private static bool IsLit(in Drawn drawn, out Color tint)
    {
        tint = drawn.Graphic.Tint;
        if (!drawn.Graphic.Running) return false;
        if (drawn.Group >= 0) tint *= DrawList.Around(drawn.Group);
        return tint.A > 0 && drawn.Graphic.Color.A > 0;
    }

    /// <summary>Brings a graphic's mesh up to date. False if it is empty, or if masks hide all of it.</summary>
    private static bool IsSeen(in Drawn drawn, in Matrix4x4 m, out Cut cut)
    {
        cut = default;
        var depth = Vector3.Dot(m.Translation - _eye, _forward);
        drawn.Graphic.Refresh(new Vector3(m.M11, m.M12, m.M13).Length() * _focus / MathF.Max(depth, 0.01f));
        if (drawn.Graphic.Mesh.Count == 0) return false;
        cut = CutOf(drawn.Mask);
        return !cut.Nothing && !(cut.Scissor is { } open && !open.Overlaps(Shadow(drawn.Graphic.Mesh.Bounds, m)));
    }

    private static void Write(Mesh mesh, Graphic graphic, in Matrix4x4 m, Color tint, int mask, in Cut cut, Snap snap)
    {
        var pass = new Pass { View = _view, Material = graphic.Material, Scissor = cut.Scissor, Mask = cut.Mask, Smooth = snap == Snap.None };
        var from = mesh.Vertices;
        for (var r = 0; r < mesh.Runs.Count; r++)
        {
            pass.Texture = mesh.Runs[r].Texture;
            if (pass.Texture == null) continue;
            var start = mesh.Runs[r].Start;
            var part = from[start..(r + 1 < mesh.Runs.Count ? mesh.Runs[r + 1].Start : from.Length)];
            var to = Batch.Add(part.Length, pass, mask);
            for (var i = 0; i < part.Length; i++) to[i] = new(Vector3.Transform(part[i].Place, m), part[i].Uv, part[i].Color);
            if (snap == Snap.Corners)
            {
                foreach (ref var v in to) (v.Place.X, v.Place.Y) = (OnPixel(v.Place.X, _plane.X, _size.X), OnPixel(v.Place.Y, _plane.Y, _size.Y));
            }

            if (tint != Color.White)
            {
                foreach (ref var v in to) v.Color = Tinted(v.Color, tint);
            }

            if (!graphic.Additive) continue;
            foreach (ref var v in to) v.Color &= 0xffffff;
        }
    }

    /// <summary>Neither turned nor scaled, and on the plane where 100 px are 1 unit.</summary>
    private static bool Upright(in Matrix4x4 m) =>
        MathF.Abs(m.M11 - 0.01f) < 1e-6f && MathF.Abs(m.M22 - 0.01f) < 1e-6f &&
        MathF.Abs(m.M12) + MathF.Abs(m.M21) + MathF.Abs(m.M13) + MathF.Abs(m.M23) < 1e-6f && MathF.Abs(m.M43 - _plane.Z) < 1e-4f;

    private static float OnPixel(float world, float middle, float size)
    {
        var scale = 100 * _scale;
        // A little off the half, so that both edges of a half-pixel box go the same way on every machine.
        return (MathF.Floor((world - middle) * scale + size / 2 + 0.501f) - size / 2) / scale + middle;
    }

    internal static uint Tinted(uint color, Color tint)
    {
        var a = (uint)(Math.Clamp(tint.A, 0, 1) * 256);
        uint r = (uint)(Math.Clamp(tint.R, 0, 1) * a), g = (uint)(Math.Clamp(tint.G, 0, 1) * a), b = (uint)(Math.Clamp(tint.B, 0, 1) * a);
        return (color & 255) * r >> 8 | ((color >> 8 & 255) * g >> 8) << 8 | ((color >> 16 & 255) * b >> 8) << 16 | ((color >> 24) * a >> 8) << 24;
    }

    private static readonly Vertex[] Corner = new Vertex[4];

    private static void Fill(Color color)
    {
        Cover(_camera.Viewport, color);
        Texture.White.Send(Batch.Graphics);
        Batch.Graphics.Draw(Corner, new Pass { View = Matrix4x4.Identity, Texture = Texture.White });
    }

    /// <summary>Corners in clip space, for a part of the picture.</summary>
    private static void Cover(Rect part, Color color)
    {
        var (min, max, c) = (part.Min * 2 - Vector2.One, part.Max * 2 - Vector2.One, color.Packed);
        (Corner[0], Corner[1]) = (new(new(min.X, max.Y, 0), new(0, 0), c), new(new(max, 0), new(1, 0), c));
        (Corner[2], Corner[3]) = (new(new(max.X, min.Y, 0), new(1, 1), c), new(new(min, 0), new(0, 1), c));
    }
}
