namespace Sixfold.Engine;

/// <summary>
/// Each text in a layout is a text of the game by itself: <c>Home_Top/Title</c>, in a part <c>menuFrame/Title</c>. The content
/// build files it under this id, so all words are found, changed and translated in one place.
/// </summary>
internal static class TextIds
{
    public static void Give(string screen, IEnumerable<LayoutLine> lines)
    {
        var known = new Dictionary<string, string>();
        foreach (var line in lines) Give(screen, "", line, known);
    }

    /// <summary>Widgets of one name with different texts are told apart by what they stand in.</summary>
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

    /// <summary>Neither an id nor a mere sign or number.</summary>
    private static bool HasWords(string text) => !text.StartsWith('#') && text.Count(char.IsLetter) > 1;
}
