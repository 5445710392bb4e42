using System.Globalization;
using System.Text;

namespace Sixfold.Shared;

internal sealed class JsonReader(string text)
{
    // Foreign text must not be able to exhaust the stack.
    private const int MaxDepth = 200;

    private int _at;
    private int _depth;

    public object? ReadFirst()
    {
        SkipSpace();
        return _at < text.Length && (text[_at] is '{' or '[' or '"' or '-' or >= '0' and <= '9' || AtWord("true") || AtWord("false")) ? ReadValue() : null;
    }

    private object? ReadValue()
    {
        SkipSpace();
        if (_at >= text.Length) throw Fault("the text ends in the middle");
        switch (text[_at])
        {
            case '{': return ReadMap();
            case '[': return ReadList();
            case '"': return ReadText();
            case '-' or >= '0' and <= '9': return ReadNumber();
        }
        if (TakeWord("true")) return true;
        if (TakeWord("false")) return false;
        if (TakeWord("null")) return null;
        throw Fault($"no value begins with '{text[_at]}'");
    }

    private JsonMap ReadMap()
    {
        var map = new JsonMap();
        ReadItems('}', () =>
        {
            if (_at >= text.Length || text[_at] != '"') throw Fault("expected a key in quotes");
            var key = ReadText();
            if (!Take(':')) throw Fault($"expected ':' after \"{key}\"");
            map[key] = ReadValue();
        });
        return map;
    }

    private List<object?> ReadList()
    {
        var list = new List<object?>();
        ReadItems(']', () => list.Add(ReadValue()));
        return list;
    }

    private void ReadItems(char end, Action readItem)
    {
        if (++_depth > MaxDepth) throw Fault("nested too deeply");
        _at++;
        if (!Take(end))
        {
            do
            {
                SkipSpace();
                readItem();
            }
            while (Take(','));
            if (!Take(end)) throw Fault($"expected ',' or '{end}'");
        }
        _depth--;
    }

    private string ReadText()
    {
        var result = new StringBuilder();
        for (_at++; _at < text.Length; _at++)
        {
            var c = text[_at];
            if (c == '"')
            {
                _at++;
                return result.ToString();
            }
            result.Append(c == '\\' ? ReadEscape() : c);
        }
        throw Fault("the text ends inside quotes");
    }

    private char ReadEscape()
    {
        if (++_at >= text.Length) throw Fault("the text ends inside quotes");
        switch (text[_at])
        {
            case 'b': return '\b';
            case 'f': return '\f';
            case 'n': return '\n';
            case 'r': return '\r';
            case 't': return '\t';
            case '"' or '\\' or '/': return text[_at];
            case 'u' when _at + 4 < text.Length
                && ushort.TryParse(text.AsSpan(_at + 1, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var code):
                _at += 4;
                return (char)code;
            default: throw Fault($"unknown escape '\\{text[_at]}'");
        }
    }

    private object ReadNumber()
    {
        var start = _at;
        while (_at < text.Length && (char.IsAsciiDigit(text[_at]) || text[_at] is '-' or '+' or '.' or 'e' or 'E')) _at++;
        var number = text.AsSpan(start, _at - start);
        // Peers rely on this: a number without a point is whole, and one that doesn't fit is 0.
        if (!number.Contains('.')) return long.TryParse(number, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var whole) ? whole : 0L;
        return double.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var real) ? real : throw Fault($"'{number}' is no number");
    }

    private bool Take(char c)
    {
        SkipSpace();
        if (_at >= text.Length || text[_at] != c) return false;
        _at++;
        return true;
    }

    private bool TakeWord(string word)
    {
        if (!AtWord(word)) return false;
        _at += word.Length;
        return true;
    }

    private bool AtWord(string word) => text.AsSpan(_at).StartsWith(word, StringComparison.Ordinal);

    private void SkipSpace()
    {
        while (_at < text.Length && (char.IsWhiteSpace(text[_at]) || text[_at] == '\uFEFF')) _at++;
    }

    private FormatException Fault(string what)
    {
        var before = text.AsSpan(0, Math.Min(_at, text.Length));
        return new($"JSON, line {before.Count('\n') + 1}, column {before.Length - before.LastIndexOf('\n')}: {what}");
    }
}
