namespace Sixfold.Engine;

/// <summary>A texture full of glyphs, one byte per pixel, filled in rows of similar height.</summary>
internal sealed class GlyphPage() : Texture(Edge, Edge, new byte[Edge * Edge])
{
    public const int Edge = 2048;

    private readonly List<(int Top, int Height, int Used)> _rows = [];

    /// <summary>The last picture in which something on it was drawn.</summary>
    public long LastUsed { get; set; }

    /// <summary>Finds room and copies the pixels there; false if the page is full. Leaves a clear pixel around each glyph.</summary>
    public bool Put(byte[] pixels, int width, int height, out int x, out int y)
    {
        var row = _rows.FindIndex(r => r.Height >= height + 1 && r.Height <= height + 1 + height / 4 && r.Used + width + 1 <= Edge);
        if (row < 0)
        {
            var top = _rows.Count == 0 ? 1 : _rows[^1].Top + _rows[^1].Height;
            (x, y) = (0, 0);
            if (top + height + 1 > Edge || width + 2 > Edge) return false;
            _rows.Add((top, height + 1, 1));
            row = _rows.Count - 1;
        }

        var place = _rows[row];
        (x, y) = (place.Used, place.Top);
        _rows[row] = place with { Used = x + width + 1 };
        for (var line = 0; line < height; line++) pixels.AsSpan(line * width, width).CopyTo(Pixels.AsSpan((y + line) * Edge + x));
        Changed(x, y, width, height);
        return true;
    }

    public void Clear()
    {
        _rows.Clear();
        Array.Clear(Pixels);
        Changed();
    }
}
