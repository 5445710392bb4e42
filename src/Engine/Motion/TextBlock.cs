namespace Sixfold.Engine;

/// <summary>A head line and the indented lines below it, without comments: how clips, animators and particles are written.</summary>
public sealed class TextBlock
{
    public string File { get; private init; } = "";
    public int Line { get; private init; }
    /// <summary>The words of the head line; the first names the kind, the second the thing.</summary>
    public string[] Head { get; private init; } = [];
    public List<(int Line, string Text)> Body { get; } = [];
    public string Kind => Head[0];
    public string Name => Head.Length > 1 ? Head[1] : "";

    public static List<TextBlock> Read(string file, string text)
    {
        var blocks = new List<TextBlock>();
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = raw.Split("# ", 2)[0].TrimEnd();
            if (line.Trim() is "" or "#") continue;
            if (char.IsWhiteSpace(line[0]) && blocks.Count > 0) blocks[^1].Body.Add((number, line.Trim()));
            else blocks.Add(new TextBlock { File = file, Line = number, Head = line.Split(' ', StringSplitOptions.RemoveEmptyEntries) });
        }

        return blocks;
    }

    /// <summary>The block as text again, for packing it on its own.</summary>
    public override string ToString() => string.Join(' ', Head) + string.Concat(Body.Select(l => "\n  " + l.Text)) + "\n";
}
