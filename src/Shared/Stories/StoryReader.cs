using System.Globalization;
using System.Text.RegularExpressions;

namespace Sixfold.Shared;

/// <summary>
/// Reads a story as people write it: <c>Pell (laugh, wave): Visitors!</c>, indented lines for the same page, <c>@place harbour</c>, and --- where a skip lands.
/// </summary>
public sealed partial class StoryReader
{
    private static readonly Dictionary<string, Action<StoryReader, string>> Commands = new()
    {
        ["story"] = (r, _) => throw new SourceFault("a file holds one story: '@story' belongs only in its first line"),
        ["title"] = (r, rest) => r._story!.Title = Needed(rest, "@title Sable counts"),
        ["part"] = (r, rest) => r.Part(rest),
        ["fight"] = (r, rest) => r.Fight(rest),
        ["voice"] = (r, rest) => r._story!.Voices.Add(Needed(rest, "@voice Postman")),
        ["portrait"] = (r, rest) => r.Portrait(rest),
        ["place"] = (r, rest) => r.Add(StoryDeed.Place, Known(rest, r._words.Places, "place")),
        ["music"] = (r, rest) => r.Add(StoryDeed.Music, rest == "off" ? "" : Known(rest, r._words.Music.Keys, "music")),
        ["ambience"] = (r, rest) => r.Add(StoryDeed.Ambience, rest == "off" ? "" : Known(rest, r._words.Sounds.Keys, "sound")),
        ["sound"] = (r, rest) => r.Add(StoryDeed.Sound, Known(rest, r._words.Sounds.Keys, "sound")),
        ["movie"] = (r, rest) => r.Add(StoryDeed.Movie, rest == "off" ? "" : Known(rest, r._words.Films, "film")),
        ["wait"] = (r, rest) => r.Add(StoryDeed.Wait, float.TryParse(rest, CultureInfo.InvariantCulture, out var seconds) && seconds is > 0 and <= 10
            ? rest
            : throw new SourceFault("'@wait 0.5' waits for half a second, and ten at most")),
        ["heading"] = (r, rest) => r.Add(StoryDeed.Heading, Needed(rest, "@heading The next morning")),
        ["enter"] = (r, rest) => r.Enter(rest),
        ["exit"] = (r, rest) => r.Add(StoryDeed.Exit, Known(rest, [.. r._words.Speakers.Keys, .. r._story!.Portraits.Keys], "figure")),
        ["act"] = (r, rest) => r.Act(rest),
        ["thing"] = (r, rest) => r.Thing(rest),
        ["shake"] = (r, _) => r.Add(StoryDeed.Shake, ""),
        ["logbutton"] = (r, _) => r.Add(StoryDeed.LogButton, ""),
        ["askname"] = (r, _) => r.Add(StoryDeed.AskName, r._story!.Kind == StoryKind.Tutorial
            ? ""
            : throw new SourceFault("only a tutorial asks for the name: elsewhere nobody would answer")),
    };

    private readonly StoryWords _words;
    private readonly string _file;
    private StoryText? _story;
    private int _number;

    private StoryReader(string file, StoryWords words) => (_file, _words) = (file, words);

    /// <summary>Lines of the part, or of the fight's talk, that is being read.</summary>
    private List<StoryLine> Lines => _talk?.Lines ?? _story!.Parts.LastOrDefault()?.Lines
        ?? throw new SourceFault("this line belongs to no part: '@part a: What happens in it' comes first");

    /// <summary>Reads a story; null when the file doesn't even say which one it is.</summary>
    public static StoryText? Read(string file, string text, StoryWords words, Action<Mistake> report)
    {
        var reader = new StoryReader(file, words);
        SourceText.Read(file, text, report, (number, line) =>
        {
            reader._number = number;
            reader.Take(line);
        });
        if (reader._story is not { } story)
        {
            report(new(file, 1, new("a story begins with its kind and number: '@story main 1-1-2'")));
            return null;
        }

        if (story.Title == "") report(new(file, story.Number, new("a story needs a title: '@title Sable counts'")));
        foreach (var part in story.Parts)
        {
            if (!part.Lines.Exists(l => l.Deed == StoryDeed.Say)) report(new(file, part.Number, new($"nobody says anything in part {part.Half}")));
            foreach (var page in part.Lines.Where(l => l.Deed is StoryDeed.Say or StoryDeed.Heading && !words.Fits(l.Text)))
                report(new(file, page.Number, new("this page is too long for its window: it has three lines")));
        }

        story.Talks.RemoveAll(talk => reader.IsWrong(talk, report));
        return story;
    }

    private void Take(string line)
    {
        if (_story == null) Begin(line);
        else if (line[0] == ' ') GoOn(line.Trim());
        else if (line[0] == '@') Command(line[1..]);
        else if (line == "---") Add(StoryDeed.Section, "");
        else Say(line);
    }

    private void Begin(string line)
    {
        if (line.Split(' ') is not ["@story", var kind, var id]) throw new SourceFault("a story begins with its kind and number: '@story main 1-1-2'");
        var kinds = Enum.GetNames<StoryKind>().Select(k => k.ToLowerInvariant()).ToArray();
        var at = Array.IndexOf(kinds, Known(kind, kinds, "kind of story"));
        long[] numbers = [.. id.Split('-')
            .Select(n => long.TryParse(n, CultureInfo.InvariantCulture, out var number) ? number : throw new SourceFault($"'{n}' is no number"))];
        if (numbers.Length != (at == 0 ? 3 : 1))
            throw new SourceFault(at == 0 ? "an episode is series-chapter-episode: '@story main 1-1-2'" : $"this story has one number: '@story {kind} 10101'");
        _story = new(_file, _number, (StoryKind)at, numbers);
    }

