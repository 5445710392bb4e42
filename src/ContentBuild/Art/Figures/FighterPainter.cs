using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>The pictures of a fighter.</summary>
public sealed class FighterPainter(ArtBook book)
{
    public const int Width = 640, Height = 900, Face = 256;
    private const float Unit = 213, Crown = 1.2f;

    /// <summary>A fighter from head to coat hem, cut out.</summary>
    public Easel Whole(Fighter f, string expression, bool raised = false, float tilt = 0) => Whole(f, expression, raised, tilt, 1);

    /// <summary>A fighter for stages that end a little above a bare head: with a tall hat the whole fighter is smaller, on the same hem.</summary>
    public Easel Fitted(Fighter f, string expression, bool raised = false, float tilt = 0) =>
        Whole(f, expression, raised, tilt, MathF.Min(1, (Fighter.Hem + Crown) / (Fighter.Hem + f.Height)));

    private Easel Whole(Fighter f, string expression, bool raised, float tilt, float scale)
    {
        using var plain = new Easel(Width, Height);
        plain.Canvas.Translate(Width / 2f, 344 + Fighter.Hem * Unit * (1 - scale));
        plain.Canvas.Scale(Unit * scale);
        f.Paint(plain.Canvas, book.Expressions[expression], raised, tilt);
        return Edged(plain, 2.2f);
    }

    /// <summary>Head and shoulders, cut round below; the expression is a separate picture.</summary>
    public Easel Contour(Fighter f)
    {
        using var plain = new Easel(Face, Face);
        plain.Canvas.ClipRoundRect(new(new SKRect(18, -Face, Face - 18, Face - 4), 84), antialias: true);
        Close(plain.Canvas);
        f.Paint(plain.Canvas, null);
        return Edged(plain, 1.4f);
    }

    public Easel Features(Fighter f, Expression expression)
    {
        var easel = new Easel(Face, Face);
        Close(easel.Canvas);
        f.Features(easel.Canvas, expression);
        return easel;
    }

    private static void Close(SKCanvas c)
    {
        c.Translate(Face / 2f, Face * .625f);
        c.Scale(100);
    }

    /// <summary>A bright paper edge, as all cut-outs have.</summary>
    private static Easel Edged(Easel plain, float width)
    {
        var easel = new Easel(plain.Width, plain.Height);
        using var cut = plain.Picture();
        using var filter = SKColorFilter.CreateBlendMode(new(255, 243, 220), SKBlendMode.SrcIn);
        using var edge = new SKPaint { ColorFilter = filter };
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            easel.Canvas.DrawImage(cut, cos * width, sin * width, new SKSamplingOptions(SKFilterMode.Linear), edge);
        }

        easel.Canvas.DrawImage(cut, 0, 0, SKSamplingOptions.Default);
        return easel;
    }
}
