using System.Collections.Concurrent;

namespace Sixfold.ContentBuild;

/// <summary>
/// What a unit looks at while it is built, such as "figure fox" or "file fonts/bold.ttf": only a change there builds it again.
/// <see cref="Art.ArtBook"/> notes its blocks by itself. Whoever opens another file that the unit doesn't name asks for its path here.
/// </summary>
public static class Reads
{
    private static readonly AsyncLocal<ConcurrentDictionary<string, bool>?> Noted = new();

    /// <summary>What some work looks at, also in threads that share it.</summary>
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

    /// <summary>Where a file of content/ lies, for somebody who reads it now.</summary>
    public static string PathOf(string content, string file)
    {
        Note("file", file);
        return Path.Combine(content, file);
    }
}
