namespace Sixfold.Shared;

/// <summary>An ability as it was written: <c>ability auto field</c> and the lines below it.</summary>
public sealed record AbilitySource(int Line, string Head)
{
    public List<(int Line, string Text)> Lines { get; } = [];

    /// <summary>How the computer chooses, where its usual way isn't good enough: <c>ai pick HighGrade</c>.</summary>
    public List<(int Line, string Text)> Ai { get; } = [];

    /// <summary>What is seen when it is used: <c>show flames</c>.</summary>
    public string Show { get; set; } = "";

    /// <summary>The same on one line: <c>act lead: cost CounterBlast 1; do None -> Draw own 1</c>.</summary>
    public static AbilitySource OfLine(string text)
    {
        var colon = text.IndexOf(':');
        var source = new AbilitySource(1, text[..Math.Max(0, colon)].Trim());
        source.Lines.AddRange(text[(colon + 1)..].Split(';').Select(part => (1, part.Trim())));
        return source;
    }
}
