using System.Collections;

namespace Sixfold.Engine;

/// <summary>What the program holds in memory.</summary>
public static class Held
{
    private const double Million = 1e6;

    /// <summary>One line for players who use --debug.</summary>
    public static string Report()
    {
        Assets.Sweep();
        return $"the game holds {GC.GetTotalMemory(true) / Million:0} MB: "
            + $"{TextureMemory.Count} pictures with {TextureMemory.Bytes / Million:0}, open bundles with {Assets.Bytes / Million:0}";
    }

    [ScriptWord("memory", ": prints the memory the program uses right now, including what waits to be collected")]
    private static IEnumerator Memory(ScriptPlayer p, ScriptLine line)
    {
        var (heap, textures) = (GC.GetGCMemoryInfo().TotalCommittedBytes, Loop.Host.Graphics.Bytes);
        p.Print($"memory: own heap {heap / Million:0} MB, textures {textures / Million:0} MB, all {Environment.WorkingSet / Million:0} MB");
        yield break;
    }
}
