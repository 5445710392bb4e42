using Sixfold.Engine;

namespace Sixfold.ContentBuild;

[Command("content build", "[--out DIR]  packs all content that changed and prints how much players download; too much is an error, except with --unweighed")]
public static class BuildCommand
{
    /// <summary>The most that a player may ever have to download, in megabytes. Nobody waits longer than that.</summary>
    private const int Limit = 90;

    public static int Run(Options o)
    {
        var output = o["out"] ?? Home.Content;
        return new Builder(Home.Sources, output, o.Out).Run() < 0 || !o.Has("unweighed") && !Weigh(Path.Combine(output, "assets"), output, o.Out) ? 1 : 0;
    }

    private static bool Weigh(string downloads, string output, TextWriter to)
    {
        if (!Directory.Exists(downloads)) return true;
        static double Megabytes(IEnumerable<FileInfo> files) => files.Sum(f => f.Length) / 1e6;
        var all = Megabytes(new DirectoryInfo(downloads).EnumerateFiles("*", SearchOption.AllDirectories));
        var folders = new DirectoryInfo(output).EnumerateDirectories().Where(d => d.Name is not ("assets" or "mw"))
            .Select(d => (d.Name, Size: Megabytes(d.EnumerateFiles("*", SearchOption.AllDirectories)))).OrderByDescending(d => d.Size).ToArray();
        var large = folders.TakeWhile(d => d.Size >= 1).ToArray();
        var others = folders[large.Length..].Sum(d => d.Size);
        to.WriteLine($"{all:0} of {Limit} MB to download: {string.Join(", ", large.Select(d => $"{d.Name} {d.Size:0}"))}, others {others:0}");
        if (all > Limit) to.WriteLine("That is too much: paint less, or let painted pictures be soft (Pack.SoftTexture)");
        return all <= Limit;
    }
}
