using System.Diagnostics;
using System.Globalization;
using Sixfold.Engine;

namespace Sixfold.Desktop;

[Command("bench layout", "measures what one changed text costs among 5,000 widgets in nested stacks")]
public static class BenchLayout
{
    private const int Bar = 30, Rounds = 200;

    public static int Run(Options o)
    {
        var stage = new Stage();
        var labels = new List<Label>();
        var root = Column("root", null);
        for (var i = 0; i < 10; i++)
        {
            var page = Column("page", root);
            for (var j = 0; j < 20; j++)
            {
                var row = Column("row", page);
                for (var k = 0; k < 24; k++) labels.Add(Text(row));
            }
        }

        var watch = Stopwatch.StartNew();
        _ = root.Size;
        var first = watch.Elapsed.TotalMilliseconds;
        var (most, unchanged, times) = (0L, 0L, new List<double>());
        for (var i = 0; i < Rounds; i++)
        {
            var label = labels[i * 23 % labels.Count];
            label.Text = $"Changed {i}\nto two lines";
            var before = Arranger.Measured;
            watch.Restart();
            _ = root.Size;
            times.Add(watch.Elapsed.TotalMilliseconds);
            most = Math.Max(most, Arranger.Measured - before);
            before = Arranger.Measured;
            stage.Frames();
            _ = root.Size;
            unchanged += Arranger.Measured - before;
        }

        var good = most is > 0 and <= Bar && unchanged == 0;
        var median = times.Order().ElementAt(Rounds / 2);
        o.Out.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $$"""{"bench":"layout","widgets":{{World.FindAll<Transform>().Count}},"measured":{{most}},"bar":{{Bar}},"unchanged":{{unchanged}}"""
            + $$""","firstMs":{{first:0.0}},"changeMs":{{median:0.000}},"ok":{{(good ? "true" : "false")}}}"""));
        return good ? 0 : 1;
    }

    private static Transform Column(string name, Transform? parent)
    {
        var o = new SceneObject(name, parent);
        o.Add<Stack>().Spacing = 4;
        o.Add<Fit>();
        return o.Transform;
    }

    private static Label Text(Transform parent)
    {
        var label = new SceneObject("text", parent).Add<Label>();
        label.Object.Add<Fit>();
        label.Text = "A line of text";
        return label;
    }
}
