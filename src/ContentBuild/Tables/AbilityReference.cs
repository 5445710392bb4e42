using System.Text.RegularExpressions;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Every word that an ability can use, from content/kinds.csv: the list in docs/abilities.md, and the details of a single one.</summary>
public sealed partial class AbilityReference(string content)
{
    private static readonly (string Family, string Title)[] Families =
    [
        ("trigger", "Triggers: `when …`"),
        ("condition", "Conditions: `if …`, or behind an effect"),
        ("filter", "Filters: which cards, behind `|`"),
        ("target", "Targets: `do TARGET -> …`"),
        ("execution", "Executions: `… -> WHAT`"),
        ("cost", "Prices that need no target: `cost …`, also as effects"),
    ];

    private static readonly (string Mark, string Place)[] Places = [("cost", "costs"), ("effect", "effects"), ("cont", "continuous abilities")];

    private readonly Compiler _compiler = new(content);

    public IEnumerable<string> List()
    {
        var kinds = _compiler.Language.Kinds.ToArray();
        foreach (var (family, title) in Families)
        {
            var members = Array.FindAll(kinds, kind => kind.Family == family);
            yield return $"## {title} ({members.Length})";
            yield return "";
            foreach (var kind in members.Where(Works))
            {
                var places = PlacesOf(kind) is { Length: > 0 } some ? $" In {some}." : "";
                yield return $"- `{Written(kind)}`: {Meaning(kind)}.{places}{(kind.Note == "" ? "" : " " + kind.Note)}";
            }

            if (members.Where(kind => !Works(kind)).Select(kind => $"`{kind.Name}`").ToArray() is { Length: > 0 } idle)
                yield return $"- Nothing happens with {string.Join(", ", idle)}.";
            yield return "";
        }

        yield return "## Values";
        yield return "";
        foreach (var slots in kinds.SelectMany(kind => kind.Slots).Where(slot => slot.Words is { IsFlag: false, IsName: false }).GroupBy(slot => slot.Name))
            yield return $"- {slots.Key}: {string.Join("; or ", slots.Select(slot => slot.Words!.Choices).Distinct())}";
        yield return "";
        yield return $"{kinds.Length} kinds: {kinds.Count(Works)} work, {kinds.Count(kind => !Works(kind))} do nothing";
    }

    /// <summary>Everything about a word; empty if there is none of this name. A word may mean several things, such as a trigger and an execution.</summary>
    public IEnumerable<string> Explain(string name) =>
        _compiler.Language.Kinds.Where(kind => kind.Name.Equals(name, StringComparison.OrdinalIgnoreCase)).SelectMany(Explain);

    /// <summary>Words that no example in a .case file uses.</summary>
    public IEnumerable<string> Untried =>
        _compiler.Language.Kinds.Where(kind => Works(kind) && CaseOf(kind) == null).Select(kind => $"{kind.Family} {kind.Name}");

    public IEnumerable<string> Names => _compiler.Language.Kinds.Select(kind => kind.Name);

    private IEnumerable<string> Explain(AbilityKind kind)
    {
        yield return $"{kind.Family} {Written(kind)} ({kind.Number}): {(Works(kind) ? Meaning(kind) : "does nothing")}";
        foreach (var slot in kind.Slots.Where(slot => slot.Words != null))
        {
            var otherwise = slot.Default is { } preset && !slot.Words!.IsFlag ? $"; {slot.Words.Write(preset)} if left out" : "";
            yield return $"  {slot.Name,-10}{slot.Words!.Choices}{otherwise}";
        }

        if (PlacesOf(kind) is { Length: > 0 } places) yield return "  used in   " + places;
        if (kind.Family == "execution") yield return "  lasts     " + Lasts(kind);
        string[] picks = [.. kind.Picks.Zip(["of its own", "of the enemy's"]).Where(side => side.First != "").Select(side => $"{side.Second} {side.First}")];
        if (picks.Length > 0) yield return $"  computer  takes first {string.Join("; ", picks)}";
        if (kind.Note != "") yield return "  note      " + kind.Note;
        if (CardsWith(kind) is { Length: > 0 } cards) yield return "  cards     " + string.Join(", ", cards);
        if (CaseOf(kind) is { } shown) yield return "  case      " + shown;
    }

    private static string Lasts(AbilityKind kind) =>
        Array.Exists(kind.Slots, slot => slot.Name == "until" && slot.Default == null) ? "as 'until' says"
        : kind.Is("cont") && !kind.Is("effect") ? "as long as a continuous ability gives it"
        : "once it is done, it is done";

    private static bool Works(AbilityKind kind) => !kind.Is("nothing");

    /// <summary>What may be left out is in brackets.</summary>
    private static string Written(AbilityKind kind) => string.Join(' ', kind.Slots.Where(slot => slot.Words != null)
        .Select(slot => slot.OnlyByName ? $"[{slot.Name}=…]" : slot.Default != null || slot.Words!.IsFlag ? $"[{slot.Name}]" : slot.Name).Prepend(kind.Name));

    private static string PlacesOf(AbilityKind kind) =>
        string.Join(", ", Places.Where(at => kind.Family == "execution" && kind.Is(at.Mark)).Select(at => at.Place));

    /// <summary>The phrase of the rules text, with the names of its values in capitals.</summary>
    private string Meaning(AbilityKind kind)
    {
        var text = Either().Replace(new RulesText(_compiler.Words).Worded(kind.Text), "$1").Replace("{cards}", "");
        return Blank().Replace(text, match => (match.Groups[1].Value is "1" or "2" ? "CARD " : "") + match.Groups[1].Value.ToUpperInvariant()).Trim();
    }

    private string[] CardsWith(AbilityKind kind) =>
        [.. _compiler.Cards.Values.Where(card => card.Abilities.Exists(ability => ability.Lines.Exists(line => Says(line.Text, kind))))
            .Select(card => card.Name)];

    private string? CaseOf(AbilityKind kind) =>
        Directory.GetFiles(Path.Combine(content, "cards"), "*.case").Order(StringComparer.Ordinal).SelectMany(File.ReadLines)
            .FirstOrDefault(line => line.Split(" :: ") is [_, var ability, _, _] && Says(ability, kind));

    /// <summary>Words that mean several things are told apart by the word before them.</summary>
    private static bool Says(string text, AbilityKind kind) => Regex.IsMatch(text, kind.Family switch
    {
        "trigger" => $@"\bwhen {kind.Name}\b",
        "condition" => $@"\b(if|and) {kind.Name}\b",
        "filter" => $@"[|,] {kind.Name}\b",
        "execution" => $@"-> {kind.Name}\b",
        _ => $@"\b(do|cost|cost early|cost anyway) {kind.Name}\b",
    });

    [GeneratedRegex(@"\(([^()|]*)\|[^()]*\)")]
    private static partial Regex Either();

    [GeneratedRegex(@"\{([^}]*)\}")]
    private static partial Regex Blank();
}
