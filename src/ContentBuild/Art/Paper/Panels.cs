using System.Globalization;
using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Draws the panels of the style file as nine-slice sprites: sheets of paper with lit edges, folded corners, soft shadows.</summary>
public static class Panels
{
    private const int Density = 2;
    // The stretching middle is small, since what shrinks gets blurred; the crease of a button needs some height.
    private const int Middle = 2, CreaseHeight = 12;
    /// <summary>How much higher a notched end is than it is deep: half of a ribbon.</summary>
    private const float NotchHeight = 1.6f;

    private sealed record Soft(float X, float Y, float Blur, SKColor Colour)
    {
        public float Reach => MathF.Ceiling(Blur * 1.5f);
    }

    public static Drawing Draw(StyleLine style)
    {
        var radius = Number(style, "radius");
        var (edge, edgeColours) = Edge(style, "edge");
        var (fold, foldColours) = Edge(style, "fold");
        var (lip, lipColours) = Edge(style, "lip");
        var shadow = Softness(style, "shadow");
        var glow = Softness(style, "glow");
        var well = Softness(style, "well");
        var notch = Number(style, "notch");

        // A panel without a fill shows its glow inside too.
        var inside = style.Values.ContainsKey("fill") ? 0 : edge + (glow?.Reach ?? 0);
        float[] corners = [radius, fold, inside, well?.Reach ?? 0, notch * NotchHeight, Edge(style, "under").Size, Edge(style, "over").Size];
        var corner = MathF.Ceiling(corners.Max() + 1);
        var (width, height) = (2 * corner + Middle, 2 * corner + lip + (lip > 0 ? CreaseHeight : Middle));
        float Reach(float x, float y) => Math.Max(glow?.Reach ?? 0, shadow == null ? 0 : Math.Max(0, shadow.Reach + shadow.X * x + shadow.Y * y));
        var (left, bottom, right, top) = (Reach(-1, 0), Reach(0, 1), Reach(1, 0), Reach(0, -1));

        var drawing = Easel.Draw("panel_" + style.Name, (int)(left + width + right) * Density, (int)(top + height + bottom) * Density, c =>
        {
            c.Scale(Density);
            c.Translate(left, top);
            var whole = new SKRoundRect(new(0, 0, width, height), radius);
            var face = new SKRoundRect(new(0, 0, width, height - lip), radius);
            if (shadow != null) Blurred(c, whole, shadow, 0);
            if (glow != null) Blurred(c, whole, glow, style.Values.ContainsKey("fill") ? 0 : edge);
            if (lip > 0) Fill(c, whole, lipColours, corner);
            if (style.Values.TryGetValue("fill", out var fill)) Fill(c, face, Tint.Many(fill), corner);
            if (lip > 0) Crease(c, face);
            if (well != null) Well(c, face, well);
            if (fold > 0) Folds(c, face, fold, foldColours);
            if (edge > 0) Border(c, face, edge, edgeColours);
            if (notch > 0) Notches(c, face, notch, edge, edgeColours);
            Line(c, style, "under", height, width);
            Line(c, style, "over", 0, width);
        });
        return drawing with
        {
            Border = new(left + corner, bottom + corner + lip, right + corner, top + corner),
            Margin = new(left, bottom, right, top),
            Density = Density,
        };
    }

    private static void Fill(SKCanvas c, SKRoundRect shape, SKColor[] colours, float corner)
    {
        var height = shape.Rect.Height;
        SKColor At(float at)
        {
            var place = Math.Clamp(at, 0, 1) * (colours.Length - 1);
            var first = Math.Min((int)place, colours.Length - 1);
            return colours[first].Mix(colours[Math.Min(first + 1, colours.Length - 1)], place - first);
        }

        // Most of the change lies in the middle, or large panels would show it only in their corners. Thin bars are all corner.
        var part = corner > 10 ? .14f : .42f;
        float[] parts = [0, part, .5f, 1 - part, 1], places = [0, corner / height, .5f, 1 - corner / height, 1];
        using var shader =
            SKShader.CreateLinearGradient(new(0, shape.Rect.Top), new(0, shape.Rect.Bottom), [.. parts.Select(At)], places, SKShaderTileMode.Clamp);
        using var paint = new Brush { Shader = shader };
        c.DrawRoundRect(shape, paint);
    }

    /// <summary>Paper that is folded once catches more light above the crease.</summary>
    private static void Crease(SKCanvas c, SKRoundRect face)
    {
        c.Save();
        c.ClipRoundRect(face, SKClipOperation.Intersect, true);
        using var light = new SKPaint { Shader = Tint.Down(0, face.Rect.MidY, SKColors.White.Alpha(.30f), SKColors.White.Alpha(.10f)) };
        c.DrawRect(0, 0, face.Rect.Width, face.Rect.MidY, light);
        c.Restore();
    }

