using Sixfold.Engine;

namespace Sixfold.ContentBuild.Art;

/// <summary>A mistake in an art file, with its line.</summary>
public sealed class ArtFault(Problem problem) : FormatException(problem.ToString())
{
    public Problem Problem => problem;
}

/// <summary>A block of an art file: <c>figure moth</c> and its indented lines.</summary>
public sealed record Block(string Kind, string Name, string Rest, string File, int Line)
{
    public List<(string Text, int Line)> Lines { get; } = [];

    public ArtFault Wrong(int line, string what) => new(new(File, line, what));
    public ArtFault Wrong(string what) => Wrong(Line, what);
}

/// <summary>Figures, scenes, icons and faces are text; a comment begins with "# ".</summary>
public static class ArtFile
{
    /// <summary>Mistakes name the path as given here, without the folder.</summary>
    public static IReadOnlyList<Block> Read(string folder, string path) => Parse(File.ReadAllText(Reads.PathOf(folder, path)), path);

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
                if (blocks.Count == 0) throw new ArtFault(new(file, number, "an indented line needs a block above it"));
                blocks[^1].Lines.Add((line.Trim(), number));
                continue;
            }

            var words = line.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length < 2) throw new ArtFault(new(file, number, $"'{line}' has no name"));
            blocks.Add(new(words[0], words[1].TrimEnd(':'), words.Length > 2 ? words[2] : "", file, number));
        }

        return blocks;
    }
}
