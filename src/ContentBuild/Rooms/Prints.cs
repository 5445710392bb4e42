using Sixfold.ContentBuild.Art;
using SkiaSharp;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>What floors and walls are printed with. A floor's sheet covers all of it, a wall's one wall; their light comes from the room.</summary>
public static class Prints
{
    private const int Grain = 128, Cells = 10, Rows = 3;

    private static readonly Dictionary<string, Action<SKCanvas, SKColor[], int, int>> Floors = new()
    {
        ["boards"] = Boards,
        ["tiles"] = Tiles,
        ["chess"] = Chess,
        ["meadow"] = Meadow,
        ["planks"] = Planks,
    };

    private static readonly Dictionary<string, Action<SKCanvas, SKColor[], int, int>> Walls = new()
    {
        ["diamonds"] = Diamonds,
        ["stripes"] = Stripes,
        ["stars"] = Stars,
        ["waves"] = Waves,
        ["leaves"] = Leaves,
    };

    public static IEnumerable<string> Known(Ground ground) => (ground == Ground.Boards ? Floors : Walls).Keys;

    public static Drawing Paint(Piece piece, Furniture furniture, string name)
    {
        var floor = piece.Ground == Ground.Boards;
        var (width, height) = (Cells * Grain, (floor ? Cells : Rows) * Grain);
        SKColor[] papers = [.. piece.Print.Skip(1).Select(p => furniture.Paper(p)!.Value)];
        return Easel.Draw(name, width, height, c =>
        {
            c.Clear(papers[0]);
            (floor ? Floors : Walls)[piece.Print[0]](c, papers, width, height);
            if (!floor) Wainscot(c, papers[0], width, height);
        });
    }

    /// <summary>A sample of the print, for shop and warehouse.</summary>
    public static Drawing Sample(Piece piece, Furniture furniture, string name)
    {
        using var whole = ContactSheet.Image(Paint(piece, furniture, name));
        return Easel.Draw(name, Thumbnail.Size, Thumbnail.Size, c =>
        {
            var shown = new SKRect(46, 46, Thumbnail.Size - 46, Thumbnail.Size - 46);
            using var builder = new SKPathBuilder();
            builder.AddRoundRect(new SKRoundRect(shown, 18));
            using var path = builder.Detach();
            c.ClipPath(path, antialias: true);
            c.DrawImage(whole, new SKRect(0, whole.Height - 384, 384, whole.Height), shown, new SKSamplingOptions(SKFilterMode.Linear));
        }) with
        { Density = 2 };
    }

    private static void Box(SKCanvas c, SKColor colour, float x, float y, float w, float h)
    {
        using var paint = new SKPaint { Color = colour };
        c.DrawRect(x, y, w, h, paint);
    }

    /// <summary>A band along the foot of each wall, a little deeper, with a pale edge.</summary>
    private static void Wainscot(SKCanvas c, SKColor colour, int width, int height)
    {
        var top = height - Grain * .62f;
        Box(c, colour.Tone(-.16f), 0, top, width, height - top);
        Box(c, colour.Tone(.22f), 0, top, width, 7);
        Box(c, colour.Tone(-.34f), 0, height - 16, width, 16);
    }

    private static void Boards(SKCanvas c, SKColor[] papers, int width, int height) => Rowed(c, papers, width, height, Grain / 2f, Grain * 4);
    private static void Planks(SKCanvas c, SKColor[] papers, int width, int height) => Rowed(c, papers, width, height, Grain, Grain * 5);

    private static void Rowed(SKCanvas c, SKColor[] papers, int width, int height, float deep, float length)
    {
        for (var row = 0; row * deep < height; row++)
            for (var x = -(row * 13 % 32) / 32f * length; x < width; x += length)
            {
                var tone = (row * 7 + (int)(x / length + 9) * 5) % 4 * .026f - .05f;
                var paper = papers[row * 3 % papers.Length].Tone(tone);
                Box(c, paper, x, row * deep, length, deep);
                Box(c, paper.Tone(.08f), x, row * deep + 2, length, 2);
                Box(c, paper.Tone(-.2f), x, row * deep, length, 2);
                Box(c, paper.Tone(-.2f), x, row * deep, 3, deep);
            }
    }

