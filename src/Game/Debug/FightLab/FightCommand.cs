using System.Diagnostics;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

[Command("fight", "--referee [--seed N] [--count N] [--decks A,B]: plays whole fights, a line each; --resume goes on from every save of one, --two plays it on two clients over a bad line")]
public static class FightCommand
{
    public static int Run(Options o)
    {
        if (!o.Has("referee"))
        {
            o.Out.WriteLine("Only the lab's referee plays fights as yet: ./dev fight --referee");
            return 2;
        }

        try
        {
            var (first, count) = ((uint)o.Int("seed", 1), (uint)o.Int("count", 1));
            var good = true;
            for (var seed = first; seed < first + count; seed++) good &= Play(o, seed);
            return good ? 0 : 1;
        }
        catch (FormatException e)
        {
            o.Out.WriteLine(e.Message);
            return 2;
        }
    }

    /// <summary>Writes the fight's line. False when something in it came out otherwise than it must.</summary>
    private static bool Play(Options o, uint seed)
    {
        var decks = o["decks"]?.Split(',').Select(word => long.TryParse(word, out var id) ? id : 0).Append(0).ToArray();
        SettingData Settings() => decks == null ? LabFight.Settings(seed) : LabDecks.Take(LabFight.Settings(seed), decks);
        LabFight Begin() => new(LabFight.Begin(seed), Settings());

        var line = o.Has("resume") ? new ResumedFights(Begin).Play(o.Out)
            : o.Has("two") ? new TwoClients(LabFight.Begin(seed), Settings).Play(o.Out)
            : PlayOne(Begin);
        line.Insert(0, "seed", seed);
        o.Out.WriteLine(Json.Write(line));
        return !line.TryGetValue("same", out var same) || Equals(same, line.GetValueOrDefault("saves") ?? line["turns"]);
    }

    private static JsonMap PlayOne(Func<LabFight> begin)
    {
        var watch = Stopwatch.StartNew();
        var lab = begin();
        var referee = new Referee(lab);
        referee.Start();
        referee.Play();
        var fight = lab.Fight;
        return new()
        {
            ["winner"] = fight.IsWinner ? 1 : fight.IsLoser ? 2 : 0,
            ["reason"] = fight.JudgeReason,
            ["turns"] = fight.TurnCount,
            ["ticks"] = Clock.Frame,
            ["ms"] = watch.ElapsedMilliseconds,
            ["fingerprint"] = Fingerprint.Hash(fight),
        };
    }
}
