using System.Globalization;
using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Client.Scenes.Menus;

/// <summary>Reads the HTML that our pages are written in. It ignores whatever it doesn't know, including scripts and style sheets, and never fails.</summary>
internal sealed partial class PageReader
{
    /// <summary>Elements that begin a piece of their own, and its pattern.</summary>
    private static readonly Dictionary<string, string> Blocks = new()
    {
        ["h1"] = "Title",
        ["h2"] = "Head",
        ["h3"] = "Name",
        ["p"] = "Text",
        ["div"] = "Text",
        ["li"] = "Item",
        ["td"] = "Cell",
        ["th"] = "CellHead",
    };

    /// <summary>The tags of labels.</summary>
    private static readonly Dictionary<string, string> Marks = new() { ["b"] = "b", ["strong"] = "b", ["i"] = "i", ["em"] = "i" };

    private readonly List<PagePiece> _page = [];
    private readonly StringBuilder _words = new();
    private readonly List<PageLink> _links = [];
    /// <summary>The number of the next line; 0 in lists without numbers.</summary>
    private readonly Stack<int> _lists = new();
    private List<PagePiece>? _field;
    private PageTable? _table;
    private string _pattern = "Text", _mark = "";
    private (int Start, string Address)? _link;
    /// <summary>Whether anything visible has been written, and whether it ended with a space.</summary>
    private bool _begun, _spaced;

    public static List<PagePiece> Read(string html)
    {
        var reader = new PageReader();
        foreach (Match part in Parts().Matches(html))
        {
            var name = part.Groups["name"].Value.ToLowerInvariant();
            if (part.Groups["text"].Success) reader.Write(part.Value);
            else if (part.Groups["end"].Length > 0) reader.End(name);
            else if (name != "") reader.Begin(name, part.Groups["values"].Value);
        }

        reader.End("section");
        return reader._page;
    }

    private List<PagePiece> Pieces => _field ?? _page;

    private void Begin(string name, string values)
    {
        if (Blocks.TryGetValue(name, out var pattern)) Break(pattern);
        if (Marks.TryGetValue(name, out var mark)) _words.Append($"<{mark}>");
        switch (name)
        {
            case "a":
                EndLink();
                _link = (_words.Length, Value(values, "href"));
                _words.Append("<color=link>");
                break;
            case "br" when _begun:
                _words.Append('\n');
                _spaced = true;
                break;
            case "hr":
                Break();
                Pieces.Add(new PageRule());
                break;
            case "img":
                Break();
                Pieces.Add(new PagePicture(
                    Value(values, "src"), float.TryParse(Value(values, "width"), CultureInfo.InvariantCulture, out var width) ? width : 0));
                break;
            case "ul" or "ol":
                Break();
                _lists.Push(name == "ol" ? 1 : 0);
                break;
            case "li":
                _mark = "•";
                if (!_lists.TryPeek(out var number) || number == 0) break;
                _mark = $"{number}.";
                _lists.Push(_lists.Pop() + 1);
                break;
            case "section":
                End("section");
                _field = [];
                break;
            case "table":
                Break();
                _table = new([]);
                break;
            case "tr":
                Break();
                _table?.Rows.Add([]);
                break;
        }
    }

    private void End(string name)
    {
        if (Blocks.ContainsKey(name)) Break();
        if (Marks.TryGetValue(name, out var mark)) _words.Append($"</{mark}>");
        switch (name)
        {
            case "a":
                EndLink();
                break;
            case "ul" or "ol":
                Break();
                _lists.TryPop(out _);
                break;
            case "table":
                Break();
                if (_table is { Rows.Count: > 0 }) Pieces.Add(_table);
                _table = null;
                break;
            case "section":
                End("table");
                if (_field is not { Count: > 0 } field) break;
                _field = null;
                if (_page is [.., PageFields before]) before.Fields.Add(field);
                else _page.Add(new PageFields([field]));
                break;
        }
    }

    /// <summary>White space of any length becomes one space, or nothing at the beginning.</summary>
    private void Write(string text)
    {
        foreach (var c in WebUtility.HtmlDecode(Space().Replace(text, " ")))
        {
            if (c == ' ' && (_spaced || !_begun)) continue;
            (_begun, _spaced) = (true, c == ' ');
            _words.Append(c);
            // Without these tags a label would take the following text for a tag.
            if (c == '<') _words.Append("<b></b>");
        }
    }

    private void EndLink()
    {
        if (_link is not { } link) return;
        _link = null;
        _words.Append("</color>");
        if (link.Address != "") _links.Add(new(link.Start, _words.Length, link.Address));
    }

    /// <summary>Ends the piece that is being written. Without a pattern the next one is plain text.</summary>
    private void Break(string pattern = "Text")
    {
        EndLink();
        var text = _words.ToString().TrimEnd(' ', '\n');
        if (_pattern.StartsWith("Cell", StringComparison.Ordinal) && _table is { Rows: [.., var row] }) row.Add(new(_pattern, text, [.. _links]));
        else if (_begun && _links is [{ Start: 0 } link] && link.End >= text.Length && _pattern == "Text")
            Pieces.Add(new PageButton(Tags().Replace(text, ""), link.Address));
        else if (_begun)
            Pieces.Add(new PageWords(_pattern, text, [.. _links], _mark, Math.Max(0, _lists.Count - 1)));
        _words.Clear();
        _links.Clear();
        (_pattern, _mark, _begun, _spaced) = (pattern, "", false, false);
    }

    private static string Value(string values, string name) =>
        Values().Matches(values).FirstOrDefault(m => m.Groups["name"].Value.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } value
            ? WebUtility.HtmlDecode(value.Groups["value"].Value.Trim('"', '\''))
            : "";

    /// <summary>Something that is skipped as a whole, a tag, or text. A lone angle bracket is text.</summary>
    [GeneratedRegex("""<!--.*?-->|<(?<hidden>script|style|title|template)\b.*?</\k<hidden>\s*>|<(?<end>/?)(?<name>[a-z][a-z0-9]*)(?<values>(?:"[^"]*"|'[^']*'|[^>"'])*)>|<![^>]*>|(?<text>[^<]+|<)""", RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex Parts();

    [GeneratedRegex("""(?<name>[a-z-]+)\s*=\s*(?<value>"[^"]*"|'[^']*'|[^\s"']+)""", RegexOptions.IgnoreCase)]
    private static partial Regex Values();

    [GeneratedRegex("[ \t\r\n\f]+")]
    private static partial Regex Space();

    [GeneratedRegex("</?[a-z][^>]*>")]
    private static partial Regex Tags();
}
