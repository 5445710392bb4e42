namespace Sixfold.Engine;

/// <summary>Quads for the letters, drawn at the size they have on the screen.</summary>
public sealed partial class Label
{
    private readonly Mesh _beneath = new();
    private float _scale = 1;
    private int _emptied;

    protected internal override Snap Snap => Snap.Whole;
    internal override Mesh Beneath => _beneath;

    internal override void Refresh(float scale)
    {
        // Letters keep their pixels while they grow or shrink a little, as on a spring, and get new ones with every half octave.
        var steps = MathF.Ceiling(2 * MathF.Log2(MathF.Max(scale / Picture.Scale, 0.5f)) - 0.2f);
        var fitting = Picture.Scale * MathF.Pow(2, steps / 2);
        if (fitting != _scale || _emptied != Glyphs.Emptied) Changed();
        _scale = fitting;
        base.Refresh(scale);
        Use(Mesh);
        Use(_beneath);
    }

    private static void Use(Mesh mesh)
    {
        foreach (var (texture, _) in mesh.Runs)
            if (texture is GlyphPage page) page.LastUsed = Picture.Count;
    }

    public override void Build(Mesh mesh)
    {
        _emptied = Glyphs.Emptied;
        _beneath.Clear();
        var box = Transform.Box;
        Fit(box.Size);
        var look = Look;
        // Outline and shadow grow and shrink with the letters.
        var part = Size * _shrink / look.Size;
        float line = look.Line / 2 * part, glow = look.Glow * part;
        if (look.ShadowColor.A > 0) Put(_beneath, box, look.ShadowAt * part, line, look.ShadowBlur * part, look.ShadowColor, look.ShadowColor);
        if (glow > 0) Put(_beneath, box, default, line + glow / 4, glow, look.GlowColor, look.GlowColor);
        if (line > 0) Put(_beneath, box, default, line, 0, look.LineColor, look.LineColor);
        Put(mesh, box, default, 0, 0, look.Top, look.Bottom, letters: true);
    }

    /// <summary>One quad for each letter, moved, widened and blurred by design pixels.</summary>
    private void Put(Mesh mesh, Rect box, Vector2 by, float widen, float blur, Color upper, Color lower, bool letters = false)
    {
        var top = Top(box) - by.Y;
        // Colours from tags replace the fill; outline and shadow only fade with the text.
        var tint = letters ? Color : Engine.Color.White.WithAlpha(Color.A);
        foreach (var line in _lines.Lines)
        {
            var bottom = top - line.Height;
            var hidden = _overflow == Overflow.Cut && line.Start > 0 && bottom < box.Y - 1;
            var left = OnPixel(Left(box, line) + by.X);
            var ground = OnPixel(top - line.Ascent);
            top = bottom;
            for (var i = line.Start; i < line.End; i++)
            {
                ref var letter = ref _lines.Letters[i];
                if (letter.Space) continue;
                var cut = hidden || (_overflow == Overflow.Cut && !_wrap && letter.X + letter.Advance > box.Width + 1);
                var (high, low) = letters && letter.Color is { } own ? (own * tint, own * tint) : (upper * tint, lower * tint);
                if (!cut) Put(mesh, letter, left + letter.X + letter.Aside.X, ground + letter.Aside.Y, widen, blur, high, low, letters);
                else if (letters) Nothing(mesh);
            }
        }
    }

    private void Put(Mesh mesh, in Letter letter, float x, float ground, float widen, float blur, Color upper, Color lower, bool letters)
    {
        var size = Glyphs.Fitting(letter.Size * _scale);
        var at = x * _scale;
        var whole = MathF.Floor(at + 0.125f);
        var drawing = Glyphs.Get(letter.Font, letter.Glyph, size, MathF.Max(at - whole, 0), widen * _scale, blur * _scale);
        if (drawing.Width == 0)
        {
            if (letters) Nothing(mesh);
            return;
        }

        var (left, low) = ((whole + drawing.Left) / _scale, ground - (drawing.Top + drawing.Height) / _scale);
        var place = new Rect(left, low, drawing.Width / _scale, drawing.Height / _scale);
        const float texel = 1f / GlyphPage.Edge;
        float u = drawing.X * texel, v = drawing.Y * texel, r = u + drawing.Width * texel, b = v + drawing.Height * texel;
        // The fill runs from the tops of capitals to just below the base, whatever the letter.
        var em = letter.Size;
        uint Hue(float y) => Engine.Color.Mix(lower, upper, Math.Clamp(((y - ground) / em + 0.1f) / 0.95f, 0, 1)).Packed;
        var (above, below) = upper == lower ? (upper.Packed, upper.Packed) : (Hue(place.Top), Hue(place.Y));
        float lean = letter.Slanted ? 0.2f : 0, over = (place.Top - ground) * lean, under = (place.Y - ground) * lean;
        mesh.Quad(drawing.Page,
            new Vertex(new(place.X + over, place.Top, 0), new(u, v), above), new Vertex(new(place.Right + over, place.Top, 0), new(r, v), above),
            new Vertex(new(place.Right + under, place.Y, 0), new(r, b), below), new Vertex(new(place.X + under, place.Y, 0), new(u, b), below));
    }

    /// <summary>An invisible quad: others count them.</summary>
    private static void Nothing(Mesh mesh) => mesh.Quad(mesh.Runs.Count > 0 ? mesh.Runs[^1].Texture : Glyphs.Any, default(Vertex), default, default, default);

    private float OnPixel(float place) => MathF.Round(place * _scale) / _scale;
}
