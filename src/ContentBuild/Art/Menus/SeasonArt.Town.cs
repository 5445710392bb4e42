using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;
using static Sixfold.ContentBuild.Art.SeasonBoard;

namespace Sixfold.ContentBuild.Art;

/// <summary>The town inside the ring: each house is a picture of its own, so that it can stand up, hop and lie down.</summary>
public static partial class SeasonArt
{
    private static readonly SKColor Red = new(214, 74, 60), Rose = new(176, 58, 104), Blue = new(66, 96, 176),
        Green = new(44, 138, 150), Lilac = new(110, 62, 150), Amber = new(232, 144, 62);

    private static readonly (float U, float V, float W, float D, float H, float R, SKColor Roof, bool Along)[] Houses =
    [
        (-2.55f, -4.3f, 1.4f, 1.1f, .9f, .8f, Lilac, true), (-1.1f, -4.2f, 1f, 1.1f, 1.1f, .9f, Red, false),
        (1.15f, -4.3f, 1.1f, 1.1f, .9f, .8f, Amber, false), (2.6f, -4.2f, 1.3f, 1.1f, 1.1f, .9f, Rose, false),
        (-2.65f, -2.5f, 1.3f, 1.1f, 1.3f, .9f, Green, false), (-1.25f, -2.4f, 1f, 1f, .9f, .7f, Blue, true),
        (1.3f, -2.5f, 1f, 1f, 1.4f, .9f, Lilac, false), (2.65f, -2.4f, 1.2f, 1.1f, .9f, .8f, Red, true),
        (-2.65f, -.4f, 1.3f, 1.1f, .9f, .9f, Rose, true), (2.65f, -.5f, 1.3f, 1.1f, 1.2f, .9f, Blue, false),
        (-2.6f, 1.5f, 1.3f, 1.1f, 1.4f, .9f, Amber, false), (2.65f, 1.5f, 1.3f, 1.1f, .9f, .8f, Green, true),
        (1.35f, 4.4f, 1.1f, 1.1f, 1.3f, .9f, Lilac, false), (2.75f, 4.5f, 1.1f, 1.1f, .9f, .9f, Rose, false),
    ];

    /// <summary>Each house stands in the middle of its picture, 20 above the lower edge: there it folds.</summary>
    public static IEnumerable<Drawing> Town(Workshop _) =>
    [
        .. Houses.Select((h, i) => Standing($"house{i}", 130, 150, At(h.U, h.V + h.D / 2), c => House(c, h.U, h.V, h.W, h.D, h.H, h.R, h.Roof, h.Along))),
        Standing("tree", 60, 110, At(1.4f, 1.8f), c => Tree(c, 1.4f, 1.8f)),
        Standing("beacon", 260, 330, At(0, 2f), Beacon),
    ];

    private static Drawing Standing(string name, int width, int height, SKPoint foot, Action<SKCanvas> paint) => Sheet(name, width, height, c =>
    {
        c.Translate(width / 2f - foot.X, height - 20 - foot.Y);
        paint(c);
    });

    /// <summary>What doesn't stand up: streets of lighter paper, and a pond where the washing boats are.</summary>
    private static void Streets(SKCanvas c)
    {
        Lights.Glow(c, 320, 560, 230, new SKColor(255, 170, 90).Alpha(.42f), SKBlendMode.Plus);
        foreach (var (a, b, l, r) in new[] { (-5.7f, 5.7f, -.55f, .55f), (-2.2f, -1.3f, -3.4f, 3.4f), (2.1f, 3f, -3.4f, 3.4f) })
        {
            using var street = Flat(At(l, a), At(r, a), At(r, b), At(l, b));
            using var paint = new Brush(new SKColor(255, 206, 150).Alpha(.5f));
            c.DrawPath(street, paint);
        }

        var shore = Enumerable.Range(0, 14).Select(i => i * MathF.Tau / 14).Select(a => At(-2.2f + 1.05f * MathF.Cos(a), 4.4f + .8f * MathF.Sin(a)));
        using var pond = Flat([.. shore]);
        Shadow(c, pond, 2, 3, .5f);
        Paper.Facet(c, pond, new(70, 120, 190), 0, .7f);
    }

