using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>What frames every menu: the cut paper above, the boards with the lit window below, shades, and the light on the actor.</summary>
public static class StageEdges
{
    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        Sheet("valance", 640, 96, Valance),
        Sheet("boards", 640, 116, Boards),
        Sheet("shadeTop", 8, 240, c => Shade(c, 240, 1, 0)),
        Sheet("shadeFoot", 8, 480, c => Shade(c, 480, 0, 1)),
        Sheet("shadeBand", 8, 184, c =>
        {
            Shade(c, 92, 0, .85f);
            c.Translate(0, 184);
            c.Scale(1, -1);
            Shade(c, 92, 0, .85f);
        }),
        Sheet("lampLight", 240, 240, c => Fan(c, 240, 240)),
        Sheet("arch", 124, 116, Arch),
        Sheet("tail", 48, 40, Tail),
        Sheet("spot", 320, 320, c => Lights.Glow(c, 160, 160, 158, new(255, 205, 120))),
        Sheet("floorLight", 480, 120, c =>
        {
            c.Scale(1, .25f);
            Lights.Glow(c, 240, 240, 238, new(255, 205, 120));
        }),
    ];

    /// <summary>The cut paper that hangs over a stage; its scallops carry a gold thread.</summary>
    private static void Valance(SKCanvas c)
    {
        foreach (var (drop, colour, thread) in new[] { (78f, Night.Mix(Dusk, .35f), .35f), (70f, Plum, .95f) })
        {
            const int scallops = 8;
            var wide = 640f / scallops;
            using var cloth = Make(b =>
            {
                b.MoveTo(-10, -20);
                b.LineTo(-10, drop - 8);
                b.LineTo(0, drop - 8);
                for (var i = 0; i < scallops; i++) b.QuadTo((i + .5f) * wide, drop + 9, (i + 1) * wide, drop - 8);
                b.LineTo(650, drop - 8);
                b.LineTo(650, -20);
                b.Close();
            });
            using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5))
            using (var shadow = new Brush(Tint.Dark.Alpha(.6f)) { MaskFilter = blur })
            {
                c.Save();
                c.Translate(0, 5);
                c.DrawPath(cloth, shadow);
                c.Restore();
            }

            using var fill = new Brush { Shader = Tint.Down(0, drop, colour.Tone(.02f), colour.Tone(-.28f)) };
            c.DrawPath(cloth, fill);
            using var gold = new Pen(2, Gold.Alpha(thread));
            c.DrawPath(cloth, gold);
        }
    }

    /// <summary>The front of the stage floor, where the tabs stand.</summary>
    private static void Boards(SKCanvas c)
    {
        using var face = Make(b => b.AddRect(new(-10, 18, 650, 130)));
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7))
        using (var shadow = new SKPaint { Color = Tint.Dark.Alpha(.75f), MaskFilter = blur }) c.DrawRect(-10, 12, 660, 120, shadow);
        using var fill = new SKPaint { Shader = Tint.Down(18, 116, Plum.Tone(.02f), Night, Tint.Dark) };
        c.DrawPath(face, fill);
        GoldenEdge(c, 18, 2.5f);
        using var crease = new SKPaint { Color = SKColors.White.Alpha(.05f) };
        for (var i = 1; i < 5; i++) c.DrawRect(i * 128 - .5f, 34, 1, 68, crease);
    }

    private static void Shade(SKCanvas c, int height, float top, float foot)
    {
        var steps = Enumerable.Range(0, 9).Select(i => i / 8f).ToArray();
        float At(float t) => foot > 0 ? t * t * (3 - 2 * t) : (1 - t) * (1 - t);
        using var shader = SKShader.CreateLinearGradient(
            new(0, 0), new(0, height), [.. steps.Select(t => new SKColor(24, 9, 38).Alpha(At(t) * (top + foot)))], steps, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        c.DrawRect(0, 0, 8, height, paint);
    }

    /// <summary>Light that a floor lamp throws upwards.</summary>
    private static void Fan(SKCanvas c, float width, float height)
    {
        c.SaveLayer();
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 11))
        using (var beam = new Brush(new SKColor(255, 205, 120).Alpha(.75f)) { MaskFilter = blur })
        using (var fan = Flat(new(width * .30f, height), new(width * .12f, 0), new(width * .88f, 0), new(width * .70f, height))) c.DrawPath(fan, beam);
        Lights.Fade(c, Tint.Down(height * .12f, height, SKColors.White.Alpha(0), SKColors.White.Alpha(.35f), SKColors.White.Alpha(.95f)));
        c.Restore();
    }

    /// <summary>A window with somebody at home: the chosen tab.</summary>
    private static void Arch(SKCanvas c)
    {
        SKPath Window(float inset) => Make(b =>
        {
            b.MoveTo(inset, 130);
            b.LineTo(inset, 46);
            b.CubicTo(inset, 20 + inset * .4f, 34, inset, 62, inset);
            b.CubicTo(90, inset, 124 - inset, 20 + inset * .4f, 124 - inset, 46);
            b.LineTo(124 - inset, 130);
            b.Close();
        });
        using var outer = Window(7);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4))
        using (var glow = new Brush(new SKColor(255, 196, 96).Alpha(.8f)) { MaskFilter = blur }) c.DrawPath(outer, glow);
        using (var frame = new Brush { Shader = Tint.Down(0, 116, Light, Gold.Tone(-.1f)) }) c.DrawPath(outer, frame);
        using var inner = Window(10);
        using (var pane = new Brush { Shader = Tint.Down(6, 116, new(196, 84, 52), new(232, 128, 52), new(255, 190, 84)) }) c.DrawPath(inner, pane);
        c.Save();
        c.ClipPath(inner, antialias: true);
        Lights.Glow(c, 62, 52, 62, new SKColor(255, 238, 180).Alpha(.85f));
        c.Restore();
    }

    /// <summary>A speech bubble's corner, pointing up to the right.</summary>
    private static void Tail(SKCanvas c)
    {
        Paper.Polygon(c, new(255, 246, 227), 4, 40, 46, 2, 36, 40);
        Paper.Polygon(c, new(236, 211, 168), 46, 2, 36, 40, 28, 40);
    }
}
