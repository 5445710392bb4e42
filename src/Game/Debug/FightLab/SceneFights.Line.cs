using System.Diagnostics;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

public sealed partial class SceneFights
{
    /// <summary>Plays a fight and sums it up. When it is repeated, only "ms" differs.</summary>
    public JsonMap Line(SettingData settings, uint seed)
    {
        var watch = Stopwatch.StartNew();
        var fight = Play(settings, seed);
        return new()
        {
            ["seed"] = seed,
            ["winner"] = fight.IsWinner ? 1 : fight.IsLoser ? 2 : 0,
            ["reason"] = LabFight.EndOf(fight),
            ["turns"] = fight.TurnCount,
            ["ticks"] = Ticks,
            ["frames"] = Frames,
            ["abilities"] = Abilities,
            ["ms"] = watch.ElapsedMilliseconds,
            ["fingerprint"] = Fingerprint.Hash(fight),
        };
    }
}
