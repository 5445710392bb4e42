using System.Runtime.InteropServices;

namespace Sixfold.Engine;

/// <summary>A text's letters, laid out in lines. Measures are design pixels; x begins at 0 in each line.</summary>
internal sealed class TextLines
{
    internal readonly record struct Line(int Start, int End, float Width, float Ascent, float Height);

    /// <summary>Marks that may not begin a line.</summary>
    private const string NeverFirst = "、。，．,.!?！？・：；:;)）]］」』】〉》’”ーぁぃぅぇぉっゃゅょァィゥェォッャュョ々…";
    /// <summary>Brackets that may not end one.</summary>
    private const string NeverLast = "(（[［「『【〈《‘“";

    /// <summary>In a longer text nobody notices the last line.</summary>
    private const int MostEvenLines = 6;

    private readonly List<Letter> _letters = [];
    private readonly List<Line> _lines = [];

    public Span<Letter> Letters => CollectionsMarshal.AsSpan(_letters);
    public List<Line> Lines => _lines;
    public float Height { get; private set; }
    /// <summary>A word was too long for its line.</summary>
    public bool IsTorn { get; private set; }

    /// <summary>The widest line without any wrapping.</summary>
    public float Natural { get; private set; }

    public void Read(string text, Font font, float size, bool rich)
    {
        new LetterReader(_letters, text, font, size).Read(rich);
        (Natural, var x) = (0f, 0f);
        foreach (ref var letter in Letters)
        {
            x = letter.Rune == '\n' ? 0 : x + letter.Advance;
            Natural = MathF.Max(Natural, x);
        }
    }

    /// <summary>Breaks lines between Japanese characters and at spaces, or anywhere if need be. Width 0 = only at line feeds.</summary>
    public void Break(float width, float spacing, Font font, float size)
    {
        Clear();
        for (var start = 0; start <= Letters.Length;) start = BreakParagraph(start, width, spacing, font, size) + 1;
    }

    private void Clear()
    {
        _lines.Clear();
        (Height, IsTorn) = (0, false);
    }

    /// <summary>Returns where it ends: at a line feed, or with the text.</summary>
    private int BreakParagraph(int start, float width, float spacing, Font font, float size)
    {
        var letters = Letters;
        var cut = start;
        var x = 0f;
        var i = start;
        for (; i < letters.Length && letters[i].Rune != '\n'; i++)
        {
            if (i > start && MayBreak(letters[i - 1].Rune, letters[i].Rune)) cut = i;
            x += letters[i].Advance;
            if (width <= 0 || x <= width + 0.05f || i == start || letters[i].Rune == ' ') continue;
            if (cut <= start) (cut, IsTorn) = (i, true);
            Close(start, cut, spacing, font, size);
            (start, x) = (cut, 0);
            i = cut - 1;
        }

        Close(start, i, spacing, font, size);
        return i;
    }

    /// <summary>Breaks into no more lines than <see cref="Break"/> needs, but into similar ones: no word is left alone on the last.</summary>
    public void BreakEvenly(float width, float spacing, Font font, float size)
    {
        Break(width, spacing, font, size);
        var count = _lines.Count;
        if (width <= 0 || Natural <= width || count > MostEvenLines || IsTorn) return;
        var (tight, wide) = (width / 2, width);
        while (wide - tight > size / 4)
        {
            var middle = (tight + wide) / 2;
            Break(middle, spacing, font, size);
            if (_lines.Count > count || IsTorn) tight = middle;
            else wide = middle;
        }

        Break(wide, spacing, font, size);
    }

    /// <summary>Like <see cref="Break"/>, but a paragraph's last line gets company if a single short word would be left alone there.</summary>
    public void BreakInCompany(float width, float spacing, Font font, float size)
    {
        Clear();
        for (var start = 0; start <= Letters.Length;) start = BreakParagraphInCompany(start, width, spacing, font, size) + 1;
    }

    private int BreakParagraphInCompany(int start, float width, float spacing, Font font, float size)
    {
        var (first, height, torn) = (_lines.Count, Height, IsTorn);
        var end = BreakParagraph(start, width, spacing, font, size);
        var count = _lines.Count;
        for (var narrower = width - size / 2; EndsAlone(width); narrower -= size / 2)
        {
            if (narrower > width / 2)
            {
                Again(narrower);
                if (_lines.Count == count && IsTorn == torn) continue;
            }

            Again(width);
            break;
        }

        return end;

        void Again(float wide)
        {
            _lines.RemoveRange(first, _lines.Count - first);
            (Height, IsTorn) = (height, torn);
            BreakParagraph(start, wide, spacing, font, size);
        }
    }

    private bool EndsAlone(float width)
    {
        var letters = Letters;
        var line = _lines[^1];
        if (line.Start == 0 || line.Width > width / 3 || letters[line.Start - 1].Rune != ' ') return false;
        foreach (ref var letter in letters[line.Start..line.End])
            if (letter.Rune == ' ') return false;
        return true;
    }

    private void Close(int start, int end, float spacing, Font font, float size)
    {
        float x = 0, width = 0, ascent = 0, descent = 0;
        for (var i = start; i < end; i++)
        {
            ref var letter = ref Letters[i];
            letter.X = x;
            x += letter.Advance;
            // Spaces at the end hang over the edge.
            if (letter.Rune != ' ') width = x;
            ascent = MathF.Max(ascent, letter.Font.Ascent * letter.Size);
            descent = MathF.Max(descent, letter.Font.Descent * letter.Size);
        }

        if (start == end) (ascent, descent) = (font.Ascent * size, font.Descent * size);
        var height = (ascent + descent) * (_lines.Count == 0 ? 1 : spacing);
        _lines.Add(new(start, end, width, ascent + height - ascent - descent, height));
        Height += height;
    }

    private static bool MayBreak(int before, int after)
    {
        if (after == ' ') return false;
        if (before == ' ') return true;
        return (Wide(before) || Wide(after)) && !NeverFirst.Contains((char)after) && !NeverLast.Contains((char)before);
    }

    private static bool Wide(int rune) => rune is >= 0x2e80 and < 0xfb00 or >= 0xff00 and < 0xffe0 or >= 0x20000;
}
