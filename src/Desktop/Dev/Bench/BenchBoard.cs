using System.Diagnostics;
using Sixfold.Engine;
using Sixfold.Game.Demo.Gallery;

namespace Sixfold.Desktop;

/// <summary>What the board of a fight costs while nothing happens on it, and while all of it has to be redrawn, as when the camera moves.</summary>
[Command("bench board", "[--count N] [--draws]: measures a full board in battle against an empty scene; --draws lists what each draw costs")]
public static class BenchBoard
{
    private const int MostDraws = 150, MostBytes = 1024, MostTimes = 6;
    private const string Side = "S=3 R1=2 R2=1 R3=1 R4=1 R5=2 hand=1,2,3,1,2,3,1,2,3 dmg=1,1,1,1,1 soul=1 drop=1,2,3 lib=1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1";

    public static int Run(Options o)
    {
        using var window = new GlWindow("bench", hidden: true);
        var device = new GlGraphics(window.Gl, Screen.Width, Screen.Height);
        var tape = new Tape(device);
        Loop.Start(new HeadlessHost { Graphics = tape });
        SceneGalleryBoard.Position = $"phase=battle P1 {Side} | P2 {Side}";
        World.Load("BootUp");
        Layouts.FromSources = true;
        World.Load("Gallery_Board");
        while (World.Find<SceneGalleryBoard>()?.IsDone != true) Loop.Frame();
        for (var i = 0; i < 120; i++) Loop.Frame(draw: i > 60);

        // Measured in turn, so that whatever else the machine does slows all of them alike.
        Measure rests = new(window), moves = new(window), empty = new(window);
        for (var left = o.Int("count", 200); left > 0; left -= Measure.Row)
        {
            rests.Take(() => Loop.Frame(draw: true));
            device.Keeps = false;
            moves.Take(() => Loop.Frame(draw: true));
            empty.Take(() => device.Begin(null, Color.Black));
            device.Keeps = true;
        }

        tape.Recording = true;
        Loop.Frame(draw: true);
        tape.Recording = false;
        if (o.Has("draws")) tape.Costs(o.Out, window.Gl.Finish);

        var ratio = rests.Ms / empty.Ms;
        var good = tape.Count <= MostDraws && rests.Bytes <= MostBytes && ratio <= MostTimes;
        o.Out.WriteLine($$"""{"bench":"board","draws":{{tape.Count}},"allocated":{{rests.Bytes}},"frameMs":{{rests.Ms:0.00}}"""
            + $$""","emptyMs":{{empty.Ms:0.00}},"ratio":{{ratio:0.00}},"movingMs":{{moves.Ms:0.00}}"""
            + $$""","movingRatio":{{moves.Ms / empty.Ms:0.00}},"ok":{{(good ? "true" : "false")}}}""");
        return good ? 0 : 1;
    }

    /// <summary>The shortest of many frames, since whatever else the machine does only adds to them; and what the middle one leaves in memory.</summary>
    private sealed class Measure(GlWindow window)
    {
        public const int Row = 20;
        private readonly List<(double Ms, long Bytes)> _frames = [];

        public double Ms => _frames.Min(f => f.Ms);
        public long Bytes => _frames.Select(f => f.Bytes).Order().ElementAt(_frames.Count / 2);

        public void Take(Action frame)
        {
            for (var i = -Row / 2; i < Row; i++)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                var start = Stopwatch.GetTimestamp();
                frame();
                window.Gl.Finish();
                if (i >= 0) _frames.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - before));
            }
        }
    }
}
