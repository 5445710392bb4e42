using System.Text.RegularExpressions;

namespace Sixfold.Shared.Graphs;

/// <summary>
/// Minds of abilities whose cards say how the computer chooses: <c>ai pick HasInterceptSkill HighPower</c> below a <c>do</c> or <c>cost</c> line.
/// All else they leave to the default and to chance.
/// </summary>
public static partial class CardMinds
{
    public static IEnumerable<(long AbilityId, string Text)> Of(CardBlock card, Action<Mistake> report)
    {
        var printed = 0;
        foreach (var source in card.Abilities)
        {
            var number = Number().Match(source.Head) is { Success: true } match ? int.Parse(match.Value) : ++printed;
            if (source.Ai.Count == 0) continue;
            var text = "graph ShouldInvoke\n  ResultShouldInvokeAbility true\n";
            foreach (var (line, words) in source.Ai)
            {
                try
                {
                    text += Choice(source, line, words);
                }
                catch (SourceFault fault)
                {
                    report(new(card.File, line, fault));
                }
            }
            yield return (card.Group * 100 + number, text);
        }
    }

    private static string Choice(AbilitySource source, int line, string words)
    {
        if (words.Split(' ', 2) is not ["pick", var keys]) throw new SourceFault("the computer is told 'ai pick' and by what: ai pick NotSentinel LowPower");
        ValueType.Of("UnitSorting[]").Read($"[{keys}]");
        var steps = source.Lines.FindAll(step => step.Line < line && Step().IsMatch(step.Text));
        if (steps.Count == 0) throw new SourceFault("'ai pick' belongs below the 'do' or 'cost' that it is about");
        var step = steps[^1].Text;
        var kind = step.Split(' ')[0];
        var count = Count().Match(step.Split('|', 2)[0].Split("->")[0]) is { Success: true } found ? found.Value : "1";
        if (count == "all") throw new SourceFault("nobody chooses here: all of them are taken");
        return $"graph {(kind == "do" ? "Select" : "Cost")}{steps.Count(other => other.Text.StartsWith(kind + " ", StringComparison.Ordinal))}\n  ResultAbilityTargetUnits Assign {count} [{keys}]\n";
    }

    /// <summary>Abilities that others grant have a number of their own.</summary>
    [GeneratedRegex(@"(?<=^|\s)[12]\d(?=\s|$)")]
    private static partial Regex Number();

    [GeneratedRegex("^(do|cost) ")]
    private static partial Regex Step();

    [GeneratedRegex(@"(?<=\s)(\d+|all)(?=\s|$)")]
    private static partial Regex Count();
}
