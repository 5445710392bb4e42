using System.Globalization;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

[Command("fight stats", "[--decks A,B] [--ai A,B] [--count N] [--seed N]: how fights go for each side: wins, turns, last lights saved by sentinels, and wings and hand after the battle phases of the first turns")]
public static class FightStats
{
    private const int Turns = 5;

    public static int Run(Options o)
    {
        var (seed, count) = (o.Int("seed", 1), o.Int("count", 200));
        var fights = new SceneFights(LabFight.Begin());
        if (o["ai"] is { } minds) LabMinds.Choose(minds);
        Side[] sides = [new(), new()];
        for (var s = seed; s < seed + count; s++)
        {
            fights.Begin(LabDecks.Take(SceneFights.Settings((uint)s), o["decks"]), (uint)s);
            fights.Scene.CommandManager.Executed += Look;
            var fight = fights.GoOn();
            fights.Scene.CommandManager.Executed -= Look;
            if (fight.IsWinner) sides[0].Won++;
            if (fight.IsLoser) sides[1].Won++;
        }

        var turns = string.Join(' ', Enumerable.Range(1, Turns).Select(turn => $"{turn,4}"));
        o.Out.WriteLine($"side  won   turns  saved by sentinels  wings in turn {turns}  hand {turns}");
        foreach (var (i, side) in sides.Index())
        {
            var (won, seen, saved) = ((float)side.Won / count, (float)side.Seen.Sum() / count, (float)side.Saved / count);
            o.Out.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"P{i + 1}    {won,4:0%}  {seen,5:0.0}  {saved,18:0.00}  {"",13} {side.Mean(side.Wings)}  {"",4} {side.Mean(side.Hand)}"));
        }

        return 0;

        void Look(ICommand command)
        {
            var player = fights.Scene.Context.TurnPlayer;
            if (command is CommandSentinel) sides[player.Oppo!.Index].Saved++;
            if (command is CommandTurnProgress { Progress: TurnProgressId.BattlePhase_End }) sides[player.Index].See(player);
        }
    }

    /// <summary>Sums over all fights, turn by turn; the last entry includes all later turns.</summary>
    private sealed class Side
    {
        public int Won, Saved;
        public int[] Seen { get; } = new int[Turns];
        public int[] Wings { get; } = new int[Turns];
        public int[] Hand { get; } = new int[Turns];

        public void See(PlayerContext player)
        {
            var turn = Math.Min(player.Context!.TurnCount, Turns) - 1;
            Seen[turn]++;
            Wings[turn] += player.FieldUnits.Count(unit => UnitContext.IsValid(unit) && unit!.IsRearguard);
            Hand[turn] += player.HandUnitCount;
        }

        public string Mean(int[] sums) =>
            string.Join(' ', sums.Zip(Seen, (sum, seen) => (seen == 0 ? "–" : ((float)sum / seen).ToString("0.0", CultureInfo.InvariantCulture)).PadLeft(4)));
    }
}
