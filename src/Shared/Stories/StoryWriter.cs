namespace Sixfold.Shared;

/// <summary>
/// Turns a story into rows. Each section begins with the whole stage as it is at that point, for those who skip to it;
/// for those who read on, these rows change nothing.
/// </summary>
public sealed class StoryWriter
{
    private const int MostFigures = 3;
    /// <summary>Longer lines get the longer phrase of their mood.</summary>
    private const int ShortLine = 32;

    private readonly List<string[]> _rows = [];
    private readonly List<(string Name, string Motion)> _cast = [];
    private readonly SortedDictionary<string, string> _things = new(StringComparer.Ordinal);
    private string _place = "", _music = "", _ambience = "", _film = "";

    private readonly IReadOnlySet<string> _voices;

    private StoryWriter(IReadOnlySet<string> voices) => _voices = voices;

    /// <summary>All parts of a story, one after the other.</summary>
    public static ScenarioBook Write(StoryText story, Action<Mistake> report)
    {
        var rows = new List<string[]>();
        foreach (var part in story.Parts)
        {
            var writer = new StoryWriter(story.Voices);
            writer.Write(part, story.Names(part.Half).Label, (number, text) => report(new(story.File, number, new(text))));
            rows.AddRange(writer._rows);
        }

        return new(story.Names().Book, rows);
    }

    private void Write(StoryPart part, string label, Action<int, string> wrong)
    {
        var section = 0;
        Begin(label, 1);
        for (var i = 0; i < part.Lines.Count; i++)
        {
            var line = part.Lines[i];
            if (line.Deed == StoryDeed.Section)
            {
                if (_film != "") wrong(line.Number, "the film still runs here, and a skip would miss it: '@movie off' comes first");
                Begin($"{label}_{++section:D2}", section + 1);
                // What changes before anybody speaks needn't be rebuilt first.
                Rebuild(part.Lines.Skip(i + 1).TakeWhile(l => l.Deed is not (StoryDeed.Say or StoryDeed.Heading)).Select(l => l.Deed).ToHashSet());
            }
            else
            {
                if (line.Deed == StoryDeed.Act && !_cast.Exists(c => c.Name == line.Text))
                    wrong(line.Number, $"{line.Text} isn't on the stage: '@enter {line.Text}' comes first");
                Write(line);
                if (_cast.Count > MostFigures) wrong(line.Number, $"{MostFigures} figures fill the stage: '@exit {_cast[0].Name}' comes first");
            }
        }

        Row("EndScenario");
    }

    private void Begin(string label, int next)
    {
        Row("*" + label);
        Row("SetSkip", next.ToString(System.Globalization.CultureInfo.InvariantCulture));
    }

    private void Rebuild(HashSet<StoryDeed> next)
    {
        if (_place != "" && !next.Contains(StoryDeed.Place))
        {
            Row("Bg", _place);
            foreach (var (at, thing) in _things) Row("Thing", thing, at);
        }

        if (!next.Contains(StoryDeed.Music)) Sound("Bgm", _music);
        if (!next.Contains(StoryDeed.Ambience)) Sound("Ambience", _ambience);
        for (var i = 0; i < _cast.Count; i++) Row("CharacterOn", _cast[i].Name, _cast[i].Motion, Number(i));
    }

