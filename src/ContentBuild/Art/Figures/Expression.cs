using System.Globalization;
using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// A face is eyes, lids, brows and mouth, moved by one row of numbers. Tilt: above 0 cross, below worried; open: the lids;
/// smile and gape: the mouth; look: where the eyes go.
/// </summary>
public sealed record Expression(
    string Name, int Number, float Lift, float Tilt, float Open, float Smile, float Gape, float Pupil, float LookX, float LookY, float Blush, float Sweat)
{
    private static readonly SKColor Line = new(58, 22, 48);
    private const float EyeX = .215f, EyeY = .0f, MouthY = .265f;

    public static Expression Read(Block block)
    {
        var n = block.Rest.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(w => float.TryParse(w, CultureInfo.InvariantCulture, out var v) ? v : throw block.Wrong($"'{w}' is no number")).ToArray();
        if (n.Length != 11) throw block.Wrong("a face has eleven numbers");
        return new(block.Name, (int)n[0], n[1], n[2], n[3], n[4], n[5], n[6], n[7], n[8], n[9], n[10]);
    }

    public void Paint(SKCanvas c, SKColor skin, SKColor hair, SKColor iris)
    {
        foreach (var side in new[] { -1, 1 })
        {
            Cheek(c, side);
            c.Save();
            c.Translate(EyeX * side, EyeY);
            // Looks and highlights stay on their side, shapes mirror.
            if (Open > .15f) Eye(c, side, iris);
            else Closed(c);
            Brow(c, side, hair);
            c.Restore();
        }

        Paper.Polygon(c, skin.Tone(-.30f), .004f, .07f, .042f, .145f, -.016f, .15f);
        Mouth(c);
        if (Sweat > 0) Drop(c);
    }

    private void Cheek(SKCanvas c, int side)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, .045f);
        using var pink = new Brush(new SKColor(240, 90, 80).Alpha(.16f + .38f * Blush)) { MaskFilter = blur };
        c.DrawOval(.295f * side, .15f, .085f, .05f, pink);
    }

    private void Eye(SKCanvas c, int side, SKColor iris)
    {
        using var lids = new SKPathBuilder();
        lids.MoveTo(-.115f * side, .035f);
        lids.CubicTo(-.075f * side, -.125f * Open, .06f * side, -.16f * Open, .135f * side, -.015f);
        lids.CubicTo(.10f * side, .085f * Open, -.05f * side, .10f * Open, -.115f * side, .035f);
        lids.Close();
        using var eye = lids.Detach();
        using (var white = new Brush { Shader = Tint.Down(-.12f, .08f, new(214, 196, 214), new(255, 252, 246)) }) c.DrawPath(eye, white);

        c.Save();
        c.ClipPath(eye, SKClipOperation.Intersect, true);
        var (x, y) = (.012f * side + LookX * .048f, -.015f + LookY * .032f);
        var (w, h) = (.078f * Pupil, .098f * Pupil);
        using (var ring = new Brush(iris.Tone(-.65f))) c.DrawOval(x, y, w, h, ring);
        using (var ball = new Brush { Shader = Tint.Down(y - h, y + h, iris.Tone(-.55f), iris, iris.Tone(.45f)) }) c.DrawOval(x, y, w * .84f, h * .86f, ball);
        using (var pupil = new Brush(Line.Tone(-.5f))) c.DrawOval(x, y, w * .42f, h * .46f, pupil);
        using (var light = new Brush(SKColors.White))
        {
            c.DrawOval(x - w * .34f, y - h * .38f, w * .27f, h * .25f, light);
            c.DrawOval(x + w * .36f, y + h * .42f, w * .14f, h * .12f, light);
        }

        c.Restore();
        using var lash = new SKPathBuilder();
        lash.MoveTo(-.128f * side, .042f);
        lash.CubicTo(-.085f * side, -.155f * Open - .012f, .06f * side, -.205f * Open - .012f, .185f * side, -.06f);
        lash.CubicTo(.15f * side, -.035f, .14f * side, -.02f, .135f * side, -.005f);
        lash.CubicTo(.06f * side, -.145f * Open, -.07f * side, -.11f * Open, -.128f * side, .042f);
        Fill(c, lash, Line);
        using var under = new SKPathBuilder();
        under.MoveTo(.115f * side, .035f * Open + .01f);
        under.QuadTo(.05f * side, .088f * Open, -.04f * side, .082f * Open);
        Stroke(c, under, .010f, Line.Alpha(.7f));
    }

    /// <summary>A laugh bends the closed lids up, everything else down.</summary>
    private void Closed(SKCanvas c)
    {
        var up = Smile > .5f ? -.15f : .10f;
        using var arc = new SKPathBuilder();
        arc.MoveTo(-.125f, .03f);
        arc.QuadTo(0, .03f + up, .125f, .03f);
        arc.QuadTo(0, .03f + up * .55f, -.125f, .03f);
        Fill(c, arc, Line);
        Stroke(c, arc, .014f, Line);
    }

    private void Brow(SKCanvas c, int side, SKColor hair)
    {
        var (inner, outer) = (-.205f - Lift + .055f * Tilt, -.215f - Lift - .03f * Tilt);
        var middle = (inner + outer) / 2;
        Paper.Polygon(
            c, hair.Tone(-.35f), -.11f * side, inner - .022f, .03f * side, middle - .052f, .155f * side, outer + .022f,
            .035f * side, middle - .012f, -.105f * side, inner + .024f);
    }

    private void Mouth(SKCanvas c)
    {
        var (w, corner, bow) = (.088f + .03f * Math.Max(Smile, 0) + .01f * Gape, MouthY - .026f * Smile, MouthY + .038f * Smile);
        using var lips = new SKPathBuilder();
        lips.MoveTo(-w, corner);
        lips.QuadTo(0, bow, w, corner);
        if (Gape <= 0)
        {
            Stroke(c, lips, .021f, new(122, 40, 52));
            return;
        }

        lips.CubicTo(w * .85f, MouthY + .16f * Gape, -w * .85f, MouthY + .16f * Gape, -w, corner);
        lips.Close();
        using var shape = lips.Detach();
        using (var inside = new Brush(new(112, 26, 44))) c.DrawPath(shape, inside);
        c.Save();
        c.ClipPath(shape, SKClipOperation.Intersect, true);
        using (var tongue = new Brush(new(236, 104, 100))) c.DrawOval(0, MouthY + .155f * Gape, w * .62f, .055f * Gape + .01f, tongue);
        // The teeth follow the upper lip: straight ones would show only in a smile's corners.
        using (var teeth = new SKPathBuilder())
        {
            teeth.MoveTo(-w, corner);
            teeth.QuadTo(0, bow, w, corner);
            teeth.QuadTo(0, bow + .024f + .05f * Gape, -w, corner);
            Fill(c, teeth, new(255, 250, 240));
        }

        c.Restore();
        using var edge = new Pen(.016f, new(96, 26, 44)) { StrokeJoin = SKStrokeJoin.Round };
        c.DrawPath(shape, edge);
    }

    public static void Drop(SKCanvas c)
    {
        using var drop = new SKPathBuilder();
        drop.MoveTo(.41f, -.30f);
        drop.CubicTo(.36f, -.20f, .36f, -.14f, .41f, -.14f);
        drop.CubicTo(.46f, -.14f, .46f, -.20f, .41f, -.30f);
        using var path = drop.Detach();
        using var water = new Brush { Shader = Tint.Down(-.30f, -.14f, new(226, 250, 255), new(110, 196, 236)) };
        c.DrawPath(path, water);
        using var edge = new Pen(.009f, new(60, 110, 160));
        c.DrawPath(path, edge);
    }

    private static void Fill(SKCanvas c, SKPathBuilder shape, SKColor colour)
    {
        using var path = shape.Snapshot();
        using var paint = new Brush(colour);
        c.DrawPath(path, paint);
    }

    private static void Stroke(SKCanvas c, SKPathBuilder shape, float width, SKColor colour)
    {
        using var path = shape.Snapshot();
        using var paint = new Pen(width, colour) { StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        c.DrawPath(path, paint);
    }
}
