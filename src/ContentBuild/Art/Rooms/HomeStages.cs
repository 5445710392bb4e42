using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// Home's stages, cut into sheets that stand one behind the other. Each is drawn for the screen, 640 by 1136, and continues beyond it:
/// the camera comes from the side.
/// </summary>
public static partial class HomeStages
{
    public const int Width = 1000, Height = 1260, Left = 180, Top = 62;
    private const float Foot = Height - Top, Right = Width - Left;

    private static readonly SKColor Wine = new(142, 42, 74), Wood = new(104, 48, 92);

    public static readonly IReadOnlyDictionary<string, Action<SKCanvas, Stage>> Sheets = new Dictionary<string, Action<SKCanvas, Stage>>
    {
        ["hall_wall"] = HallWall,
        ["hall_cloth"] = HallCloth,
        ["hall_desk"] = HallDesk,
        ["play_floor"] = PlayFloor,
        ["play_cloth"] = PlayCloth,
        ["play_rail"] = PlayRail,
        ["bench_wall"] = BenchWall,
        ["bench_top"] = BenchTop,
        ["stall_back"] = StallBack,
        ["stall_front"] = StallFront,
        ["door_wall"] = DoorWall,
        ["door_leaf"] = DoorLeaf,
        ["aisle"] = Aisle,
    };

    /// <summary>The same town at every hour. Its light is where a head will be, except at noon.</summary>
    public static void Town(SKCanvas c, Scene scene)
    {
        const float scale = 1.2f, down = 180;
        using (var sky = new SKPaint { Shader = Tint.Down(-Top, down, scene.Fold.Sky[0], scene.Fold.Sky[0]) }) c.DrawRect(-Left, -Top, Width, Height, sky);
        using (var ground = new SKPaint { Color = scene.Fold.Near.Tone(-.2f) }) c.DrawRect(-Left, 700, Width, Height, ground);
        c.Save();
        c.Translate(-Left, down - Top);
        c.Scale(scale);
        scene.Back(scene.Open(c, Width / scale, 640, "hometown"));
        c.Restore();
    }

    /// <summary>Cloth that hangs from above, drawn aside and held by a band; the rearmost pleat first.</summary>
    private static void Drape(SKCanvas c, SKColor colour, int pleats, float wide, float foot, float waistAt)
    {
        for (var i = pleats - 1; i >= 0; i--)
        {
            var (reach, waist) = (62 + i * wide, 24 + i * wide * .36f);
            using var pleat = Make(b =>
            {
                b.MoveTo(-Left - 10, -Top - 10);
                b.LineTo(reach, -Top - 10);
                b.CubicTo(reach + 6, waistAt * .48f, waist + 30, waistAt * .76f, waist, waistAt);
                b.CubicTo(waist + 12, waistAt + 80, waist + 34, foot - 110, waist + 30, foot);
                b.LineTo(-Left - 10, foot);
                b.Close();
            });
            Paper.Sheet(c, pleat, colour.Tone(-.2f + i * .12f), 8);
        }

        // The band, and the tassel that hangs from it.
        var (x, y) = (24 + pleats * wide * .36f, waistAt);
        Paper.Polygon(c, Gold.Tone(-.25f), -Left, y - 12, x * .5f, y - 2, x, y - 10, x - 2, y + 3, x * .5f, y + 12, -Left, y + 2);
        Paper.Polygon(c, Gold.Tone(.1f), -Left, y - 12, x * .5f, y - 2, x, y - 10, x, y - 6, x * .5f, y + 2, -Left, y - 8);
        Paper.Polygon(c, Gold.Tone(.05f), x - 16, y + 4, x - 8, y + 14, x - 12, y + 52, x - 16, y + 56);
        Paper.Polygon(c, Gold.Tone(-.3f), x - 16, y + 4, x - 24, y + 14, x - 20, y + 52, x - 16, y + 56);
    }

    private static void Mirrored(SKCanvas c, Action draw)
    {
        draw();
        c.Save();
        c.Translate(640, 0);
        c.Scale(-1, 1);
        draw();
        c.Restore();
    }

    /// <summary>A lantern of folded paper on its thread.</summary>
    private static void Lantern(SKCanvas c, Stage s, float x, float from, float y, float size)
    {
        s.Line(Tint.Dark.Alpha(.9f), 2.5f, new(x, from), new(x, y - 40 * size));
        Lights.Glow(c, x, y, 130 * size, new SKColor(255, 180, 90).Alpha(.7f));
        StageThings.Lantern(c, x, y, size);
    }

    /// <summary>Boards that run to the light.</summary>
    private static void Boards(SKCanvas c, Stage s, float from, SKColor colour)
    {
        Box(c, -Left - 10, from, Right + 10, Foot + 10, colour, 9);
        for (var i = -12; i <= 12; i++) s.Line(Tint.Dark.Alpha(.4f), 2, new(320 + i * 60, from), new(320 + i * 140, Foot));
    }

    /// <summary>Small folded diamonds on a wall.</summary>
    private static void Wallpaper(SKCanvas c, SKPath wall)
    {
        c.Save();
        c.ClipPath(wall, antialias: true);
        for (var y = -1; y < 20; y++)
            for (var x = -3; x < 11; x++)
            {
                var (px, py) = (x * 80f + (y & 1) * 40, y * 56f);
                Paper.Polygon(c, SKColors.White.Alpha(.030f), px, py - 17, px + 11, py, px, py + 17);
                Paper.Polygon(c, Tint.Dark.Alpha(.13f), px, py - 17, px - 11, py, px, py + 17);
            }

        c.Restore();
    }

    /// <summary>Dark cloth between two stages; the camera only passes it.</summary>
    private static void Aisle(SKCanvas c, Stage s)
    {
        for (var i = 0; i < 11; i++)
        {
            var x = -Left + i * 92f;
            using var fold = Make(b => b.AddRect(new(x, -Top - 10, x + 100, Foot + 10)));
            Paper.Sheet(c, fold, new SKColor(58, 26, 82).Tone((i & 1) * .08f - .1f), 7);
        }

        for (var i = 0; i < 7; i++) Lantern(c, s, -110 + i * 142, -Top, 150 + (i * 61 % 140), .62f);
    }
}
