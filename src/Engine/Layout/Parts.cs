namespace Sixfold.Engine;

/// <summary>
/// The blocks that <c>use part=</c> names: those of content/ui/common.ui for all, those of a folder's own parts.ui for the
/// layouts beside it. These travel at the end of each layout's text, so that a bundle needs no other file.
/// </summary>
public static class Parts
{
    public const string FileName = "parts.ui", Common = "common.ui";
    private const string Mark = "\n--- " + FileName + "\n";

    private static readonly IReadOnlyDictionary<string, LayoutLine> None = new Dictionary<string, LayoutLine>();
    private static Dictionary<string, LayoutLine>? _all;

    static Parts() => World.Resetting += Forget;

    private static IReadOnlyDictionary<string, LayoutLine> All => _all ??= Read(Common, LayoutFiles.Shared("common"), None, []);

    /// <summary>The common parts are read again when they are next needed.</summary>
    public static void Forget() => _all = null;

    /// <summary>Whether the file holds blocks rather than a screen.</summary>
    public static bool In(string path) => Path.GetFileName(path) is FileName or Common;

    /// <summary>A layout's text with the parts of its folder.</summary>
    public static string Join(string path, string text)
    {
        var parts = Path.Combine(Path.GetDirectoryName(path)!, FileName);
        return Path.GetFileName(path) == FileName || !File.Exists(parts) ? text : text + Mark + File.ReadAllText(parts);
    }

    /// <summary>The lines of a joined text.</summary>
    internal static List<LayoutLine> Open(string file, string text, List<Problem> problems)
    {
        if (In(file))
        {
            var known = Path.GetFileName(file) == Common ? None : All;
            return [.. Read(file, text, known, problems).Values.Except(known.Values)];
        }

        var texts = text.Split(Mark, 2);
        // Mistakes in the parts are reported once, for their own file.
        var parts = texts.Length > 1 ? Read(FileName, texts[1], All, []) : All;
        var lines = new LayoutReader(file, parts, problems).Read(texts[0]);
        if (lines.Count > 0) TextIds.Give(lines[0].Name, lines);
        return lines;
    }

    /// <summary>A part may use those above it.</summary>
    private static Dictionary<string, LayoutLine> Read(string file, string text, IReadOnlyDictionary<string, LayoutLine> known, List<Problem> problems)
    {
        var parts = known.ToDictionary();
        foreach (var node in Outline.Read(file, text, problems))
            foreach (var line in new LayoutReader(file, parts, problems).Read([node]))
            {
                TextIds.Give(line.Name, [line]);
                parts[line.Name] = line;
            }

        return parts;
    }
}
