using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Composes posters: the light is behind the cast, and the words are in the dusk, on the left or below.</summary>
public sealed class PosterPainter(Workshop workshop)
{
    private static readonly SKSamplingOptions Smooth = new(SKCubicResampler.Mitchell);

    public Easel Paint(Poster p)
    {
        var easel = new Easel((int)(p.Width * p.Density), (int)(p.Height * p.Density));
        var c = easel.Canvas;
        c.Scale(p.Density);
        var scene = p.Scene == "" ? workshop.Book.Scenes.Values.First() : workshop.Book.Scenes[p.Scene];
        var stage = new Stage(c, p.Width, p.Height, scene.Fold, new Dice(p.Name)) { Light = new(p.Width * .7f, 0) };
        if (p.Scene != "") Place(c, p, scene);
        Company(stage, p);
        Say(c, p, scene.Fold);
        return easel;
    }

    public static bool IsWide(Poster p) => p.Width > p.Height * 1.9f;

    /// <summary>Flat pictures show a wider part of the place; its light is always on the right, where somebody stands in front of it.</summary>
    private static void Place(SKCanvas c, Poster p, Scene scene)
    {
        var ratio = (float)p.Width / p.Height;
        var wide = MathF.Max(504, 520 * MathF.Sqrt(ratio));
        var high = MathF.Max(wide / ratio, 430);
        var scale = p.Width / wide;
        using var place = new Easel((int)MathF.Ceiling(p.Width * p.Density), (int)MathF.Ceiling(high * scale * p.Density));
        place.Canvas.Scale(scale * p.Density);
        var stage = scene.Open(place.Canvas, wide, high, p.Name);
        scene.Back(stage);
        scene.Front(stage);
        if (p.Density > 1) Finish.Draw(stage);
        else Finish.Dusk(stage);
        using var picture = place.Picture();
        var top = Math.Clamp(stage.Light.Y * scale - p.Height * .42f, 0, MathF.Max(0, high * scale - p.Height));
        c.Save();
        if (IsWide(p) && stage.Light.X < wide / 2)
        {
            c.Translate(p.Width, 0);
            c.Scale(-1, 1);
        }

        c.DrawImage(picture, SKRect.Create(0, -top, p.Width, high * scale), Smooth);
        c.Restore();
    }

    /// <summary>The cast stands side by side, the first in front.</summary>
    private void Company(Stage s, Poster p)
    {
        var (count, isWide, hasWords) = (p.Cast.Length, IsWide(p), p.Title != "");
        // Room for the words: flat posters have it to the left, others below.
        var (left, right) = isWide ? (hasWords ? (count > 1 ? .56f : .5f) : .1f, hasWords ? .99f : .9f) : (.08f, .92f);
        var size = isWide ? p.Height : MathF.Min(p.Height * (hasWords ? .72f : .9f), p.Width * .8f);
        var middle = isWide ? .54f : hasWords ? .40f : .52f;
        // On a flat strip a face says more than a whole body: it grows downwards, as far as the chin stays in. Cards have their faces in the middle.
        var grown = p.Cast.Any(workshop.Book.Cards.ContainsKey) ? 1 : Math.Clamp(p.Width / 3.4f / p.Height, 1, 1.26f);
        middle += (grown - 1) * .25f;
        size *= grown;
        for (var i = count - 1; i >= 0; i--)
        {
            // The first stands in the middle of three or more, the second at the left end. Of two, the first stands to the right.
            var order = count == 2 ? 1 - i : i == 0 ? count / 2 : i <= count / 2 ? i - 1 : i;
            var x = left + (right - left) * (order + .5f) / count;
            One(s, p.Cast[i], x * p.Width, middle * p.Height, size * (i == 0 ? 1 : .84f), i == 0, order - (count - 1) / 2f);
        }
    }

    private void One(Stage s, string name, float x, float y, float size, bool isFirst, float aside)
    {
        var (who, face) = name.Split('@') is [var a, var b] ? (a, b) : (name, "smile");
        if (workshop.Book.Fighters.TryGetValue(who, out var fighter)) Fighter(s, fighter, face, x, y, size, isFirst);
        else if (workshop.Book.Cards.TryGetValue(who, out var card)) Card(s.Canvas, card, x, y, size, aside);
        else
        {
            var (figure, unit) = (workshop.Book.Figures[who], Figure.Unit * s.Width / 504);
            // Where only a part of the figure fits, that is the head.
            if (size > s.Height) y = s.Height * .52f - (figure.Head.Y + figure.Seat) * size * .52f;
            Art.Cast.Draw(s, figure, [new(x / s.Width, y / s.Height, size * .52f / unit, aside * 3, aside * -.4f)]);
        }
    }

    /// <summary>A fighter from the hair to the chest; the poster's edge cuts off the rest.</summary>
    private void Fighter(Stage s, Fighter fighter, string face, float x, float y, float size, bool isFirst)
    {
        using var whole = workshop.Fighters.Whole(fighter, face);
        using var picture = whole.Picture();
        var (wide, high) = (size * 1.1f, size * 1.1f * FighterPainter.Height / FighterPainter.Width);
        var place = SKRect.Create(x - wide / 2, y - size * .57f, wide, high);
        Lights.Glow(s.Canvas, x, y, size * .8f, s.Fold.Glow.Alpha(.5f), SKBlendMode.Plus);
        using var filter = SKImageFilter.CreateDropShadow(3, 5, 7, 7, Tint.Dark.Alpha(.6f));
        using var shade = isFirst ? null : SKColorFilter.CreateBlendMode(new(206, 190, 232), SKBlendMode.Modulate);
        using var paint = new SKPaint { ImageFilter = filter, ColorFilter = shade };
        s.Canvas.DrawImage(picture, place, Smooth, paint);
    }

    private void Card(SKCanvas c, CardArt card, float x, float y, float size, float aside)
    {
        using var dress = new FinishedCard(workshop.Book, workshop.Letters);
        using var front = workshop.Cards.Card(card);
        dress.Dress(front, card);
        using var picture = front.Picture();
        var (wide, high) = (size, size * 1.3f);
        c.Save();
        c.Translate(x, y + size * .17f + MathF.Abs(aside) * size * .06f);
        c.RotateDegrees(aside * 9 - 3);
        using (var box = Craft.Make(b => b.AddRoundRect(new SKRoundRect(SKRect.Create(-wide / 2, -high / 2, wide, high), 6)))) Craft.Shadow(c, box, 4, 7, .75f);
        c.DrawImage(picture, SKRect.Create(-wide / 2, -high / 2, wide, high), Smooth);
        c.Restore();
    }

    private void Say(SKCanvas c, Poster p, Fold fold)
    {
        if (p.Title == "") return;
        var words = new PosterWords(workshop.Content, p);
        if (p.Scene != "") words.Shade(c, fold.Dark.Mix(Tint.Dark, .5f), IsWide(p));
        words.Draw(c, IsWide(p), fold.Glow);
    }
}
