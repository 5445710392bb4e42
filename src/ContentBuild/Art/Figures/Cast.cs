using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Puts a figure on the stage: glow behind, soft shadow, a bright paper edge, then the facets.</summary>
public static class Cast
{
    public static void Draw(Stage s, Figure figure, IReadOnlyList<Stand> stands, bool glow = true)
    {
        for (var i = 0; i < stands.Count; i++)
        {
            using var cut = Cutout.Of(s, figure, Matrix(s, stands[i], figure), stands[i]);
            if (glow) cut.Soft(0, 0, 15, s.Fold.Glow.Alpha(.8f), SKBlendMode.Plus);
            cut.Soft(5, 11, 8, Tint.Dark.Alpha(.6f), SKBlendMode.SrcOver);
            cut.Edge(1.6f, s.Fold.Glow.Mix(SKColors.White, .45f).Alpha(.85f));
            cut.Flat(0, 0, null);
            // All but the foremost stay in the dusk.
            if (i < stands.Count - 1) cut.Flat(0, 0, s.Fold.Near.Alpha(MathF.Min(.58f, .44f * (stands.Count - 1 - i))));
        }
    }

    /// <summary>Where a point of the figure lies on the stage.</summary>
    public static SKPoint Place(Stage s, Stand at, Figure figure, SKPoint point) => Matrix(s, at, figure).MapPoint(point);

    private static SKMatrix Matrix(Stage s, Stand at, Figure figure)
    {
        var unit = Figure.Unit * s.Width / 504 * at.Scale;
        return SKMatrix.CreateTranslation(0, figure.Seat)
            .PostConcat(SKMatrix.CreateScale(unit, unit))
            .PostConcat(SKMatrix.CreateRotationDegrees(at.Tilt))
            .PostConcat(SKMatrix.CreateTranslation(s.Width * at.X, s.Height * at.Y));
    }
}
