namespace Sixfold.Engine.Tests;

public class ArrangerTests
{
    private readonly Stage _stage = new();

    private static T Make<T>(string name, Transform? parent, float w, float h) where T : Component, new()
    {
        var o = new SceneObject(name, parent);
        o.Transform.SizeDelta = new(w, h);
        return o.Add<T>();
    }

    /// <summary>Each child's rectangle from the parent's upper left corner: x,y w×h.</summary>
    private static string Places(Transform t) => string.Join(" ", t.Where(c => c.Object.Active).Select(c =>
    {
        var x = c.LocalPosition.X + c.Box.X - t.Box.X;
        return $"{x:0},{t.Box.Top - c.LocalPosition.Y - c.Box.Top:0} {c.Size.X:0}×{c.Size.Y:0}";
    }));

    [Theory]
    [InlineData(false, Align.TopLeft, false, "10,8 50×20 10,33 80×30")]
    [InlineData(false, Align.Center, false, "75,63 50×20 60,88 80×30")]
    [InlineData(false, Align.BottomRight, true, "10,117 180×20 10,142 180×30")]
    [InlineData(true, Align.TopLeft, false, "10,8 50×20 65,8 80×30")]
    [InlineData(true, Align.Right, true, "55,8 50×164 110,8 80×164")]
    public void Stacks_place_their_children(bool across, Align align, bool stretch, string places)
    {
        var stack = Make<Stack>("s", null, 200, 180);
        (stack.Horizontal, stack.Align, stack.Stretch, stack.Spacing, stack.Padding) = (across, align, stretch, 5, new(10, 8, 10, 8));
        Make<TouchArea>("a", stack.Transform, 50, 20);
        Make<TouchArea>("hidden", stack.Transform, 50, 20).Object.Active = false;
        Make<TouchArea>("b", stack.Transform, 80, 30);
        Assert.Equal(places, Places(stack.Transform));
        stack.Stretch = false;
        Assert.EndsWith(" 80×30", Places(stack.Transform));
    }

    [Fact]
    public void Grids_fill_rows()
    {
        var grid = Make<Grid>("g", null, 110, 300);
        (grid.Cell, grid.Spacing) = (new(50, 40), new(5, 10));
        for (var i = 0; i < 3; i++) Make<TouchArea>("c", grid.Transform, 1, 1);
        Assert.Equal("0,0 50×40 55,0 50×40 0,50 50×40", Places(grid.Transform));
        grid.Object.Add<Fit>().Width = false;
        Assert.Equal(new(110, 90), grid.Transform.Size);
        grid.Columns = 1;
        Assert.Equal(new(110, 140), grid.Transform.Size);
    }

    [Fact]
    public void A_row_is_as_high_as_its_text_through_any_depth()
    {
        var list = Make<Stack>("list", null, 300, 0);
        list.Object.Add<Fit>().Width = false;
        list.Transform.Pivot = new(0.5f, 1);
        var labels = new List<Label>();
        for (var i = 0; i < 3; i++)
        {
            var row = Make<Stack>("row", list.Transform, 0, 0);
            row.Object.Add<Fit>();
            row.Padding = new(10);
            var label = Make<Label>("text", row.Transform, 0, 0);
            label.Object.Add<Fit>();
            label.Text = "One";
            labels.Add(label);
        }

        var line = labels[0].Transform.Size.Y;
        Assert.True(line > 10);
        Assert.Equal(3 * (line + 20), list.Transform.Size.Y);
        var last = labels[2].Transform.Position.Y;
        labels[0].Text = string.Join(' ', Enumerable.Repeat("many words", 8));
        var high = labels[0].Transform.Size;
        Assert.True(high.Y > 1.9f * line && high.X <= 280, high.ToString());
        Assert.Equal(last - (high.Y - line), labels[2].Transform.Position.Y, 0.01f);

        var measured = Arranger.Measured;
        _stage.Frames(2);
        _ = labels[2].Transform.Position;
        Assert.Equal(measured, Arranger.Measured);
        labels[0].Text = "Two";
        _ = labels[2].Transform.Position;
        Assert.InRange(Arranger.Measured - measured, 1, 5);

        labels[0].Transform.Parent!.Object.Active = false;
        Assert.Equal(2 * (line + 20), list.Transform.Size.Y);
    }
}
