using System.Text;

namespace Plinth.UI;

/// <summary>Takes the tags out of a text, so that they neither count nor come apart, and leaves a mark for each.</summary>
public sealed partial class HyphenationJp
{
    /// <summary>Stands in the text for a tag.</summary>
    public const char TagCode = '\a';
    /// <summary>What is a token by itself, or begins one.</summary>
    private const string Signs = "\\</=\"'>";

    private readonly List<TagData> _tags = [];
    private string _read = "";
    private int _at;

    private readonly record struct TagData(string Name, bool Open, string Value)
    {
        /// <summary>The tag may change how wide the text is.</summary>
        public bool IsSupported => Name is "color" or "size" or "b" or "i";
        public string CloseTag => $"</{Name}>";
        public override string ToString() => !Open ? CloseTag : Value == "" ? $"<{Name}>" : $"<{Name}=\"{Value}\">";
    }

    private enum Token
    {
        End,
        Blank,
        Word,
        Literal,
        Sign,
    }

    /// <summary>A tag that isn't well formed ends the text.</summary>
    public string Parse(string text)
    {
        _tags.Clear();
        (_read, _at) = (text, 0);
        var written = new StringBuilder();
        for (var token = Next(); token.Kind != Token.End; token = Next())
        {
            if (token != (Token.Sign, "<"))
            {
                written.Append(token.Text);
                continue;
            }

            var first = NextSolid();
            var closes = first == (Token.Sign, "/");
            if (!closes && first.Kind != Token.Word) continue;
            if (!ReadTag(closes ? NextSolid() : first, closes)) break;
            written.Append(TagCode);
        }

        return written.ToString();
    }

    private bool ReadTag((Token Kind, string Text) name, bool closes)
    {
        var (value, next) = ("", NextSolid());
        if (!closes && next == (Token.Sign, "="))
        {
            (var kind, value) = NextSolid();
            if (kind is not (Token.Word or Token.Literal)) return false;
            next = NextSolid();
        }

        if (name.Kind != Token.Word || next != (Token.Sign, ">")) return false;
        _tags.Add(new(name.Text, !closes, value));
        return true;
    }

    private (Token Kind, string Text) NextSolid()
    {
        var token = Next();
        return token.Kind == Token.Blank ? Next() : token;
    }

    private (Token Kind, string Text) Next()
    {
        if (_at >= _read.Length) return (Token.End, "");
        var c = _read[_at];
        if (c is '\'' or '"') return Quoted(c);
        if (Signs.Contains(c)) return (Token.Sign, _read[_at++].ToString());
        return char.IsWhiteSpace(c)
            ? (Token.Blank, Run(i => char.IsWhiteSpace(_read[i])))
            : (Token.Word, Run(i => !char.IsWhiteSpace(_read[i]) && (!Signs.Contains(_read[i]) || IsOfWord(_read, i))));
    }

    /// <summary>What is between two quotes. A single quote takes everything that follows, and is kept.</summary>
    private (Token, string) Quoted(char quote)
    {
        var start = _at;
        var end = _read.IndexOf(quote, start + 1);
        _at = end < 0 ? _read.Length : end + 1;
        return (Token.Literal, end < 0 ? _read[start..] : _read[(start + 1)..end]);
    }

    private string Run(Func<int, bool> belongs)
    {
        var start = _at;
        while (_at < _read.Length && belongs(_at)) _at++;
        return _read[start.._at];
    }
}