    private void Command(string line)
    {
        var (word, rest) = line.Split(' ', 2) is [var first, var more] ? (first, more.Trim()) : (line, "");
        Commands[Known(word, Commands.Keys, "command")](this, rest);
    }

    private void Part(string rest)
    {
        var (name, synopsis) = rest.Split(':', 2, StringSplitOptions.TrimEntries) is [var before, var behind] ? (before, behind) : (rest, "");
        if (name is not ("a" or "b")) throw new SourceFault("a part is a, before the fight, or b, after it");
        if (_story!.Parts.Exists(p => p.Half >= name[0])) throw new SourceFault($"part {name} is there already");
        if (name == "b" && _story.Kind != StoryKind.Main) throw new SourceFault("only an episode of the main story has a part b");
        _story.Parts.Add(new(name[0], synopsis, _number));
        _talk = null;
    }

    private void Portrait(string rest)
    {
        if (rest.Split(": ") is not [var name, var who])
            throw new SourceFault("a face in a frame has a name of its own, and somebody's face: '@portrait Letter: Wren'");
        if (_words.Speakers.ContainsKey(name)) throw new SourceFault($"{name} is a figure: a face in a frame needs another name");
        _story!.Portraits[name] = Known(who, _words.Speakers.Keys, "figure");
    }

    private void Enter(string rest)
    {
        var (name, side) = rest.Split(' ', 2) is [var first, var second] ? (first, Known(second, ["left", "right"], "side")) : (rest, "right");
        Lines.Add(new(_number, StoryDeed.Enter, Known(name, _words.Speakers.Keys, "figure")) { Left = side == "left" });
    }

    private void Act(string rest)
    {
        if (Acting().Match(rest) is not { Success: true } act) throw new SourceFault("somebody acts without a word: '@act Ilo (smile, hold)'");
        var (_, motion) = Mood(act.Groups["mood"].Value);
        foreach (var name in act.Groups["names"].Value.Split(" & "))
            Lines.Add(new(_number, StoryDeed.Act, Known(name, _words.Speakers.Keys, "figure")) { Motion = motion });
    }

    private void Thing(string rest)
    {
        var (name, place) = rest.Split(' ', 2) is [var first, var second]
            ? (first, Known(second, StoryLine.ThingPlaces, "place for a thing"))
            : (rest, StoryLine.ThingPlaces[0]);
        Lines.Add(new(_number, StoryDeed.Thing, name == "off" ? "" : Known(name, _words.Things, "thing")) { At = place });
    }

    private void Add(StoryDeed deed, string text) => Lines.Add(new(_number, deed, text));

    private void GoOn(string text)
    {
        var lines = Lines;
        if (lines.Count == 0 || lines[^1].Deed != StoryDeed.Say) throw new SourceFault("an indented line goes on with the page above it, and there is none");
        lines[^1] = lines[^1] with { Text = lines[^1].Text + "\n" + text };
    }

    private void Say(string line)
    {
        var said = Speech().Match(line);
        string[] names = said.Success ? said.Groups["names"].Value.Split(" & ") : [];
        // "He says: nothing" is narration, "Pel: Oh!" is a misspelt name.
        if (names.Length == 0 || (names.Any(n => n.Contains(' ') && !IsSomebody(n)) && !said.Groups["mood"].Success))
        {
            Add(StoryDeed.Say, line);
            return;
        }

        foreach (var name in names)
            if (!IsSomebody(name)) Known(name, [.. _words.Speakers.Keys, .. _story!.Voices, .. _story.Portraits.Keys], "speaker");
        if (names.Length > 3) throw new SourceFault("at most three speak together");
        var (face, motion) = Mood(said.Groups["mood"].Value);
        var text = said.Groups["text"].Value;
        Lines.Add(new(_number, StoryDeed.Say, text)
        {
            Speakers = names,
            Motion = motion,
            Cue = said.Groups["cue"].Success ? said.Groups["cue"].Value : $"talk_{face ?? "normal"}",
        });
    }

    private (string? Face, string Motion) Mood(string text)
    {
        var moods = text.Split(", ", StringSplitOptions.RemoveEmptyEntries);
        foreach (var mood in moods) Known(mood, [.. _words.Faces, .. _words.Gestures], "face or gesture");
        var gesture = moods.FirstOrDefault(_words.Gestures.Contains);
        var face = moods.FirstOrDefault(_words.Faces.Contains);
        if (moods.Length > 2 || moods.Except([face, gesture]).Any()) throw new SourceFault("a line has one face and one gesture: '(laugh, wave)'");
        return (face, moods.Length == 0 ? "normal" : string.Join(' ', new[] { face, gesture }.OfType<string>()));
    }

    private bool IsSomebody(string name) => _words.Speakers.ContainsKey(name) || _story!.Voices.Contains(name) || _story.Portraits.ContainsKey(name);

    private static string Needed(string text, string sample) => text != "" ? text : throw new SourceFault($"something is missing here: '{sample}'");
    private static string Known(string word, IEnumerable<string> known, string kind) =>
        known.Contains(word) ? word : throw new SourceFault($"there is no {kind} '{word}'", word, known);

    [GeneratedRegex(@"^(?<names>[\p{L}][^:()\[\]""]*?)(\s*\((?<mood>[^)]*)\))?(\s*\[(?<cue>\w+)\])?: (?<text>.+)$")]
    private static partial Regex Speech();

    [GeneratedRegex(@"^(?<names>[^()]+) \((?<mood>[^)]+)\)$")]
    private static partial Regex Acting();
}
