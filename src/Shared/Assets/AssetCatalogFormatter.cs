namespace Plinth.AssetBundles;

/// <summary>The catalogue's file before it is scrambled: MessagePack values one after the other, five for each entry.</summary>
public static class AssetCatalogFormatter
{
    public static byte[] Serialize(AssetCatalog catalog)
    {
        var w = new PackedWriter();
        w.Text(catalog.Version);
        w.Int(catalog.Status);
        w.Count(catalog.Count);
        foreach (var info in catalog.Values)
        {
            w.Text(info.Name);
            w.Text(info.Hash);
            w.Int(info.Size);
            w.Int(info.InstallType);
            w.Int(info.LoadingType);
        }

        return w.ToArray();
    }

    /// <summary>Throws <see cref="FormatException"/> or <see cref="ArgumentException"/> when the bytes aren't a sound catalogue.</summary>
    public static AssetCatalog Deserialize(byte[] bytes)
    {
        var r = new PackedReader(bytes);
        r.RefuseNil();
        var catalog = new AssetCatalog { Version = r.Text() ?? "", Status = r.Int() };
        for (var n = r.Count(); n > 0; n--)
        {
            r.RefuseNil();
            var info = new AssetInfo(r.Text()!, r.Text()!, r.Int(), r.Int(), r.Int());
            if (!FileNames.IsPlain(info.Hash)) throw new FormatException($"'{info.Hash}' is no plain file name");
            catalog.Add(info);
        }

        return catalog;
    }

    /// <summary>The bytes as they are stored on the server and on the device.</summary>
    public static byte[] ToFile(AssetCatalog catalog)
    {
        var bytes = Serialize(catalog);
        FileNames.XorEncode(bytes);
        return bytes;
    }

    /// <summary>An unreadable file is an empty catalogue: everything is fetched again.</summary>
    public static AssetCatalog FromFile(byte[] file)
    {
        var bytes = (byte[])file.Clone();
        FileNames.XorDecode(bytes);
        try
        {
            return Deserialize(bytes);
        }
        catch (Exception e) when (e is FormatException or ArgumentException)
        {
            return new();
        }
    }
}
