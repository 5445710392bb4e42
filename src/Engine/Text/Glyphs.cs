namespace Sixfold.Engine;

/// <summary>A glyph in one size and form: its place on a page, and its offset from the base point, in pixels, y down.</summary>
internal readonly record struct Drawing(GlyphPage Page, int X, int Y, int Width, int Height, int Left, int Top);

/// <summary>All drawn glyphs: made on first use, at the size they are shown. Widened ones are outlines, blurred ones shadow and glow.</summary>
internal static class Glyphs
{
    /// <summary>Sizes, widths and places between pixels are rounded to quarters.</summary>
    private const float Step = 4;
    private const int Pages = 4;

    private readonly record struct Key(int Font, int Glyph, int Size, int Shift, int Widen, int Blur);

    private static readonly Dictionary<Key, Drawing> Known = [];
    private static readonly List<GlyphPage> All = [];

    /// <summary>Grows when a page is emptied: all places on pages have to be looked up again then.</summary>
    public static int Emptied { get; private set; }

    /// <summary>A page for quads that show nothing.</summary>
    public static GlyphPage Any
    {
        get
        {
            if (All.Count == 0) All.Add(new());
            return All[0];
        }
    }

    public static float Fitting(float size) => MathF.Max(MathF.Round(size * Step), 1) / Step;

    /// <summary>All measures in pixels; <paramref name="shift"/> moves the glyph to the right by a part of a pixel.</summary>
    public static Drawing Get(Font font, int glyph, float size, float shift, float widen, float blur)
    {
        var key = new Key(font.Id, glyph, (int)MathF.Round(size * Step), (int)(shift * Step), (int)MathF.Round(widen * Step), (int)MathF.Round(blur * Step));
        return Known.TryGetValue(key, out var known) ? known : Known[key] = Draw(font, key);
    }

    private static Drawing Draw(Font font, Key key)
    {
        var pixels = font.Draw(key.Glyph, key.Size / Step, key.Shift / Step, out var left, out var top, out var width, out var height);
        if (pixels.Length == 0) return new(Any, 0, 0, 0, 0, 0, 0);
        if (key.Widen > 0) pixels = GlyphForms.Widen(pixels, key.Widen / Step, ref left, ref top, ref width, ref height);
        if (key.Blur > 0) pixels = GlyphForms.Blur(pixels, key.Blur / Step, ref left, ref top, ref width, ref height);
        var page = Room(pixels, width, height, out var x, out var y);
        return page == null ? new(Any, 0, 0, 0, 0, 0, 0) : new(page, x, y, width, height, left, top);
    }

    private static GlyphPage? Room(byte[] pixels, int width, int height, out int x, out int y)
    {
        (x, y) = (0, 0);
        if (width + 2 > GlyphPage.Edge || height + 2 > GlyphPage.Edge) return null;
        for (var i = All.Count - 1; i >= 0; i--)
            if (All[i].Put(pixels, width, height, out x, out y)) return All[i];
        var page = All.Count < Pages ? null : All.MinBy(p => p.LastUsed);
        // What was drawn recently stays; another page is added instead.
        if (page == null || page.LastUsed >= Picture.Count - 1) All.Add(page = new());
        else Empty(page);
        page.LastUsed = Picture.Count;
        page.Put(pixels, width, height, out x, out y);
        return page;
    }

    private static void Empty(GlyphPage page)
    {
        foreach (var (key, drawing) in Known)
            if (ReferenceEquals(drawing.Page, page)) Known.Remove(key);
        page.Clear();
        Emptied++;
    }
}
