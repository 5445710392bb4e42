using System.Collections;

namespace Sixfold.Engine;

/// <summary>Counts what lives, to find what a round of the game leaves behind.</summary>
internal static class ScriptCounts
{
    [ScriptWord("counts", ": prints how much is alive; fails if it is more or less than at the first counts")]
    public static IEnumerator Counts(ScriptPlayer p, ScriptLine line)
    {
        var round = p.Notes.GetValueOrDefault("round") is int last ? last + 1 : 1;
        p.Notes["round"] = round;
        Assets.Sweep();
        var now = $"objects {World.FindAll<Transform>(true).Count}, textures {TextureMemory.Count}, sounds {Sheets.Count}, bundles {Bundle.Opened.Count}";
        p.Print($"round {round}: {now}");
        var bundles = Bundle.Opened.Select(bundle => bundle.Name).Order().ToArray();
        var before = p.Notes.GetValueOrDefault("bundles") as string[] ?? bundles;
        p.Notes["bundles"] = before;
        if (!p.Notes.TryAdd("counts", now) && (string)p.Notes["counts"] != now)
            throw new ScriptFailure(
                $"the first round had {p.Notes["counts"]}{Names(", new: ", bundles.Except(before))}{Names(", gone: ", before.Except(bundles))}");
        yield break;
    }

    private static string Names(string what, IEnumerable<string> bundles) => string.Join(", ", bundles) is { Length: > 0 } names ? what + names : "";
}
