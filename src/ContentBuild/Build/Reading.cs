namespace Sixfold.ContentBuild;

/// <summary>What somebody has read out of content/, once for all who ask while no file changes there.</summary>
/// <param name="read">From the path of content/. Readings don't go side by side.</param>
/// <param name="folders">Where it looks: "art"; without any, everywhere.</param>
public sealed class Reading<T>(Func<string, T> read, params string[] folders) where T : class
{
    private readonly Lock _lock = new();
    private (string State, T Read)? _latest;

    public T Of(string content)
    {
        lock (_lock)
        {
            var state = StateOf(content);
            if (_latest?.State != state) _latest = (state, read(content));
            return _latest.Value.Read;
        }
    }

    private string StateOf(string content)
    {
        var places = (folders.Length == 0 ? [""] : folders).Select(folder => new DirectoryInfo(Path.Combine(content, folder)));
        var files = places.Where(place => place.Exists).SelectMany(place => place.EnumerateFiles("*", SearchOption.AllDirectories));
        return Output.Digest(files.Select(f => $"{f.FullName} {f.Length} {f.LastWriteTimeUtc.Ticks}").Order(StringComparer.Ordinal));
    }
}