    private static void Border(SKCanvas c, SKRoundRect face, float width, SKColor[] colours)
    {
        var inner = new SKRoundRect(face);
        inner.Deflate(width / 2, width / 2);
        using var paint = new Pen(width) { Shader = Tint.Down(face.Rect.Top, face.Rect.Bottom, colours) };
        c.DrawRoundRect(inner, paint);
    }

    /// <summary>A glow or a shadow around the shape. A hollow shape glows inwards too.</summary>
    private static void Blurred(SKCanvas c, SKRoundRect shape, Soft soft, float hollow)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft.Blur / 2);
        using var paint = new Brush(soft.Colour) { MaskFilter = blur };
        if (hollow > 0) (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, hollow * 2);
        c.Save();
        c.Translate(soft.X, soft.Y);
        c.DrawRoundRect(shape, paint);
        c.Restore();
    }

    private static void Well(SKCanvas c, SKRoundRect face, Soft soft)
    {
        c.Save();
        c.ClipRoundRect(face, SKClipOperation.Intersect, true);
        var frame = face.Rect;
        frame.Inflate(40, 40);
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        path.AddRect(frame);
        path.AddRoundRect(face);
        using var ring = path.Detach();
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft.Blur / 2);
        using var paint = new Brush(soft.Colour) { MaskFilter = blur };
        c.Translate(0, soft.Blur / 4);
        c.DrawPath(ring, paint);
        c.Restore();
    }

    /// <summary>Each corner is folded over: a flap with its own light, and a shadow where it lies.</summary>
    private static void Folds(SKCanvas c, SKRoundRect face, float size, SKColor[] colours)
    {
        c.Save();
        c.ClipRoundRect(face, SKClipOperation.Intersect, true);
        foreach (var (x, y) in new[] { (1, 1), (-1, 1), (1, -1), (-1, -1) })
        {
            c.Save();
            c.Translate(x > 0 ? 0 : face.Rect.Width, y > 0 ? 0 : face.Rect.Height);
            c.Scale(x, y);
            Paper.Polygon(c, colours[^1].Tone(-.3f), 0, 0, size + 2, 0, 0, size + 3);
            Paper.Polygon(c, colours[^1].Tone(y > 0 ? -.05f : -.25f), 0, 0, size, 0, 0, size);
            Paper.Polygon(c, colours[0].Tone(y > 0 ? .1f : -.1f), size, 0, 0, size, size * .34f, size * .34f);
            c.Restore();
        }

        c.Restore();
    }

    /// <summary>Cuts a notch into both ends, like those of a ribbon.</summary>
    private static void Notches(SKCanvas c, SKRoundRect face, float depth, float edge, SKColor[] colours)
    {
        using var cut = new Brush { BlendMode = SKBlendMode.Clear };
        using var line = new Pen(edge) { StrokeJoin = SKStrokeJoin.Miter, Shader = Tint.Down(face.Rect.Top, face.Rect.Bottom, colours) };
        var (middle, height) = (face.Rect.MidY, face.Rect.Height);
        foreach (var (end, inwards) in new[] { (0, 1), (face.Rect.Width, -1) })
        {
            var outside = end - inwards * 40;
            using var path = Craft.Flat(new(outside, -20), new(end, 0), new(end + inwards * depth, middle), new(end, height), new(outside, height + 20));
            c.DrawPath(path, cut);
            c.DrawLine(end + inwards * edge / 2, edge / 2, end + inwards * (depth + edge / 2), middle, line);
            c.DrawLine(end + inwards * (depth + edge / 2), middle, end + inwards * edge / 2, height - edge / 2, line);
        }
    }

    private static void Line(SKCanvas c, StyleLine style, string key, float y, float length)
    {
        var (width, colours) = Edge(style, key);
        if (width == 0) return;
        using var paint = new SKPaint { Color = colours[0] };
        c.DrawRect(0, y == 0 ? 0 : y - width, length, width, paint);
    }

    private static float Number(StyleLine style, string key) => float.Parse(style.Get(key, "0"), CultureInfo.InvariantCulture);

    /// <summary><c>edge=3,#fff&gt;#000</c>: a size, then colours from top to bottom.</summary>
    private static (float Size, SKColor[] Colours) Edge(StyleLine style, string key)
    {
        if (!style.Values.TryGetValue(key, out var text)) return (0, []);
        var parts = text.Split(',');
        return (float.Parse(parts[0], CultureInfo.InvariantCulture), Tint.Many(parts[1]));
    }

    /// <summary><c>shadow=0,8,12,#000</c>: offset, blur, colour. Glows and wells have no offset.</summary>
    private static Soft? Softness(StyleLine style, string key)
    {
        if (!style.Values.TryGetValue(key, out var text)) return null;
        var parts = text.Split(',');
        var numbers = parts[..^1].Select(p => float.Parse(p, CultureInfo.InvariantCulture)).ToArray();
        return numbers.Length == 1 ? new(0, 0, numbers[0], Tint.Parse(parts[^1])) : new(numbers[0], numbers[1], numbers[2], Tint.Parse(parts[^1]));
    }
}
