using Sixfold.Engine;

namespace Sixfold.ContentBuild;

[Command("content loudness", "[SHEET]  how loud people hear each cue of content/sound/SHEET.sheet, the loudest first; "
    + "without one, whether all cues of a family are equally loud")]
public static class LoudnessCommand
{
    /// <summary>Similar sounds are similarly loud, in decibels as people hear them. The first family that fits counts.</summary>
    private static readonly (string Name, Func<string, Cue, bool> Holds, float Softest, float Loudest)[] Families =
    [
        ("music", (_, cue) => cue.Streamed, -22.5f, -17.5f),
        ("fighters who talk", (_, cue) => cue.Name.StartsWith("talk_", StringComparison.Ordinal), -17.5f, -16.5f),
        ("fighters who fight", (sheet, _) => sheet.StartsWith("voice_", StringComparison.Ordinal), -19.5f, -18.5f),
        ("what hands do all the time", (sheet, _) => sheet is "common" or "card", -28.5f, -15.5f),
        ("air and water", (_, cue) => cue.Loop, -32, -18),
        ("everything else", (_, _) => true, -30, -11.5f),
    ];

    public static int Run(Options o)
    {
        var folder = Path.Combine(Home.Sources, "sound");
        if (o.Words.Count == 0) return Compare(folder, o.Out);
        var sheet = Path.Combine(folder, o.Word(0) + ".sheet");
        if (!File.Exists(sheet)) throw new FormatException($"there is no sheet '{o.Word(0)}' in content/sound");
        var problems = new List<Problem>();
        foreach (var (name, level, volume) in Heard(sheet, problems).OrderByDescending(c => c.Level).ThenBy(c => c.Cue.Name, StringComparer.Ordinal)
            .Select(c => (c.Cue.Name, c.Level, c.Cue.Volume)))
            o.Out.WriteLine($"{level,6:0.0} dB  volume {volume:0.00}  {name}");
        return Tell(problems, o.Out);
    }

    /// <summary>The developers' test sheet is left out: no player hears it.</summary>
    private static int Compare(string folder, TextWriter to)
    {
        var problems = new List<Problem>();
        var all = Directory.GetFiles(folder, "*.sheet", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Where(file => Path.GetFileName(file) != "test.sheet")
            .SelectMany(file => Heard(file, problems).Select(c => (Sheet: Path.GetFileNameWithoutExtension(file), c.Cue, c.Level))).ToArray();
        var strangers = 0;
        foreach (var family in all.GroupBy(c => Array.FindIndex(Families, f => f.Holds(c.Sheet, c.Cue))).OrderBy(g => g.Key))
        {
            var (name, _, softest, loudest) = Families[family.Key];
            to.WriteLine($"{family.Count(),4} {name}: {family.Min(c => c.Level):0.0} to {family.Max(c => c.Level):0.0} dB");
            foreach (var (sheet, cue, level) in family.Where(c => c.Level < softest || c.Level > loudest))
            {
                to.WriteLine($"     {sheet}: {cue.Name} is heard at {level:0.0} dB, the others between {softest:0.0} and {loudest:0.0}");
                strangers++;
            }
        }

        return Tell(problems, to) + strangers == 0 ? 0 : 1;
    }

    private static int Tell(List<Problem> problems, TextWriter to)
    {
        foreach (var problem in problems) to.WriteLine(problem);
        return problems.Count == 0 ? 0 : 1;
    }

    private static IEnumerable<(Cue Cue, float Level)> Heard(string sheet, List<Problem> problems) =>
        CueSheets.Read(sheet, problems, (cue, sound) => (cue, Loudness.Of(sound) + 20 * MathF.Log10(cue.Volume)));
}
