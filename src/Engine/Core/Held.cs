using System.Collections;

namespace Sixfold.Engine;

/// <summary>What the program holds in memory.</summary>
public static class Held
{
    private const double Million = 1e6;

    /// <summary>One line for whoever plays with --debug.</summary>
    public static string Report()
    {
        Assets.Sweep();
        return $"the game holds {GC.GetTotalMemory(true) / Million:0} MB: {TextureMemory.Count} pictures with {TextureMemory.Bytes / Million:0}, open bundles with {Assets.Bytes / Million:0}";
    }

    [ScriptWord("memory", ": prints what the program takes at this moment, with what waits to be collected")]
    private static IEnumerator Memory(ScriptPlayer p, ScriptLine line)
    {
        p.Print($"memory: own heap {GC.GetGCMemoryInfo().TotalCommittedBytes / Million:0} MB, textures {Loop.Host.Graphics.Bytes / Million:0} MB, all {Environment.WorkingSet / Million:0} MB");
        yield break;
    }
}
