using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Slates and what somebody has drawn on them with chalk.</summary>
public static partial class ClansArt
{
    /// <summary>What a lesson is about, as drawn with chalk: paths in a square of 72.</summary>
    private static readonly (string Name, string Lines)[] Chalk =
    [
        ("hold", "M8,30 L24,24 L34,56 L18,62 Z M28,22 L44,20 L47,54 L36,56 M50,10 L66,12 L62,44 L46,42 Z M56,52 L56,64 M50,58 L56,65 L62,58"),
        ("top", "M14,32 L50,32 L50,64 L14,64 Z M18,26 L55,26 L55,58 M24,20 L60,20 L60,52 M26,44 C26,36 39,36 38,44 C37,49 32,48 32,53 M32,58 L32,59"),
        ("six", "M12,14 L12,58 M23,13 L23,58 M34,14 L34,59 M45,13 L45,58 M4,50 L54,22 M62,16 L62,26 M62,32 L62,42 M62,48 L62,57"),
        ("all", "M14,60 L14,30 M5,40 L14,28 L23,40 M36,60 L36,16 M27,26 L36,14 L45,26 M58,60 L58,30 M49,40 L58,28 L67,40"),
        ("first", "M10,24 L20,14 L20,58 M10,58 L30,58 M42,20 L62,20 M42,36 L58,36 M42,52 L64,52"),
        ("home", "M6,38 L36,10 L66,38 M14,32 L14,64 L58,64 L58,32 M30,42 A5,5 0 1 0 29.9,42 M48,42 A5,5 0 1 0 47.9,42 M28,54 L28,62 M46,54 L46,62"),
        ("asleep", "M24,64 C6,56 12,38 22,24 C24,34 42,38 38,54 C36,61 31,64 24,64 M44,34 L54,34 L44,46 L54,46 M56,12 L66,12 L56,24 L66,24"),
        ("no", "M8,10 L64,10 L64,46 L36,46 L22,62 L22,46 L8,46 Z M28,20 L44,36 M44,20 L28,36"),
    ];

    private static void Doodle(SKCanvas c, string lines)
    {
        using var path = SKPath.ParseSvgPathData(lines);
        foreach (var (seed, width, alpha) in new[] { (1u, 4f, .85f), (7u, 2.4f, .6f) })
        {
            using var rough = SKPathEffect.CreateDiscrete(6, .7f, seed);
            var white = new SKColor(244, 248, 240).Alpha(alpha);
            using var chalk = new Pen(width, white) { StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, PathEffect = rough };
            c.DrawPath(path, chalk);
        }
    }

    /// <summary>A school slate in a wooden frame; somebody has wiped it.</summary>
    private static void Slate(SKCanvas c, float width, float height)
    {
        var box = new SKRect(6, 4, width - 6, height - 12);
        using (var frame = Make(b => b.AddRoundRect(box, 10, 10)))
        {
            Shadow(c, frame, 6, 6, .7f);
            using var wood = new Brush { Shader = Tint.Down(box.Top, box.Bottom, new(222, 150, 90), new(150, 82, 58)) };
            c.DrawPath(frame, wood);
            using var edge = new Pen(1.4f) { Shader = Tint.Down(box.Top, box.Bottom, new(255, 220, 164), new(190, 112, 70)) };
            c.DrawPath(frame, edge);
        }

        box.Inflate(-9, -9);
        using var board = Make(b => b.AddRoundRect(box, 4, 4));
        using (var fill = new Brush { Shader = Tint.Down(box.Top, box.Bottom, new(38, 52, 74), new(50, 66, 84)) }) c.DrawPath(board, fill);
        c.Save();
        c.ClipPath(board, antialias: true);
        using var wipe = Make(b =>
        {
            b.MoveTo(width * .2f, box.Bottom);
            b.CubicTo(width * .4f, box.Top - 20, width * .6f, box.Bottom + 40, width * .9f, box.Top);
        });
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 12))
        using (var chalk = new Pen(26, SKColors.White.Alpha(.07f)) { MaskFilter = blur }) c.DrawPath(wipe, chalk);
        using (var shade = new SKPaint { Shader = Tint.Down(box.Top, box.Top + 12, Tint.Dark.Alpha(.6f), Tint.Dark.Alpha(0)) })
            c.DrawRect(box.Left, box.Top, box.Width, 12, shade);
        c.Restore();
    }
}
