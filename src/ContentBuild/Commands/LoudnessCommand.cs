using Sixfold.Engine;

namespace Sixfold.ContentBuild;

[Command("content loudness", "SHEET  how loud people hear each cue of content/sound/SHEET.sheet, the loudest first")]
public static class LoudnessCommand
{
    public static int Run(Options o)
    {
        var problems = new List<Problem>();
        var sheet = Path.Combine(Home.Sources, "sound", o.Word(0) + ".sheet");
        if (!File.Exists(sheet)) throw new FormatException($"there is no sheet '{o.Word(0)}' in content/sound");
        var cues = CueSheets.Read(sheet, problems);
        foreach (var (cue, sound) in cues.OrderByDescending(c => Heard(c.Cue, c.Sound)).ThenBy(c => c.Cue.Name, StringComparer.Ordinal))
            o.Out.WriteLine($"{Heard(cue, sound),6:0.0} dB  volume {cue.Volume:0.00}  {cue.Name}");
        foreach (var problem in problems) o.Out.WriteLine(problem);
        return problems.Count == 0 ? 0 : 1;
    }

    private static float Heard(Cue cue, Pcm sound) => Loudness.Of(sound) + 20 * MathF.Log10(cue.Volume);
}
