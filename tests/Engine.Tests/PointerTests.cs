using System.Numerics;

namespace Sixfold.Engine.Tests;

public class PointerTests
{
    private readonly Stage _stage = new();
    private readonly List<string> _told = [];
    private readonly Dictionary<string, SceneObject> _page = [];

    private sealed class Dragger : Component, IBeginDrag, IDrag, IEndDrag
    {
        public Action<string> Tell = _ => { };
        public void OnBeginDrag(PointerEvent e) => Tell("begin");
        public void OnDrag(PointerEvent e) => Tell($"drag {e.Delta.X}");
        public void OnEndDrag(PointerEvent e) => Tell("end");
    }

    private Button Button(string name, Transform parent, float x, float y)
    {
        var b = Widgets.Touchable<Button>(name, parent, x, y, 100, 100);
        b.Clicked.Add(() => _told.Add(name));
        return b;
    }

    /// <summary>A list that scrolls down, with a row in it that scrolls sideways; below the list a button, on top of everything an inactive panel.</summary>
    private void Build()
    {
        var canvas = Widgets.Canvas();
        Button("below", canvas, 0, -350);
        var list = Widgets.Scroll("list", canvas, new(0, 100), new(400, 600), new(400, 1200), horizontal: false);
        Button("high", list.Content!, 0, 400);
        Button("cut", list.Content!, 0, -150);
        var row = Widgets.Scroll("row", list.Content!, new(0, 200), new(400, 100), new(900, 100), horizontal: true);
        Button("inRow", row.Content!, -250, 0);
        var panel = Widgets.Touchable<Group>("panel", canvas, 0, 0, 640, 1136);
        panel.Object.Active = false;
        foreach (var o in World.FindAll<Transform>(true)) _page[o.Name] = o.Object;
    }

    // where, path, what is set -> what was clicked and scrolled. The list shows y from -200 to 400, "high" is at 200, the row at 0, "cut" at -350.
    [Theory]
    [InlineData("0 200", "", "", "high")]
    [InlineData("0 200", "10 5", "", "high")]
    [InlineData("0 200", "0 19", "", "high")]
    [InlineData("0 200", "0 30, 0 60", "", "list up")]
    [InlineData("0 200", "30 0, 0 0", "", "")]
    [InlineData("0 200", "30 0, 0 0", "list still", "high")]
    [InlineData("0 200", "0 30, 0 60", "list off", "")]
    [InlineData("0 200", "0 30, 0 0", "list swipe", "")]
    [InlineData("0 0", "", "", "inRow")]
    [InlineData("0 0", "-30 0, -60 0", "", "row left")]
    [InlineData("0 0", "0 30, 0 60", "", "list up")]
    [InlineData("0 0", "-25 40, -30 80", "", "list up")]
    [InlineData("0 0", "-30 0, -60 0", "row off", "")]
    [InlineData("0 -350", "", "", "below")]
    [InlineData("0 200", "", "list locked", "")]
    [InlineData("0 200", "0 30, 0 60", "list locked", "")]
    [InlineData("0 200", "", "panel on", "")]
    [InlineData("0 -350", "", "panel open", "below")]
    [InlineData("0 200", "0 30, 0 60", "panel on", "")]
    public void A_touch_clicks_drags_scrolls_or_does_nothing(string where, string way, string set, string expected)
    {
        Build();
        switch (set.Split(' '))
        {
            case [var name, "still"]: _page[name].Get<ScrollArea>()!.Vertical = false; break;
            case [var name, "off"]: _page[name].Get<ScrollArea>()!.Enabled = false; break;
            case [var name, "locked"]: _page[name].Add<Group>().Interactable = false; break;
            case [var name, "swipe"]: _page[name].Add<SwipeArea>(); break;
            case ["panel", var how]:
                _page["panel"].Active = true;
                _page["panel"].Get<Group>()!.BlocksTouches = how == "on";
                break;
        }

        var (list, row) = (_page["list"].Get<ScrollArea>()!.Content!, _page["row"].Get<ScrollArea>()!.Content!);
        static Vector2 Read(string s) => s.Trim().Split(' ') is [var x, var y] ? new(float.Parse(x), float.Parse(y)) : default;
        var start = Read(where);
        _stage.Frames();
        _stage.Touch([start, .. way.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(s => start + Read(s))]);
        if (list.AnchoredPosition.Y > 1) _told.Add("list up");
        if (row.AnchoredPosition.X < -1) _told.Add("row left");
        Assert.Equal(expected, string.Join(", ", _told));
    }

