using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Pictures of everything that players of a part of the game see, and all of them side by side.</summary>
[Command("shots", "fight DIR [--seed N]: plays a part of the game by its scripts and leaves their pictures; index.png shows all")]
public static class Shots
{
    private const int Columns = 8, Width = 320, Height = 568;

    private static readonly Dictionary<string, string[]> Scripts = new() { ["fight"] = ["whole-fight.txt", "questions.txt", "menu.txt", "views.txt", "moments.txt"] };

    public static int Run(Options o)
    {
        if (!Scripts.TryGetValue(o.Word(0), out var scripts) || o.Word(1) == "")
        {
            o.Out.WriteLine($"./dev shots {string.Join('|', Scripts.Keys)} DIR");
            return 2;
        }

        var folder = Directory.CreateDirectory(o.Word(1)).FullName;
        foreach (var old in Directory.GetFiles(folder, "*.png")) File.Delete(old);
        foreach (var script in scripts)
            if (ScriptCommand.Run(new([Path.Combine(Home.Root, "tests/scripts", script), "--seed", $"{o.Int("seed", 1)}", "--shots", folder], TextWriter.Null)) != 0)
            {
                o.Out.WriteLine($"{script} stops early: ./dev script tests/scripts/{script} tells where");
                return 1;
            }

        var pictures = Directory.GetFiles(folder, "*.png").OrderBy(File.GetLastWriteTimeUtc).ThenBy(p => p, StringComparer.Ordinal).ToArray();
        Sheet(pictures, Path.Combine(folder, "index.png"));
        o.Out.WriteLine($"{pictures.Length} pictures in {o.Word(1)}");
        return 0;
    }

    /// <summary>At half their size.</summary>
    private static void Sheet(string[] pictures, string file)
    {
        var rows = (pictures.Length + Columns - 1) / Columns;
        var sheet = new byte[Columns * rows * Width * Height * 4];
        for (var i = 0; i < pictures.Length; i++)
        {
            var picture = PictureFile.Read(pictures[i]);
            for (var y = 0; y < Height; y++)
                for (var x = 0; x < Width * 4; x++)
                {
                    var from = (2 * y * Width * 2 + x / 4 * 2) * 4 + x % 4;
                    var sum = picture[from] + picture[from + 4] + picture[from + Width * 8] + picture[from + Width * 8 + 4];
                    sheet[((i / Columns * Height + y) * Columns + i % Columns) * Width * 4 + x] = (byte)(sum / 4);
                }
        }

        PictureFile.Write(file, sheet, Columns * Width, rows * Height);
    }
}
