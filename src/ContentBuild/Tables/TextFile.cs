namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// <c>FIGHT-MENU-BUTTON_GIVE_UP = Give up</c>, one line per text. [wing] is a word from words.txt, \n a new line. A text in quotes keeps
/// the spaces at its ends: the game joins some texts. "#" begins a line of remarks.
/// </summary>
public static class TextFile
{
    public const string Words = "words.txt";
    /// <summary>The file whose keys are texts themselves.</summary>
    private const string Fixed = "fixed.txt";

    public static IEnumerable<(Place Place, string Key, string Text)> Read(string file, string text, Rows rows)
    {
        var (number, isFixed) = (0, Path.GetFileName(file) == Fixed);
        foreach (var line in text.Split('\n').Select(l => l.Trim()))
        {
            number++;
            if (line.Length == 0 || line[0] == '#') continue;
            var place = new Place(file, number);
            if (line.Split('=', 2, StringSplitOptions.TrimEntries) is [var key, var said] && key.Length > 0 && (isFixed || !key.Contains(' ')))
                yield return (place, isFixed ? key.Replace("\\n", "\n") : key, (said is ['"', .. var inner, '"'] ? inner : said).Replace("\\n", "\n"));
            else rows.Wrong(place, "a text is written KEY = its words");
        }
    }
}
