using Sixfold.Engine;

namespace Sixfold.ContentBuild;

[Command("content watch", "packs again whenever something in content/ is saved, words and numbers before pictures")]
public static class WatchCommand
{
    /// <summary>Editors save a file in several steps.</summary>
    private const int Milliseconds = 20;

    public static int Run(Options o)
    {
        using var saved = new AutoResetEvent(true);
        using var watcher = new FileSystemWatcher(Home.Sources) { IncludeSubdirectories = true };
        var painted = new Dictionary<(Kind, string), string>();
        watcher.Changed += (_, _) => saved.Set();
        watcher.Created += (_, _) => saved.Set();
        watcher.Deleted += (_, _) => saved.Set();
        watcher.Renamed += (_, _) => saved.Set();
        watcher.EnableRaisingEvents = true;
        while (saved.WaitOne())
        {
            while (saved.WaitOne(Milliseconds)) { }
            var quick = new Builder(Home.Sources, Home.Content, o.Out) { Painted = painted, Rehearses = painted.Count == 0 };
            if (quick.Run() >= 0 && quick.Late > 0) new Builder(Home.Sources, Home.Content, o.Out).Run();
        }

        return 0;
    }
}
