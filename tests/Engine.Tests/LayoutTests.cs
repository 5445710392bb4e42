using System.Numerics;

namespace Sixfold.Engine.Tests;

public class LayoutTests
{
    public LayoutTests() => Loop.Start(new HeadlessHost());

    [Fact]
    public void A_line_becomes_a_widget()
    {
        var folder = Directory.CreateTempSubdirectory("layouts-").FullName;
        var file = Path.Combine(folder, "One.ui");
        File.WriteAllText(file, "One layer  # a screen\n  Title text t 10 24 560x40 \"Hello, #1\"\n");
        var op = World.Load(file);
        Loop.Frame();
        Assert.Null(op.Error);
        var title = World.Active.Roots[0].Transform.Find("Title")!;
        Assert.Equal("Hello, #1", title.Object.Get<Label>()!.Text);
        Assert.Equal(new Vector3(10, 1136 / 2 - 24, 0), title.LocalPosition);
    }
}
