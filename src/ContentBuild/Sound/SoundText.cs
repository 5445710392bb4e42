namespace Sixfold.ContentBuild;

/// <summary>
/// Lines of a sheet or song, as words. <c>include voices.cues VOICE=lute NOTE=D4</c> inserts another file's lines, with these words replaced.
/// </summary>
public static class SoundText
{
    public static IEnumerable<(string Path, int Number, string[] Words)> Read(string path) => Read(path, []);

    private static IEnumerable<(string Path, int Number, string[] Words)> Read(string path, string[] within)
    {
        var number = 0;
        foreach (var raw in File.ReadLines(path))
        {
            number++;
            var words = raw.Split("# ", 2)[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0] == "#") continue;
            if (words[0] != "include")
            {
                yield return (path, number, words);
                continue;
            }

            var other = words.Length > 1 ? Path.Combine(Path.GetDirectoryName(path)!, words[1]) : "";
            if (!File.Exists(other)) throw new FormatException($"there is no file '{words.ElementAtOrDefault(1)}' beside {Path.GetFileName(path)}");
            if (other == path || within.Contains(other)) throw new FormatException($"'{words[1]}' would include itself");
            var exchanged = words[2..].Select(w => w.Split('=', 2)).Where(p => p.Length == 2).ToDictionary(p => p[0], p => p[1]);
            foreach (var line in Read(other, [.. within, path]))
                yield return (line.Path, line.Number, [.. line.Words.Select(w => exchanged.GetValueOrDefault(w, w))]);
        }
    }
}
