using System.Diagnostics;
using Sixfold.Engine;
using Sixfold.Game.Demo.Gallery;

namespace Sixfold.Desktop;

/// <summary>What the board of a fight costs while nothing happens on it.</summary>
[Command("bench board", "[--count N]: a full board in battle, against an empty scene")]
public static class BenchBoard
{
    private const int MostDraws = 150, MostBytes = 1024, MostTimes = 6;
    private const string Side = "S=3 R1=2 R2=1 R3=1 R4=1 R5=2 hand=1,2,3,1,2,3,1,2,3 dmg=1,1,1,1,1 soul=1 drop=1,2,3 lib=1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1";

    public static int Run(Options o)
    {
        using var window = new GlWindow("bench", hidden: true);
        var tape = new Tape(new GlGraphics(window.Gl, Screen.Width, Screen.Height));
        Loop.Start(new HeadlessHost { Graphics = tape });
        SceneGalleryBoard.Position = $"phase=battle P1 {Side} | P2 {Side}";
        World.Load("BootUp");
        Layouts.FromSources = true;
        World.Load("Gallery_Board");
        while (World.Find<SceneGalleryBoard>()?.IsDone != true) Loop.Frame();
        for (var i = 0; i < 120; i++) Loop.Frame();
        var board = Measure(o, window);
        tape.Recording = true;
        Loop.Frame(draw: true);
        tape.Recording = false;

        World.Register("Empty", () => { });
        World.Load("Empty");
        var empty = Measure(o, window);
        var ratio = board.Ms / empty.Ms;
        var good = tape.Count <= MostDraws && board.Bytes <= MostBytes && ratio <= MostTimes;
        o.Out.WriteLine($$"""{"bench":"board","draws":{{tape.Count}},"allocated":{{board.Bytes}},"frameMs":{{board.Ms:0.00}},"emptyMs":{{empty.Ms:0.00}},"ratio":{{ratio:0.00}},"ok":{{(good ? "true" : "false")}}}""");
        return good ? 0 : 1;
    }

    /// <summary>The middle of many frames: its length, and what it leaves in memory.</summary>
    private static (double Ms, long Bytes) Measure(Options o, GlWindow window)
    {
        var frames = new (double Ms, long Bytes)[o.Int("count", 200)];
        for (var i = -60; i < frames.Length; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            Loop.Frame(draw: true);
            window.Gl.Finish();
            if (i >= 0) frames[i] = (Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return (frames.Select(f => f.Ms).Order().ElementAt(frames.Length / 2), frames.Select(f => f.Bytes).Order().ElementAt(frames.Length / 2));
    }
}
