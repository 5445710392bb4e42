using Sixfold.Engine;

namespace Sixfold.Desktop;

[Command("ui check", "lists the layouts, clips, texts and cues that the game's classes use but that are missing")]
public static class UiCheck
{
    public static int Run(Options o)
    {
        Loop.Start(new HeadlessHost());
        Layouts.FromSources = true;
        var report = UiReport.Of(Path.Combine(Home.Sources, "ui"));
        foreach (var line in report.Unplaced) o.Out.WriteLine(line);
        if (report.Undrawn.Count > 0) o.Out.WriteLine($"{report.Undrawn.Count} screens run from their class alone: {string.Join(", ", report.Undrawn)}");
        foreach (var p in report.Problems) o.Out.WriteLine(p);
        o.Out.WriteLine($"{report.Problems.Count} {(report.Problems.Count == 1 ? "error" : "errors")}");
        return report.Problems.Count == 0 ? 0 : 1;
    }
}
