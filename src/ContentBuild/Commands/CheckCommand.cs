using Sixfold.Engine;

namespace Sixfold.ContentBuild;

[Command("content check", "[PATH …]  reports all mistakes in content/, or in these files as if they were part of it")]
public static class CheckCommand
{
    public static int Run(Options o)
    {
        var here = Directory.GetCurrentDirectory();
        var asked = o.Words.Count > 0 ? o.Words : [Path.GetRelativePath(here, Home.Sources)];
        var paths = asked.SelectMany(p => Directory.Exists(p) ? Directory.EnumerateFiles(p, "*", SearchOption.AllDirectories) : [p])
            .Order(StringComparer.Ordinal).ToArray();
        var problems = paths.Where(p => !File.Exists(p)).Select(p => new Problem(p, 0, "there is no such file"))
            .Concat(o.Words.Where(p => File.Exists(p) && !Kind.All.Any(k => k.Takes(p))).Select(p => new Problem(p, 0, "no kind of content looks like this")))
            .Concat(Kind.All.SelectMany(k => k.Check(Home.Sources, [.. paths.Where(p => File.Exists(p) && k.Takes(p))])))
            .OrderBy(p => p.File, StringComparer.Ordinal).ThenBy(p => p.Line).ToArray();
        foreach (var remark in Kind.All.SelectMany(k => k.Remarks)) o.Out.WriteLine(remark);
        foreach (var p in problems) o.Out.WriteLine(p);
        o.Out.WriteLine(string.Join(
            ", ", Kind.All.Select(k => k.Counted).Where(c => c != "").Append($"{problems.Length} {(problems.Length == 1 ? "error" : "errors")}")));
        return problems.Length == 0 ? 0 : 1;
    }
}
