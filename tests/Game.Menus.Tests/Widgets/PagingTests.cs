namespace Sixfold.Game.Menus.Tests;

public class PagingTests
{
    private readonly Stage _stage = new();

    [Theory]
    [InlineData(true, "600*3", 299, 1)]
    [InlineData(true, "600*3", 300, 2)]
    [InlineData(true, "600*2", 900, 2)]
    [InlineData(true, "600*2", -400, 1)]
    [InlineData(false, "600*3", -300, 2)]
    [InlineData(false, "600*3", 200, 1)]
    public void The_page_changes_in_the_middle(bool vertical, string rows, float position, int page)
    {
        var shelf = Shelf.Of<CircularViewer, ScrollPagingRect>(rows, vertical: vertical);
        shelf.Position = position;
        Assert.Equal(page, shelf.Paging!.CurrentPage);
    }

    /// <summary>Ten pages of 400 in a window of the same size, or of 100. The path runs to the left or up.</summary>
    [Theory]
    [InlineData(ScrollPagingMode.ScrollPaging, "400*10", "0 ^", "row 0", 1)]
    [InlineData(ScrollPagingMode.ScrollPaging, "400*10", "0 _20 ^", "", 1)]                               // a long tap means something else
    [InlineData(ScrollPagingMode.ScrollPaging, "400*10", "0 30 60 ^", "StartScroll", 2)]                  // a short flick
    [InlineData(ScrollPagingMode.ScrollPaging, "400*10", "-180 -60 60 180 ^", "StartScroll", 2)]          // a wild one
    [InlineData(ScrollPagingMode.ScrollPaging, "400*10", "0 60 120 _9 ^", "StartScroll", 1)]              // had a look and put it back
    [InlineData(ScrollPagingMode.ScrollPaging, "400*10", "-150 0 90 _9 ^", "StartScroll", 2)]
    [InlineData(ScrollPagingMode.ScrollPaging, "400*10", "0 -60 -120 ^", "StartScroll", 1)]               // there is nothing before the first page
    [InlineData(ScrollPagingMode.ScrollPaging, "100*10", "0 60 120 180 ^", "StartScroll", 3)]             // small ones pass by
    [InlineData(ScrollPagingMode.Paging, "400*10", "0 70 149 ^", "", 1)]
    [InlineData(ScrollPagingMode.Paging, "400*10", "0 70 150 ^", "NextPage", 2)]
    [InlineData(ScrollPagingMode.Paging, "400*10", "0 70 150 _9 ^", "NextPage", 2)]
    [InlineData(ScrollPagingMode.Paging, "400*10", "0 -70 -150 ^", "PrevPage", 1)]
    public void What_a_finger_means(ScrollPagingMode mode, string rows, string path, string told, int page)
    {
        foreach (var vertical in new[] { true, false })
        {
            var stage = new Stage();
            var shelf = Shelf.Of<CircularViewer, ScrollPagingRect>(rows, mode, vertical);
            stage.Frames();
            stage.Draw(vertical ? path : string.Join(' ', path.Split(' ').Select(w => int.TryParse(w, out var x) ? $"{-x}" : w)), vertical);
            stage.Frames(40);
            Assert.Equal((told, page), (shelf.Told(), shelf.Paging!.CurrentPage));
            Assert.Equal(shelf.Paging.PageToContentPosition(page), shelf.Position);
        }
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    public void A_throw_goes_as_far_at_any_frame_rate_and_a_finger_stops_it(int fps)
    {
        var shelf = Shelf.Of<CircularViewer, ScrollPagingRect>("100*100", ScrollPagingMode.Scroll);
        Clock.TargetFps = fps;
        _stage.Frames();
        _stage.Draw(string.Join(' ', Enumerable.Range(0, fps / 10 + 1).Select(i => i * 1800 / fps)) + " ^ _2", vertical: true);
        var moving = shelf.Position;
        _stage.Draw("0 _3", vertical: true);
        var caught = shelf.Position;
        Assert.True(caught > moving);
        _stage.Draw("^ _30", vertical: true);
        Assert.Equal((caught, "StartScroll"), (shelf.Position, shelf.Told()));
        _stage.Draw(string.Join(' ', Enumerable.Range(0, fps / 10 + 1).Select(i => i * 1800 / fps)) + " ^ _60", vertical: true);
        // 160 with the finger, minus the distance that starts a drag; then half of 60 a tick, and half of that …
        Assert.InRange(shelf.Position - caught, 165, 206);
    }

    [Fact]
    public void Ends_spring_when_they_may()
    {
        var shelf = Shelf.Of<CircularViewer, ScrollPagingRect>("100*10", ScrollPagingMode.Scroll);
        _stage.Frames();
        _stage.Draw("0 -40 -80 -120 _3", vertical: true);
        Assert.Equal(0, shelf.Position);
        _stage.Draw("^ _5", vertical: true);
        shelf.Paging!.CanDragScrollOut = true;
        _stage.Draw("0 -40 -80 -120 _3", vertical: true);
        Assert.InRange(shelf.Position, -60, -20);
        _stage.Draw("^ _30", vertical: true);
        Assert.Equal(0, shelf.Position);
    }

    [Fact]
    public void A_carousel_goes_round()
    {
        var shelf = Shelf.Of<CircularViewerLoop, ScrollPagingRectLoop>("400*3", ScrollPagingMode.Paging, vertical: false);
        _stage.Frames();
        Assert.Equal((5, 1), (shelf.View.Records.Count, shelf.Paging!.CurrentPage));
        foreach (var (path, page) in new[] { ("0 150 ^ _30", 3), ("0 -150 ^ _30", 1), ("0 -150 ^ _30", 2) })
        {
            _stage.Draw(path, vertical: false);
            Assert.Equal((page, -400 * page), (shelf.Paging.CurrentPage, shelf.Position));
        }

        // A finger can drag it around and around.
        shelf.Paging.Mode = ScrollPagingMode.ScrollPaging;
        for (var i = 0; i < 4; i++) _stage.Draw("150 0 -150 _9 ^ _30", vertical: false);
        Assert.Equal(3, shelf.Paging.CurrentPage);

        shelf.View.ResetEntityPosition();
        Assert.Equal(5, shelf.View.Records.Count);
        shelf.View.SetRecords(Shelf.Rows("400"));
        _stage.Draw("0 -150 ^ _30", vertical: false);
        Assert.Equal((3, 1), (shelf.View.Records.Count, shelf.Paging.CurrentPage));
        shelf.View.SetRecords([]);
        Assert.Empty(shelf.View.Records);
    }

    [Theory]
    [InlineData(ScrollPagingMode.ScrollPaging, "400*10", 2)]
    [InlineData(ScrollPagingMode.Paging, "400*10", 2)]
    [InlineData(ScrollPagingMode.ScrollPaging, "100*10", 2)]
    public void The_wheel_turns_one_page_a_notch(ScrollPagingMode mode, string rows, int page)
    {
        var shelf = Shelf.Of<CircularViewer, ScrollPagingRect>(rows, mode);
        Input.FeedHover(Screen.Size / 2);
        _stage.Frames(2);
        Input.FeedWheel(new(0, -1));
        _stage.Frames(40);
        Assert.Equal(page, shelf.Paging!.CurrentPage);
        // As from a touchpad.
        Input.FeedWheel(new(-0.1f, 1));
        _stage.Frames(40);
        Assert.Equal(1, shelf.Paging.CurrentPage);
    }

    [Fact]
    public void A_scroll_interrupted_by_its_screen_leaves_nothing_stuck()
    {
        var shelf = Shelf.Of<CircularViewer, ScrollPagingRect>("400*10");
        _stage.Frames();
        _stage.Draw("0 60 120 _2", vertical: true);
        Assert.True(shelf.Paging!.IsScroll);
        shelf.TakeGestures();
        _stage.Frames(40);
        Assert.Equal((false, 1), (shelf.Paging.IsScroll, shelf.Paging.CurrentPage));
        _stage.Draw("^ _5", vertical: true);
        _stage.Draw("0 60 120 _2", vertical: true);
        shelf.Reset();
        _stage.Draw("^ _5", vertical: true);
        shelf.Paging.OnClickedButton("NextPage");
        _stage.Frames(40);
        Assert.Equal(2, shelf.Paging.CurrentPage);
    }

    [Fact]
    public void A_list_refilled_under_a_finger_stays_on_its_page()
    {
        var shelf = Shelf.Of<CircularViewer, ScrollPagingRect>("400*3", ScrollPagingMode.Paging, vertical: false);
        _stage.Frames();
        _stage.Draw("0 60 120 _9", vertical: false);
        Assert.NotEqual(0, shelf.Position);
        shelf.View.SetRecords(Shelf.Rows("400*3"));
        shelf.TakeGestures();
        _stage.Draw("^ _40", vertical: false);
        Assert.Equal(0, shelf.Position);
    }
}
