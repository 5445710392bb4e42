namespace Client.Scripts;

/// <summary>An eye or a mouth: an upper and a lower edge, and what shows between them. It needs no mask and can open to any width.</summary>
public sealed class Slit
{
    public const int Steps = 14;
    private readonly (float X, float Top, float Bottom)[] _edges = new (float, float, float)[Steps + 1];

    /// <summary>The edges' points, from left to right.</summary>
    public (float X, float Top, float Bottom) this[int step] { get => _edges[step]; set => _edges[step] = value; }

    /// <summary>Draws the part of a sprite that is visible between the edges.</summary>
    public void Show(PuppetPen pen, Sprite sprite, Vector2 middle, Vector2 half, Color top, Color bottom)
    {
        for (var i = 0; i < Steps; i++)
        {
            var (from, to) = (_edges[i], _edges[i + 1]);
            var (left, right) = (MathF.Max(from.X, middle.X - half.X), MathF.Min(to.X, middle.X + half.X));
            if (left >= right) continue;
            var (a, b) = (Between(from, to, left), Between(from, to, right));
            pen.Piece(sprite, Cut(left, a.Top), Cut(right, b.Top), Cut(right, b.Bottom), Cut(left, a.Bottom), top, bottom);
        }

        (Vector2, Vector2) Cut(float x, float y)
        {
            var place = new Vector2(x, Math.Clamp(y, middle.Y - half.Y, middle.Y + half.Y));
            return (place, (place - middle) / half / 2 + new Vector2(0.5f));
        }
    }

    private static (float Top, float Bottom) Between((float X, float Top, float Bottom) a, (float X, float Top, float Bottom) b, float x)
    {
        var t = (x - a.X) / (b.X - a.X);
        return (float.Lerp(a.Top, b.Top, t), float.Lerp(a.Bottom, b.Bottom, t));
    }
}
