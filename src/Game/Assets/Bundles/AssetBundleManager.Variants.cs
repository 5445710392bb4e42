namespace Plinth.AssetBundles;

/// <summary>Bundles of the same content in several forms: name.form.</summary>
public sealed partial class AssetBundleManager
{
    /// <summary>The wanted forms, the best first. Without any, names stay as they are.</summary>
    public static string[] Variants { get; set; } = [];
    public static bool VariantsEnabled => Variants.Length > 0;

    /// <summary>The bundle with this base name in the best wanted form, or else in the first form that there is.</summary>
    private static string RemapVariantName(string assetBundleName)
    {
        if (!VariantsEnabled) return assetBundleName;
        var wanted = assetBundleName.Split('.')[0];
        return GetAllAssetBundleNames().Select(name => (Name: name, Parts: name.Split('.'))).Where(b => b.Parts.Length > 1 && b.Parts[0] == wanted)
            .OrderBy(b => Array.IndexOf(Variants, b.Parts[1]) is >= 0 and var rank ? rank : int.MaxValue).FirstOrDefault().Name ?? assetBundleName;
    }
}
