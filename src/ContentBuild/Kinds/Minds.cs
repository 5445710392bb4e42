using System.Text;
using System.Text.RegularExpressions;
using Sixfold.Engine;
using Sixfold.Shared;
using Sixfold.Shared.Graphs;

namespace Sixfold.ContentBuild;

/// <summary>The computer player's graphs. Decks and clans without a file of their own get the default under their name: the game asks by name.</summary>
public sealed partial class Minds : Kind
{
    private const string Bundle = "ai/fight", Default = "phaseai0000", DefaultAbility = "abilityai0000000000", Words = "kinds.csv";

    public override string[] Code => [$"Kinds/{nameof(Minds)}.cs", "../Shared/Graphs", "../Shared/Cards"];

    /// <summary>A file may be <c>like</c> any other, so each unit depends on all of them.</summary>
    public override IEnumerable<Unit> Units(string content)
    {
        string[] files = [.. Find(content, "ai", "*.ai")];
        if (files.Length == 0) return [];
        var written = files.Select(Path.GetFileNameWithoutExtension).ToHashSet();
        return written.Concat(Asked(content).Where(name => !written.Contains(name))).Select(name => new Unit(name!, files))
            .Concat(Find(content, "cards", "*.card").Select(file => new Unit(file, [file, Words, .. files])));
    }

    public override void Build(string content, Unit unit, Pack pack)
    {
        if (unit.Name.EndsWith(".card", StringComparison.Ordinal))
        {
            foreach (var (id, text) in Cards(content, Path.Combine(content, unit.Name), _ => { }))
            {
                var mind = $"abilityai{id:D10}";
                // An ability with a file of its own needs no other mind.
                if (File.Exists(PathOf(content, mind))) continue;
                GraphFile.Read(mind, text);
                pack.Put(Bundle, mind, "graph", Encoding.UTF8.GetBytes(text));
            }
            return;
        }

        string? Text(string name) => File.Exists(PathOf(content, name)) ? File.ReadAllText(PathOf(content, name)) : null;
        var name = Text(unit.Name) != null ? unit.Name : Default;
        var whole = GraphFile.Whole(name, Text);
        GraphFile.Read(name, whole);
        pack.Put(Bundle, unit.Name, "graph", Encoding.UTF8.GetBytes(whole));
    }

    public override bool Takes(string path) => Path.GetExtension(path) is ".ai" or ".card";

    public override IEnumerable<Problem> Check(string content, IReadOnlyList<string> paths)
    {
        foreach (var path in paths)
        {
            var mistakes = new List<Mistake>();
            if (path.EndsWith(".card", StringComparison.Ordinal))
            {
                Cards(content, path, mistakes.Add).Count();
                foreach (var mistake in mistakes) yield return Problem(mistake);
                continue;
            }

            var file = GraphReader.Read(Path.GetFileNameWithoutExtension(path), File.ReadAllText(path), mistakes.Add, path);
            foreach (var mistake in mistakes) yield return Problem(mistake);
            if (file.Like != null && !File.Exists(PathOf(content, file.Like)))
            {
                var minds = Find(content, "ai", "*.ai").Select(Path.GetFileNameWithoutExtension);
                yield return new(path, 1, $"there is no mind '{file.Like}'{Engine.Problem.Near(file.Like, minds!)}");
            }

            // What a bad line should have added is missing: further checks would only report it a second time.
            if (mistakes.Count > 0) continue;
            foreach (var (line, text) in file.Graphs.Values.SelectMany(GraphCheck.Of)) yield return new(path, line, text);
        }

        foreach (var name in paths.Count > 0 ? new[] { Default, DefaultAbility } : [])
            if (!File.Exists(PathOf(content, name))) yield return new(PathOf(content, name), 0, "no fight can do without this file");
    }

    private static Problem Problem(Mistake mistake) =>
        new(mistake.File, mistake.Line, mistake.Fault.Message + Engine.Problem.Near(mistake.Fault.Word, mistake.Fault.Known));

    private static IEnumerable<(long AbilityId, string Text)> Cards(string content, string path, Action<Mistake> report) =>
        CardBlock.Read(path, File.ReadAllText(path), _ => { }).SelectMany(new CardMinds(File.ReadAllText(Path.Combine(content, Words)), report).Of);

    /// <summary>The names that fights will ask for: a deck's own number, otherwise its clan's.</summary>
    private static IEnumerable<string> Asked(string content)
    {
        var decks = Find(content, "decks", "*.deck").SelectMany(file => DeckBlock.Read(file, File.ReadAllText(Path.Combine(content, file)), _ => { }))
            .Select(deck => deck["ai"] != 0 ? deck["ai"] : deck["clan"] * 100);
        var clans = Find(content, "tables", "Clan.csv").SelectMany(file => ClanId().Matches(File.ReadAllText(Path.Combine(content, file))))
            .Select(match => long.Parse(match.Value) * 100);
        return decks.Concat(clans).Distinct().Order().Select(number => $"phaseai{number:D4}");
    }

    private static string PathOf(string content, string name) => Path.Combine(content, "ai", name + ".ai");

    [GeneratedRegex(@"^\d+", RegexOptions.Multiline)]
    private static partial Regex ClanId();
}
