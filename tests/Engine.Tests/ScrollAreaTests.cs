using System.Numerics;

namespace Sixfold.Engine.Tests;

public class ScrollAreaTests
{
    private readonly Stage _stage = new();
    private readonly ScrollArea _area;
    private readonly Scrollbar _bar;
    private readonly List<float> _changes = [];

    public ScrollAreaTests()
    {
        var canvas = Widgets.Canvas();
        _area = Widgets.Scroll("list", canvas, default, new(400, 600), new(400, 1600), horizontal: false);
        _area.VerticalBar = _bar = Widgets.Touchable<Scrollbar>("bar", canvas, 250, 0, 20, 600);
        _bar.Vertical = true;
        _area.Changed.Add(p => _changes.Add(p.Y));
        _stage.Frames();
    }

    private float Y { get => _area.Content!.AnchoredPosition.Y; set => _area.Content!.AnchoredPosition = new(0, value, 0); }

    [Fact]
    public void Position_content_and_bar_follow_each_other()
    {
        Assert.Equal((1, 1, 600f / 1600), (_area.Position.Y, _bar.Value, _bar.Size));
        _area.Position = Vector2.Zero;
        Assert.Equal(1000, Y);
        _stage.Frames();
        Assert.Equal(0, _bar.Value);
        _bar.Value = 0.25f;
        _stage.Frames();
        Assert.Equal(750, Y);
        Y = 500;
        Assert.Equal(0.5f, _area.Position.Y);
        _stage.Frames(3);
        Assert.Equal((500, 0.5f), (Y, _bar.Value));
        Assert.Equal([0, 0.25f, 0.5f], _changes);
    }

    [Fact]
    public void A_new_size_keeps_the_place_and_limits_it()
    {
        Y = 700;
        _stage.Frames();
        _area.Content!.SizeDelta = new(400, 2000);
        _stage.Frames();
        Assert.Equal(700, Y);
        // Refilled within one frame.
        _area.Content.SizeDelta = default;
        _area.Content.SizeDelta = new(400, 1000);
        _stage.Frames();
        Assert.Equal(400, Y);
        Assert.True(_bar.Object.Active);
        _area.Content.SizeDelta = new(400, 500);
        _stage.Frames();
        Assert.Equal((0, 0, false, false), (Y, _area.Position.Y, _bar.Object.Active, _area.Scrolls));
    }

    [Fact]
    public void A_flick_glides_and_a_finger_stops_it()
    {
        _stage.Touch(new(0, -200), new(0, -170), new(0, -100), new(0, -30));
        var released = Y;
        Assert.InRange(released, 140, 240);
        _stage.Frames(10);
        Assert.InRange(Y, released + 50, 999);
        Input.Feed(new(0, TouchPhase.Began, Screen.Size / 2));
        _stage.Frames();
        var held = Y;
        _stage.Frames(5);
        Assert.Equal(held, Y);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Content_comes_back_from_beyond_its_end(bool elastic)
    {
        _area.Elastic = elastic;
        Input.Feed(new(0, TouchPhase.Began, Screen.Size / 2));
        for (var y = 0; y > -200; y -= 30)
        {
            Input.Feed(new(0, TouchPhase.Moved, Screen.Size / 2 + new Vector2(0, y)));
            _stage.Frames();
        }

        Assert.Equal(elastic, Y < -20);
        Input.Feed(new(0, TouchPhase.Ended, Screen.Size / 2 - new Vector2(0, 180)));
        _stage.Frames(40);
        Assert.Equal(0, Y, 0.01f);
    }

    [Fact]
    public void While_disabled_it_ignores_finger_and_wheel()
    {
        Input.FeedHover(Screen.Size / 2);
        Input.FeedWheel(new(0, -1));
        _stage.Frames(20);
        var place = Y;
        Assert.InRange(place, 60, 200);
        _area.Enabled = false;
        Input.FeedWheel(new(0, -1));
        _stage.Touch(new(0, 0), new(0, 50), new(0, 100));
        _stage.Frames(10);
        Assert.Equal(place, Y);
        _area.Enabled = true;
        _stage.Frames(2);
        Assert.Equal(place, Y);
    }
}
