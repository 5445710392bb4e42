using System.Numerics;
using System.Runtime.InteropServices;
using Sixfold.ContentBuild.Art;
using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>A camera like the game's: where it is, how far it looks down and aside, and its vertical angle of view. Degrees.</summary>
public readonly record struct View(Vector3 Eye, float Down, float Aside, float Fov)
{
    public (Vector3 Right, Vector3 Up, Vector3 Ahead) Axes()
    {
        var turn = Matrix4x4.CreateRotationX(Down * MathF.PI / 180) * Matrix4x4.CreateRotationY(Aside * MathF.PI / 180);
        return (Vector3.TransformNormal(Vector3.UnitX, turn), Vector3.TransformNormal(Vector3.UnitY, turn), Vector3.TransformNormal(Vector3.UnitZ, turn));
    }

    /// <summary>Where a point appears in a picture of this size.</summary>
    public SKPoint Place(Vector3 point, float width, float height)
    {
        var (right, up, ahead) = Axes();
        var (p, scale) = (point - Eye, height / 2 / MathF.Tan(Fov * MathF.PI / 360));
        var depth = Vector3.Dot(p, ahead);
        return new(width / 2 + Vector3.Dot(p, right) / depth * scale, height / 2 - Vector3.Dot(p, up) / depth * scale);
    }
}

/// <summary>The light on a thumbnail: a lamp with its reach, colourless light from everywhere, and a weak one from the viewer's side.</summary>
public sealed record Light(Vector3 Lamp, float Reach, float Strength, float Everywhere, Vector3 Front, float FrontStrength);

/// <summary>Draws sides of card with a depth buffer of its own: the build has no graphics card.</summary>
public static class SolidPainter
{
    private const int Fine = 2, Steps = 96;

    /// <summary>Paints at twice the resolution in each direction, then halves it.</summary>
    public static SKImage Paint(IReadOnlyList<Side> sides, View view, Light light, int width, int height, float line)
    {
        var (w, h) = (width * Fine, height * Fine);
        var (right, up, ahead) = view.Axes();
        var scale = h / 2 / MathF.Tan(view.Fov * MathF.PI / 360);
        var pixels = new uint[w * h];
        var depths = new float[w * h];
        Array.Fill(depths, float.MaxValue);
        foreach (var face in sides.Where(s => s.Corners.Length > 2).Select(s => new Face(s, view, w, h, light)).Where(f => f.Seen))
            for (var y = face.Top; y < face.Bottom; y++)
                for (var x = face.Left; x < face.Right; x++)
                {
                    var rim = face.Inside(x + .5f, y + .5f);
                    if (rim < 0) continue;
                    var ray = ahead + right * ((x + .5f - w / 2f) / scale) + up * ((h / 2f - y - .5f) / scale);
                    var depth = face.Distance / Vector3.Dot(face.Normal, ray);
                    if (depth <= 0 || depth >= depths[y * w + x]) continue;
                    depths[y * w + x] = depth;
                    pixels[y * w + x] = face.Colour(view.Eye + ray * depth, !face.Side.Plain && rim < line * Fine);
                }

        using var bitmap = new SKBitmap(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Premul));
        Marshal.Copy((int[])(object)pixels, 0, bitmap.GetPixels(), pixels.Length);
        using var large = SKImage.FromBitmap(bitmap);
        using var easel = new Easel(width, height);
        easel.Canvas.DrawImage(large, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear));
        return easel.Picture();
    }

    /// <summary>A side as the picture shows it.</summary>
    private sealed class Face
    {
        private readonly Vector3[] _edges = [];
        private readonly uint[] _tones = new uint[Steps + 1], _rims = new uint[Steps + 1];
        private readonly Light _light;

        public Face(Side side, View view, int w, int h, Light light)
        {
            (Side, _light, Normal) = (side, light, side.Normal);
            var corners = side.Corners;
            Distance = Vector3.Dot(Normal, corners[0] - view.Eye);
            if (Distance > 0) (Normal, Distance) = (-Normal, -Distance);
            var places = corners.Select(c => view.Place(c, w, h)).ToArray();
            var area = places.Select((a, i) => (a, b: places[(i + 1) % places.Length])).Sum(e => e.a.X * e.b.Y - e.b.X * e.a.Y);
            if (MathF.Abs(area) < .01f) return;
            _edges = [.. places.Select((a, i) => (a, b: places[(i + 1) % places.Length])).Where(e => (e.a - e.b).Length > .001f).Select(e =>
            {
                var d = e.b - e.a;
                var n = new Vector2(-d.Y, d.X) / d.Length * MathF.Sign(area);
                return new Vector3(n, -(n.X * e.a.X + n.Y * e.a.Y));
            })];
            (Left, Right) = (Math.Max(0, (int)places.Min(p => p.X)), Math.Min(w, (int)places.Max(p => p.X) + 1));
            (Top, Bottom) = (Math.Max(0, (int)places.Min(p => p.Y)), Math.Min(h, (int)places.Max(p => p.Y) + 1));
            for (var i = 0; i <= Steps; i++)
            {
                var lit = i / (float)Steps;
                var tone = side.Glows ? side.Colour : Lit(side.Colour, lit);
                (_tones[i], _rims[i]) = (Cut.Pack(tone), Cut.Pack(tone.Tone(.10f + .22f * lit)));
            }
        }

        public Side Side { get; }
        public Vector3 Normal { get; }
        public float Distance { get; }
        public int Left { get; }
        public int Right { get; }
        public int Top { get; }
        public int Bottom { get; }
        public bool Seen => Right > Left && Bottom > Top;

        /// <summary>How far inside its edges a pixel lies; below 0 it is outside.</summary>
        public float Inside(float x, float y)
        {
            var least = float.MaxValue;
            foreach (var e in _edges) least = MathF.Min(least, e.X * x + e.Y * y + e.Z);
            return least;
        }

        public uint Colour(Vector3 point, bool rim)
        {
            var step = Side.Glows ? Steps : (int)(Math.Clamp(At(point), 0, 1) * Steps);
            return rim ? _rims[step] : _tones[step];
        }

        private float At(Vector3 point)
        {
            var to = _light.Lamp - point;
            var far = to.Length();
            var lamp = MathF.Max(0, Vector3.Dot(Normal, to) / far * .85f + .15f) / (1 + far * far / (_light.Reach * _light.Reach));
            // Things are a little deeper in colour at the foot.
            var foot = 1 - .22f * MathF.Exp(-MathF.Max(0, point.Y) / 2.5f) * (1 - MathF.Abs(Normal.Y));
            var front = _light.FrontStrength * MathF.Max(0, Vector3.Dot(Normal, _light.Front));
            return (_light.Everywhere * (1 + .25f * Normal.Y) + front + _light.Strength * lamp) * foot;
        }

        private static SKColor Lit(SKColor paper, float lit)
        {
            var c = LitPaper.Shine(new(paper.Red, paper.Green, paper.Blue), lit);
            return new((byte)c.X, (byte)c.Y, (byte)c.Z);
        }
    }
}
