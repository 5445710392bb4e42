using System.Globalization;
using Client.Scenes.Fight.AI;

namespace Sixfold.Game.FightLab;

/// <summary>
/// How steeply the game's difficulty rises: each episode and each fighter's grade, by its own rules, against the deck that every player starts with.
/// Players who think win more often than the minds that stand in for them here.
/// </summary>
[Command("fight climb", "[--ai A,B] [--against MIND] [--deck N] [--count N] [--seed N] [--of 10200011,10201]: how often a beginner, a better player and a good one win each episode and each fighter's grade, with the first deck or another")]
public static class FightClimb
{
    private const string FirstDeck = "1100";

    private sealed record Fight(long Id, string Name, long Deck, int Rule, int Adjustment, int First, bool IsEpisode);

    public static int Run(Options o)
    {
        var (seed, count) = (o.Int("seed", 1), o.Int("count", 200));
        string[] minds = (o["ai"] ?? "phaseai0001,phaseai0003,phaseai0000").Split(',');
        LabMinds.Check(o["against"] is { } all ? [.. minds, all] : minds);
        LabContent.Load();
        SceneFights? scene = null;
        var deck = o["deck"] ?? FirstDeck;
        var asked = o["of"]?.Split(',');
        var fights = Episodes.Concat(Grades).Where(fight => asked?.Contains($"{fight.Id}") != false).ToArray();
        if (fights.Length == 0) throw new FormatException($"--of: there is no such fight: {o["of"]}");
        (Fight Fight, string Mind, uint Seed)[] jobs =
            [.. fights.SelectMany(fight => minds.SelectMany(mind => Enumerable.Range(seed, count).Select(n => (fight, mind, (uint)n))))];
        var lines = Batch.Play(o, jobs, job => Play(job.Fight, job.Mind, job.Seed) ? "1" : "0");
        if (o.Has("part"))
        {
            foreach (var line in lines) o.Out.WriteLine(line);
            return 0;
        }

        o.Out.WriteLine($"{"fight",-9} {"against",-34} {string.Join("  ", minds)}");
        foreach (var (fight, results) in fights.Zip(lines.Chunk(count * minds.Length)))
        {
            var wins = results.Chunk(count).Select(part => part.Average(int.Parse).ToString("0%", CultureInfo.InvariantCulture));
            o.Out.WriteLine($"{fight.Id,-9} {fight.Name,-34} {string.Join("  ", minds.Zip(wins, (mind, share) => share.PadLeft(mind.Length)))}");
        }

        return 0;

        bool Play(Fight fight, string mind, uint number)
        {
            scene ??= new(LabFight.Begin());
            var settings = LabDecks.Take(SceneFights.Settings(number), $"{deck},{fight.Deck}");
            if (fight.IsEpisode) (settings.FightType, settings.FightId) = (FightType.Story, fight.Id);
            else settings.P2!.UserId = fight.Id;
            settings.SetRule(fight.Rule, fight.Adjustment);
            var first = fight.First == 0 ? 1 + (int)(number % 2) : fight.First;
            settings.PreemptiveUserId = settings.Players[first - 1].UserId;
            if (o["against"] is { } against) LabMinds.Choose($"{mind},{against}");
            else AIManager.Chosen = [mind];
            return scene.Play(settings, number).IsWinner;
        }
    }

    private static IEnumerable<Fight> Episodes => GameData.MainStoryDataTable!.Records
        .Where(row => row.DeckGroupId.Any(deck => deck != 0)).OrderBy(row => row.Difficulity).ThenBy(row => row.Id)
        .SelectMany(row => row.DeckGroupId.Where(deck => deck != 0), (row, deck) => new Fight(
            row.Id, $"{row.Chapter}-{row.Episode}{(row.Difficulity > 1 ? " hard" : "")} {Against(row.EmCharId, deck)}", deck,
            row.FightRule, row.PowerAdjust, row.PrimitiveType, IsEpisode: true));

    private static IEnumerable<Fight> Grades => GameData.CharacterFightDeckTable!.Records.OrderBy(row => row.difficulty).ThenBy(row => row.Id)
        .Select(row => new Fight(
            row.Id, $"{GameData.GetDifficulyLabelString(row.difficulty)} {Against(row.CharacterId, row.DeckId)}", row.DeckId,
            row.FightRule, row.PowerAdjust, 0, IsEpisode: false));

    private static string Against(long character, long deck) =>
        $"{GameData.CharacterIdToCharacterName(character)}, {GameData.GetLocalizedText(GameData.DeckTable![deck]!.NameId)}";
}
