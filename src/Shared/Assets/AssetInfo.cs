namespace Plinth.AssetBundles;

/// <summary>A file of the asset server: what it holds, and the name under which it is stored there and on the device.</summary>
public sealed class AssetInfo
{
    public string Name;
    public string Hash;
    public int Size;
    /// <summary>Released groups are fetched at the start, the others later.</summary>
    public short InstallType;
    public short LoadingType;
    /// <summary>Set by <see cref="AssetCatalog.Diff"/> on an old entry that stays valid; never stored.</summary>
    public bool Mark;

    public AssetInfo() { }

    public AssetInfo(string name, string hash, int size, int installType, int loadingType)
    {
        (Name, Hash, Size, InstallType, LoadingType) = (name, hash, size, (short)installType, (short)loadingType);
    }

    public AssetInfo(AssetInfo info) : this(info.Name, info.Hash, info.Size, info.InstallType, info.LoadingType) { }
}
