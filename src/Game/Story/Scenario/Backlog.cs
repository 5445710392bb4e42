namespace Scenario;

/// <summary>
/// What has been said so far. An entry opens with its page and is filled when the page is left:
/// a skip writes the current line into it, which would otherwise appear twice.
/// </summary>
public sealed class Backlog
{
    public sealed class Entry
    {
        public string Name { get; internal set; } = "";
        public string Text { get; internal set; } = "";
        public bool IsFilled { get; internal set; }
    }

    private readonly List<Entry> _entries = [];

    /// <summary>All entries except the one that is still open.</summary>
    public IEnumerable<Entry> Entries => _entries.Where(e => e.IsFilled);

    public void AddPage()
    {
        if (_entries.Count == 0 || _entries[^1].IsFilled) _entries.Add(new());
    }

    public void Add(ScenarioCommand text, CharacterInfo? who)
    {
        AddPage();
        (_entries[^1].Name, _entries[^1].Text, _entries[^1].IsFilled) = (who?.Label ?? "", text.Row[Cell.Text], true);
    }

    public void Clear() => _entries.Clear();
}
