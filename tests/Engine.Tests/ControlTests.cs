using System.Numerics;

namespace Sixfold.Engine.Tests;

public class ControlTests
{
    private readonly Stage _stage = new();
    private readonly Transform _canvas = Widgets.Canvas();
    private readonly List<object> _told = [];

    [Fact]
    public void Of_a_group_one_toggle_is_on()
    {
        var group = _canvas.Object.Add<ToggleGroup>();
        var toggles = Enumerable.Range(0, 3).Select(i => Widgets.Touchable<Toggle>($"t{i}", _canvas, 0, i * 100, 80, 80)).ToArray();
        foreach (var t in toggles) (t.Group, t.Mark) = (group, Widgets.Make<Image>("mark", t.Transform, 0, 0, 20, 20));
        foreach (var t in toggles) t.Changed.Add(on => _told.Add($"{t.Name} {on}"));
        toggles[0].Value = true;
        _stage.Touch(new Vector2(0, 100));
        _stage.Touch(new Vector2(0, 100));
        toggles[1].Value = false;
        Assert.Equal(["t0 True", "t0 False", "t1 True"], _told);
        Assert.Equal("False True False", string.Join(' ', toggles.Select(t => t.Mark!.Object.Active)));
        group.AllowNone = true;
        toggles[1].Value = false;
        Assert.Null(group.Chosen());
    }

    [Theory]
    [InlineData(false, false, "0 0.5 0.8 1 end 1")]
    [InlineData(true, false, "0 0.5 0.8 1 end 1")]
    [InlineData(false, true, "1 end 1")]
    public void A_slider_follows_the_finger_and_reports_its_release(bool vertical, bool whole, string expected)
    {
        var slider = Widgets.Touchable<Slider>("s", _canvas, 0, 0, 240, 240);
        var handle = Widgets.Make<Image>("handle", slider.Transform, 0, 0, 40, 40).Transform;
        (slider.Vertical, slider.Whole, slider.Handle, slider.Value) = (vertical, whole, handle, 0.3f);
        slider.Changed.Add(v => _told.Add($"{v:0.##}"));
        slider.Released.Add(v => _told.Add($"end {v}"));
        Vector2 At(float along) => vertical ? new(0, along) : new(along, 0);
        _stage.Touch(At(-110), At(0), At(60), At(300));
        Assert.Equal(expected, string.Join(' ', _told));
    }
}
