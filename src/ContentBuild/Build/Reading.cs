namespace Sixfold.ContentBuild;

/// <summary>Something read from content/, shared by all callers until a file there changes.</summary>
/// <param name="read">Gets the path of content/. Never runs twice at the same time.</param>
/// <param name="folders">The folders that it reads, such as "art"; none: all of them.</param>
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
