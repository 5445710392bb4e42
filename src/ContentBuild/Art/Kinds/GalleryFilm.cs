using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Two seconds of film for the gallery, "mana/gallery": a card flies in over a painted place.</summary>
public sealed class GalleryFilm() : Painting("../Engine/Film/FilmFile.cs")
{
    private const int Width = 640, Height = 360, Rate = 15, Count = 30;
    private static readonly CardArt Card = new(2, "fox", "fox", "guard", "oldtown", 4, 3, 0, 11000);

    public override IEnumerable<Unit> Units(string content) => [new("gallery film")];

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var workshop = new Workshop(content);
        using var dress = new FinishedCard(workshop.Book, workshop.Letters);
        using var easel = workshop.Cards.Card(Card);
        dress.Dress(easel, Card);
        using var card = easel.Picture();
        using var place = Backdrop.Paint(workshop.Book.Scenes[Card.Scene], Width + 160, 720);
        using var back = place.Picture();
        pack.File("mana/gallery", FilmFile.Write(Rate, [.. Enumerable.Range(0, Count).Select(i => Frame(back, card, i / (Count - 1f)))]));
    }

    private static byte[] Frame(SKImage back, SKImage card, float time)
    {
        using var frame = new Easel(Width, Height);
        var c = frame.Canvas;
        var smooth = new SKSamplingOptions(SKCubicResampler.Mitchell);
        c.DrawImage(back, -160 * time, -250 + 40 * time, smooth);
        var arrived = Tween.At(Ease.OutBack, Math.Min(1, time / 0.45f));
        var flash = Math.Max(0, 1 - MathF.Abs(time - 0.4f) / 0.3f);
        using (var glow = Tint.Around(Width / 2f, Height / 2f, 330, new(255, 233, 176, (byte)(230 * flash)), new(255, 185, 72, 0)))
        using (var light = new SKPaint { Shader = glow, BlendMode = SKBlendMode.Plus }) c.DrawPaint(light);
        c.Translate(Width / 2f, Height / 2f + 260 * (1 - arrived));
        c.RotateDegrees(-70 * (1 - arrived) + 4 * MathF.Sin(time * MathF.Tau));
        c.Scale(0.46f * (0.3f + 0.7f * arrived));
        using (var shadow = new SKPaint { Color = new(26, 11, 38, 130), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 16) })
            c.DrawRoundRect(SKRect.Create(-card.Width / 2f + 10, -card.Height / 2f + 20, card.Width, card.Height), 30, 30, shadow);
        c.DrawImage(card, -card.Width / 2f, -card.Height / 2f, smooth);
        return frame.Jpeg();
    }
}
