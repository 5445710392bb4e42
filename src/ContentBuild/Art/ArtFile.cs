namespace Sixfold.ContentBuild.Art;

/// <summary>A block of an art file: <c>figure moth</c> and its indented lines.</summary>
public sealed record Block(string Kind, string Name, string Rest, string File, int Line)
{
    public List<(string Text, int Line)> Lines { get; } = [];

    public FormatException Wrong(int line, string what) => new($"{File}:{line}: {what}");
}

/// <summary>Figures, scenes, icons and faces are text; a comment begins with "# ".</summary>
public static class ArtFile
{
    public static IEnumerable<Block> Read(string path) => Parse(File.ReadAllText(path), Path.GetFileName(path));

    public static IReadOnlyList<Block> Parse(string text, string file)
    {
        var blocks = new List<Block>();
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = raw.Split("# ", 2)[0].TrimEnd();
            if (line.Length == 0 || line == "#") continue;
            if (line[0] == ' ')
            {
                if (blocks.Count == 0) throw new FormatException($"{file}:{number}: an indented line needs a block above it");
                blocks[^1].Lines.Add((line.Trim(), number));
                continue;
            }

            var words = line.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length < 2) throw new FormatException($"{file}:{number}: '{line}' has no name");
            blocks.Add(new(words[0], words[1].TrimEnd(':'), words.Length > 2 ? words[2] : "", file, number));
        }

        return blocks;
    }
}
