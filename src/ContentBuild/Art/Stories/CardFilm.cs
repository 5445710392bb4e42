using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Four seconds in which a card's place folds up and the card steps out of the light.</summary>
public sealed class CardFilm : IDisposable
{
    public const int Rate = 12;
    private const int Seconds = 4, Quality = 68;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly int _width, _height;
    private readonly SKImage[] _sheets;
    private readonly SKImage _figure;
    /// <summary>The part of the figure's sheet that is painted.</summary>
    private readonly SKRect _body;
    private readonly float _head;
    private readonly SKColor _glow;
    private readonly (float X, float Y, float Size, float Rise, float Phase)[] _motes;

    public CardFilm(ArtBook book, CardArt card, int width, int height)
    {
        (_width, _height) = (width, height);
        _sheets = [.. new PlaceSheets(book.Scenes[card.Scene]).Paint().Select(sheet => Take(sheet.Sheet))];
        _figure = Take(new CardPainter(book).Body(card));
        _body = Painted(_figure);
        using var sheet = new Easel(1, 1);
        var stage = new Stage(sheet.Canvas, CardPainter.Width, CardPainter.Height, book.Scenes[card.Scene].Fold, new Dice(""));
        _head = Cast.Place(stage, new(.5f, .5f, 1.08f, 0, 0), book.Figures[card.Figure], book.Figures[card.Figure].Head).Y;
        _glow = book.Scenes[card.Scene].Fold.Glow;
        var dice = new Dice("film " + card.Name);
        _motes = [.. Enumerable.Range(0, 34)
            .Select(_ => (dice.Between(0, _width), dice.Between(0, _height), dice.Between(1.2f, 4.2f), dice.Between(30, 120), dice.Next()))];
    }

    public IEnumerable<byte[]> Frames() => Enumerable.Range(0, Rate * Seconds).Select(i => Frame(i / (Rate * Seconds - 1f)));

    /// <param name="time">From 0 to 1: dark, up, there, and down again.</param>
    private byte[] Frame(float time)
    {
        using var easel = new Easel(_width, _height);
        var c = easel.Canvas;
        c.Clear(Tint.Dark);
        var near = 1 + .07f * time;
        c.Save();
        c.Translate(_width / 2f, _height * .55f);
        c.Scale(near);
        c.Translate(-_width / 2f, -_height * .55f);
        Place(c, time);
        Figure(c, time);
        c.Restore();
        foreach (var (x, y, size, rise, phase) in _motes)
        {
            var up = (y - rise * time * Seconds / 2 + _height * 4) % _height;
            var aside = 7 * MathF.Sin((time * 2 + phase) * MathF.Tau);
            var bright = .75f * Arrived(time, .2f, .4f) * (.55f + .45f * MathF.Sin((time * 3 + phase) * MathF.Tau));
            Lights.Glow(c, x + aside, up, size * 2.2f, _glow.Alpha(bright), SKBlendMode.Plus);
        }

        // A film opens out of a flash, and ends in the dark from which the next one comes.
        var flash = Math.Max(0, 1 - MathF.Abs(time - .22f) / .1f);
        Lights.Glow(c, _width / 2f, _height * .5f, _width * .75f, new SKColor(255, 240, 200).Alpha(.85f * flash * flash), SKBlendMode.Plus);
        var night = .9f * Math.Max(1 - time / .05f, (time - .96f) / .04f);
        if (night > 0) c.DrawColor(Tint.Dark.Alpha(night), SKBlendMode.SrcOver);
        return easel.Jpeg(Quality);
    }

    public void Dispose()
    {
        foreach (var sheet in _sheets) sheet.Dispose();
        _figure.Dispose();
    }

    /// <summary>The sheets stand up one behind the other, far ones first, and shift a little as the camera comes nearer.</summary>
    private void Place(SKCanvas c, float time)
    {
        var scale = Math.Max(_width * 1.16f / PlaceSheets.Width, _height * 1.22f / PlaceSheets.Height);
        for (var i = 0; i < _sheets.Length; i++)
        {
            var depth = i / (float)Math.Max(1, _sheets.Length - 1);
            var up = i == 0
                ? 1
                : Tween.At(Ease.OutBack, Arrived(time, .045f * i - .02f, .13f)) * (1 - Arrived(time, .9f + .02f * (_sheets.Length - i) / _sheets.Length, .08f));
            var high = PlaceSheets.Height * scale;
            c.Save();
            c.Translate((_width - PlaceSheets.Width * scale) / 2 + _width * .05f * depth * (time - .5f), _height * 1.04f);
            c.Scale(1, Math.Max(.01f, up));
            c.DrawImage(_sheets[i], SKRect.Create(0, -high * .88f, PlaceSheets.Width * scale, high), Smooth);
            c.Restore();
        }
    }

    /// <summary>The face is high up: the pack on the counter hides what is below the middle.</summary>
    private void Figure(SKCanvas c, float time)
    {
        var arrived = Arrived(time, .18f, .15f);
        if (arrived <= 0) return;
        var (size, foot) = Stand();
        var up = Tween.At(Ease.OutBack, arrived) - Tween.At(Ease.InBack, Arrived(time, .88f, .1f));
        Lights.Glow(c, _width / 2f, _height * .46f, _height * (.75f + .03f * MathF.Sin(time * 9)), _glow.Alpha(.62f * arrived), SKBlendMode.Plus);
        c.Save();
        c.Translate(_width / 2f, foot + _height * 1.1f * (1 - up));
        c.RotateDegrees(1.6f * MathF.Sin(time * MathF.Tau * 2) + 9 * (1 - arrived));
        c.Scale(size * (1 + .012f * MathF.Sin(time * MathF.Tau * 3)));
        using var filter = SKImageFilter.CreateDropShadow(6, 10, 12, 12, Tint.Dark.Alpha(.55f));
        using var paint = new SKPaint { ImageFilter = filter };
        c.DrawImage(_figure, -_body.MidX, -_body.Bottom, Smooth, paint);
        c.Restore();
    }

    /// <summary>A figure without feet grows until the frame hides where its sheet ends, unless the pack would hide the face then.</summary>
    private (float Size, float Foot) Stand()
    {
        var size = Math.Min(Math.Min(_width * .78f / _body.Width, _height * 1.05f / _body.Height), _height * .33f / Math.Max(1, _head - _body.Top));
        var foot = _height * .37f + (_body.Bottom - _head) * size;
        var whole = _height / _body.Height;
        return foot < _height && (_head - _body.Top) * whole < _height * .47f ? (whole, _height * 1.04f) : (size, Math.Max(_height * .8f, foot));
    }

    private static float Arrived(float time, float from, float takes) => Math.Clamp((time - from) / takes, 0, 1);

    private static SKImage Take(Easel easel)
    {
        using (easel) return easel.Picture();
    }

    private static SKRect Painted(SKImage image)
    {
        using var pixels = SKBitmap.FromImage(image);
        var (left, top, right, bottom) = (image.Width, image.Height, 0, 0);
        for (var y = 0; y < image.Height; y += 2)
            for (var x = 0; x < image.Width; x += 2)
                if (pixels.GetPixel(x, y).Alpha > 100)
                    (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x), Math.Max(bottom, y));
        return right > left ? new(left, top, right, bottom) : SKRect.Create(image.Width, image.Height);
    }
}
