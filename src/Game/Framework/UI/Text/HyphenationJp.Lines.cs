using System.Text;

namespace Plinth.UI;

/// <summary>Cuts a text into pieces that stay whole, and fills lines with them.</summary>
public sealed partial class HyphenationJp
{
    private const string HypHead = ",)]｝、。）〕〉》」』】〙〗〟’”｠»ァィゥェォッャュョヮヵヶっぁぃぅぇぉっゃゅょゎ゠〜ー?!！？‼⁇⁈⁉・:;。.";
    private const string HypTail = "(（[｛〔〈《「『【〘〖〝‘“｟«";
    private const string HypMass = "—…‥〳〴〵";

    /// <summary>The character may not begin a line.</summary>
    public static bool IsHypHead(char c) => HypHead.Contains(c);
    /// <summary>The character may not end a line.</summary>
    public static bool IsHypTail(char c) => HypTail.Contains(c);
    /// <summary>The character stays together with others like it.</summary>
    public static bool IsHypMass(char c) => HypMass.Contains(c);

    /// <summary>Part of a word in Latin letters: one of them, or a sign between two as in "don't", "well-known", "e.g.".</summary>
    private static bool IsOfWord(string text, int at) =>
        IsLatin(text, at) || (text[at] is '\'' or '’' or '-' or '.' && IsLatin(text, at - 1) && IsLatin(text, at + 1));

    private static bool IsLatin(string text, int at) =>
        at >= 0 && at < text.Length && (char.IsAsciiLetter(text[at]) || (text[at] is >= 'À' and <= 'ɏ' && char.IsLetter(text[at])));

    /// <summary>Closing signs and marks of tags stick to what is before them, opening ones to what follows; nothing sticks to a line feed.</summary>
    public static List<string> GetChunkList(string text)
    {
        var chunks = Cut(text);
        for (var i = 1; i < chunks.Count;)
        {
            if (chunks[i] is [var c] && (IsHypHead(c) || c == TagCode) && chunks[i - 1] != "\n")
            {
                chunks[i - 1] += c;
                chunks.RemoveAt(i);
            }
            else
            {
                i++;
            }
        }

        for (var i = chunks.Count - 2; i >= 0; i--)
        {
            if (chunks[i] is not [var c] || !(IsHypTail(c) || c == TagCode) || chunks[i + 1] == "\n") continue;
            chunks[i + 1] = c + chunks[i + 1];
            chunks.RemoveAt(i);
        }

        return chunks;
    }

    /// <summary>Words, numbers, spaces and dashes in one piece, everything else letter by letter.</summary>
    private static List<string> Cut(string text)
    {
        var pieces = new List<string>();
        text = text.Replace("\t", new string(' ', 8));
        for (var at = 0; at < text.Length;)
        {
            var c = text[at];
            Func<int, bool>? goesOn =
                IsHypHead(c) || IsHypTail(c) ? null :
                IsHypMass(c) ? i => IsHypMass(text[i]) :
                IsLatin(text, at) ? i => IsOfWord(text, i) :
                char.IsAsciiDigit(c) ? i => char.IsAsciiDigit(text[i]) || text[i] == ',' :
                c is ' ' or '　' ? i => text[i] is ' ' or '　' : null;
            var end = at + 1;
            while (goesOn != null && end < text.Length && goesOn(end)) end++;
            // Other white space is dropped.
            if (goesOn != null || c == '\n' || !char.IsWhiteSpace(c)) pieces.Add(text[at..end]);
            at = end;
        }

        return pieces;
    }

    /// <summary>A piece that would exceed the label's width begins a new line. The label itself measures each one.</summary>
    public string Hyphenation(Label label, string text)
    {
        // The text keeps its tags, and the label obeys them: it has to be one of our own texts.
        (label.Wrap, label.Rich) = (false, true);
        var (lines, used, limit) = (new StringBuilder(), 0f, Transform.Size.X);
        var (open, tags) = (new Stack<TagData>(), new Queue<TagData>(_tags));
        foreach (var chunk in GetChunkList(text))
        {
            if (chunk == "\n")
            {
                lines.Append('\n');
                used = 0;
                continue;
            }

            var (piece, width) = Measure(label, chunk, open, tags);
            if (used + width > limit)
            {
                lines.Append('\n');
                used = 0;
            }

            lines.Append(piece);
            used += width;
        }

        return lines.ToString();
    }

    /// <summary>Puts the tags back. A closing one without its opening one is dropped.</summary>
    private static (string Piece, float Width) Measure(Label label, string chunk, Stack<TagData> open, Queue<TagData> tags)
    {
        var (piece, width) = (new StringBuilder(), 0f);
        foreach (var (i, part) in chunk.Split(TagCode).Index())
        {
            if (i > 0 && tags.TryDequeue(out var tag))
            {
                var fits = tag.Open || (open.TryPeek(out var last) && last.Name == tag.Name);
                if (tag.Open) open.Push(tag);
                else if (fits) open.Pop();
                if (fits) piece.Append(tag);
            }

            if (part == "") continue;
            var inForce = open.Where(t => t.IsSupported).ToArray();
            label.Text = $"{string.Concat(inForce.Reverse())}{part}{string.Concat(inForce.Select(t => t.CloseTag))}";
            width += label.PreferredSize.X;
            piece.Append(part);
        }

        return (piece.ToString(), width);
    }
}
