using System.Collections.Concurrent;
using System.Text;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>Something that a unit produced. Its bytes are read when they are packed.</summary>
public sealed record Part(string Unit, string Bundle, string Name, string Kind, Func<ReadOnlyMemory<byte>> Bytes);

/// <summary>
/// What units produced, each under a key made from everything that it depends on: the code that writes its bytes, the files that it names, and what
/// it has looked at. The last is known only after a build, so a list beside the results keeps every combination that has occurred.
/// Several checkouts may share the folder, and what none of them has asked for in three days is deleted: so switching branches builds little.
/// </summary>
public sealed class UnitCache(string folder, string content)
{
    private static readonly string Code = Path.Combine(Home.Root, "src", "ContentBuild");
    private static readonly TimeSpan Kept = TimeSpan.FromDays(3);

    /// <summary>The code that writes the bytes of all kinds.</summary>
    private static readonly string[] Writers =
    [
        "Build/AtlasSheet.cs", "Build/BlockKind.cs", "Build/FileKind.cs", "Build/Pack.cs",
        "../Engine/Assets/BundleFile.cs", "../Engine/Assets/PictureForms.cs", "../Engine/Assets/PixelForm.cs", "../Engine/Motion/TextBlock.cs",
    ];

    /// <summary>Digests of the kinds' code, which doesn't change while the program runs.</summary>
    private static readonly ConcurrentDictionary<Kind, string> Codes = [];

    /// <summary>Digests of files: hundreds of units name the same ones.</summary>
    private readonly ConcurrentDictionary<string, string> _files = [];
    private readonly ConcurrentDictionary<string, string> _reads = [];
    private readonly Lazy<Art.ArtBook> _book = new(() => new(content));

    /// <summary>The key of what was built from the present sources; null: nothing was. Thread-safe.</summary>
    public string? Find(Kind kind, Unit unit)
    {
        var named = NamedBy(kind, unit);
        var ways = WaysOf(named);
        var key = (File.Exists(ways) ? File.ReadAllLines(ways) : [""]).Select(reads => KeyOf(named, reads)).FirstOrDefault(Has);
        if (key != null) Keep(ways, PathOf(key), ListOf(key));
        return key;
    }

    /// <summary>Builds a unit and returns its key. Thread-safe.</summary>
    public string Build(Kind kind, Unit unit)
    {
        var pack = new Pack();
        var reads = string.Join('\t', Reads.During(() => kind.Build(content, unit, pack)));
        var named = NamedBy(kind, unit);
        var key = KeyOf(named, reads);
        Write(key, pack);
        if (reads == "") return key;
        var ways = WaysOf(named);
        string[] others = File.Exists(ways) ? File.ReadAllLines(ways) : [];
        Put(ways, string.Join('\n', others.Prepend(reads).Distinct()));
        return key;
    }

    private string NamedBy(Kind kind, Unit unit)
    {
        var code = Codes.GetOrAdd(kind, k => Output.Digest(k.Code.Concat(Writers).SelectMany(FilesOfCode)
            .Select(file => Path.GetFileName(file) + Output.Digest(CodeOf(file)))
            .Prepend(k.GetType().Name)));
        return Output.Digest([unit.Name, code, .. unit.Files.Select(file => file + DigestOf(file))]);
    }

    private string KeyOf(string named, string reads) =>
        reads == "" ? named : Output.Digest([named, .. reads.Split('\t').Select(read => _reads.GetOrAdd(read, StateOf))]);

    /// <summary>A digest of what a unit would find now if it looked there again.</summary>
    private string StateOf(string read)
    {
        var (kind, name) = (read.Split(' ')[0], read[(read.IndexOf(' ') + 1)..]);
        return Output.Digest([read, kind == "file" ? DigestOf(name) : _book.Value.TextOf(kind, name)]);
    }

    private string DigestOf(string file) =>
        _files.GetOrAdd(file, f => Path.Combine(content, f) is var path && File.Exists(path) ? Output.Digest(File.ReadAllBytes(path)) : "");

    private bool Has(string key) => File.Exists(ListOf(key)) && File.Exists(PathOf(key));

    /// <summary>Files that are asked for stay for the next few days.</summary>
    private static void Keep(params string[] files)
    {
        foreach (var file in files.Where(f => File.Exists(f) && DateTime.UtcNow - File.GetLastWriteTimeUtc(f) > Kept / 3))
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
    }

    /// <summary>All worktrees of a clone share this folder. It is in the clone itself, which a worktree's .git file points to.</summary>
    public static string Shared { get; } = Path.Combine(Clone(), "out", "content-units");

    private static string Clone()
    {
        var link = Path.Combine(Home.Root, ".git");
        if (!File.Exists(link)) return Home.Root;
        // gitdir: CLONE/.git/worktrees/NAME
        var clone = Path.GetFullPath(Path.Combine(Home.Root, File.ReadAllText(link).Replace("gitdir:", "").Trim(), "../../.."));
        return File.Exists(Path.Combine(clone, "Sixfold.slnx")) ? clone : Home.Root;
    }

    /// <summary>The list is written last: without it the unit counts as not built.</summary>
    private void Write(string key, Pack pack)
    {
        Put(PathOf(key), BundleFile.Write(key, [.. pack.Parts.Select(p => new BundleEntry(p.Name, p.Kind, p.Bytes))]));
        Put(ListOf(key), string.Join('\n', pack.Parts.Select(p => $"{p.Bundle}\t{p.Name}\t{p.Kind}")));
    }

    public IEnumerable<Part> Read(string key)
    {
        var entries = new Lazy<BundleEntry[]>(() => BundleFile.Read(File.ReadAllBytes(PathOf(key)), out _));
        return File.ReadAllLines(ListOf(key)).Select(l => l.Split('\t')).Select((w, i) => new Part(key, w[0], w[1], w[2], () => entries.Value[i].Bytes));
    }

    public void ForgetOld()
    {
        foreach (var file in Directory.EnumerateFiles(folder).Where(f => DateTime.UtcNow - File.GetLastWriteTimeUtc(f) > Kept)) File.Delete(file);
    }

    private static void Put(string path, string text) => Put(path, Encoding.UTF8.GetBytes(text));

    /// <summary>Written to a file of its own first: two checkouts may draw the same at once.</summary>
    private static void Put(string path, ReadOnlySpan<byte> bytes)
    {
        var own = $"{path}.{Environment.ProcessId}";
        Files.Write(own, bytes);
        File.Move(own, path, true);
    }

    private string PathOf(string key) => Path.Combine(folder, key);
    private string ListOf(string key) => PathOf(key) + ".list";
    private string WaysOf(string named) => PathOf(named) + ".reads";

    /// <summary>Comments draw nothing.</summary>
    private static IEnumerable<string> CodeOf(string file) => File.ReadLines(file).Where(l => !l.AsSpan().TrimStart().StartsWith("//"));

    private static IEnumerable<string> FilesOfCode(string path)
    {
        var full = Path.Combine(Code, path);
        return Directory.Exists(full) ? Directory.EnumerateFiles(full, "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal) : [full];
    }
}