    private static void Tiles(SKCanvas c, SKColor[] papers, int width, int height)
    {
        for (var y = 0; y < Cells * 2; y++)
            for (var x = 0; x < Cells * 2; x++)
            {
                var paper = papers[(x * 5 + y * 3) % 7 == 0 ? papers.Length - 1 : 0].Tone((x * 11 + y * 7) % 5 * .02f - .04f);
                Box(c, papers[0].Tone(-.26f), x * 64, y * 64, 64, 64);
                Box(c, paper, x * 64 + 2, y * 64 + 2, 60, 60);
                Box(c, paper.Tone(.1f), x * 64 + 2, y * 64 + 2, 60, 3);
            }
    }

    private static void Chess(SKCanvas c, SKColor[] papers, int width, int height)
    {
        for (var y = 0; y < Cells; y++)
            for (var x = 0; x < Cells; x++)
            {
                var paper = papers[(x + y) % 2 * (papers.Length - 1)].Tone((x * 3 + y * 5) % 4 * .015f);
                Box(c, paper, x * Grain, y * Grain, Grain, Grain);
                Box(c, paper.Tone(.09f), x * Grain, y * Grain, Grain, 3);
                Box(c, paper.Tone(-.14f), x * Grain, y * Grain, 3, Grain);
            }
    }

    private static void Meadow(SKCanvas c, SKColor[] papers, int width, int height)
    {
        var dice = new Dice("meadow");
        for (var i = 0; i < 900; i++)
        {
            var (x, y, s) = (dice.Between(0, width), dice.Between(0, height), dice.Between(14, 34));
            Paper.Polygon(c, papers[0].Tone(dice.Between(-.16f, .14f)), x - s * .3f, y, x, y - s, x + s * .3f, y);
        }

        for (var i = 0; i < 60; i++)
        {
            var (x, y, s) = (dice.Between(0, width), dice.Between(0, height), dice.Between(6, 11));
            Paper.Polygon(c, papers[^1], x - s, y, x, y - s, x + s, y, x, y + s);
        }
    }

    private static void Diamonds(SKCanvas c, SKColor[] papers, int width, int height)
    {
        var print = papers.Length > 1 ? papers[1].Alpha(.6f) : papers[0].Tone(.13f);
        for (var row = 0; row < 7; row++)
            for (var x = row % 2 * 40f; x < width + 40; x += 80)
                Paper.Polygon(c, print, x - 13, row * 44f + 10, x, row * 44f - 9, x + 13, row * 44f + 10, x, row * 44f + 29);
    }

    private static void Stripes(SKCanvas c, SKColor[] papers, int width, int height)
    {
        for (var i = 0; i < 20; i++)
        {
            Box(c, papers[^1], i * 64 + 8, 0, 24, height);
            Box(c, papers[0].Tone(.14f), i * 64 + 46, 0, 4, height);
        }
    }

    private static void Stars(SKCanvas c, SKColor[] papers, int width, int height)
    {
        var dice = new Dice("stars on the wall");
        for (var i = 0; i < 90; i++)
        {
            var (x, y, s) = (i % 18 * 72 + dice.Between(8, 60), i / 18 * 64 + dice.Between(6, 54), dice.Between(4, 13));
            Paper.Star(c, papers[^1].Alpha(dice.Between(.5f, 1)), x, y, s, s * .25f);
        }
    }

    private static void Waves(SKCanvas c, SKColor[] papers, int width, int height)
    {
        for (var row = 0; row < 8; row++)
        {
            var (y, paper) = (row * 40f, papers[row % papers.Length].Tone(.05f - row % 3 * .07f));
            for (var x = row % 2 * 32 - 32f; x < width; x += 64)
                Paper.Polygon(c, paper, x, y + 40, x + 12, y + 12, x + 32, y, x + 52, y + 12, x + 64, y + 40);
        }
    }

    private static void Leaves(SKCanvas c, SKColor[] papers, int width, int height)
    {
        for (var x = 32f; x < width; x += 64)
        {
            Box(c, papers[^1].Tone(-.1f), x - 1.5f, 0, 3, height);
            for (var y = x % 128 / 4; y < height; y += 48)
            {
                Paper.Polygon(c, papers[^1], x, y + 20, x + 8, y + 4, x + 24, y, x + 16, y + 15);
                Paper.Polygon(c, papers[^1].Tone(-.08f), x, y + 40, x - 8, y + 24, x - 24, y + 20, x - 16, y + 35);
            }
        }
    }
}
