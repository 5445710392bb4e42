using Client.Scripts;
using Plinth.Media.Middleware;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests;

public class SmallWidgetTests
{
    private readonly Stage _stage = new();

    public SmallWidgetTests() => Managers.Stand();

    [Fact]
    public void Each_touch_shines_as_long_as_an_effect_is_free()
    {
        var effects = Enumerable.Range(0, 2).Select(_ => new SceneObject("effect").Add<TapEffect>()).ToArray();
        foreach (var e in effects) (e.Duration, e.Object.Active) = (0.5f, false);
        var controller = new SceneObject("taps").Add<TapController>();
        controller.TapEffects = effects;
        _stage.Frames();
        for (var i = 0; i < 3; i++)
        {
            Input.Feed(new(0, TouchPhase.Began, new(420, 568)));
            _stage.Frames();
            Input.Feed(new(0, TouchPhase.Ended, new(420, 568)));
            _stage.Frames();
            Assert.Equal(Math.Min(i + 1, 2), effects.Count(e => e.Object.Active));
        }

        Assert.All(effects, e => Assert.Equal(new Vector3(100, 0, 0), e.Transform.AnchoredPosition));
        _stage.Frames(15);
        Assert.DoesNotContain(effects, e => e.Object.Active);
    }

    [Fact]
    public void A_volume_of_nothing_is_mute_and_loud_again_means_full()
    {
        var o = new SceneObject("volume");
        var slider = o.Add<Slider>();
        var volume = o.Add<UIVolumeSlider>();
        (volume.Group, volume.Slider) = (AudioGroup.Sound, slider);
        SoundManager.MasterVolume = 0.4f;
        _stage.Frames();
        Assert.Equal(0.4f, slider.Value);
        slider.Value = 0;
        volume.OnVolumeChanged();
        Assert.True(SoundManager.IsMute);
        volume.OnMuteClicked();
        Assert.Equal((false, 1f, 1f), (SoundManager.IsMute, SoundManager.MasterVolume, slider.Value));
    }

    [Fact]
    public void A_drag_moves_all_areas_around_it()
    {
        var outer = new SceneObject("outer");
        var inner = new SceneObject("inner", outer.Transform);
        var log = new List<string>();
        foreach (var o in new[] { outer, inner }) o.Add<Dragged>().Log = log;
        inner.Add<MultiScroller>();
        outer.Add<MultiScroller>();
        _stage.Frames();
        inner.Get<MultiScroller>()!.OnDrag(new());
        Assert.Equal(["inner", "outer"], log);
    }

    private sealed class Dragged : Component, IDrag
    {
        public List<string> Log = [];
        public void OnDrag(PointerEvent e) => Log.Add(Name);
    }

    [Fact]
    public void Timers_report_their_end_once()
    {
        _stage.Host.Step = 0.1;
        var timer = new Client.Scripts.Timer();
        timer.On(0.25f);
        var told = new List<string>();
        for (var i = 0; i < 5; i++)
        {
            _stage.Frames();
            told.Add($"{timer.Update():0.0} {timer.State}");
        }

        Assert.Equal(["0.4 Run", "0.8 Run", "1.2 Finish", "1.6 Wait", "1.0 Wait"], told);
    }
}
