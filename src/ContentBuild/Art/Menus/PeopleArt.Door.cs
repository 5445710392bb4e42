using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>A wall at dusk, and somebody behind the paper, lit from behind.</summary>
public static partial class PeopleArt
{
    public static void Door(SKCanvas c, ArtBook book)
    {
        var s = book.Scenes["oldtown"].Open(c, Width, Height, "door");
        Box(c, -10, -10, 650, 1150, new(58, 28, 92), 2);
        for (var y = 0; y < 18; y++)
            for (var x = 0; x < 9; x++)
            {
                var (px, py) = (x * 80f + (y % 2) * 40, y * 56f);
                Paper.Polygon(c, SKColors.White.Alpha(.035f), px, py - 17, px + 11, py, px, py + 17);
                Paper.Polygon(c, Tint.Dark.Alpha(.14f), px, py - 17, px - 11, py, px, py + 17);
            }

        Lights.Glow(c, 150, 300, 400, new SKColor(226, 96, 84).Alpha(.75f));
        s.Line(Tint.Dark, 2.4f, new(150, 60), new(150, 150));
        Lights.Glow(c, 150, 190, 150, new SKColor(255, 190, 104).Alpha(.95f));
        Paper.Polygon(c, new(120, 44, 62), 128, 156, 150, 142, 172, 156);
        Paper.Polygon(c, new(255, 206, 116), 118, 188, 130, 156, 150, 156, 150, 222, 130, 222);
        Paper.Polygon(c, new(244, 160, 76), 182, 188, 170, 156, 150, 156, 150, 222, 170, 222);
        Paper.Polygon(c, new(255, 250, 226), 150, 168, 138, 190, 150, 212, 162, 190);
        Paper.Polygon(c, new(120, 44, 62), 130, 222, 170, 222, 164, 230, 136, 230);

        // The paper, and the lamp behind it.
        var door = new SKRect(300, 112, 622, 826);
        Box(c, 278, 92, 660, 850, new(92, 38, 70), 12);
        SKColor[] shine = [new(255, 247, 214), new(255, 214, 132), new(247, 146, 82), new(186, 62, 84)];
        using (var lamp = SKShader.CreateRadialGradient(new(462, 400), 470, shine, [0, .34f, .68f, 1], SKShaderTileMode.Clamp))
        using (var paper = new SKPaint { Shader = lamp }) c.DrawRect(door, paper);
        c.Save();
        c.ClipRect(door);
        // Fibres in the sheet.
        for (var i = 0; i < 130; i++)
        {
            var (x, y) = (s.Dice.Between(300, 622), s.Dice.Between(112, 826));
            s.Line(SKColors.White.Alpha(s.Dice.Between(.05f, .24f)), s.Dice.Between(.6f, 1.6f),
                new(x, y), new(x + s.Dice.Swing(26), y + s.Dice.Swing(16)), new(x + s.Dice.Swing(46), y + s.Dice.Swing(26)));
        }

        c.Restore();

        // Floor, with the light that falls through the paper.
        using (var floor = Make(b => b.AddRect(new(-10, 846, 650, 1160)))) Paper.Sheet(c, floor, new(84, 38, 76), 10);
        for (var i = -8; i <= 8; i++) s.Line(Tint.Dark.Alpha(.4f), 2, new(320 + i * 60, 848), new(320 + i * 150, 1140));
        using (var patch = Flat(new(300, 848), new(622, 848), new(560, 1140), new(20, 1140)))
        using (var glow = Tint.Down(848, 1130, new SKColor(255, 160, 80).Alpha(.75f), new SKColor(255, 130, 80).Alpha(0)))
        using (var light = new Brush { BlendMode = SKBlendMode.Plus, Shader = glow }) c.DrawPath(patch, light);
        Lights.Glow(c, 470, 500, 520, new SKColor(255, 160, 80).Alpha(.22f), SKBlendMode.Plus);
        Motes.Draw(s, Motes.All["dust"]);
        Finish.Draw(s);
    }

    /// <summary>The shadows that the lamp casts on the paper: fighters, and a few who only pass by.</summary>
    public static IEnumerable<Drawing> Shadows(ArtBook book)
    {
        var painter = new FighterPainter(book);
        foreach (var fighter in book.People)
        {
            using var whole = painter.Whole(fighter, "normal");
            using var picture = whole.Picture();
            yield return Soft(fighter.Name, 400, 562, picture, 6);
        }

        foreach (var name in new[] { "fox", "moth", "heron", "hare", "crane", "stag" })
        {
            using var easel = new Easel(400, 400);
            easel.Canvas.Translate(200, 196);
            easel.Canvas.Scale(150);
            book.Figures[name].Paint(easel.Canvas, book.Figures[name].Home, true);
            using var picture = easel.Picture();
            yield return Soft(name, 200, 200, picture, 4);
        }
    }

    private static Drawing Soft(string name, int width, int height, SKImage picture, float blur) => Easel.Draw(name, width, height, c =>
    {
        using var filter = SKImageFilter.CreateBlur(blur * .5f, blur * .5f);
        using var dark = SKColorFilter.CreateBlendMode(new(66, 18, 62), SKBlendMode.SrcIn);
        using var paint = new SKPaint { ImageFilter = filter, ColorFilter = dark };
        c.DrawImage(picture, SKRect.Create(0, 0, width, height), new SKSamplingOptions(SKCubicResampler.Mitchell), paint);
    }) with
    { Density = 1 };
}