    private void Write(StoryLine line)
    {
        switch (line.Deed)
        {
            case StoryDeed.Say when line.Speakers.Length == 0: Page("", line); break;
            case StoryDeed.Say when line.Speakers is [var one]: Page("Character", line, [one, line.Motion, Place(one, line.Motion)]); break;
            case StoryDeed.Say:
                foreach (var name in line.Speakers) Row("CharacterOn", name, line.Motion, Place(name, line.Motion));
                var all = string.Join(" & ", line.Speakers);
                // The log takes the name of a line from the last row of this kind.
                Row("Character", all);
                Page("MultiCharacterText", line, [all, .. line.Speakers]);
                break;
            case StoryDeed.Heading: Page("", line, window: "TitleTextWindow"); break;
            case StoryDeed.Enter: Row("CharacterOn", line.Text, "normal", Place(line.Text, "normal", line.Left ? 0 : _cast.Count)); break;
            case StoryDeed.Exit:
                _cast.RemoveAll(c => c.Name == line.Text);
                Row("CharacterOff", line.Text);
                break;
            case StoryDeed.Act: Row("CharacterOn", line.Text, line.Motion, Place(line.Text, line.Motion)); break;
            case StoryDeed.Thing when line.Text == "": ClearThings(); break;
            case StoryDeed.Thing: Row("Thing", _things[line.At] = ThingLabel(line.Text), line.At); break;
            case StoryDeed.Shake: Row("Shake"); break;
            case StoryDeed.Place:
                // Things stay behind at the old place.
                ClearThings();
                Row("Bg", _place = line.Text);
                break;
            case StoryDeed.Music: Sound("Bgm", _music = line.Text); break;
            case StoryDeed.Ambience: Sound("Ambience", _ambience = line.Text); break;
            case StoryDeed.Sound: Sound("Se", line.Text); break;
            case StoryDeed.Wait: _rows.Add(Cells("Wait", [], wait: line.Text)); break;
            case StoryDeed.Movie:
                if (line.Text == "") Row("MwMovieEnd", _film);
                else Row("MwMoviePlay", line.Text);
                _film = line.Text;
                break;
            case StoryDeed.AskName: Row("InputNameDialog"); break;
            case StoryDeed.LogButton: Row("ShowLogButton"); break;
        }
    }

    /// <summary>A thing may have the same name as a place.</summary>
    public static string ThingLabel(string name) => "thing " + name;

    private void ClearThings()
    {
        if (_things.Count == 0) return;
        _things.Clear();
        Row("ThingsOff");
    }

    /// <summary>A figure that is already there stays; new ones enter on the right. Returns the place from the left; empty for a figure that has one.</summary>
    private string Place(string name, string motion, int? wanted = null)
    {
        if (_voices.Contains(name)) return "";
        var at = _cast.FindIndex(c => c.Name == name);
        if (at >= 0 && wanted == null)
        {
            _cast[at] = (name, motion);
            return "";
        }

        if (at >= 0) _cast.RemoveAt(at);
        at = Math.Min(wanted ?? _cast.Count, _cast.Count);
        _cast.Insert(at, (name, motion));
        return Number(at);
    }

    private void Page(string command, StoryLine line, string[]? args = null, string window = "")
    {
        var hasMood = line.Cue.StartsWith("talk_", StringComparison.Ordinal) && !char.IsDigit(line.Cue[^1]);
        var voice = hasMood ? $"{line.Cue}_{(line.Text.Length <= ShortLine ? 1 : 2)}" : line.Cue;
        _rows.Add(Cells(command, args ?? [], window, line.Text, voice));
    }

    /// <summary>Without a cue, that kind of sound ends.</summary>
    private void Sound(string kind, string cue)
    {
        if (cue == "") Row("Stop" + kind);
        else Row(kind, cue);
    }

    private void Row(string command, params string[] args) => _rows.Add(Cells(command, args));

    private static string[] Cells(string command, string[] args, string window = "", string text = "", string voice = "", string wait = "")
    {
        var cells = Enumerable.Repeat("", Enum.GetValues<Cell>().Length).ToArray();
        cells[(int)Cell.Command] = command;
        args.CopyTo(cells, (int)Cell.Arg1);
        (cells[(int)Cell.Wait], cells[(int)Cell.Window], cells[(int)Cell.Text], cells[(int)Cell.Voice]) = (wait, window, text, voice);
        return cells;
    }

    private static string Number(int at) => at.ToString(System.Globalization.CultureInfo.InvariantCulture);
}
