namespace Sixfold.Engine;

/// <summary>What the program itself holds in memory, without the graphics driver.</summary>
public static class Held
{
    private const double Million = 1e6;

    /// <summary>One line for whoever plays with --debug.</summary>
    public static string Report()
    {
        Assets.Sweep();
        return $"the game holds {GC.GetTotalMemory(true) / Million:0} MB: {TextureMemory.Count} pictures with {TextureMemory.Bytes / Million:0}, open bundles with {Assets.Bytes / Million:0}";
    }
}
