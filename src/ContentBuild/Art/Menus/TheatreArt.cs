using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// What stories are told with: the folded stage, actors who look at each other, the small theatre
/// of a chapter, and the letters that episodes come as.
/// </summary>
public static partial class TheatreArt
{
    private static readonly SKColor Ember = new(232, 86, 54);

    public static IEnumerable<Drawing> Cast(Workshop w) =>
    [
        Actor(w.Book, "pellStartled", "pell", w.Book.Expressions["surprise"] with { LookX = .95f }, false, 3),
        Actor(w.Book, "sableSmug", "sable", w.Book.Expressions["smile"] with { LookX = -1, LookY = .1f }, true, -4),
    ];

    private static Drawing Actor(ArtBook book, string sprite, string fighter, Expression face, bool raised, float tilt)
    {
        using var plain = new Easel(FighterPainter.Width, FighterPainter.Height);
        plain.Canvas.Translate(FighterPainter.Width / 2f, 344);
        plain.Canvas.Scale(213);
        book.Fighters[fighter].Paint(plain.Canvas, face, raised, tilt);
        using var cut = plain.Picture();
        using var filter = SKColorFilter.CreateBlendMode(new(255, 243, 220), SKBlendMode.SrcIn);
        using var edge = new SKPaint { ColorFilter = filter };
        return Easel.Draw(sprite, plain.Width, plain.Height, c =>
        {
            for (var i = 0; i < 12; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
                c.DrawImage(cut, cos * 2.2f, sin * 2.2f, new SKSamplingOptions(SKFilterMode.Linear), edge);
            }

            c.DrawImage(cut, 0, 0, SKSamplingOptions.Default);
        }) with
        { Density = 1 };
    }
}
