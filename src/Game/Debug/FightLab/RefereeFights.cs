using System.Diagnostics;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Fights without scene and tactics, at random.</summary>
internal static class RefereeFights
{
    /// <summary>Writes the fight's line. False when something in it came out differently than it must.</summary>
    public static bool Play(Options o, uint seed, AbilityCoverage coverage)
    {
        SettingData Settings() => LabDecks.Take(LabFight.Settings(seed), o["decks"]);
        LabFight Begin() => new(LabFight.Begin(seed), Settings());

        var line = o.Has("resume") ? new ResumedFights(Begin).Play(o.Out)
            : o.Has("two") ? new TwoClients(LabFight.Begin(seed), Settings).Play(o.Out)
            : PlayOne(Begin, coverage);
        line.Insert(0, "seed", seed);
        o.Out.WriteLine(Json.Write(line));
        return !line.TryGetValue("same", out var same) || Equals(same, line.GetValueOrDefault("saves") ?? line["turns"]);
    }

    private static JsonMap PlayOne(Func<LabFight> begin, AbilityCoverage coverage)
    {
        var watch = Stopwatch.StartNew();
        var lab = begin();
        // Nobody watches.
        lab.Fight.SetAutoMode(true);
        lab.Fight.SetAutoSpeed(FightDefines.AutoMultiplierHigh);
        var referee = new Referee(lab);
        var abilities = coverage.Watch(lab, referee);
        referee.Start();
        referee.Play();
        var fight = lab.Fight;
        return new()
        {
            ["winner"] = fight.IsWinner ? 1 : fight.IsLoser ? 2 : 0,
            ["reason"] = LabFight.EndOf(fight),
            ["turns"] = fight.TurnCount,
            ["abilities"] = abilities(),
            ["ticks"] = Clock.Frame,
            ["ms"] = watch.ElapsedMilliseconds,
            ["fingerprint"] = Fingerprint.Hash(fight),
        };
    }
}
