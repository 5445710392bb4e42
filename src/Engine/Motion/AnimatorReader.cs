namespace Sixfold.Engine;

/// <summary>
/// <code>
/// animator Cutin
///   Wait
///   In    CutinIn -> Loop                   # state, clip, next state at its end
///   Loop  CutinLoop
///   Out   CutinOut
///   on Start: Wait -> In
///   on Count=3: any -> Out                  # trigger, flag (on, off) or number
/// </code>
/// </summary>
internal static class AnimatorReader
{
    public static AnimatorFile Read(TextBlock block, List<Problem> wrong)
    {
        var states = new List<AnimatorNode>();
        var rules = new List<(int Line, AnimatorRule Rule)>();
        foreach (var (line, text) in block.Body)
        {
            var (left, next) = text.Split("->", 2) is [var l, var n] ? (l, n.Trim()) : (text, "");
            if (text.StartsWith("on ", StringComparison.Ordinal))
            {
                if (ReadRule(left[3..], next) is { } rule) rules.Add((line, rule));
                else wrong.Add(new(block.File, line, "a transition is written: on PARAMETER=VALUE: STATE -> STATE"));
                continue;
            }

            var words = left.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length is 0 or > 2) wrong.Add(new(block.File, line, "a state is written: STATE CLIP -> NEXT"));
            else states.Add(new(words[0], words.ElementAtOrDefault(1) ?? "", next));
        }

        var named = states.Where(s => s.Next != "").Select(s => (block.Line, Name: s.Next))
            .Concat(rules.SelectMany(r => new[] { (r.Line, Name: r.Rule.From), (r.Line, Name: r.Rule.To) }));
        foreach (var (line, name) in named)
            if (name != AnimatorRule.Any && states.TrueForAll(s => s.Name != name))
                wrong.Add(new(block.File, line, $"animator {block.Name} has no state '{name}'{Problem.Near(name, states.Select(s => s.Name))}"));
        if (states.Count == 0) wrong.Add(new(block.File, block.Line, $"animator {block.Name} has no states"));
        return new AnimatorFile { Name = block.Name, States = states, Rules = [.. rules.Select(r => r.Rule)] };
    }

    private static AnimatorRule? ReadRule(string left, string to)
    {
        if (left.Split(':') is not [var condition, var from] || to == "") return null;
        var (parameter, value) = condition.Split('=') is [var p, var v] ? (p, v) : (condition, null);
        float number = value == "on" ? 1 : 0;
        if (value is not (null or "on" or "off") && !ClipReader.Number(value, out number)) return null;
        return new(parameter.Trim(), value == null ? null : number, from.Trim(), to);
    }
}
