using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;
using static Sixfold.ContentBuild.Art.PackArt;

namespace Sixfold.ContentBuild.Art;

/// <summary>The pop-up book that the rarest cards turn into: the card lies there, its place stands up in sheets, and the figure has left its print.</summary>
public static class PopUpCard
{
    public static IEnumerable<Drawing> All(Workshop w, string id)
    {
        var card = w.Book.Cards[id];
        var (scene, figure) = (w.Book.Scenes[card.Scene], w.Book.Figures[card.Figure]);
        using var print = new Easel(CardPainter.Width, CardPainter.Height);
        var flat = scene.Open(print.Canvas, print.Width, print.Height, card.Name);
        scene.Back(flat);
        scene.Front(flat);
        Lights.Glow(print.Canvas, 252, 330, 330, new SKColor(255, 226, 140).Alpha(.95f), SKBlendMode.Plus);
        Lights.Glow(print.Canvas, 252, 330, 240, new SKColor(255, 250, 226), SKBlendMode.Plus);
        using (var dress = new FinishedCard(w.Book, w.Letters)) dress.Dress(print, card);
        using var picture = print.Picture();

        yield return Sheet($"popupcard_{id}", 640, 440, c =>
        {
            // The card lies on the table, its foot to us.
            SKPoint[] to = [new(138, 30), new(502, 30), new(594, 366), new(46, 366)];
            using (var shape = Flat(to))
            {
                Soft(c, shape, new SKColor(255, 180, 70).Alpha(.9f), 15);
                c.Save();
                c.Translate(0, 9);
                Soft(c, shape, new(150, 74, 34), 0);
                c.Restore();
            }

            c.Save();
            c.Concat(Lay(CardPainter.Width, CardPainter.Height, to));
            c.DrawImage(picture, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            c.Restore();
        });

        yield return Sheet($"popup_{id}", 640, 640, c =>
        {
            var s = scene.Open(c, 640, 640, card.Name);
            s.Light = new(320, 250);
            Cast.Draw(s, figure, [new(.5f, .36f, 1, 0, 0)]);
        });

        // The foremost sheet: low roofs, so that the figure towers over its town.
        yield return Sheet($"popupfront_{id}", 640, 150, c =>
        {
            var dice = new Dice("front");
            Houses(c, dice, 196, 122, 118, 0, 62, scene.Fold.Body.Mix(scene.Fold.Near, .42f), 14);
            Houses(c, dice, 226, 138, 134, 0, 44, scene.Fold.Near.Tone(.14f), 14);
        });

        // What stood behind the figure, cut out sheet by sheet: sun, houses, hills.
        yield return Sheet($"popupplace_{id}", 640, 620, c =>
        {
            var f = scene.Fold;
            using (var sun = Make(b => b.AddCircle(320, 250, 226)))
            {
                Soft(c, sun, f.Glow.Alpha(.8f), 22);
                Fill(c, sun, SKShader.CreateRadialGradient(
                    new(320, 250), 226, [new(255, 250, 222), new(255, 226, 150), new(255, 170, 84)], [0, .6f, 1], SKShaderTileMode.Clamp));
                Soft(c, sun, new SKColor(255, 250, 226), 0, SKBlendMode.SrcOver, 3);
            }

            var dice = new Dice("popup");
            foreach (var (foot, high, colour, wide) in new[] { (560f, 230f, f.Body.Mix(f.Near, .30f), 300f), (590, 140, f.Near.Tone(.16f), 316) })
            {
                Houses(c, dice, wide, foot + 24, foot - 64, 176, high + 24, colour, 26);
            }
        });
    }

    /// <summary>A row of roofs cut from one sheet, higher at its ends. Its foot slants from the ends down to the hinge.</summary>
    private static void Houses(SKCanvas c, Dice dice, float wide, float foot, float ends, float hinge, float high, SKColor colour, int windows)
    {
        using var houses = Make(b =>
        {
            b.MoveTo(320 - wide, ends);
            var x = 320 - wide;
            while (x < 320 + wide - 1)
            {
                var step = MathF.Min(dice.Between(high * .28f + 14, high * .28f + 34), 320 + wide - x);
                if (320 + wide - x - step < 24) step = 320 + wide - x;
                var far = MathF.Abs((x + step / 2 - 320) / wide);
                var top = foot - high * (.46f + .54f * far) * dice.Between(.8f, 1.08f);
                b.LineTo(x, top);
                b.LineTo(x + step / 2, top - step * dice.Between(.42f, .66f));
                b.LineTo(x + step, top);
                x += step;
            }

            b.LineTo(320 + wide, ends);
            b.LineTo(320 + (hinge > 0 ? hinge : wide - 10), foot);
            b.LineTo(320 - (hinge > 0 ? hinge : wide - 10), foot);
            b.Close();
        });
        Paper.Sheet(c, houses, colour, 8);
        Soft(c, houses, new SKColor(255, 224, 160).Alpha(.9f), 0, SKBlendMode.SrcOver, 2);
        c.Save();
        c.ClipPath(houses, antialias: true);
        for (var i = 0; i < windows; i++)
        {
            var (x, y) = (320 - wide + 12 + (i + dice.Between(.1f, .7f)) * 2 * (wide - 12) / windows, foot - high * dice.Between(.18f, .52f));
            if (hinge > 0) y -= 50;
            Lights.Glow(c, x + 4, y + 6, 17, new SKColor(255, 190, 90).Alpha(.7f), SKBlendMode.Plus);
            Paper.Polygon(c, new(255, 226, 150), x, y, x + 8, y, x + 8, y + 12, x, y + 12);
        }

        c.Restore();
    }

    /// <summary>The matrix that lays a sheet onto four corners, from the upper left on, clockwise.</summary>
    private static SKMatrix Lay(float width, float height, SKPoint[] to)
    {
        var (dx1, dx2, dx3) = (to[1].X - to[2].X, to[3].X - to[2].X, to[0].X - to[1].X + to[2].X - to[3].X);
        var (dy1, dy2, dy3) = (to[1].Y - to[2].Y, to[3].Y - to[2].Y, to[0].Y - to[1].Y + to[2].Y - to[3].Y);
        var below = dx1 * dy2 - dx2 * dy1;
        var (g, h) = ((dx3 * dy2 - dx2 * dy3) / below, (dx1 * dy3 - dx3 * dy1) / below);
        return new SKMatrix(
            (to[1].X - to[0].X + g * to[1].X) / width, (to[3].X - to[0].X + h * to[3].X) / height, to[0].X,
            (to[1].Y - to[0].Y + g * to[1].Y) / width, (to[3].Y - to[0].Y + h * to[3].Y) / height, to[0].Y,
            g / width, h / height, 1);
    }
}
