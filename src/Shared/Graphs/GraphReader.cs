using System.Text.RegularExpressions;

namespace Sixfold.Shared.Graphs;

/// <summary>
/// Reads a file of graphs: one statement per line, blocks by indentation. A bad line is reported and left out, so that one run shows all mistakes.
/// </summary>
public sealed partial class GraphReader
{
    /// <summary>A block, and the indentation of the line that opened it.</summary>
    private sealed record Block(int Outside, List<Statement> Lines, Choice? Choice = null)
    {
        public int Inside = -1;
    }

    private readonly GraphFile _file;
    private readonly Action<int, SourceFault> _report;
    private readonly Stack<Block> _blocks = [];
    private readonly List<(string Name, int Line, List<Statement> Lines)> _graphs = [];
    private GraphScope _scope;

    private GraphReader(string name, Action<int, SourceFault> report) => (_file, _report) = (new(name), report);

    public static GraphFile Read(string name, string text, Action<Mistake> report, string? path = null)
    {
        path ??= name;
        var reader = new GraphReader(name, (line, fault) => report(new(path, line, fault)));
        SourceText.Read(path, text, report, reader.Take);
        reader.Finish();
        return reader._file;
    }

    private void Take(int line, string text)
    {
        var indent = text.Length - text.TrimStart().Length;
        text = text.TrimStart();
        if (indent > 0)
        {
            Add(line, indent, text);
            return;
        }

        _blocks.Clear();
        switch (text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            case ["like", var model] when model == _file.Name: throw new SourceFault("a mind can't be like itself: name another one, or leave the line out");
            case ["like", var model] when _graphs.Count == 0: _file.Like = model; break;
            case ["graph", var name]: Begin(line, name); break;
            default: throw new SourceFault("expected 'graph NAME', or 'like NAME' in the first line; what a graph does is indented");
        }
    }

    private void Begin(int line, string name)
    {
        var lines = new List<Statement>();
        _graphs.Add((name, line, lines));
        _blocks.Push(new(0, lines));
        _scope = GraphFile.PhaseGraphs.Contains(name) ? GraphScope.Phase : GraphFile.AbilityGraphs.Contains(name) ? GraphScope.Ability : GraphScope.Any;
        if (_scope == GraphScope.Any && name != _file.Name)
            throw new SourceFault(
                $"there is no graph '{name}'; a parts graph has its file's name, {_file.Name}", name, GraphFile.PhaseGraphs.Concat(GraphFile.AbilityGraphs));
        if (_graphs.Count(graph => graph.Name == name) > 1) throw new SourceFault($"the graph {name} is there twice");
    }

    private void Add(int line, int indent, string text)
    {
        while (_blocks.TryPeek(out var top) && top.Outside >= indent) _blocks.Pop();
        if (!_blocks.TryPeek(out var block)) throw new SourceFault("this line belongs to no graph: put 'graph NAME' before it");
        if (block.Inside < 0) block.Inside = indent;
        if (block.Choice != null) AddArm(line, text, block.Choice);
        else if (text.Split(' ')[0] is ("if" or "while" or "on") and var word) Open(line, indent, text, word, block.Lines);
        else AddDeeds(line, text, block.Lines);
        if (block.Inside != indent) throw new SourceFault("this line is indented further than the one above it, which opens no block");
    }

    /// <summary>The block opens even if something is wrong with its question: otherwise each line in it would be a mistake, too.</summary>
    private void Open(int line, int indent, string text, string word, List<Statement> lines)
    {
        var asked = text[word.Length..];
        if (word == "on")
        {
            var choice = new Choice(line, text, new(new("", GraphScope.Any, [], [], [], 0, []), [], []));
            _blocks.Push(new(indent, [], choice));
            var node = Node(asked);
            if (!node.Kind.IsChoice)
            {
                var choices = NodeTable.All.Values.Where(kind => kind.IsChoice).Select(kind => kind.Name);
                throw new SourceFault($"{node.Kind.Name} hasn't several answers: 'on' takes {string.Join(" or ", choices)}");
            }

            choice = choice with { Node = node };
            _blocks.Pop();
            _blocks.Push(new(indent, [], choice));
            lines.Add(choice);
            return;
        }

        var question = new Question(line, text, word == "while");
        _blocks.Push(new(indent, question.Body));
        foreach (var part in And().Split(asked))
        {
            var not = part.TrimStart().StartsWith("not ", StringComparison.Ordinal);
            var node = Node(not ? part.TrimStart()[4..] : part);
            if (!node.Kind.IsQuestion)
                throw new SourceFault(node.Kind.IsChoice
                    ? $"{node.Kind.Name} has several answers: put 'on' before it"
                    : $"{node.Kind.Name} asks nothing, so there can't be '{word}' before it");
            question.Conditions.Add((not, node));
        }
        lines.Add(question);
    }