    private static void House(SKCanvas c, float u, float v, float wide, float deep, float high, float roof, SKColor colour, bool along)
    {
        var (l, r, b, f, e) = (u - wide / 2, u + wide / 2, v - deep / 2, v + deep / 2, .13f);
        var wall = new SKColor(255, 226, 184);
        using (var foot = Flat(At(l, b), At(r, b), At(r, f), At(l, f))) Shadow(c, foot, 6, 5, .6f, 3);
        Lights.Glow(c, At(u, f + .3f).X, At(u, f + .3f).Y, 30, new SKColor(255, 180, 90).Alpha(.34f), SKBlendMode.Plus);
        var side = u < 0 ? r : l;
        Face(c, wall.Tone(-.42f), At(side, f), At(side, b), At(side, b, high), At(side, f, high));
        Face(c, wall.Tone(-.12f), At(l, f), At(r, f), At(r, f, high), At(l, f, high));
        if (along)
        {
            Face(c, colour.Tone(-.3f), At(side, f, high), At(side, b, high), At(side, v, high + roof));
            Face(c, colour.Tone(-.25f), At(l - e, b - e, high - .1f), At(r + e, b - e, high - .1f), At(r + e, v, high + roof), At(l - e, v, high + roof));
            Slope(c, colour.Tone(.1f), At(l - e, f + e, high - .1f), At(r + e, f + e, high - .1f), At(r + e, v, high + roof), At(l - e, v, high + roof));
            // A dormer looks out.
            var d = At(u - wide * .16f, v + deep * .42f, high + roof * .3f);
            Paper.Polygon(c, colour.Tone(-.32f), d.X - 10, d.Y - 8, d.X, d.Y - 19, d.X + 10, d.Y - 8);
            Paper.Polygon(c, wall, d.X - 7, d.Y + 3, d.X - 7, d.Y - 8, d.X, d.Y - 15, d.X + 7, d.Y - 8, d.X + 7, d.Y + 3);
            Paper.Polygon(c, new(255, 164, 60), d.X - 3.5f, d.Y, d.X - 3.5f, d.Y - 8, d.X + 3.5f, d.Y - 8, d.X + 3.5f, d.Y);
        }
        else
        {
            Face(c, wall.Tone(-.05f), At(l, f, high), At(r, f, high), At(u, f, high + roof));
            Slope(c, colour.Tone(.14f), At(l - e, f + e, high - .1f), At(u, f + e, high + roof), At(u, b - e, high + roof), At(l - e, b - e, high - .1f));
            Slope(c, colour.Tone(-.24f), At(r + e, f + e, high - .1f), At(u, f + e, high + roof), At(u, b - e, high + roof), At(r + e, b - e, high - .1f));
        }

        var chimney = At(u + wide * .26f, v - deep * .1f, high + roof * .62f);
        Paper.Polygon(c, wall.Tone(-.2f), chimney.X - 4, chimney.Y + 3, chimney.X - 4, chimney.Y - 13, chimney.X, chimney.Y - 13, chimney.X, chimney.Y + 4);
        Paper.Polygon(c, wall.Tone(-.5f), chimney.X + 4, chimney.Y + 3, chimney.X + 4, chimney.Y - 13, chimney.X, chimney.Y - 13, chimney.X, chimney.Y + 4);

        // Somebody is at home.
        var count = wide > 1.25f ? 3 : 2;
        for (var i = 0; i < count; i++)
        {
            var x = l + wide * (i + .5f) / count;
            for (var y = .28f; y + .5f < high; y += .72f)
            {
                using var window = Flat(At(x - .14f, f, y), At(x + .14f, f, y), At(x + .14f, f, y + .44f), At(x - .14f, f, y + .44f));
                using var light = new Brush((i + (int)(y * 3)) % 4 == 3 ? Plum : new(255, 176, 66));
                c.DrawPath(window, light);
            }
        }
    }

    /// <summary>A roof's side; the first two corners are its eaves.</summary>
    private static void Slope(SKCanvas c, SKColor colour, SKPoint a, SKPoint b, SKPoint d, SKPoint e)
    {
        Face(c, colour, a, b, d, e);
        using var line = new Pen(1.1f, colour.Tone(-.4f).Alpha(.55f));
        for (var i = 1; i < 4; i++)
            c.DrawLine(a.X + (e.X - a.X) * i / 4, a.Y + (e.Y - a.Y) * i / 4, b.X + (d.X - b.X) * i / 4, b.Y + (d.Y - b.Y) * i / 4, line);
    }

