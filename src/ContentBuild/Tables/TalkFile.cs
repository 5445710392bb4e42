using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>A line that a fighter says. Motion: a face, a gesture or both, as figures know them.</summary>
public sealed record TalkLine(Place Place, string Where, string When, string Face, string Motion, string Text);

/// <summary><c>talk Pell</c>, then <c>home evening (laugh, wave): You came back before the kettle did!</c></summary>
public static class TalkFile
{
    private const int Longest = 80;
    private static readonly string[] Days = [.. Enum.GetNames<DayOfWeek>()];

    /// <summary>Where something is said, and when. A greeting names a fighter instead of a time; a line in the room may do so, too.</summary>
    private static readonly Dictionary<string, string[]> Places = new()
    {
        ["home"] = ["", "morning", "noon", "evening", "night", "friend"],
        ["fight"] = [""],
        ["cards"] = [""],
        ["shop"] = [""],
        ["touched"] = [""],
        ["opens"] = [""],
        ["room"] = [""],
        ["greet"] = [],
        ["login"] = [.. Days, "beginner", "limited", "birthday"],
        ["emote"] = ["greeting", "praise", "surprise", "thinking", "last"],
    };

    public static (string Fighter, List<TalkLine> Lines) Read(string file, string text, ICollection<string> fighters, ICollection<string> faces, Rows rows)
    {
        var (fighter, lines, number) = ("", new List<TalkLine>(), 0);
        foreach (var line in text.Split('\n').Select(l => l.Trim()))
        {
            var place = new Place(file, ++number);
            if (line.Length == 0 || line[0] == '#') continue;
            try
            {
                if (fighter == "") fighter = Known(line.StartsWith("talk ", StringComparison.Ordinal) ? line[5..] : line, fighters, "fighter");
                else lines.Add(Line(place, line, fighters, faces));
            }
            catch (SourceFault fault)
            {
                rows.Wrong(place, fault);
                if (fighter == "") break;
            }
        }

        return (fighter, lines);
    }

    private static TalkLine Line(Place place, string line, ICollection<string> fighters, ICollection<string> faces)
    {
        if (line.Split(": ", 2) is not [var head, var text]) throw new SourceFault("a line is written WHERE WHEN (face, gesture): text");
        var (face, motion) = ("normal", "normal");
        if (head.Split(" (", 2) is [var before, var mood])
        {
            head = before;
            var words = mood.TrimEnd(')').Split(", ");
            var gesture = words.FirstOrDefault(Motions.Gestures.ContainsKey);
            face = words.Except([gesture]).FirstOrDefault() is { } named ? Known(named, faces, "face") : "normal";
            motion = string.Join(' ', words.Where(w => w != gesture).Append(gesture).OfType<string>());
        }

        var (where, when) = head.Split(' ', 2) is [var a, var b] ? (a, b) : (head, "");
        var times = Places[Known(where, Places.Keys, "place to talk")];
        if (where == "greet" || where == "room" && when != "") Known(when, fighters, "fighter");
        else if (!times.Contains(when)) throw new SourceFault($"'{where}' is never '{when}'", when, times);
        if (text.Split(" / ").Any(said => said.Length > Longest)) throw new SourceFault($"more than {Longest} letters");
        if (where == "greet" && text.Split(" / ").Length != 2) throw new SourceFault("a greeting is answered: 'Have you eaten? / Twice!'");
        return new(place, where, when, face, motion, text);
    }

    private static string Known(string word, ICollection<string> known, string kind) =>
        known.Count == 0 || known.Contains(word) ? word : throw new SourceFault($"there is no {kind} '{word}'", word, known);
}
