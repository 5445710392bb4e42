namespace Sixfold.Engine;

/// <summary>
/// Each text in a layout automatically becomes one of the game's: <c>Home_Top/Title</c>, or in a part <c>menuFrame/Title</c>. The content
/// build files it under this id, so all words are found, changed and translated in one place.
/// </summary>
internal static class TextIds
{
    public static void Give(string screen, IEnumerable<LayoutLine> lines)
    {
        var known = new Dictionary<string, string>();
        foreach (var line in lines) Give(screen, "", line, known);
    }

    /// <summary>Widgets that share a name but not their text are told apart by the widgets around them.</summary>
    private static void Give(string screen, string above, LayoutLine line, Dictionary<string, string> known)
    {
        var path = above == "" ? line.Name : $"{above}/{line.Name}";
        if (line.TextId == null && line.Text is { } text && HasWords(text))
        {
            line.TextId = $"{screen}/{line.Name}";
            var names = path.Split('/');
            for (var i = names.Length - 2; i >= 0 && IsOther(); i--) line.TextId = $"{screen}/{string.Join('/', names[i..])}";
            for (var i = 2; IsOther(); i++) line.TextId = $"{screen}/{path}{i}";
            known[line.TextId] = text;
        }

        foreach (var child in line.Children) Give(screen, path, child, known);
        bool IsOther() => known.TryGetValue(line.TextId!, out var said) && said != line.Text;
    }

    /// <summary>Whether it is more than an id, a sign or a number.</summary>
    private static bool HasWords(string text) => !text.StartsWith('#') && text.Count(char.IsLetter) > 1;
}
