using Client.Scenes.BootUp;

namespace Sixfold.Game.Boot;

internal static class Begin
{
    [ScriptWord("begin", "SCENE: from now on, starts and resets lead to this scene")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        SceneBootUp.FirstScene = line.Arg(0);
        yield break;
    }

    [ScriptWord("crash", "[+1d|+2h|+30m]: the program crashes between two frames and restarts on the same folder, at once or this much later")]
    public static IEnumerator Crash(ScriptPlayer p, ScriptLine line)
    {
        var first = SceneBootUp.FirstScene;
        using (new Unwritten(Loop.Host as HeadlessHost)) World.Reset();
        if (line.Args is [var later, ..]) ((HeadlessHost)Loop.Host).Now += TimeStep.Read(later) ?? throw new ScriptFailure("how much later? crash +1d");
        Loop.Start(Loop.Host);
        SceneBootUp.FirstScene = first;
        World.Load("BootUp");
        yield return null;
    }

    /// <summary>While a world is taken down, its objects may still save things. A program that has crashed can't.</summary>
    private sealed class Unwritten : IDisposable
    {
        private readonly HeadlessHost? _host;
        private readonly string _kept = "", _lost = "";

        public Unwritten(HeadlessHost? host)
        {
            if ((_host = host) == null) return;
            _kept = host!.DataFolder;
            host.DataFolder = _lost = Directory.CreateTempSubdirectory().FullName;
        }

        public void Dispose()
        {
            if (_host == null) return;
            _host.DataFolder = _kept;
            Directory.Delete(_lost, true);
        }
    }
}
