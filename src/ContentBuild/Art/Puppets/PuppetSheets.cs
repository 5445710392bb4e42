using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>One sheet of a figure that can move, and its place around the bridge of the nose, in units of a head.</summary>
public sealed record PuppetSheet(string Name, string Part, SKRect Box, Drawing Picture, Drawing Edge);

/// <summary>
/// Cuts a fighter into sheets, from back to front. Each lies under the soft shadow of the next ones,
/// and has a bright edge of its own: all edges are drawn before all sheets, so that only the outline shows.
/// </summary>
public static class PuppetSheets
{
    /// <summary>Design pixels and texels of a unit.</summary>
    public const float Unit = 213, Texels = 300;
    private const float Margin = .035f, EdgeWidth = .0105f, EdgeTexels = 150, Grid = 50;

    /// <summary>Sections that come and go behind the back, and cast no shadow.</summary>
    private static readonly string[] Hidden = ["win", "thing", "grip", "finger"];

    private static readonly (string Name, string Section, string Part, int[] Sides)[] All =
    [
        ("hair", "behind", "Hair", [1, -1]), ("collar", "collar", "Body", [1, -1]),
        ("armL", "arms", "Arm", [-1]), ("armR", "arms", "Arm", [1]), ("raised", "win", "RaisedBehind", [1]),
        ("thing", "thing", "ThingBehind", [1]), ("grip", "grip", "GripBehind", [1]), ("finger", "finger", "FingerBehind", [1]),
        ("body", "body", "Body", [1, -1]), ("neck", "neck", "Neck", [1, -1]), ("head", "face", "Head", [1, -1]), ("front", "front", "Front", [1, -1]),
    ];

    public static IEnumerable<PuppetSheet> Of(Fighter f)
    {
        for (var i = 0; i < All.Length; i++)
        {
            var (name, section, part, sides) = All[i];
            var box = f.Box(section, sides);
            if (box.IsEmpty) continue;
            box = OnTexels(box);
            using var sheet = On(box, Texels, c => f.Paint(c, section, sides));
            foreach (var above in All.Skip(i + 1).Where(a => !Hidden.Contains(a.Section) && !Hidden.Contains(section)))
                Shade(sheet.Canvas, f, above.Section, above.Sides);
            using var edge = On(box, EdgeTexels, c => Outline(c, f, section, sides));
            yield return new(name, part, box,
                sheet.Finish(name) with { Density = Texels / Unit }, edge.Finish(name + "_edge") with { Density = EdgeTexels / Unit });
        }
    }

    /// <summary>The middle of the figure stays between two texels, or a seam would show there.</summary>
    private static SKRect OnTexels(SKRect box)
    {
        static float Down(float v) => MathF.Floor((v - Margin) * Grid) / Grid;
        return new(Down(box.Left), Down(box.Top), -Down(-box.Right), -Down(-box.Bottom));
    }

    private static Easel On(SKRect box, float texels, Action<SKCanvas> draw)
    {
        var easel = new Easel((int)MathF.Round(box.Width * texels), (int)MathF.Round(box.Height * texels));
        easel.Canvas.Scale(easel.Width / box.Width, easel.Height / box.Height);
        easel.Canvas.Translate(-box.Left, -box.Top);
        draw(easel.Canvas);
        return easel;
    }

    /// <summary>A shadow falls only on what has already been drawn.</summary>
    private static void Shade(SKCanvas c, Fighter f, string section, int[] sides)
    {
        using var dark = SKColorFilter.CreateBlendMode(Tint.Dark.Alpha(.34f), SKBlendMode.SrcIn);
        using var soft = SKImageFilter.CreateBlur(.022f, .022f);
        using var both = SKImageFilter.CreateColorFilter(dark, soft);
        using var paint = new SKPaint { ImageFilter = both, BlendMode = SKBlendMode.SrcATop };
        c.SaveLayer(paint);
        c.Translate(0, .03f);
        f.Paint(c, section, sides);
        c.Restore();
    }

    private static void Outline(SKCanvas c, Fighter f, string section, int[] sides)
    {
        using var bright = SKColorFilter.CreateBlendMode(new(255, 243, 220), SKBlendMode.SrcIn);
        using var wide = SKImageFilter.CreateDilate(EdgeWidth, EdgeWidth);
        using var both = SKImageFilter.CreateColorFilter(bright, wide);
        using var paint = new SKPaint { ImageFilter = both };
        c.SaveLayer(paint);
        f.Paint(c, section, sides);
        c.Restore();
    }
}
