using System.Runtime.CompilerServices;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Proves in scripts that looking at a fight changes nothing in it, and that it outlives the program.</summary>
internal static class FightMemory
{
    /// <summary>What each script has seen of a fight: a crash in its middle forgets nothing.</summary>
    private static readonly ConditionalWeakTable<ScriptPlayer, SortedDictionary<string, string>> Remembered = [];

    [ScriptWord("fight", "remember|unchanged: 'unchanged' fails when a card, a power or the phase differs from what 'remember' saw")]
    public static IEnumerator Compare(ScriptPlayer p, ScriptLine line)
    {
        var model = World.Find<ModelFight>(hidden: true);
        if (model == null) throw new ScriptFailure("there is no fight");
        var fight = Fingerprint.Of(model.Context);
        if (line.Arg(0) == "remember")
        {
            Remembered.AddOrUpdate(p, fight);
            yield break;
        }

        if (!Remembered.TryGetValue(p, out var before)) throw new ScriptFailure("nothing was remembered");
        var changes = string.Join("; ", Fingerprint.Changes(before, fight));
        if (changes != "") throw new ScriptFailure(changes);
    }
}
