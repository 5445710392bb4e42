using System.Globalization;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

[Command("fight cards", "[--decks A,B] [--count N] [--seed N]: how often each card of some decks comes to the field in a fight, and how often one of its abilities, other than continuous ones, is then used")]
public static class FightCards
{
    private sealed record Job(string Decks, uint Seed);

    /// <summary>Each deck meets all others in turn, and moves first in every second fight.</summary>
    public static int Run(Options o)
    {
        var (seed, count) = (o.Int("seed", 1), o.Int("count", 200));
        SceneFights? fights = null;
        var all = LabDecks.Ids.Where(id => GameData.DeckTable![id]!.AIAssetName == 0).ToArray();
        var asked = o["decks"] is { } some ? LabDecks.Read(some) : all;
        Job[] jobs = [.. asked.SelectMany(deck => Enumerable.Range(seed, count).Select(n => new Job(
            n % 2 == 0 ? $"{deck},{all[n / 2 % all.Length]}" : $"{all[n / 2 % all.Length]},{deck}", (uint)n)))];
        var lines = Batch.Play(o, jobs, Play).ToArray();
        if (o.Has("part"))
        {
            foreach (var line in lines) o.Out.WriteLine(line);
            return 0;
        }

        foreach (var (deck, played) in asked.Zip(lines.Chunk(count)))
        {
            o.Out.WriteLine($"{$"{deck} in {count} fights",-42}  field  acts");
            var words = played.SelectMany(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Select(word => word.Split(':'));
            foreach (var card in words.GroupBy(word => word[0]).OrderBy(card => card.Key))
            {
                var name = GameData.GetLocalizedText(GameData.UnitTable![long.Parse(card.Key)]!.NameId);
                var (field, acts) = ((float)card.Count() / count, (float)card.Count(word => word[1] == "1") / card.Count());
                o.Out.WriteLine(string.Create(CultureInfo.InvariantCulture, $"  {name,-40}  {field,5:0%}  {acts,4:0%}"));
            }
        }
        return 0;

        // One word for each card that came to the field: its number, and whether it acted.
        string Play(Job job)
        {
            fights ??= new(LabFight.Begin());
            Dictionary<long, bool> acted = [];
            var side = job.Seed % 2 == 0 ? 0 : 1;
            fights.Begin(LabDecks.Take(SceneFights.Settings(job.Seed), job.Decks), job.Seed);
            fights.Scene.CommandManager.Executed += Look;
            fights.GoOn();
            fights.Scene.CommandManager.Executed -= Look;
            return string.Join(' ', acted.Select(card => $"{card.Key}:{(card.Value ? 1 : 0)}"));

            void Look(ICommand command)
            {
                if (command is CommandRide ride && Unit(ride.TargetId) is { } lead) acted.TryAdd(lead.Id, false);
                if (command is CommandCall call && Unit(call.TargetId) is { } wing) acted.TryAdd(wing.Id, false);
                if (command is CommandInitializeInvoke invoke && Unit(invoke.Ability.OwnerId) is { } owner) acted[owner.Id] = true;
            }

            UnitContext? Unit(int id) => fights.Scene.Context.UniqueIdToUnit(id) is { } unit && unit.Player!.Index == side ? unit : null;
        }
    }
}
