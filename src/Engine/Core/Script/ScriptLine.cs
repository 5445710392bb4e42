using System.Globalization;

namespace Sixfold.Engine;

/// <summary>One step of a script: a word and what follows it. Words in quotes stay together.</summary>
public sealed record ScriptLine(string File, int Number, string Text)
{
    public string Word => Text.Split(' ', 2)[0];
    /// <summary>Everything after the word, as written.</summary>
    public string Rest => Text.Split(' ', 2) is [_, var rest] ? rest.Trim() : "";
    public string[] Args { get; } = [.. Split(Text).Skip(1)];

    public string Arg(int index) => index < Args.Length ? Args[index] : throw new ScriptFailure("something is missing at the end");

    public float Float(int index) =>
        float.TryParse(Arg(index), CultureInfo.InvariantCulture, out var v) ? v : throw new ScriptFailure($"'{Args[index]}' is no number");

    /// <summary>Why this step can't be done, with its file and line.</summary>
    public ScriptFailure Fail(string why) => new($"{File}:{Number}: {Text}: {why}");

    /// <summary>Reads a whole script; the lines between repeat and end come as many times as repeat says.</summary>
    public static List<ScriptLine> Read(string file, string text)
    {
        var lines = new List<ScriptLine>();
        var open = new Stack<(int Start, int Times)>();
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            var line = new ScriptLine(file, ++number, (raw.Trim() + " ").Split("# ")[0].Trim());
            switch (line.Word)
            {
                case "": continue;
                case "repeat":
                    open.Push((lines.Count, int.TryParse(line.Rest, out var times) ? times : throw line.Fail("how often?")));
                    continue;
                case "include":
                    lines.AddRange(Include(line));
                    continue;
                case "end":
                    if (!open.TryPop(out var loop)) throw line.Fail("it has no repeat");
                    var body = lines[loop.Start..];
                    lines.RemoveRange(loop.Start, body.Count);
                    for (var i = 0; i < loop.Times; i++) lines.AddRange(body);
                    continue;
                default:
                    lines.Add(line);
                    continue;
            }
        }

        return open.Count == 0 ? lines : throw new ScriptFailure($"{file}: a repeat has no end");
    }

    /// <summary>Another script's lines, as if they were written here, but without its account: the player stays this script's.</summary>
    private static IEnumerable<ScriptLine> Include(ScriptLine line)
    {
        var other = Path.Combine(Path.GetDirectoryName(line.File) ?? "", line.Arg(0));
        if (!System.IO.File.Exists(other)) throw line.Fail($"there is no file {other}");
        return Read(other, System.IO.File.ReadAllText(other)).Where(l => l.Word != "account");
    }

    private static IEnumerable<string> Split(string text) =>
        text.Split('"').SelectMany((piece, i) => i % 2 == 1 ? [piece] : piece.Split(' ', StringSplitOptions.RemoveEmptyEntries));
}

/// <summary>Why a script can't go on, in words for its reader.</summary>
public sealed class ScriptFailure(string message) : Exception(message);
