namespace Scenario;

/// <summary>Who says a line: the name as written, which may stand for several speakers.</summary>
public sealed record CharacterInfo(string Label)
{
    public CharacterInfo(ScenarioRow row) : this(row[Cell.Arg1]) { }
}

/// <summary>What happens up to one text.</summary>
public sealed class ScenarioPageData
{
    public List<ScenarioCommand> Commands { get; } = [];
    public ScenarioCommand? Text => Commands.Find(c => c.Id == "Text");
    public string WindowName => Text?.Row[Cell.Window] ?? "";
}

/// <summary>A place in a book to which the story can jump, and its pages.</summary>
public sealed class ScenarioLabel(string name)
{
    public string Name => name;
    public List<ScenarioPageData> Pages { get; } = [];
    /// <summary>The book ends here.</summary>
    public bool EndsScenario => Pages.LastOrDefault()?.Commands.LastOrDefault()?.Id == PlainCommand.End;

    /// <summary>All labels of a book, in order.</summary>
    public static IEnumerable<ScenarioLabel> Read(ScenarioBook book, CommandParser parser, ScenarioSettings settings)
    {
        ScenarioLabel? label = null;
        for (var i = 0; i < book.Rows.Count; i++)
        {
            var row = new ScenarioRow(book.Rows[i], book.Name, i + 1);
            if (row[Cell.Command] is ['*', .. var begun])
            {
                if (label != null) yield return label;
                label = new(begun);
            }
            else label?.Add(row, parser, settings);
        }

        if (label != null) yield return label;
    }

    private void Add(ScenarioRow row, CommandParser parser, ScenarioSettings settings)
    {
        if (Pages.Count == 0 || Pages[^1].Text != null) Pages.Add(new());
        var command = parser.Create(row[Cell.Command], row, settings);
        Pages[^1].Commands.Add(command);
        foreach (var more in command.GetExtraCommandIdArray(null)) Pages[^1].Commands.Add(parser.Create(more, row, settings));
    }
}
