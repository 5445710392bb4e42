using System.Numerics;

namespace Sixfold.Engine.Tests;

public class PointerTests
{
    private readonly List<string> _told = [];

    private sealed class Dragger : Component, IBeginDrag, IDrag, IEndDrag
    {
        public Action<string> Tell = _ => { };
        public void OnBeginDrag(PointerEvent e) => Tell("begin");
        public void OnDrag(PointerEvent e) => Tell($"drag {e.Delta.X}");
        public void OnEndDrag(PointerEvent e) => Tell("end");
    }

    public PointerTests() => Loop.Start(new HeadlessHost());

    private SceneObject Box(string name, Transform? parent, float x, float y, float w, float h)
    {
        var o = new SceneObject(name, parent);
        if (parent == null) o.Add<Canvas>();
        o.Transform.AnchoredPosition = new(x, y, 0);
        o.Transform.SizeDelta = new(w, h);
        o.Add<TouchArea>();
        return o;
    }

    private Button Button(string name, Transform? parent, float x, float y, float w, float h)
    {
        var b = Box(name, parent, x, y, w, h).Add<Button>();
        b.Clicked.Add(() => _told.Add(name));
        return b;
    }

    /// <summary>Touches from the screen's centre, one frame a place.</summary>
    private string Touch(params Vector2[] way)
    {
        _told.Clear();
        foreach (var p in way)
        {
            Input.Feed(new(0, p == way[0] ? TouchPhase.Began : TouchPhase.Moved, Screen.Size / 2 + p));
            Loop.Frame();
        }

        Input.Feed(new(0, TouchPhase.Ended, Screen.Size / 2 + way[^1]));
        Loop.Frame();
        return string.Join(", ", _told);
    }

    [Fact]
    public void What_lies_on_top_gets_the_touch()
    {
        var canvas = Box("canvas", null, 0, 0, 640, 1136);
        var low = Button("low", canvas.Transform, 0, 0, 100, 100);
        var high = Button("high", canvas.Transform, 50, 0, 100, 100);
        Assert.Equal("low", Touch(new Vector2(-20, 0)));
        Assert.Equal("high", Touch(new Vector2(20, 0)));
        Assert.Equal(["high", "low", "canvas"], Input.HitsAt(Screen.Size / 2 + new Vector2(20, 0)).Select(h => h.Object.Name));
        Assert.Equal("low", Touch(new(-20, 0), new(-40, 30)));
        Assert.Equal("", Touch(new(-20, 0), new(60, 0)));
        high.Interactable = false;
        Assert.Equal("", Touch(new Vector2(20, 0)));
        high.Object.Add<Group>().BlocksTouches = false;
        Assert.Equal("low", Touch(new Vector2(20, 0)));
        low.Object.Add<Group>().Interactable = false;
        Assert.Equal("", Touch(new Vector2(20, 0)));
    }

    [Fact]
    public void A_drag_takes_the_press_from_the_button_below()
    {
        var panel = Box("panel", null, 0, 0, 400, 400);
        panel.Add<Dragger>().Tell = _told.Add;
        Button("b", panel.Transform, 0, 0, 100, 100);
        Assert.Equal("b", Touch(new(0, 0), new(19, 0)));
        Assert.Equal("begin, drag 15, drag -10, end", Touch(new(0, 0), new(10, 0), new(25, 0), new(15, 0)));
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
            Loop.Frame();
            seen.Add(string.Join(" ", Input.Touches.Select(t => $"{t.Phase} {t.Position.X}")) + (Input.Held("escape") ? " esc" : ""));
        }

        Assert.Equal(["Began 6 esc", "Moved 8", "Ended 9", ""], seen);
    }
}
