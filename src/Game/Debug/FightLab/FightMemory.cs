using System.Runtime.CompilerServices;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Lets scripts prove that looking at a fight changes nothing in it, and that the fight survives the end of the program.</summary>
internal static class FightMemory
{
    /// <summary>What each script remembers of a fight, also across a crash of the game.</summary>
    private static readonly ConditionalWeakTable<ScriptPlayer, SortedDictionary<string, string>> Remembered = [];

    [ScriptWord("fight", "remember|unchanged: 'unchanged' fails if a card, a power or the phase differs from what 'remember' saw")]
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