    private void AddArm(int line, string text, Choice choice)
    {
        var (answer, deeds) = text.Split(':', 2) is [var first, var second] ? (first.Trim(), second) : (text, "");
        // The choice itself was wrong, which is already reported.
        if (choice.Node.Kind.Name == "") return;
        if (!choice.Node.Kind.Links.Contains(answer))
            throw new SourceFault(
                $"'{answer}' is no answer of {choice.Node.Kind.Name}: {string.Join(", ", choice.Node.Kind.Links)}", answer, choice.Node.Kind.Links);
        AddDeeds(line, deeds, choice.Arms[answer] = []);
    }

    private void AddDeeds(int line, string text, List<Statement> lines)
    {
        foreach (var part in text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (part == "end")
            {
                lines.Add(new End(line));
                continue;
            }

            var node = Node(part);
            if (node.Kind.Links.Length > 0)
                throw new SourceFault($"{node.Kind.Name} asks something: put '{(node.Kind.IsChoice ? "on" : "if")}' before it, in a line of its own");
            lines.Add(new Deed(line, part, node));
        }
    }

    private NodeCall Node(string text)
    {
        string[] words = [.. Word().Matches(text).Select(match => match.Value)];
        var name = words.FirstOrDefault() ?? throw new SourceFault("here is missing what: BranchExistsUnit MyHand");
        if (!NodeTable.All.TryGetValue(name, out var kind)) throw new SourceFault($"there is no node '{name}'", name, NodeTable.All.Keys);
        if (kind.Scope == GraphScope.Ability && _scope == GraphScope.Phase)
            throw new SourceFault($"{name} is about an ability's choice, and in a phase graph there is none");
        if (kind.Scope == GraphScope.Phase && _scope == GraphScope.Ability)
            throw new SourceFault($"{name} is about a phase, and this graph decides about an ability");
        var arrow = Array.IndexOf(words, "->");
        var outputs = arrow < 0 ? [] : words[(arrow + 1)..];
        if (outputs.Length > kind.Outputs)
            throw new SourceFault(kind.Outputs == 0
                ? $"{name} hands out nothing, so it takes no '->'"
                : $"{name} hands out {kind.Outputs} values, not {outputs.Length}");
        if (Array.Find(outputs, output => !output.StartsWith('$')) is { } bare) throw new SourceFault($"a name begins with a $: ${bare}");
        return new(kind, Values(kind, arrow < 0 ? words[1..] : words[1..arrow]), [.. outputs.Select(output => output[1..])]);
    }

    private object[] Values(NodeKind kind, string[] words)
    {
        object[] values = [.. kind.Fields.Select(field => field.Default)];
        var next = 0;
        foreach (var word in words)
        {
            var named = Named().Match(word);
            var at = named.Success ? Array.FindIndex(kind.Fields, field => field.Name == named.Groups[1].Value) : next;
            if (at < 0) throw new SourceFault($"{kind.Name} has no '{named.Groups[1].Value}'", named.Groups[1].Value, kind.Fields.Select(field => field.Name));
            if (at >= kind.Fields.Length)
                throw new SourceFault(kind.Fields.Length == 0
                    ? $"{kind.Name} is written without '{word}'"
                    : $"'{word}' is too much: {kind.Name} takes {string.Join(", ", kind.Fields.Select(field => field.Name))}");
            values[at] = kind.Fields[at].Type.Read(named.Success ? word[named.Length..] : word);
            if (_scope == GraphScope.Phase
                && values[at] is Client.Scenes.Fight.AI.UnitPlace.AbilityOwner or Client.Scenes.Fight.AI.UnitPlace.AbilityTargetUnits)
                throw new SourceFault($"{values[at]} is about an ability's choice, and in a phase graph there is none");
            next = at + 1;
        }
        return values;
    }

    private void Finish()
    {
        foreach (var (name, line, lines) in _graphs)
        {
            if (Empty(lines) is { } empty) _report(empty.Line, new("what to do then has to follow below this line, indented"));
            else _file.Graphs[name] = new(name, line, Statement.ToStates(lines, new(line, "end", null)));
        }
    }

    private static Statement? Empty(List<Statement> lines) =>
        lines.OfType<Question>().Select(question => question.Body.Count == 0 ? question : Empty(question.Body)).FirstOrDefault(found => found != null);

    [GeneratedRegex(@"\s+and\s+")]
    private static partial Regex And();

    [GeneratedRegex(@"\w+=\[[^\]]*\]|\[[^\]]*\]|[^\s\[\]]+")]
    private static partial Regex Word();

    [GeneratedRegex(@"^([A-Za-z]\w*)=")]
    private static partial Regex Named();
}
