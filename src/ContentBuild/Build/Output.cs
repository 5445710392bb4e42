using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>The folder of built content. Files that didn't change keep their time, those that nobody wrote again go.</summary>
public sealed class Output(string folder)
{
    private readonly SortedDictionary<string, long> _files = new(StringComparer.Ordinal);

    private string List => Path.Combine(folder, "built");
    public int Count => _files.Count;
    public int Written { get; private set; }

    /// <summary>All files are there and were made from the same.</summary>
    public bool IsFrom(string state)
    {
        if (!File.Exists(List)) return false;
        var parts = File.ReadAllText(List).Split("\n\n");
        return parts[0] == state && parts[1].Split('\n', StringSplitOptions.RemoveEmptyEntries).All(line =>
        {
            var words = line.Split('\t');
            var file = new FileInfo(Path.Combine(folder, words[0]));
            return file.Exists && file.Length.ToString() == words[1];
        });
    }

    public void Write(string path, byte[] bytes)
    {
        _files[path] = bytes.Length;
        var full = Path.Combine(folder, path);
        if (File.Exists(full) && File.ReadAllBytes(full).AsSpan().SequenceEqual(bytes)) return;
        Files.Write(full, bytes);
        Written++;
    }

    public void Finish(string state)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            if (!_files.ContainsKey(Path.GetRelativePath(folder, file).Replace('\\', '/'))) File.Delete(file);
        Files.Write(List, System.Text.Encoding.UTF8.GetBytes(state + "\n\n" + string.Join('\n', _files.Select(f => $"{f.Key}\t{f.Value}"))));
    }
}
