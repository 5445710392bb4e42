using System.Text.RegularExpressions;

namespace Sixfold.Shared;

/// <summary>
/// Writes what an ability does in the words of the game, from the phrases in content/kinds.csv: {name} is a value, {target}, {1} and {2}
/// are cards, {cards} what their filters ask for; (gets|get) depends on how many do it; [wing] is a word of texts/words.txt.
/// </summary>
public sealed partial class RulesText(IReadOnlyDictionary<string, string> words)
{
    private static readonly Dictionary<long, string> Places = new()
    {
        [80002] = "[Lead]: ",
        [80124] = "[Wing]: ",
        [40000] = "Hand: ",
        [160000] = "[Soul]: ",
        [320000] = "Damage: ",
        [1280000] = "[Drop]: ",
        [2560000] = "Buried: ",
    };

    // What the combined phrases say, and how people would say it. Nothing enters the field in the enemy's turn, so that needn't be mentioned.
    private static readonly (string Rough, string Smooth)[] Smoother =
    [
        ("each other friendly wing", "each of your other wings"), ("1 other friendly wing", "another wing of yours"),
        ("a other", "another"), ("a enemy", "an enemy"),
        ("all friendly", "all your"), ("all other friendly", "all your other"), ("or less cards", "or fewer cards"),
        ("enters the field from", "enters from"), ("enters the field in your turn", "enters the field"),
        ("enters from the hand in your turn", "enters from the hand"),
        (" ,", ","), (" :", ":"), (" .", "."),
    ];

    // A granted ability may grant itself again: texts go only one level deep.
    private static readonly Dictionary<int, Ability> None = [];

    /// <param name="a">The ability.</param>
    /// <param name="granted">The abilities that its card grants, by number.</param>
    public string Write(Ability a, IReadOnlyDictionary<int, Ability> granted)
    {
        // "When this returns to the hand" has already said where it is.
        var told = a.Text != null || a.IsAboutItself && a.Trigger!.Kind.Places.Any(zone => AbilityHead.Areas.GetValueOrDefault(zone) == a.Area);
        var place = told ? "" : Places.GetValueOrDefault(a.Area, "");
        return Worded(place) + Sentence(Tidy(Worded(a.Text ?? Compose(a, granted))));
    }

    /// <summary>Replaces [names of words] with the game's own words.</summary>
    public string Worded(string text) =>
        Word().Replace(text, m => words.TryGetValue(m.Groups[1].Value, out var word) ? word : throw new SourceFault(
            $"texts/words.txt has no word '{m.Groups[1].Value}'", m.Groups[1].Value, words.Keys));

    private static string Compose(Ability a, IReadOnlyDictionary<int, Ability> granted)
    {
        var when = new List<string>();
        if (a.Type == AbilityType.Activated) when.Add("in your main phase");
        if (a.LimitBreak > 0) when.Add($"at {a.LimitBreak}+ damage");
        if (a.Trigger != null) when.Add("when " + Fill(a.Trigger, null, a.Trigger["who"] == 1));
        // "In your turn" says the same as "while it's your turn", and comes first.
        var whose = a.Conditions.ToLookup(c => a.Type == AbilityType.Continuos && c.Phrase.Kind.Name is "YourTurn" or "OppoTurn");
        when.AddRange(whose[true].Select(c => Fill(c.Phrase, null, false).Replace("it's ", "in ")));
        if (whose[false].Any())
            when.Add((a.Type == AbilityType.Continuos ? "while " : "if ") + string.Join(" and ", whose[false].Select(c => Fill(c.Phrase, null, false))));
        if (a.Costs.Count > 0) when.Add((a.IsMust ? "" : "you may ") + string.Join(" and ", a.Costs.Select(c => Of(c, a, granted))));
        var effects = string.Join(a.Type == AbilityType.Continuos ? " and " : ", then ", Counted([.. a.Effects], a, granted));
        if (a.IsAutomatic && !a.IsMust && a.Costs.Count == 0) effects = (IsDeed(a.Effects.FirstOrDefault()) ? "you may " : "if you like, ") + effects;
        return when.Count == 0 ? effects : string.Join(", ", when) + (a.Costs.Count > 0 ? ": " : ", ") + effects;
    }

    /// <summary>"Count your wings, then this gets +2000 for each of them" is one sentence: "this gets +2000 for each wing".</summary>
    private static IEnumerable<string> Counted(Step[] effects, Ability a, IReadOnlyDictionary<int, Ability> granted)
    {
        string? each = null;
        foreach (var step in effects)
        {
            var text = Of(step, a, granted);
            if (step.Execution is { Kind.Name: "RefTargetCount" } count && step.Target is { } counted)
                each = One().Replace(Fill(count, Fill(counted, null, false), false), "each ");
            else if (step.Execution?.Is("counting") == true) each = text.Replace("count ", "each of ");
            else yield return each == null ? text : text.Replace("each of them", each);
        }
    }

    /// <summary>"Draw 1" is something that you do; "this gets +3000 power" happens to a card.</summary>
    private static bool IsDeed(Step? s) =>
        s?.Execution is not { Kind.Text: var text } does || text[0] != '{' || text.StartsWith("{side}", StringComparison.Ordinal) && does["side"] == 1;

