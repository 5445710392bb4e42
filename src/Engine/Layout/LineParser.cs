using System.Globalization;
using System.Text;

namespace Sixfold.Engine;

/// <summary>Reads the words of one layout line.</summary>
internal static class LineParser
{
    public static readonly Dictionary<string, Vector2> Anchors = new()
    {
        ["tl"] = new(0, 1),
        ["t"] = new(0.5f, 1),
        ["tr"] = new(1, 1),
        ["l"] = new(0, 0.5f),
        ["c"] = new(0.5f, 0.5f),
        ["r"] = new(1, 0.5f),
        ["bl"] = new(0, 0),
        ["b"] = new(0.5f, 0),
        ["br"] = new(1, 0),
    };

    public static LayoutLine Parse(string file, int number, string text, List<Problem> problems)
    {
        void Wrong(string what) => problems.Add(new(file, number, what));
        var words = Split(text, Wrong);
        var line = new LayoutLine { File = file, Line = number, Name = words[0] };
        var saysKind = words.Count > 1 && !IsSetting(words[1]);
        if (saysKind)
        {
            var kind = words[1].Split(':', 2);
            line.Kind = kind[0];
            if (kind.Length > 1) line.Classes.AddRange(kind[1].Split('+'));
        }

        for (var i = saysKind ? 2 : 1; i < words.Count; i++)
        {
            var word = words[i];
            if (word == "->")
            {
                line.Targets.AddRange(words.Skip(i + 1));
                if (i == words.Count - 1) Wrong("'->' needs the name of a field");
                break;
            }

            if (word[0] == '"') line.Text = word[1..];
            else if (word == "full" || Anchors.ContainsKey(word))
            {
                line.Anchor = word;
                if (i + 2 < words.Count && Number(words[i + 1], out var x) && Number(words[i + 2], out var y))
                {
                    line.Offset = new(x, y);
                    i += 2;
                }
                else if (i + 1 < words.Count && Number(words[i + 1], out _)) Wrong($"'{word}' needs two offsets, or none");
            }
            else if (Size(word, out var size)) line.Size = size;
            else if (word.IndexOf('=') is > 0 and var at) line.Values.Add(new(word[..at], word[(at + 1)..]));
            else if (Flags.Names.Contains(word)) line.Flags.Add(word);
            else Wrong($"'{word}' is no flag, anchor or size{Problem.Near(word, Flags.Names)}");
        }

        return line;
    }

    /// <summary>A line that begins with a setting has no kind: it changes something in a part.</summary>
    private static bool IsSetting(string word) =>
        word[0] == '"' || word is "->" or "full" || Anchors.ContainsKey(word) || word.IndexOf('=') > 0
        || Size(word, out _) || (Flags.Names.Contains(word) && !Kinds.Has(word));

    private static bool Number(string word, out float value) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    private static bool Size(string word, out Vector2 size)
    {
        size = default;
        var parts = word.Split('x');
        if (parts.Length != 2 || !Number(parts[0], out var w) || !Number(parts[1], out var h)) return false;
        size = new(w, h);
        return true;
    }

    /// <summary>Splits at spaces. Quotes keep spaces; a word that begins with one keeps it as its mark. \n and \" work inside.</summary>
    private static List<string> Split(string text, Action<string> wrong)
    {
        var words = new List<string>();
        var word = new StringBuilder();
        var quoted = false;
        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            if (quoted && c == '\\' && i + 1 < text.Length) word.Append(text[++i] == 'n' ? '\n' : text[i]);
            else if (c == '"')
            {
                if (word.Length == 0) word.Append(c);
                quoted = !quoted;
            }
            else if (c == ' ' && !quoted)
            {
                if (word.Length > 0) words.Add(word.ToString());
                word.Clear();
            }
            else word.Append(c);
        }

        if (quoted) wrong("a quote isn't closed");
        if (word.Length > 0) words.Add(word.ToString());
        return words;
    }
}
