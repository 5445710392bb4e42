using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Proves in scripts that looking at a fight changes nothing in it.</summary>
internal static class FightMemory
{
    private static SortedDictionary<string, string>? _remembered;

    static FightMemory() => World.Resetting += () => _remembered = null;

    [ScriptWord("fight", "remember|unchanged: 'unchanged' fails when a card, a power or the phase differs from what 'remember' saw")]
    public static IEnumerator Compare(ScriptPlayer p, ScriptLine line)
    {
        var model = World.Find<ModelFight>(hidden: true);
        if (model == null) throw new ScriptFailure("there is no fight");
        var fight = Fingerprint.Of(model.Context);
        if (line.Arg(0) == "remember")
        {
            _remembered = fight;
            yield break;
        }

        if (_remembered == null) throw new ScriptFailure("nothing was remembered");
        var changes = string.Join("; ", Fingerprint.Changes(_remembered, fight));
        if (changes != "") throw new ScriptFailure(changes);
    }
}