    [Fact]
    public void Hits_are_the_drawing_order_backwards()
    {
        var canvas = Widgets.Canvas();
        Button("low", canvas, 0, 0);
        Button("high", canvas, 50, 0);
        var raised = Button("raised", canvas, 25, 0);
        raised.Transform.Index = 0;
        Assert.Equal("high low raised", Hits());
        var own = raised.Object.Add<Canvas>();
        (own.OverrideOrder, own.Order) = (true, 5);
        Assert.Equal("raised high low", Hits());

        static string Hits() => string.Join(' ', Input.HitsAt(Screen.Size / 2 + new Vector2(20, 0)).Select(h => h.Object.Name));
    }

    [Fact]
    public void A_drag_takes_the_press_from_the_button_below()
    {
        var panel = Widgets.Touchable<Dragger>("panel", Widgets.Canvas(), 0, 0, 400, 400);
        panel.Tell = _told.Add;
        Button("b", panel.Transform, 0, 0);
        _stage.Touch(new(0, 0), new(19, 0));
        _stage.Touch(new(0, 0), new(10, 0), new(25, 0), new(15, 0));
        Assert.Equal("b, begin, drag 15, drag -10, end", string.Join(", ", _told));
    }

    /// <summary>Takes each drag and passes it on to all areas around it.</summary>
    private sealed class Passer : Component, IBeginDrag, IDrag, IEndDrag
    {
        private List<ScrollArea> Areas => Object.All<ScrollArea>(Reach.Above);
        public void OnBeginDrag(PointerEvent e) => Areas.ForEach(a => a.OnBeginDrag(e));
        public void OnDrag(PointerEvent e) => Areas.ForEach(a => a.OnDrag(e));
        public void OnEndDrag(PointerEvent e) => Areas.ForEach(a => a.OnEndDrag(e));
    }

    [Fact]
    public void A_drag_may_be_passed_on_and_arrive_twice()
    {
        Build();
        _page["row"].Add<Passer>();
        _stage.Frames();
        foreach (var place in (Vector2[])[new(0, 0), new(-30, 30), new(-70, 50)])
        {
            Input.Feed(new(0, place == default ? TouchPhase.Began : TouchPhase.Moved, Screen.Size / 2 + place));
            _stage.Frames();
        }

        var (list, row) = (_page["list"].Get<ScrollArea>()!.Content!, _page["row"].Get<ScrollArea>()!.Content!);
        Assert.Equal((20, -40), (MathF.Round(list.AnchoredPosition.Y), MathF.Round(row.AnchoredPosition.X)));
    }

    /// <summary>Screens slide in, and quick players tap what they want before it stands still.</summary>
    [Theory]
    [InlineData(false, "b")]
    [InlineData(true, "")]
    public void A_button_that_slides_away_from_under_the_finger_was_meant(bool covered, string expected)
    {
        var canvas = Widgets.Canvas();
        var button = Button("b", canvas, 0, 0);
        Input.Feed(new(0, TouchPhase.Began, Screen.Size / 2));
        _stage.Frames();
        button.Transform.AnchoredPosition = new(0, 200, 0);
        if (covered) Widgets.Touchable<Group>("panel", canvas, 0, 0, 640, 1136);
        Input.Feed(new(0, TouchPhase.Ended, Screen.Size / 2));
        _stage.Frames();
        Assert.Equal(expected, string.Join(", ", _told));
    }

    [Fact]
    public void A_cancelled_press_clicks_nothing()
    {
        Button("b", Widgets.Canvas(), 0, 0);
        Input.Feed(new(0, TouchPhase.Began, Screen.Size / 2));
        _stage.Frames();
        Input.Cancel(0);
        Input.Feed(new(0, TouchPhase.Ended, Screen.Size / 2));
        _stage.Frames();
        Assert.Empty(_told);
    }

    [Fact]
    public void A_touch_faster_than_a_frame_is_spread_over_frames()
    {
        var seen = new List<string>();
        var at = new Vector2(5, 6);
        foreach (var phase in (TouchPhase[])[TouchPhase.Began, TouchPhase.Moved, TouchPhase.Moved, TouchPhase.Ended]) Input.Feed(new(0, phase, at += Vector2.One));
        Input.FeedKey("escape", true);
        Input.FeedKey("escape", false);
        for (var i = 0; i < 4; i++)
        {
            _stage.Frames();
            seen.Add(string.Join(" ", Input.Touches.Select(t => $"{t.Phase} {t.Position.X}")) + (Input.Held("escape") ? " esc" : ""));
        }

        Assert.Equal(["Began 6 esc", "Moved 8", "Ended 9", ""], seen);
    }
}
