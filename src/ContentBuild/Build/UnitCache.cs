using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>Something that a unit gave. Its bytes are read when they are packed.</summary>
public sealed record Part(string Unit, string Bundle, string Name, string Kind, Func<ReadOnlyMemory<byte>> Bytes);

/// <summary>
/// What units gave, each under a key made from all that it depends on: sources, and the code that writes its bytes.
/// Several checkouts may share the folder, and what none of them asked for in three days goes: so a change of branch builds little.
/// </summary>
public sealed class UnitCache(string folder, string content)
{
    private static readonly string Code = Path.Combine(Home.Root, "src", "ContentBuild");
    private static readonly TimeSpan Kept = TimeSpan.FromDays(3);

    /// <summary>All kinds give their bytes through these.</summary>
    private static readonly string[] Writers =
    [
        "Build/AtlasSheet.cs", "Build/BlockKind.cs", "Build/FileKind.cs", "Build/Pack.cs",
        "../Engine/Assets/BundleFile.cs", "../Engine/Assets/PictureForms.cs", "../Engine/Assets/PixelForm.cs", "../Engine/Motion/TextBlock.cs",
    ];

    private readonly ConcurrentDictionary<Kind, byte[]> _codes = [];
    /// <summary>Hundreds of units name the same art files and fonts.</summary>
    private readonly ConcurrentDictionary<string, byte[]> _files = [];

    /// <summary>Any thread may call.</summary>
    public string KeyOf(Kind kind, Unit unit)
    {
        var code = _codes.GetOrAdd(kind, k => Sum(k.GetType().Name, k.Code.Concat(Writers).SelectMany(FilesOfCode), CodeOf));
        var name = unit.Name + Convert.ToHexString(code);
        if (!UsesReads(unit)) return Convert.ToHexStringLower(Sum(name, unit.Files.Select(f => Path.Combine(content, f)), File.ReadAllBytes));
        var fixedPart = Convert.ToHexStringLower(Sum(name, unit.Files.Where(f => !IsRead(f)).Select(f => Path.Combine(content, f)), File.ReadAllBytes));
        var list = Path.Combine(folder, fixedPart + ".reads");
        return fixedPart[..16] + (File.Exists(list) ? Output.Digest(File.ReadLines(list).Select(TextOf))[..16] : "0000000000000000");
    }

    private static bool IsRead(string file) => file.EndsWith(".art", StringComparison.Ordinal);
    private static bool UsesReads(Unit unit) => unit.Files.Count(IsRead) > 3;
    private readonly Lazy<Art.ArtBook> _book = new(() => new(content));
    private readonly ConcurrentDictionary<string, string> _texts = [];
    private string TextOf(string read) => _texts.GetOrAdd(read, r => r.Split(' ', 2) is [var kind, var name] ? Output.Digest([r, r == "card *" ? string.Join("\n", Art.CardArt.ReadAll(content)) : name == "*" ? _book.Value.AllOf(kind) : _book.Value.TextOf(kind, name)]) : "");

    /// <summary>Builds a unit, and keeps what it has looked at.</summary>
    public void Build(Kind kind, Unit unit, Pack pack)
    {
        var reads = Art.Reads.Begin();
        kind.Build(content, unit, pack);
        Art.Reads.End();
        if (!UsesReads(unit)) return;
        var code = _codes.GetOrAdd(kind, k => Sum(k.GetType().Name, k.Code.Concat(Writers).SelectMany(FilesOfCode), CodeOf));
        var fixedPart = Convert.ToHexStringLower(Sum(unit.Name + Convert.ToHexString(code), unit.Files.Where(f => !IsRead(f)).Select(f => Path.Combine(content, f)), File.ReadAllBytes));
        Put(Path.Combine(folder, fixedPart + ".reads"), Encoding.UTF8.GetBytes(string.Join('\n', reads.Keys.Order(StringComparer.Ordinal))));
    }

    /// <summary>Whoever asks needs it: it stays for the next days.</summary>
    public bool Has(string key)
    {
        var list = ListOf(key);
        if (!File.Exists(list) || !File.Exists(PathOf(key))) return false;
        if (DateTime.UtcNow - File.GetLastWriteTimeUtc(list) > Kept / 3)
            foreach (var file in new[] { list, PathOf(key) }) File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
        return true;
    }

    /// <summary>Worktrees of one clone share what is drawn. It lies with the clone, and their file .git tells where that is.</summary>
    public static string Shared { get; } = Path.Combine(Clone(), "out", "content-units");

    private static string Clone()
    {
        var link = Path.Combine(Home.Root, ".git");
        if (!File.Exists(link)) return Home.Root;
        // gitdir: CLONE/.git/worktrees/NAME
        var clone = Path.GetFullPath(Path.Combine(Home.Root, File.ReadAllText(link).Replace("gitdir:", "").Trim(), "../../.."));
        return File.Exists(Path.Combine(clone, "Sixfold.slnx")) ? clone : Home.Root;
    }

    /// <summary>The list comes last: without it the unit counts as not built.</summary>
    public void Write(string key, Pack pack)
    {
        Put(PathOf(key), BundleFile.Write(key, [.. pack.Parts.Select(p => new BundleEntry(p.Name, p.Kind, p.Bytes))]));
        Put(ListOf(key), Encoding.UTF8.GetBytes(string.Join('\n', pack.Parts.Select(p => $"{p.Bundle}\t{p.Name}\t{p.Kind}"))));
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

    /// <summary>Two checkouts may draw the same at once.</summary>
    private static void Put(string path, ReadOnlySpan<byte> bytes)
    {
        var own = $"{path}.{Environment.ProcessId}";
        Files.Write(own, bytes);
        File.Move(own, path, true);
    }

    private string PathOf(string key) => Path.Combine(folder, key);
    private string ListOf(string key) => PathOf(key) + ".list";

    private byte[] Sum(string name, IEnumerable<string> files, Func<string, byte[]> read)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        sum.AppendData(Encoding.UTF8.GetBytes(name));
        foreach (var file in files)
        {
            sum.AppendData(Encoding.UTF8.GetBytes($"\n{Path.GetFileName(file)}\n"));
            sum.AppendData(_files.GetOrAdd(file, f => MD5.HashData(read(f))));
        }

        return sum.GetHashAndReset();
    }

    /// <summary>Comments draw nothing.</summary>
    private static byte[] CodeOf(string file) =>
        Encoding.UTF8.GetBytes(string.Join('\n', File.ReadLines(file).Where(l => !l.AsSpan().TrimStart().StartsWith("//"))));

    private static IEnumerable<string> FilesOfCode(string path)
    {
        var full = Path.Combine(Code, path);
        return Directory.Exists(full) ? Directory.EnumerateFiles(full, "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal) : [full];
    }
}
