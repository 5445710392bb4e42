using System.Collections;

namespace Sixfold.Engine;

/// <summary>Counts what lives, to find what a round of the game leaves behind.</summary>
internal static class ScriptCounts
{
    [ScriptWord("counts", "fails when there is more or less than at the first counts")]
    public static IEnumerator Counts(ScriptPlayer p, ScriptLine line)
    {
        var round = p.Notes.GetValueOrDefault("round") is int before ? before + 1 : 1;
        p.Notes["round"] = round;
        Assets.Sweep();
        var now = $"objects {World.FindAll<Transform>(true).Count}, textures {TextureMemory.Count}, sounds {Sheets.Count}, bundles {Bundle.Opened.Count}";
        p.Print($"round {round}: {now}");
        if (!p.Notes.TryAdd("counts", now) && (string)p.Notes["counts"] != now) throw new ScriptFailure($"the first round had {p.Notes["counts"]}");
        yield break;
    }
}