    private static string Of(Step s, Ability a, IReadOnlyDictionary<int, Ability> granted)
    {
        if (s.Keyword != null) return Fill(s.Keyword, null, s.Keyword["count"] != 1);
        if (s.Execution!.Kind.Name == "AddAbility" && granted.TryGetValue(s.Execution["grant"], out var given)) return Grant(s, a, given);
        // Either the players of a side do it ("draw 1", "the enemy draws 1"), or the chosen cards.
        var many = s.Execution!.Kind.Slots.Any(slot => slot.Name == "side") ? s.Execution["side"] == 1 : s.Target is { } t && IsMany(t, a);
        var target = s.Target == null ? "" : Fill(s.Target, null, many);
        if (target == "them" && !IsDeed(s)) target = "they";
        return Fill(s.Execution, target, many) + (s.Condition == null ? "" : " if " + Fill(s.Condition, null, false));
    }

    /// <summary>A status that lasts for a while is described by what it does, any other ability is quoted.</summary>
    private static string Grant(Step s, Ability a, Ability given)
    {
        var until = s.Execution!.Kind.Slots[0].Words!.Say(s.Execution.Values[0]);
        if (s.Target?.Kind.Name == "OneSelf" && given is { Type: AbilityType.Continuos, Conditions.Count: 0, Text: null }
            && given.Effects.All(e => e.Target?.Kind.Name == "OneSelf"))
            return $"{string.Join(" and ", given.Effects.Select(e => Of(e, given, None)))} {until}";
        return Fill(s.Execution, s.Target == null ? "" : Fill(s.Target, null, IsMany(s.Target, a)), s.Target != null && IsMany(s.Target, a)).Replace(
            $" {given.Number} ", $" “{Sentence(given.Text ?? Compose(given, None))}” ");
    }

    /// <summary>"It" or "them": as many as the earlier step has chosen.</summary>
    private static bool IsMany(Phrase target, Ability a)
    {
        var steps = target.Kind.Name == "FromCostTarget" ? a.Costs : target.Kind.Name == "FromExecutionTarget" ? a.Effects : null;
        if (steps == null) return target.Kind.Slots.Any(s => s.Name == "count") && target["count"] != 1;
        var step = steps.ElementAtOrDefault(target.Values[0] - 1);
        return (step?.Target ?? step?.Keyword) is { } chosen && chosen.Kind.Name is not ("FromCostTarget" or "FromExecutionTarget") && IsMany(chosen, a);
    }

    private static string Fill(Phrase p, string? target, bool many)
    {
        var text = Either().Replace(p.Kind.Text, m => m.Groups[many ? 2 : 1].Value);
        return Place().Replace(text, m => m.Groups[1].Value switch
        {
            "target" => target ?? "",
            "1" => Noun(p.FiltersOf(0)),
            "2" => p.Filters.Length > 1 ? Noun(p.FiltersOf(1)) : "",
            "cards" => string.Concat(p.FiltersOf(0).Select(f => (f.Is("noun") ? " that is " : " ") + Fill(f, null, false))),
            var names => Value(p, names.Split(' ')),
        });
    }

    /// <summary>One value, or a comparison with its number: {op number}.</summary>
    private static string Value(Phrase p, string[] names)
    {
        string Said(string name)
        {
            var values = p.Kind.Slots.Select((slot, i) => (Slot: slot, Value: p.Values[i])).Where(v => v.Slot.Name == name).ToArray();
            return string.Join(" or ", values.Where(v => v.Value != 0 || values.Length == 1).Select(v => v.Slot.Words!.Say(v.Value)));
        }

        if (names is ["power"] && p["power"] > 0) return "+" + Said("power");
        return names.Length == 1 ? Said(names[0]) : Said(names[0]).Replace("#", Said(names[1]));
    }

    private static string Noun(IEnumerable<Phrase> filters)
    {
        var all = filters.ToArray();
        var noun = all.FirstOrDefault(f => f.Is("noun"));
        return string.Join(' ', all.Where(f => f != noun).Select(f => Fill(f, null, false)).Prepend(noun == null ? "a card" : Fill(noun, null, false)));
    }

    private static string Sentence(string text) => char.ToUpperInvariant(text[0]) + text[1..].TrimEnd('.') + ".";

    private static string Tidy(string text) =>
        Smoother.Aggregate(Dangling().Replace(Spaces().Replace(text, " "), ""), (said, pair) => said.Replace(pair.Rough, pair.Smooth)).Trim();

    [GeneratedRegex(@"\{([^}]+)\}")]
    private static partial Regex Place();

    [GeneratedRegex(@"\(([^|)]*)\|([^)]*)\)")]
    private static partial Regex Either();

    [GeneratedRegex(@"\[([^\]]+)\]")]
    private static partial Regex Word();

    [GeneratedRegex(@"^count (all|\d+) ")]
    private static partial Regex One();

    [GeneratedRegex(" {2,}")]
    private static partial Regex Spaces();

    [GeneratedRegex(" by(?= ?[,.:])")]
    private static partial Regex Dangling();
}
