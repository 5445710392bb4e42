using System.Globalization;
using System.Text;

namespace Sixfold.Engine;

/// <summary>One character of a text, with everything that its tags set. Spaces and line feeds are letters too, but aren't drawn.</summary>
internal struct Letter
{
    public int Rune, Glyph;
    public Font Font;
    public float Size, Advance, X;
    public Color? Color;
    public bool Slanted;
    /// <summary>How far an accent is drawn from its place, which is the end of its letter.</summary>
    public Vector2 Aside;
    /// <summary>The letter's index in the text, tags included.</summary>
    public int Source;

    public readonly bool Space => Rune is ' ' or '\n';
}

/// <summary>Reads a text into letters. Tags: b, i, size (px or %), color (hex or a name of the palette); unknown ones are shown as text.</summary>
internal ref struct LetterReader(List<Letter> letters, string text, Font font, float size)
{
    internal const int SecondHalf = 0x200b;

    private record struct Look(string Tag, bool Bold, bool Slanted, float Size, Color? Color);

    private static readonly List<Look> Open = [];
    private static readonly Dictionary<string, string> Named = new()
    {
        ["white"] = "#fff",
        ["black"] = "#000",
        ["red"] = "#ff5a4a",
        ["green"] = "#6fd06a",
        ["blue"] = "#5aa8ff",
        ["yellow"] = "#ffd84a",
        ["orange"] = "#ff9a3c",
        ["purple"] = "#b57aff",
        ["cyan"] = "#5fe0e0",
        ["grey"] = "#9a8fa0",
        ["gray"] = "#9a8fa0",
    };

    public void Read(bool rich)
    {
        letters.Clear();
        Open.Clear();
        Open.Add(new("", false, false, size, null));
        for (var i = 0; i < text.Length;)
        {
            if (rich && text[i] == '<' && Tag(i) is > 0 and var length)
            {
                i += length;
                continue;
            }

            var ok = Rune.TryGetRuneAt(text, i, out var rune);
            Add(ok ? rune.Value : 0xfffd, i);
            // The second half of a surrogate pair is a letter without a picture, so that counts of UTF-16 units stay right.
            if (ok && rune.Utf16SequenceLength == 2) letters.Add(new() { Rune = SecondHalf, Font = font, Size = size, Source = i + 1 });
            i += ok ? rune.Utf16SequenceLength : 1;
        }
    }

    private readonly void Add(int rune, int at)
    {
        if (rune == '\r') return;
        var look = Open[^1];
        var face = look.Bold ? Font.Get("bold") : font;
        var (glyph, advance) = rune == '\n' ? (0, 0) : face.Letter(rune == '\t' ? ' ' : rune);
        var letter = new Letter { Rune = rune == '\t' ? ' ' : rune, Glyph = glyph, Font = face, Advance = advance * look.Size, Source = at };
        (letter.Size, letter.Color, letter.Slanted) = (look.Size, look.Color, look.Slanted);
        if (letters.Count > 0 && glyph != 0 && rune < 0x250)
        {
            ref var last = ref System.Runtime.InteropServices.CollectionsMarshal.AsSpan(letters)[^1];
            if (rune == 'l' && last.Rune == 'I' && last.Font.BarredI is { } barred) (last.Glyph, last.Advance) = (barred.Glyph, barred.Advance * last.Size);
            if (ReferenceEquals(last.Font, face) && last.Glyph != 0 && last.Rune < 0x250) last.Advance += face.Kern(last.Glyph, glyph) * look.Size;
        }

        // Some keyboards, such as the Vietnamese, type an accent after its letter.
        if (letters.Count > 0 && rune is >= 0x300 and < 0x370)
            letter.Aside = letters[^1].Aside + face.Above(letters[^1].Glyph, glyph) * look.Size - new Vector2(letters[^1].Advance, 0);
        letters.Add(letter);
    }

    /// <summary>The tag's length; 0 if it isn't one of ours.</summary>
    private readonly int Tag(int at)
    {
        var end = text.IndexOf('>', at);
        if (end < 0) return 0;
        var inside = text.AsSpan(at + 1, end - at - 1);
        if (inside.StartsWith("/"))
        {
            for (var i = Open.Count - 1; i > 0; i--)
            {
                if (!inside[1..].Equals(Open[i].Tag, StringComparison.OrdinalIgnoreCase)) continue;
                Open.RemoveRange(i, Open.Count - i);
                return end - at + 1;
            }

            return inside[1..] is "b" or "i" or "size" or "color" ? end - at + 1 : 0;
        }

        var cut = inside.IndexOf('=');
        var value = cut < 0 ? default : inside[(cut + 1)..].Trim('"');
        var look = Open[^1];
        switch (cut < 0 ? inside : inside[..cut])
        {
            case "b": look = look with { Tag = "b", Bold = true }; break;
            case "i": look = look with { Tag = "i", Slanted = true }; break;
            case "size" when Number(value.TrimEnd('%')) is { } number:
                look = look with { Tag = "size", Size = value.EndsWith("%") ? size * number / 100 : number };
                break;
            case "color" when Hue(value.ToString()) is { } color: look = look with { Tag = "color", Color = color }; break;
            default: return 0;
        }

        Open.Add(look);
        return end - at + 1;
    }

    private static float? Number(ReadOnlySpan<char> text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && value >= 0 ? value : null;

    private static Color? Hue(string text) =>
        Color.TryParse(Named.GetValueOrDefault(text) ?? Styles.Get("colour", text)?.Get("value") ?? text, out var color) ? color : null;
}
