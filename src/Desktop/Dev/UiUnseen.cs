using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>What no script has reached since the last <c>./dev scripts</c>.</summary>
[Command("ui unseen", "[--buttons]: lists the screens that no script has opened since the last ./dev scripts, the buttons that none has tapped, "
    + "and texts that were too small to be read")]
public static class UiUnseen
{
    internal static string Folder => Path.Combine(Home.Root, "out/seen");

    /// <summary>What scripts can't reach yet, each with its reason.</summary>
    private static string Left => Path.Combine(Home.Root, "tests/scripts/unseen.list");

    public static int Run(Options o)
    {
        Loop.Start(new HeadlessHost());
        Layouts.FromSources = true;
        var seen = Seen.In(Folder);
        if (seen.Count == 0)
        {
            o.Out.WriteLine("Nothing was noted yet: ./dev scripts plays all scripts");
            return 2;
        }

        var layouts = UiReport.Of(Path.Combine(Home.Sources, "ui")).Files.Where(layout => !Parts.In(layout.File)).ToArray();
        // A screen that only opens others has nothing to show.
        var left = File.ReadAllLines(Left).Select(line => line.Split("  # ")[0].Trim()).ToHashSet();
        string[] small = [.. seen.Where(note => note.StartsWith(Seen.Small, StringComparison.Ordinal)).Order(StringComparer.Ordinal)];
        string[] screens = [.. layouts.SelectMany(layout => layout.Lines
                .Where(line => line.Kind is "layer" or "scene" && line.Children.Count > 0)
                .Select(line => $"{Path.GetFileNameWithoutExtension(layout.File)}/{line.Name}"))
            .Where(screen => !seen.Contains(screen) && !left.Contains(screen.Split('/')[1]))];
        string[] buttons = [.. layouts.SelectMany(layout => layout.Roots)
            .SelectMany(root => root.All<Button>(Reach.Below, hidden: true))
            .Select(button => button.Origin)
            .Where(origin => origin != "" && !seen.Contains(origin)).Distinct()];
        foreach (var screen in screens) o.Out.WriteLine($"never open: {screen}");
        if (o.Has("buttons"))
            foreach (var of in buttons.GroupBy(button => button.Split('/')[0]))
                o.Out.WriteLine($"never tapped in {of.Key}: {string.Join(", ", of.Select(button => button.Split('/')[1]))}");
        foreach (var text in small) o.Out.WriteLine(text);
        o.Out.WriteLine($"{screens.Length} screens were never open, {buttons.Length} buttons never tapped, "
            + $"{left.Count} screens are left out by tests/scripts/unseen.list{(o.Has("buttons") ? "" : "; --buttons lists them")}");
        return screens.Length == 0 ? 0 : 1;
    }
}
