using System.Security.Cryptography;
using System.Text;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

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

    public bool Has(string key) => File.Exists(PathOf(key));

    public void Write(string key, Pack pack) =>
        Files.Write(PathOf(key), BundleFile.Write(key, [.. pack.Parts.Select(p => new BundleEntry($"{p.Bundle}\n{p.Name}", p.Kind, p.Bytes))]));

    public IEnumerable<(string Bundle, BundleEntry Entry)> Read(string key) => BundleFile.Read(File.ReadAllBytes(PathOf(key)), out _).Select(e =>
    {
        var names = e.Name.Split('\n');
        return (names[0], e with { Name = names[1] });
    });

    /// <summary>Forgets what no source asks for any more.</summary>
    public void Keep(IReadOnlySet<string> keys)
    {
        foreach (var file in Directory.EnumerateFiles(folder).Where(f => !keys.Contains(Path.GetFileName(f)))) File.Delete(file);
    }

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

    private string PathOf(string key) => Path.Combine(folder, key);

    private static IEnumerable<string> FilesOfCode(string path)
    {
        var full = Path.Combine(Code, path);
        return Directory.Exists(full) ? Directory.EnumerateFiles(full, "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal) : [full];
    }
}
