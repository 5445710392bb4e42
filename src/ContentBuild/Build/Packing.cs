using System.Globalization;
using System.Text;
using Plinth.AssetBundles;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild;

/// <summary>From the units' parts to the files of out/content: bundles, plain files, and the folder that an asset server serves.</summary>
public sealed class Packing(Output output)
{
    /// <summary>The game's one platform; also the name of the bundle that holds the manifest.</summary>
    private const string Platform = "android";
    public const string Downloads = "assets/" + Platform + "/";

    /// <summary>Sounds that come with the program, and films that a screen fetches by itself.</summary>
    private static readonly string[] Unlisted = ["mw/", "movies/", Downloads];

    private readonly AssetCatalog _catalog = new() { Status = AssetCatalog.Complete };

    public void Write(IReadOnlyList<Part> all)
    {
        var parts = all.Where(p => p.Kind != "uses").ToArray();
        var twice = parts.GroupBy(p => (p.Bundle, p.Name, p.Kind)).FirstOrDefault(g => g.Count() > 1);
        if (twice != null) throw new InvalidDataException($"{twice.Key.Bundle}: two sources make a {twice.Key.Kind} '{twice.Key.Name}'");
        var needs = Needs.Of(all);
        var bundles = parts.Where(p => p.Kind != "file").GroupBy(p => p.Bundle).OrderBy(g => g.Key, StringComparer.Ordinal)
            .AsParallel().AsOrdered().Select(g => (Name: g.Key, File: Bundle(g.Key, g))).ToArray();
        foreach (var (name, file) in bundles.Where(b => b.Name != Pack.Boot)) List(name, file);
        var manifest = Manifest.Write([.. _catalog.Values.Select(i => (i.Name, needs[i.Name], UInt128.Parse(i.Hash, NumberStyles.HexNumber)))]);
        List(Platform, output.Write(
            Platform + ".bundle", Output.Digest(manifest), () => BundleFile.Write(Platform, [new("AssetBundleManifest", "manifest", manifest)])));
        foreach (var part in parts.Where(p => p.Kind == "file").OrderBy(p => p.Name, StringComparer.Ordinal))
        {
            var file = output.Write(part.Name, part.Unit, () => part.Bytes().ToArray());
            if (!Array.Exists(Unlisted, folder => part.Name.StartsWith(folder, StringComparison.Ordinal))) List(part.Name, file);
        }

        var version = Output.Digest(_catalog.Values.Select(i => $"{i.Name} {i.Hash}"));
        output.Write(Downloads + FileNames.OfCatalog(version), version, () => AssetCatalogFormatter.ToFile(_catalog));
        output.Write("version", version, () => Encoding.UTF8.GetBytes(version));
    }

    private Built Bundle(string name, IEnumerable<Part> parts)
    {
        var sorted = parts.OrderBy(p => p.Name, StringComparer.Ordinal).ThenBy(p => p.Kind, StringComparer.Ordinal).ToArray();
        return output.Write(name + ".bundle", Output.Digest(sorted.Select(p => $"{p.Unit} {p.Name} {p.Kind}")),
            () => BundleFile.Write(name, [.. sorted.Select(p => new BundleEntry(p.Name, p.Kind, p.Bytes()))]));
    }

    private void List(string name, Built file)
    {
        output.Copy(file, Downloads + file.Hash);
        _catalog.Add(new(name, file.Hash, (int)file.Length, 0, 0));
    }
}
