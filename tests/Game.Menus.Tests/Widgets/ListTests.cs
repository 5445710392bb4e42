namespace Sixfold.Game.Menus.Tests;

public class ListTests
{
    private readonly Stage _stage = new();

    /// <summary>The window is 400 long; the content has been scrolled this far.</summary>
    [Theory]
    [InlineData("down", "100*10", 0, 0, 4)]
    [InlineData("down", "100*10", 1, 0, 5)]
    [InlineData("down", "100*10", 100, 1, 5)]
    [InlineData("down", "100*10", -80, 0, 4)]              // pulled back beyond its start
    [InlineData("down", "100*10", 950, 9, 9)]              // and on beyond its end
    [InlineData("down", "50 300 100*4", 60, 1, 4)]
    [InlineData("down", "100*3", 0, 0, 2)]
    [InlineData("down", "", 0, 0, -1)]
    [InlineData("across", "100*10", 250, 2, 7)]
    [InlineData("across", "100*10", -60, 0, 4)]
    [InlineData("grid", "100*10", 0, 0, 3)]
    [InlineData("grid", "100*40", 350, 2, 8)]
    [InlineData("grid", "", 0, 0, -1)]
    public void Rows_in_sight(string layout, string rows, float scrolled, int head, int tail)
    {
        var shelf = layout == "grid" ? Shelf.Of<CircularViewerColumns>(rows, columns: 3) : Shelf.Of<CircularViewerMenu>(rows, vertical: layout == "down");
        shelf.Position = layout == "across" ? -scrolled : scrolled;
        shelf.View.Tick();
        Assert.Equal((head, tail), (shelf.View.HeadIndex, shelf.View.TailIndex));
        Assert.Equal(shelf.View.Records.Count(r => r.Entity != null), shelf.View.Content.Count(t => t.Object.Active));
    }

    [Fact]
    public void Rows_stand_end_to_end_wherever_their_pivots_are()
    {
        var shelf = Shelf.Of<CircularViewerMenu>("100");
        var wide = SceneObject.Template("wide").Add<Row>().Transform;
        (wide.AnchorMin, wide.AnchorMax, wide.Pivot, wide.SizeDelta) = (Vector2.Zero, Vector2.UnitX, Vector2.One, new(-40, 60));
        shelf.View.ObjectPool!.AddPrefab(wide.Object);
        shelf.View.SetRecords(Shelf.Rows("100 wide 100"));
        shelf.View.Tick();
        Assert.Equal([(0, 0, 400, 100), (0, -100, 360, 60), (0, -160, 400, 100)], Corners());
        Assert.Equal(260, shelf.View.Content.Size.Y);

        // New rows at the end don't move the existing ones.
        shelf.View.AppendRecordsAndSetRect(Shelf.Rows("wide 100*20"));
        Assert.Equal([(0, 0, 400, 100), (0, -100, 360, 60), (0, -160, 400, 100)], Corners());

        (float, float, float, float)[] Corners() =>
        [
            .. from record in shelf.View.Records
               where record.Entity != null
               let t = record.Entity!.Transform
               let content = t.Parent!.Box
               select (t.LocalPosition.X + t.Box.X - content.X, t.LocalPosition.Y + t.Box.Top - content.Top, t.Size.X, t.Size.Y),
        ];
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_thousand_rows_take_a_screenful_of_objects(bool grid)
    {
        Row.Made = 0;
        var shelf = grid ? Shelf.Of<CircularViewerColumns>("100*3000", columns: 3) : Shelf.Of<CircularViewerMenu>("100*1000");
        _stage.Frames(2);
        var first = Row.Made;
        for (var i = 0; i < 5; i++) _stage.Draw("-150 -100 0 150 ^ _10", vertical: true);
        _stage.Frames(100);
        Assert.True(shelf.View.HeadIndex > 20);
        Assert.Equal((first, grid ? 21 : 6), (Row.Made, first));

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++) shelf.View.Tick();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void The_first_tap_of_a_frame_counts_and_lasts_for_it()
    {
        var shelf = Shelf.Of<CircularViewerMenu>("100*10");
        shelf.View.Records[2].Entity!.OnSelected();
        shelf.View.Records[1].Entity!.OnSelected();
        Assert.Equal(2, shelf.View.SelectedIndex);
        shelf.View.Tick();
        Assert.Equal(-1, shelf.View.SelectedIndex);
        _stage.Frames();
        _stage.Draw("50 ^ _1", vertical: true);
        Assert.Equal("row 1", shelf.Told());
        _stage.Draw("50 70 90 ^ _60", vertical: true);
        Assert.Equal("", shelf.Told());
    }

    [Fact]
    public void Rows_that_move_in_the_list_are_selected_by_their_new_place()
    {
        var shelf = Shelf.Of<CircularViewerMenu>("100*3");
        var last = shelf.View.Records[2];
        shelf.View.RemoveRecord(shelf.View.Records[0]);
        shelf.View.Tick();
        last.Entity!.OnSelected();
        Assert.Equal(1, shelf.View.SelectedIndex);
    }

    [Fact]
    public void The_end_asks_for_more_and_back_means_the_start()
    {
        var shelf = Shelf.Of<CircularViewerMenu>("100*10");
        var asked = 0;
        shelf.View.OnTailShow.Add(() => asked++);
        shelf.Position = 300;
        shelf.View.Tick();
        Assert.Equal(0, asked);
        shelf.Position = 550;
        shelf.View.Tick();
        Assert.True(asked > 0);
        shelf.View.ApplyResetContent();
        shelf.View.Tick();
        shelf.View.Tick();
        Assert.Equal((0, false, 0), (shelf.Position, shelf.View.ShouldResetContent, shelf.View.HeadIndex));
    }

    /// <summary>Rows of 100 in a window of 400, refilled with these.</summary>
    [Theory]
    [InlineData(250, "100*10", -1, 250)]
    [InlineData(550, "100*6", -1, 200)]        // the end has come nearer
    [InlineData(550, "100*2", -1, 0)]
    [InlineData(250, "100*10", 3, 250)]        // already visible
    [InlineData(250, "100*10", 1, 100)]
    [InlineData(0, "100*10", 8, 500)]
    [InlineData(300, "900 100", 0, 0)]         // larger than the window: from its beginning
    public void A_refilled_list_keeps_its_place(float before, string rows, int revealed, float after)
    {
        var shelf = Shelf.Of<CircularViewerMenu>("100*10");
        shelf.Position = before;
        shelf.View.KeepPlace(() => shelf.View.SetRecords(Shelf.Rows(rows)));
        if (revealed >= 0) shelf.View.Reveal(shelf.View.Records[revealed]);
        Assert.Equal(after, shelf.Position);
    }

    [Fact]
    public void A_row_without_a_template_is_logged_once_and_left_out()
    {
        var shelf = Shelf.Of<CircularViewerMenu>("100*2");
        shelf.View.AppendRecordsAndSetRect([new() { PrefabKey = "nothing" }, new() { PrefabKey = "nothing" }, .. Shelf.Rows("100")]);
        shelf.View.Tick();
        shelf.View.SetDirty();
        shelf.View.Tick();
        Assert.Equal("0 1 4", shelf.Shown);
        Assert.Single(_stage.TakeErrors().Split('\n'));
    }
}
