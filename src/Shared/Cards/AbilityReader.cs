using System.Text.RegularExpressions;

namespace Sixfold.Shared;

/// <summary>Reads the lines of an ability. A bad line is reported and left out, so that one run shows all mistakes.</summary>
public sealed partial class AbilityReader(AbilityWords words, Action<int, SourceFault> report)
{
    private const int CostCount = 4, EffectCount = 6, ConditionCount = 2, FilterCount = 2;

    private static readonly Dictionary<string, TriggerUniqueType> Uniques = new()
    {
        ["ability"] = TriggerUniqueType.AbilityId,
        ["card"] = TriggerUniqueType.CardBySameAbilityId,
        ["keyword"] = TriggerUniqueType.AbilityKeyword,
        ["all"] = TriggerUniqueType.CompactInductions,
    };

    public Ability Read(AbilitySource source)
    {
        var ability = new Ability { Line = source.Line };
        Try(source.Line, () => AbilityHead.Read(source.Head, ability));
        foreach (var (line, text) in source.Lines) Try(line, () => ReadLine(line, text, ability));
        return ability;
    }

    private void Try(int line, Action read)
    {
        try
        {
            read();
        }
        catch (SourceFault fault)
        {
            report(line, fault);
        }
    }

    private void ReadLine(int line, string text, Ability ability)
    {
        var (word, rest) = text.Split(' ', 2) is [var first, var more] ? (first, more.Trim()) : (text, "");
        switch (word)
        {
            case "when":
                ability.Trigger = Trigger(rest, ability);
                break;
            case "if":
                ability.Conditions.Add((line, Phrase("condition", rest, 4)));
                break;
            case "cost":
                ability.Costs.Add(Cost(line, rest));
                break;
            case "do":
                ability.Effects.Add(Step(line, rest));
                break;
            case "text":
                ability.Text = rest.Length > 0 ? rest : throw new SourceFault("'text' needs the rules text behind it");
                break;
            default:
                throw new SourceFault(
                    $"a line of an ability can't begin with '{word}'; it may begin with when, if, cost, do or text",
                    word, ["when", "if", "cost", "do", "text"]);
        }

        if (ability.Costs.Count > CostCount || ability.Effects.Count > EffectCount || ability.Conditions.Count > ConditionCount)
            throw new SourceFault($"an ability has at most {ConditionCount} 'if', {CostCount} 'cost' and {EffectCount} 'do'");
    }

    private Phrase Trigger(string text, Ability ability)
    {
        if (OnceMark().Match(text) is { Success: true } once)
        {
            if (!Uniques.TryGetValue(once.Groups[1].Value, out ability.Once))
                throw new SourceFault(
                    $"'once {once.Groups[1].Value}' means nothing; say once ability, card, keyword or all", once.Groups[1].Value, Uniques.Keys);
            text = text.Remove(once.Index, once.Length);
        }

        return Phrase("trigger", text, 4);
    }

    private Step Cost(int line, string text)
    {
        bool early = false, anyway = false;
        while (text.Split(' ', 2) is [("early" or "anyway") and var word, var rest])
        {
            if (word == "early") early = true;
            else anyway = true;
            text = rest;
        }

        var step = Step(line, text) with { Early = early, Anyway = anyway };
        // 'exactly' would be content with fewer cards, so one card could pay for two.
        var chosen = step.Keyword ?? step.Target;
        if (chosen?["count"] > 1 && Words(text).Contains("exactly"))
            throw new SourceFault("with 'exactly' one card could pay for all: leave the word out, then each of them is needed");
        var pick = chosen == null ? -1 : Array.FindIndex(chosen.Kind.Slots, s => s.Name == "pick");
        if (pick >= 0 && chosen!["count"] > 1 && chosen.Values[pick] == 0) chosen.Values[pick] = 3;
        return step;
    }

    /// <summary><c>TARGET | FILTERS -> EXECUTION if CONDITION</c>, or a keyword such as <c>SoulCharge 1</c>.</summary>
    private Step Step(int line, string text)
    {
        Phrase? condition = null;
        if (text.IndexOf(" if ", StringComparison.Ordinal) is > 0 and var at) (text, condition) = (text[..at], Phrase("condition", text[(at + 4)..], 4));
        var sides = text.Split("->");
        if (sides.Length == 2)
            return new(line, null, sides[0].Trim() == "None" ? null : Phrase("target", sides[0], 4), Phrase("execution", sides[1], 3), condition);
        var name = text.Split(' ')[0];
        if (name.Length == 0) throw new SourceFault("here is missing to whom and what: OneSelf -> AddPower Turn 1000");
        if (words.Has("cost", name)) return new(line, Phrase("cost", text, 4), null, null, condition);
        if (words.Has("target", name) || name == "None") throw new SourceFault($"'{text}' says whom, but not what happens: TARGET -> EXECUTION");
        if (words.Has("execution", name)) throw new SourceFault($"'{text}' says what happens, but not to whom: OneSelf -> {text}");
        var known = words.Kinds.Where(k => k.Family is "cost" or "target" or "execution").Select(k => k.Name);
        throw new SourceFault($"there is nothing called '{name}'", name, known);
    }

    private Phrase Phrase(string family, string text, int length)
    {
        var parts = text.Split('|');
        var own = Words(parts[0]);
        var kind = words.Find(family, own.Length > 0 ? own[0] : "");
        if (kind.Is("nothing")) throw new SourceFault($"{kind.Name} does nothing in a fight; './dev content show abilities' lists what works");
        var values = kind.Read(own[1..], length);
        var cards = family == "target" ? 1 : kind.Cards;
        if (parts.Length - 1 > cards)
            throw new SourceFault(cards == 0
                ? $"{kind.Name} speaks of no card, so it takes no filter"
                : $"{kind.Name} speaks of {cards} {(cards == 1 ? "card" : "cards")}, so it takes no further '|'");
        return new(kind, values, [.. parts[1..].Select(Filters)]);
    }

    private Phrase[] Filters(string text)
    {
        var filters = text.Split(',').Where(f => f.Trim().Length > 0).Select(f => Phrase("filter", f, 3)).ToArray();
        return filters.Length <= FilterCount ? filters : throw new SourceFault($"a card has at most {FilterCount} filters");
    }

    /// <summary>Words, comparisons, and names in quotes.</summary>
    private static string[] Words(string text) => [.. Word().Matches(text).Select(m => m.Value.Trim('"'))];

    [GeneratedRegex("""
        "[^"]*"|\w+=[^\s=]+|[<>!]=|[<>=]|[^\s<>="]+
        """)]
    private static partial Regex Word();

    [GeneratedRegex(@"\s+once(?:\s+(\w*))?(?=\s*(?:\||$))")]
    private static partial Regex OnceMark();
}
