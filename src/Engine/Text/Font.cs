using StbTrueTypeSharp;

namespace Sixfold.Engine;

/// <summary>A TrueType font. Glyphs are drawn onto shared pages when first used.</summary>
public sealed unsafe class Font : Asset
{
    private const int SmallCapitalI = 0x26a;

    private static readonly Dictionary<string, Font> Known = [];

    private readonly StbTrueType.stbtt_fontinfo _info = new();
    private readonly float _unit;
    // The parser keeps pointers into the bytes, so they must never move.
    private readonly byte[] _bytes;
    private readonly Dictionary<int, (int Glyph, float Advance)> _letters = [];

    /// <summary>Throws <see cref="InvalidDataException"/> when the bytes are no font.</summary>
    public Font(ReadOnlySpan<byte> bytes)
    {
        _bytes = GC.AllocateUninitializedArray<byte>(bytes.Length, pinned: true);
        bytes.CopyTo(_bytes);
        fixed (byte* p = _bytes)
            if (bytes.Length < 12 || StbTrueType.stbtt_InitFont(_info, p, 0) == 0) throw new InvalidDataException("is no font");
        _unit = StbTrueType.stbtt_ScaleForMappingEmToPixels(_info, 1);
        int ascent, descent, gap;
        StbTrueType.stbtt_GetFontVMetrics(_info, &ascent, &descent, &gap);
        (Ascent, Descent) = (ascent * _unit, -descent * _unit);
    }

    /// <summary>How far a line reaches above and below its baseline, at size 1.</summary>
    public float Ascent { get; }
    public float Descent { get; }

    /// <summary>One of the fonts that come with the program: regular or bold.</summary>
    public static Font Get(string name)
    {
        if (Known.TryGetValue(name, out var font) && font != null) return font;
        font = Assets.Shipped<Font>(name);
        return Known[name] = font != null ? font : new(File.ReadAllBytes(Path.Combine(Home.Sources, "fonts", name + ".ttf"))) { Name = name };
    }

    internal static Font Read(string name, Stream stream) => new(PixelForm.Rest(stream)) { Name = name };

    /// <summary>A character's glyph and width at size 1. Glyph 0 = the font lacks it.</summary>
    internal (int Glyph, float Advance) Letter(int rune)
    {
        if (_letters.TryGetValue(rune, out var known)) return known;
        int advance, bearing;
        var glyph = StbTrueType.stbtt_FindGlyphIndex(_info, rune);
        StbTrueType.stbtt_GetGlyphHMetrics(_info, glyph, &advance, &bearing);
        return _letters[rune] = (glyph, advance * _unit);
    }

    /// <summary>
    /// Our capital I is a bare stroke like the lower-case l: before one, it borrows the bars of the small
    /// capital, so that "Ilo" can be read. Null if the font has none.
    /// </summary>
    internal (int Glyph, float Advance)? BarredI => Letter(SmallCapitalI) is { Glyph: not 0 } barred ? barred : null;

    internal bool Has(System.Text.Rune rune) => Letter(rune.Value).Glyph != 0;

    /// <summary>What kerning adds between two glyphs, at size 1; below 0 = nearer.</summary>
    internal float Kern(int left, int right) => StbTrueType.stbtt_GetGlyphKernAdvance(_info, left, right) * _unit;

    /// <summary>
    /// Coverage of a glyph at a size in pixels, <paramref name="shift"/> of a pixel to the right.
    /// Left and top are its offset from the base point, y down.
    /// </summary>
    internal byte[] Draw(int glyph, float size, float shift, out int left, out int top, out int width, out int height)
    {
        int x0, y0, x1, y1;
        var scale = size * _unit;
        var high = glyph != 0 && glyph == Letter(SmallCapitalI).Glyph ? scale * Height('I') / Height(SmallCapitalI) : scale;
        StbTrueType.stbtt_GetGlyphBitmapBoxSubpixel(_info, glyph, scale, high, shift, 0, &x0, &y0, &x1, &y1);
        (left, top, width, height) = (x0, y0, x1 - x0, y1 - y0);
        // The font is Japanese and hangs the three dots at half height; ours rest on the line.
        if (glyph == Letter('…').Glyph) top = -height;
        // A glyph too large for a page isn't drawn: letters right in front of a camera could need more than all memory.
        if (width <= 0 || height <= 0 || Math.Max(width, height) > GlyphPage.Edge) return [];
        var pixels = new byte[width * height];
        fixed (byte* p = pixels) StbTrueType.stbtt_MakeGlyphBitmapSubpixel(_info, p, width, height, width, scale, high, shift, 0, glyph);
        return pixels;
    }

    private float Height(int rune) => Box(Letter(rune).Glyph).Top;

    /// <summary>How far an accent moves from the base point of the letter that it belongs to, at size 1.</summary>
    internal Vector2 Above(int letter, int accent)
    {
        const float gap = 0.05f;
        Rect below = Box(letter), own = Box(accent);
        // A dot below the line stays there.
        return new(below.Center.X - own.Center.X, own.Y > 0 ? MathF.Max(below.Top + gap - own.Y, 0) : 0);
    }

    private Rect Box(int glyph)
    {
        int x0, y0, x1, y1;
        StbTrueType.stbtt_GetGlyphBox(_info, glyph, &x0, &y0, &x1, &y1);
        return new(x0 * _unit, y0 * _unit, (x1 - x0) * _unit, (y1 - y0) * _unit);
    }
}
