using System.Globalization;

namespace Sixfold.Game.FightLab;

[Command("fight matrix", "[--decks A,B] [--count N] [--seed N]: every deck against every other and itself, or only the pairings of some decks; marks what is unfair")]
public static class FightMatrix
{
    /// <summary>Deviations that nobody would call unfair.</summary>
    private const float FairDeck = 0.15f, FairStart = 0.08f;

    private sealed record Job(long First, long Second, uint Seed);

    /// <summary>Each seed is played once, and each deck moves first in every second fight.</summary>
    public static int Run(Options o)
    {
        var (seed, count) = (o.Int("seed", 1), o.Int("count", 200));
        SceneFights? fights = null;
        var asked = o["decks"] is { } some ? LabDecks.Read(some) : null;
        // A deck with a mind of its own is made to be beaten, and one that no fighter plays is made to win: neither is a measure for the others.
        var decks = LabDecks.Ids.Where(id => asked?.Contains(id) == true || GameData.DeckTable![id] is { AIAssetName: 0, FighterNameId: not "" }).ToArray();
        asked ??= decks;
        // The decks that were asked for come first, so that the wins are theirs.
        var pairs = decks.SelectMany((deck, i) => decks.Skip(i).Select(other => asked.Contains(deck) ? (Deck: deck, Other: other) : (Deck: other, Other: deck)))
            .Where(pair => asked.Contains(pair.Deck)).ToArray();
        Job[] jobs = [.. pairs.SelectMany(pair => Enumerable.Range(seed, count).Select(n => JobOf(pair.Deck, pair.Other, n)))];
        var lines = Batch.Play(o, jobs, Play);
        if (o.Has("part"))
        {
            foreach (var line in lines) o.Out.WriteLine(line);
            return 0;
        }

        o.Out.WriteLine("deck  against  wins       turns  moves first and wins");
        foreach (var (pair, results) in pairs.Zip(lines.Select(line => line.Split(' ').Select(int.Parse).ToArray()).Chunk(count)))
            o.Out.WriteLine(Sum(pair.Deck, pair.Other, results, seed));
        return 0;

        static Job JobOf(long deck, long other, int n) => n % 2 == 0 ? new(deck, other, (uint)n) : new(other, deck, (uint)n);

        string Play(Job job)
        {
            fights ??= new(LabFight.Begin());
            var fight = fights.Play(LabDecks.Take(SceneFights.Settings(job.Seed), $"{job.First},{job.Second}"), job.Seed);
            return $"{(fight.IsWinner ? 1 : fight.IsLoser ? 2 : 0)} {fight.TurnCount}";
        }
    }

    /// <param name="deck">The deck whose wins are counted.</param>
    /// <param name="other">Its opponent.</param>
    /// <param name="results">Winner (1: the player who moved first) and number of turns, seed by seed.</param>
    /// <param name="seed">The first fight's: with an even seed the deck itself moved first.</param>
    private static string Sum(long deck, long other, int[][] results, int seed)
    {
        var wins = Share(results, (result, i) => result[0] == ((seed + i) % 2 == 0 ? 1 : 2));
        var first = Share(results, (result, _) => result[0] == 1);
        var error = MathF.Sqrt(wins * (1 - wins) / results.Length);
        var turns = results.Average(result => result[1]);
        var unfair = deck != other && Math.Abs(wins - 0.5f) > FairDeck ? "  unfair pairing" : "";
        if (Math.Abs(first - 0.5f) > FairStart) unfair += "  unfair start";
        return string.Create(CultureInfo.InvariantCulture, $"{deck,-5} {other,-8} {wins,4:0%} ± {error:0%}  {turns,5:0.0}  {first,4:0%}{unfair}");
    }

    private static float Share(int[][] results, Func<int[], int, bool> counts) => (float)results.Where(counts).Count() / results.Length;
}
