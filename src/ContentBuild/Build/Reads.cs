using System.Collections.Concurrent;

namespace Sixfold.ContentBuild;

/// <summary>
/// What a unit looks at while it is built, such as "figure fox" or "file fonts/bold.ttf": when that changes, the unit is built again.
/// <see cref="Art.ArtBook"/> notes its blocks by itself. Code that opens another file, one that the unit doesn't name, gets its path here.
/// </summary>
public static class Reads
{
    private static readonly AsyncLocal<ConcurrentDictionary<string, bool>?> Noted = new();

    /// <summary>What this work looks at, also on other threads that take part in it.</summary>
    public static string[] During(Action work)
    {
        var noted = Noted.Value = [];
        try
        {
            work();
        }
        finally
        {
            Noted.Value = null;
        }

        return [.. noted.Keys.Order(StringComparer.Ordinal)];
    }

    public static void Note(string kind, string name) => Noted.Value?.TryAdd($"{kind} {name}", true);

    /// <summary>The path of a file in content/, for code that is about to read it.</summary>
    public static string PathOf(string content, string file)
    {
        Note("file", file);
        return Path.Combine(content, file);
    }
}
