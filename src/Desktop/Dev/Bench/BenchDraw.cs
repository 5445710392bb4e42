using System.Diagnostics;
using System.Numerics;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>What widgets cost on top of drawing: whole frames, in turn with the same finished quads sent straight to the device.</summary>
[Command("bench draw", "[--count N]: measures 2,000 turning sprites and 200 texts as widgets against their bare quads")]
public static class BenchDraw
{
    private const int Sprites = 2000, Texts = 200;

    public static int Run(Options o)
    {
        using var window = new GlWindow("bench", hidden: true);
        var device = new GlGraphics(window.Gl, Screen.Width, Screen.Height);
        var tape = new Tape(device);
        Loop.Start(new HeadlessHost { Graphics = tape });
        var turning = Build();
        double[] frames = new double[o.Int("count", 200)], bare = new double[frames.Length];
        long allocated = 0;
        for (var i = -30; i < frames.Length; i++)
        {
            foreach (var t in turning) t.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, (i + 30) * 0.01f + t.Index);
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            Loop.Frame(draw: true);
            window.Gl.Finish();
            var frame = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            var used = GC.GetAllocatedBytesForCurrentThread() - before;

            tape.Recording = true;
            Loop.Frame(draw: true);
            tape.Recording = false;
            window.Gl.Finish();
            start = Stopwatch.GetTimestamp();
            tape.Play();
            window.Gl.Finish();
            if (i < 0) continue;
            (frames[i], bare[i]) = (frame, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            allocated = Math.Max(allocated, used);
        }

        var (whole, quads) = (frames.Order().ElementAt(frames.Length / 2), bare.Order().ElementAt(frames.Length / 2));
        var good = whole <= quads * 1.2 && tape.Count <= tape.Changes && allocated == 0;
        o.Out.WriteLine($$"""{"bench":"draw","frameMs":{{whole:0.00}},"baselineMs":{{quads:0.00}},"ratio":{{whole / quads:0.00}}"""
            + $$""","draws":{{tape.Count}},"changes":{{tape.Changes}},"allocated":{{allocated}},"ok":{{(good ? "true" : "false")}}}""");
        return good ? 0 : 1;
    }

    private static List<Transform> Build()
    {
        var page = new SceneObject("page").Add<Canvas>().Transform;
        var picture = Assets.Find<Atlas>("ui")!.All().First(s => s.Name.StartsWith("coin", StringComparison.Ordinal));
        var turning = new List<Transform>();
        for (var i = 0; i < Sprites + Texts; i++)
        {
            // Texts come between the sprites, as captions do, in groups of ten.
            var text = i / 10 % 11 == 10;
            var t = new SceneObject("w" + i, page).Transform;
            t.AnchoredPosition = new(i % 40 * 15 - 292, i / 40 * 19 - 520, 0);
            t.SizeDelta = text ? new(90, 24) : new(28);
            if (text) t.Object.Add<Label>().Text = "Power " + i * 10;
            else t.Object.Add<Image>().Sprite = picture;
            if (!text) turning.Add(t);
        }

        return turning;
    }
}
