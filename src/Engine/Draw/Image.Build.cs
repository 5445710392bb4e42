namespace Sixfold.Engine;

public sealed partial class Image
{
    public override void Build(Mesh mesh)
    {
        var box = Transform.Box;
        var sprite = Shown;
        if (sprite == null)
        {
            Put(mesh, Texture.White, box, new(0, 0, 1, 1), box);
            return;
        }

        if (_keepAspect) box = Fitted(box, sprite.Size);
        var sliced = sprite.Border != Vector4.Zero;
        // A sprite that stretches as a whole stretches its shadow too.
        var reach = sliced || sprite.Margin == Vector4.Zero
            ? sprite.Margin
            : sprite.Margin * new Vector4(box.Size / sprite.Size, box.Width / sprite.Size.X, box.Height / sprite.Size.Y);
        var all = Rect.Between(box.Min - new Vector2(reach.X, reach.Y), box.Max + new Vector2(reach.Z, reach.W));
        if (_mode == ImageMode.Tiled) Tile(mesh, sprite, all);
        else if (sliced) Slice(mesh, sprite, all);
        else Put(mesh, sprite.Texture, all, sprite.Uv, all);
    }

    /// <summary>Nine slices. Borders that are too wide for the box together shrink in proportion.</summary>
    private void Slice(Mesh mesh, Sprite sprite, Rect box)
    {
        var (border, texels) = (sprite.Border, sprite.Border * sprite.Density);
        var shrink = MathF.Min(1, MathF.Min(box.Width / (border.X + border.Z), box.Height / (border.Y + border.W)));
        border *= shrink;
        var area = sprite.Area;
        ReadOnlySpan<float> x = [box.X, box.X + border.X, box.Right - border.Z, box.Right], y = [box.Y, box.Y + border.Y, box.Top - border.W, box.Top];
        ReadOnlySpan<float> u = [area.X, area.X + texels.X, area.Right - texels.Z, area.Right], v = [area.Top, area.Top - texels.Y, area.Y + texels.W, area.Y];
        var part = new Vector2(1f / sprite.Texture.Width, 1f / sprite.Texture.Height);
        for (var j = 0; j < 3; j++)
        {
            for (var i = 0; i < 3; i++)
            {
                if (x[i + 1] <= x[i] || y[j + 1] <= y[j]) continue;
                var uv = Rect.Between(new Vector2(u[i], v[j + 1]) * part, new Vector2(u[i + 1], v[j]) * part);
                Put(mesh, sprite.Texture, Rect.Between(new(x[i], y[j]), new(x[i + 1], y[j + 1])), uv, box);
            }
        }
    }

    /// <summary>Tiles from the upper left; the last ones are cut.</summary>
    private void Tile(Mesh mesh, Sprite sprite, Rect box)
    {
        var size = sprite.Area.Size / sprite.Density;
        for (var top = box.Top; top > box.Y; top -= size.Y)
        {
            for (var x = box.X; x < box.Right; x += size.X)
            {
                var part = Vector2.Min(Vector2.One, new((box.Right - x) / size.X, (top - box.Y) / size.Y));
                var cut = size * part;
                var uv = sprite.Uv with { Width = sprite.Uv.Width * part.X, Height = sprite.Uv.Height * part.Y };
                Put(mesh, sprite.Texture, new(x, top - cut.Y, cut.X, cut.Y), uv, box);
            }
        }
    }

    /// <summary>One quad, cut to the filled part of the whole box.</summary>
    private void Put(Mesh mesh, Texture texture, Rect place, Rect uv, Rect box)
    {
        if (_mode != ImageMode.Filled || _fill >= 1)
        {
            mesh.Quad(texture, place, uv, Color, Color);
            return;
        }

        if (_fillMode == FillMode.Round)
        {
            Pie(mesh, texture, place, uv);
            return;
        }

        var keep = (_fillMode, _fillReverse) switch
        {
            (FillMode.Horizontal, false) => box with { Width = box.Width * _fill },
            (FillMode.Horizontal, true) => Rect.Between(new(box.Right - box.Width * _fill, box.Y), box.Max),
            (_, false) => box with { Height = box.Height * _fill },
            _ => Rect.Between(new(box.X, box.Top - box.Height * _fill), box.Max),
        };
        var cut = place.Cut(keep);
        if (cut.Width <= 0 || cut.Height <= 0) return;
        var step = uv.Size / place.Size;
        var part = new Rect(uv.X + (cut.X - place.X) * step.X, uv.Y + (place.Top - cut.Top) * step.Y, cut.Width * step.X, cut.Height * step.Y);
        mesh.Quad(texture, cut, part, Color, Color);
    }

    /// <summary>Slices of a pie around the middle, from the top: each eighth is a triangle, the last one cut.</summary>
    private void Pie(Mesh mesh, Texture texture, Rect place, Rect uv)
    {
        var color = Color.Packed;
        Vertex At(Vector2 p)
        {
            var part = (p - place.Min) / place.Size;
            return new(new(p, 0), new(uv.X + part.X * uv.Width, uv.Top - part.Y * uv.Height), color);
        }

        Vector2 Edge(float turn)
        {
            var (x, y) = MathF.SinCos(turn * MathF.Tau);
            var way = new Vector2(_fillReverse ? -x : x, y);
            return place.Center + way / MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y)) * place.Size / 2;
        }

        for (var from = 0f; from < _fill; from += 0.125f)
        {
            var tip = At(Edge(MathF.Min(from + 0.125f, _fill)));
            mesh.Quad(texture, At(place.Center), At(Edge(from)), tip, tip);
        }
    }

    private static Rect Fitted(Rect box, Vector2 size)
    {
        if (size.X <= 0 || size.Y <= 0) return box;
        var fitted = size * MathF.Min(box.Width / size.X, box.Height / size.Y);
        return Rect.Between(box.Center - fitted / 2, box.Center + fitted / 2);
    }
}
