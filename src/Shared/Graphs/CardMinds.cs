using System.Text.RegularExpressions;

namespace Sixfold.Shared.Graphs;

/// <summary>
/// Minds of abilities that offer a choice. The card says which ones the computer takes, <c>ai pick HasInterceptSkill HighPower</c> below a <c>do</c>
/// or <c>cost</c> line; otherwise it depends on what happens to them: the column Picks of kinds.csv. All other decisions are left to the default mind.
/// </summary>
/// <param name="kinds">The text of kinds.csv.</param>
/// <param name="report">Receives mistakes in the lines for the computer, and no others.</param>
public sealed partial class CardMinds(string kinds, Action<Mistake> report)
{
    /// <summary>As many cards as there are circles for called ones.</summary>
    private const int MostCalled = 5;

    private static readonly Dictionary<string, int> NoNames = [];

    private readonly AbilityReader _reader = new(new(kinds, new(NoNames, NoNames, NoNames)), (_, _) => { });

    public IEnumerable<(long AbilityId, string Text)> Of(CardBlock card)
    {
        var printed = 0;
        foreach (var source in card.Abilities)
        {
            var number = Number().Match(source.Head) is { Success: true } match ? int.Parse(match.Value) : ++printed;
            if (Of(source, card.File) is { Length: > 0 } text) yield return (card.Group * 100 + number, text);
        }
    }

    /// <summary>The mind of an ability; empty where nobody chooses.</summary>
    public string Of(AbilitySource source, string file = "")
    {
        var choices = string.Concat(Choices(source, file));
        return choices == "" ? "" : "graph ShouldInvoke\n  if BranchAbilityWorthItsPrice\n    ResultShouldInvokeAbility true\n" + choices;
    }

    private IEnumerable<string> Choices(AbilitySource source, string file)
    {
        var steps = source.Lines.FindAll(line => IsStep().IsMatch(line.Text));
        var said = new Dictionary<int, string>();
        foreach (var (line, words) in source.Ai)
        {
            try
            {
                said[steps.FindLastIndex(step => step.Line < line)] = Keys(words, steps.FindLast(step => step.Line < line).Text);
            }
            catch (SourceFault fault)
            {
                report(new(file, line, fault));
            }
        }

        var (costs, effects) = (0, 0);
        for (var i = 0; i < steps.Count; i++)
        {
            var graph = steps[i].Text.StartsWith("cost ", StringComparison.Ordinal) ? $"Cost{++costs}" : $"Select{++effects}";
            if (Read(steps[i].Text) is not { Target: { } target, Execution.Kind: var does }) continue;
            var keys = !AbilityRules.IsChoice(target) ? "" : said.GetValueOrDefault(i) ?? does.Picks.ElementAtOrDefault(target["side"] - 1) ?? "";
            if (keys == "" && !CallsTo(does, target)) continue;
            yield return $"graph {graph}\n  ResultAbilityTargetUnits Assign {(target["count"] is > 0 and var count ? count : MostCalled)} [{keys}]\n";
        }
    }

    private string Keys(string words, string? step)
    {
        if (words.Split(' ', 2) is not ["pick", var keys]) throw new SourceFault("after 'ai pick' comes what the computer prefers: ai pick NotSentinel LowPower");
        ValueType.Of("UnitSorting[]").Read($"[{keys}]");
        if (step == null) throw new SourceFault("'ai pick' belongs below the 'do' or 'cost' that it is about");
        if (Read(step) is not { Target: { } target } || !AbilityRules.IsChoice(target)) throw new SourceFault("nobody chooses here: leave 'ai pick' out");
        return keys;
    }

    /// <summary>Even if the card is given, its circle is still to be chosen. A card from outside the fight can't be pointed at.</summary>
    private static bool CallsTo(AbilityKind does, Phrase target) => does.Is("circle") && target.Kind.Name != "OutSideCard";

    /// <summary>Reads a step without its filters and conditions, which may contain names and don't matter here.</summary>
    private Step? Read(string text)
    {
        var source = new AbilitySource(1, "auto");
        source.Lines.Add((1, Beside().Replace(text, "")));
        return _reader.Read(source).Steps.FirstOrDefault();
    }

    /// <summary>Abilities that others grant have a number of their own.</summary>
    [GeneratedRegex(@"(?<=^|\s)[12]\d(?=\s|$)")]
    private static partial Regex Number();

    [GeneratedRegex("^(do|cost) ")]
    private static partial Regex IsStep();

    [GeneratedRegex(@"\|.*?(?=->|$)| if .*")]
    private static partial Regex Beside();
}
