namespace Sixfold.Engine;

/// <summary>A line of text with the lines that are indented below it.</summary>
internal sealed class Outline(string text, int line)
{
    public string Text { get; } = text;
    public int Line { get; } = line;
    public List<Outline> Below { get; } = [];

    /// <summary>Splits a text by its indentation. A comment begins with "# ", outside quotes.</summary>
    public static List<Outline> Read(string file, string text, List<Problem> problems)
    {
        var top = new Outline("", 0);
        var open = new Stack<(int Indent, Outline Node)>([(-1, top)]);
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = Uncomment(raw.TrimEnd('\r')).TrimEnd();
            if (line.Length == 0) continue;
            var words = line.TrimStart(' ');
            if (words[0] == '\t')
            {
                problems.Add(new(file, number, "indent with spaces, not with tabs"));
                words = words.TrimStart();
            }

            var indent = line.Length - words.Length;
            var inner = -1;
            while (open.Peek().Indent >= indent) inner = open.Pop().Indent;
            if (inner > indent) problems.Add(new(file, number, $"indented by {indent} spaces, its neighbours by {inner}"));
            var node = new Outline(words, number);
            open.Peek().Node.Below.Add(node);
            open.Push((indent, node));
        }

        return top.Below;
    }

    private static string Uncomment(string line)
    {
        var quoted = false;
        for (var i = 0; i < line.Length; i++)
        {
            if (quoted && line[i] == '\\') i++;
            else if (line[i] == '"') quoted = !quoted;
            else if (!quoted && line[i] == '#' && (i + 1 == line.Length || line[i + 1] == ' ') && (i == 0 || line[i - 1] == ' ')) return line[..i];
        }

        return line;
    }
}
