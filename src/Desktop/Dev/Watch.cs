using System.Diagnostics;
using System.Runtime.InteropServices;
using Sixfold.Engine;

namespace Sixfold.Desktop;

[Command("watch", "[options of play]: opens the game, and shows files in it as soon as they are saved: classes, layouts, texts, cards, clips")]
public static class Watch
{
    private static readonly List<PosixSignalRegistration> Signals = [];

    public static int Run(Options o)
    {
        // The packer repeats the same work again and again while somebody waits: its code is compiled well from the start.
        using var packer = Start(["run", "-e", "DOTNET_TieredCompilation=0", "--project", Project("ContentBuild"), "--", "content", "watch"]);
        string[] run = ["run", "--no-launch-profile", "--property:Watched=true", "--", "play", "--watch", .. o.Given];
        using var game = Start(["watch", "--non-interactive", "--project", Project("Desktop"), .. run]);
        EndWithUs(game);
        game.WaitForExit();
        End(packer);
        return 0;
    }

    /// <summary>Ends the process with this program, which can still tidy up afterwards.</summary>
    internal static void EndWithUs(Process process)
    {
        foreach (var signal in new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP })
            Signals.Add(PosixSignalRegistration.Create(signal, context =>
            {
                context.Cancel = true;
                End(process);
            }));
    }

    private static string Project(string name) => Path.Combine(Home.Root, "src", name);
    private static Process Start(string[] words) => Process.Start("dotnet", words);

    internal static void End(Process process)
    {
        if (!process.HasExited) process.Kill(entireProcessTree: true);
    }
}
