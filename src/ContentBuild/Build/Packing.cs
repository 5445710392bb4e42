using System.Security.Cryptography;
using System.Text;
using Plinth.AssetBundles;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild;

/// <summary>From the units' parts to the files of out/content: bundles, plain files, and the folder that an asset server serves.</summary>
public static class Packing
{
    /// <summary>The game's one platform; also the name of the bundle that holds the manifest.</summary>
    private const string Platform = "android";
    private const string Downloads = "assets/" + Platform + "/";

    public static IEnumerable<(string Name, byte[] Bytes)> Files(IReadOnlyList<(string Bundle, BundleEntry Entry)> parts)
    {
        var twice = parts.Where(p => p.Entry.Kind != "uses").GroupBy(p => (p.Bundle, p.Entry.Name, p.Entry.Kind)).FirstOrDefault(g => g.Count() > 1);
        if (twice != null) throw new InvalidDataException($"{twice.Key.Bundle}: two sources make a {twice.Key.Kind} '{twice.Key.Name}'");
        var files = new List<(string Name, byte[] Bytes)>();
        var catalog = new AssetCatalog { Status = AssetCatalog.Complete };
        var manifest = new List<(string, string[], UInt128)>();
        foreach (var (name, needs, bytes) in Bundles(parts))
        {
            files.Add((name + ".bundle", bytes));
            if (name == Pack.Boot) continue;
            files.Add(Listed(catalog, name, bytes));
            manifest.Add((name, needs, UInt128.Parse(catalog[name]!.Hash, System.Globalization.NumberStyles.HexNumber)));
        }

        files.Add(Listed(catalog, Platform, BundleFile.Write(Platform, [new("AssetBundleManifest", "manifest", Manifest.Write(manifest))])));
        foreach (var (_, file) in parts.Where(p => p.Entry.Kind == "file").OrderBy(p => p.Entry.Name, StringComparer.Ordinal))
        {
            files.Add((file.Name, file.Bytes.ToArray()));
            if (!file.Name.StartsWith("mw/")) files.Add(Listed(catalog, file.Name, files[^1].Bytes));
        }

        var version = Digest(Encoding.UTF8.GetBytes(string.Join('\n', catalog.Values.Select(i => $"{i.Name} {i.Hash}"))));
        files.Add((Downloads + FileNames.OfCatalog(version), AssetCatalogFormatter.ToFile(catalog)));
        files.Add(("version", Encoding.UTF8.GetBytes(version)));
        return files;
    }

    private static IEnumerable<(string Name, string[] Needs, byte[] Bytes)> Bundles(IReadOnlyList<(string Bundle, BundleEntry Entry)> parts)
    {
        var homes = parts.Where(p => p.Entry.Kind is not ("uses" or "file" or Bundle.Scene)).ToLookup(p => p.Entry.Name, p => p.Bundle, StringComparer.OrdinalIgnoreCase);
        var needs = parts.Where(p => p.Entry.Kind == "uses" && !homes[p.Entry.Name].Any(b => b == p.Bundle || b == Pack.Boot))
            .ToLookup(p => p.Bundle, p => homes[p.Entry.Name].Order(StringComparer.Ordinal).FirstOrDefault());
        var direct = parts.Select(p => p.Bundle).Distinct().ToDictionary(b => b, b => needs[b].OfType<string>().Distinct().Order(StringComparer.Ordinal).ToArray());
        foreach (var name in direct.Keys) RefuseCircle(direct, [name]);
        return parts.Where(p => p.Entry.Kind is not ("uses" or "file")).GroupBy(p => p.Bundle).OrderBy(g => g.Key, StringComparer.Ordinal)
            .Select(g => (g.Key, direct[g.Key], BundleFile.Write(g.Key, [.. g.Select(p => p.Entry).OrderBy(e => e.Name, StringComparer.Ordinal).ThenBy(e => e.Kind, StringComparer.Ordinal)])));
    }

    private static void RefuseCircle(Dictionary<string, string[]> direct, string[] path)
    {
        foreach (var next in direct[path[^1]])
        {
            if (path.Contains(next)) throw new InvalidDataException($"bundles need each other: {string.Join(" -> ", path.Append(next))}");
            RefuseCircle(direct, [.. path, next]);
        }
    }

    private static (string, byte[]) Listed(AssetCatalog catalog, string name, byte[] bytes)
    {
        var hash = Digest(bytes);
        catalog.Add(new(name, hash, bytes.Length, 0, 0));
        return (Downloads + hash, bytes);
    }

    private static string Digest(byte[] bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));
}
