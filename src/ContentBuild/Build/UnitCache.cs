using System.Security.Cryptography;
using System.Text;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>Something that a unit gave. Its bytes are read when they are packed.</summary>
public sealed record Part(string Unit, string Bundle, string Name, string Kind, Func<ReadOnlyMemory<byte>> Bytes);

/// <summary>What units gave, each under a key made from all that it depends on: sources, and the code that reads them.</summary>
public sealed class UnitCache(string folder, string content)
{
    private static readonly string Code = Path.Combine(Home.Root, "src", "ContentBuild");

    private readonly Dictionary<Kind, byte[]> _codes = [];

    public string KeyOf(Kind kind, Unit unit)
    {
        if (!_codes.TryGetValue(kind, out var code)) _codes[kind] = code = Sum(kind.GetType().Name, kind.Code.Append("Build").Append("../Engine/Assets").SelectMany(FilesOfCode));
        return Convert.ToHexStringLower(Sum(unit.Name + Convert.ToHexString(code), unit.Files.Select(f => Path.Combine(content, f))));
    }

    public bool Has(string key) => File.Exists(ListOf(key));

    /// <summary>The list comes last: without it the unit counts as not built.</summary>
    public void Write(string key, Pack pack)
    {
        Files.Write(PathOf(key), BundleFile.Write(key, [.. pack.Parts.Select(p => new BundleEntry(p.Name, p.Kind, p.Bytes))]));
        Files.Write(ListOf(key), Encoding.UTF8.GetBytes(string.Join('\n', pack.Parts.Select(p => $"{p.Bundle}\t{p.Name}\t{p.Kind}"))));
    }

    public IEnumerable<Part> Read(string key)
    {
        var entries = new Lazy<BundleEntry[]>(() => BundleFile.Read(File.ReadAllBytes(PathOf(key)), out _));
        return File.ReadAllLines(ListOf(key)).Select(l => l.Split('\t')).Select((w, i) => new Part(key, w[0], w[1], w[2], () => entries.Value[i].Bytes));
    }

    /// <summary>Forgets what no source asks for any more.</summary>
    public void Keep(IReadOnlySet<string> keys)
    {
        foreach (var file in Directory.EnumerateFiles(folder).Where(f => !keys.Contains(Path.GetFileNameWithoutExtension(f)))) File.Delete(file);
    }

    private string PathOf(string key) => Path.Combine(folder, key);
    private string ListOf(string key) => PathOf(key) + ".list";

    private static byte[] Sum(string name, IEnumerable<string> files)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        sum.AppendData(Encoding.UTF8.GetBytes(name));
        foreach (var file in files)
        {
            sum.AppendData(Encoding.UTF8.GetBytes($"\n{Path.GetFileName(file)}\n"));
            sum.AppendData(MD5.HashData(File.ReadAllBytes(file)));
        }

        return sum.GetHashAndReset();
    }

    private static IEnumerable<string> FilesOfCode(string path)
    {
        var full = Path.Combine(Code, path);
        return Directory.Exists(full) ? Directory.EnumerateFiles(full, "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal) : [full];
    }
}
