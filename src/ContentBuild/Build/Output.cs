using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>A built file: its digest, and what it was made from.</summary>
public sealed record Built(string Path, long Length, string Hash, string From);

/// <summary>The folder of built content. Files made from the same as last time aren't made again; those that are no longer asked for are deleted.</summary>
public sealed class Output
{
    private readonly string _folder, _list, _state = "";
    private readonly Dictionary<string, Built> _last = [];
    private readonly ConcurrentDictionary<string, Built> _files = [];
    private int _written;

    public Output(string folder)
    {
        (_folder, _list) = (folder, Path.Combine(folder, "built"));
        if (!File.Exists(_list)) return;
        var lines = File.ReadAllLines(_list);
        // A power cut may have left the list empty: then everything is packed again.
        _state = lines.FirstOrDefault("");
        foreach (var w in lines.Skip(1).Select(l => l.Split('\t')).Where(w => w.Length == 4)) _last[w[0]] = new(w[0], long.Parse(w[1]), w[2], w[3]);
    }

    public int Count => _files.Count;
    public int Written => _written;

    public static string Digest(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));
    public static string Digest(IEnumerable<string> lines) => Digest(Encoding.UTF8.GetBytes(string.Join('\n', lines)));

    /// <summary>Whether all files exist and were made from this.</summary>
    public bool IsFrom(string state) => _state == state && _last.Values.All(IsThere);

    /// <summary>Thread-safe.</summary>
    public Built Write(string path, string from, Func<byte[]> make)
    {
        var last = _last.GetValueOrDefault(path);
        if (last != null && !IsThere(last)) last = null;
        if (last?.From == from) return _files[path] = last;
        var bytes = make();
        var built = new Built(path, bytes.Length, Digest(bytes), from);
        if (last?.Hash != built.Hash)
        {
            Files.Write(Path.Combine(_folder, path), bytes);
            Interlocked.Increment(ref _written);
        }

        return _files[path] = built;
    }

    /// <summary>The same file again, under another name.</summary>
    public void Copy(Built file, string path) => Write(path, file.Hash, () => File.ReadAllBytes(Path.Combine(_folder, file.Path)));

    public void Finish(string state)
    {
        foreach (var file in Directory.EnumerateFiles(_folder, "*", SearchOption.AllDirectories))
            if (file != _list && !_files.ContainsKey(Path.GetRelativePath(_folder, file).Replace('\\', '/'))) File.Delete(file);
        foreach (var folder in Directory.GetDirectories(_folder, "*", SearchOption.AllDirectories).OrderByDescending(d => d.Length))
            if (!Directory.EnumerateFileSystemEntries(folder).Any()) Directory.Delete(folder);
        var lines = _files.Values.OrderBy(f => f.Path, StringComparer.Ordinal).Select(f => $"{f.Path}\t{f.Length}\t{f.Hash}\t{f.From}");
        Files.Write(_list, Encoding.UTF8.GetBytes(string.Join('\n', lines.Prepend(state))));
    }

    private bool IsThere(Built file) => new FileInfo(Path.Combine(_folder, file.Path)) is { Exists: true } f && f.Length == file.Length;
}