    private static void Tree(SKCanvas c, float u, float v)
    {
        var (foot, top) = (At(u, v), At(u, v, 1.7f));
        Lights.Glow(c, foot.X + 3, foot.Y + 3, 16, Tint.Dark.Alpha(.7f));
        Paper.Polygon(c, new(92, 46, 60), foot.X - 2, foot.Y, foot.X + 2, foot.Y, foot.X + 2, foot.Y - 10, foot.X - 2, foot.Y - 10);
        Paper.Polygon(c, new(120, 168, 84), foot.X - 11, foot.Y - 6, top.X, top.Y, top.X, foot.Y - 3);
        Paper.Polygon(c, new(58, 112, 84), foot.X + 11, foot.Y - 6, top.X, top.Y, top.X, foot.Y - 3);
    }

    /// <summary>The lantern that the whole hill sets its clocks by.</summary>
    private static void Beacon(SKCanvas c)
    {
        const float v = .5f;
        var wall = new SKColor(255, 226, 184);
        // A round place, three steps, the tower, its gallery.
        foreach (var (size, high, colour) in new[]
        {
            (1.5f, 0f, new SKColor(196, 110, 112)), (1.2f, .12f, new(226, 148, 126)), (.86f, .24f, new(246, 186, 148)),
        })
        {
            var corners = Enumerable.Range(0, 12).Select(i => (i + .5f) * MathF.Tau / 12).Select(a => At(size * MathF.Cos(a), v + size * MathF.Sin(a), high));
            using var ring = Flat([.. corners]);
            Shadow(c, ring, 3, 3, .5f);
            Paper.Facet(c, ring, colour, 0, .7f);
        }

        Column(.5f, .24f, 2.9f, wall.Tone(-.06f));
        Column(.6f, 2.9f, 3.1f, new(150, 60, 92));
        void Column(float half, float low, float high, SKColor colour)
        {
            var (front, left, right) = (At(0, v + half * 1.25f, high), At(-half, v + half, high), At(half, v + half, high));
            Face(c, colour.Tone(-.1f), At(-half, v + half, low), At(0, v + half * 1.25f, low), front, left);
            Face(c, colour.Tone(-.42f), At(0, v + half * 1.25f, low), At(half, v + half, low), right, front);
            Face(c, colour.Tone(.06f), left, front, right, At(half, v - half, high), At(-half, v - half, high));
        }

        foreach (var y in new[] { .8f, 1.8f })
        {
            var p = At(-.25f, v + .56f, y);
            Paper.Polygon(c, new(255, 164, 60), p.X - 4.5f, p.Y, p.X + 4.5f, p.Y + 1, p.X + 4.5f, p.Y - 9, p.X, p.Y - 13, p.X - 4.5f, p.Y - 10);
        }

        var lamp = At(0, v, 3.62f);
        Lights.Glow(c, lamp.X, lamp.Y, 130, new SKColor(255, 190, 100).Alpha(.6f), SKBlendMode.Plus);
        Paper.Polygon(c, new(255, 214, 130), lamp.X - 25, lamp.Y, lamp.X - 15, lamp.Y - 25, lamp.X, lamp.Y - 25, lamp.X, lamp.Y + 25, lamp.X - 15, lamp.Y + 25);
        Paper.Polygon(c, new(250, 178, 84), lamp.X + 25, lamp.Y, lamp.X + 15, lamp.Y - 25, lamp.X, lamp.Y - 25, lamp.X, lamp.Y + 25, lamp.X + 15, lamp.Y + 25);
        Paper.Polygon(c, new(255, 250, 226), lamp.X, lamp.Y - 17, lamp.X - 9, lamp.Y + 5, lamp.X, lamp.Y + 17, lamp.X + 9, lamp.Y + 5);
        Paper.Polygon(c, new(204, 62, 62), lamp.X - 22, lamp.Y - 23, lamp.X, lamp.Y - 46, lamp.X, lamp.Y - 23);
        Paper.Polygon(c, new(142, 36, 66), lamp.X + 22, lamp.Y - 23, lamp.X, lamp.Y - 46, lamp.X, lamp.Y - 23);
    }
}
