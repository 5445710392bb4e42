namespace Sixfold.Engine;

/// <summary>Bundle names, their dependencies and hashes.</summary>
public sealed class Manifest : Asset
{
    private readonly Dictionary<string, (string[] Direct, UInt128 Hash)> _bundles = [];

    public IReadOnlyList<string> Names => [.. _bundles.Keys];
    public bool Contains(string bundle) => _bundles.ContainsKey(bundle);
    public string[] Direct(string bundle) => _bundles.GetValueOrDefault(bundle).Direct ?? [];
    public UInt128 HashOf(string bundle) => _bundles.GetValueOrDefault(bundle).Hash;

    /// <summary>Everything that must be open before this bundle, the nearest first.</summary>
    public string[] Full(string bundle)
    {
        var found = new List<string>(Direct(bundle));
        for (var i = 0; i < found.Count; i++) found.AddRange(Direct(found[i]).Where(d => d != bundle && !found.Contains(d)));
        return [.. found];
    }

    /// <summary>
    /// A circular dependency, "a -> b -> a"; null if there is none. Such bundles would wait for each other for ever.
    /// </summary>
    public static string? CircleIn(IEnumerable<string> bundles, Func<string, IEnumerable<string>> needs)
    {
        var free = new HashSet<string>();
        return bundles.Select(bundle => Follow([bundle])).FirstOrDefault(circle => circle != null);

        string? Follow(string[] way)
        {
            foreach (var next in needs(way[^1]).Where(next => !free.Contains(next)))
                if ((way.Contains(next) ? string.Join(" -> ", way.Append(next)) : Follow([.. way, next])) is { } circle) return circle;
            free.Add(way[^1]);
            return null;
        }
    }

    public static byte[] Write(IReadOnlyCollection<(string Name, string[] Direct, UInt128 Hash)> bundles)
    {
        var stream = new MemoryStream();
        var w = new BinaryWriter(stream);
        w.Write(bundles.Count);
        foreach (var (name, direct, hash) in bundles)
        {
            w.Write(name);
            w.Write((ulong)(hash >> 64));
            w.Write((ulong)hash);
            w.Write(direct.Length);
            foreach (var d in direct) w.Write(d);
        }

        return stream.ToArray();
    }

    internal static Manifest Read(string name, Stream stream)
    {
        var r = new BinaryReader(stream);
        var manifest = new Manifest { Name = name };
        for (var n = r.ReadCount(21); n > 0; n--)
        {
            var bundle = r.ReadString();
            var hash = new UInt128(r.ReadUInt64(), r.ReadUInt64());
            var direct = new string[r.ReadCount(1)];
            for (var i = 0; i < direct.Length; i++) direct[i] = r.ReadString();
            manifest._bundles[bundle] = (direct, hash);
        }

        return manifest;
    }
}
