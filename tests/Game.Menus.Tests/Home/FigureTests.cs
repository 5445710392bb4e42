using Client.Scripts;

namespace Sixfold.Game.Menus.Tests;

/// <summary>A figure without pictures in the middle of the screen, with the motions of the game.</summary>
public class FigureTests
{
    private static readonly MotionFile Motions = MotionFile.Read(File.ReadAllText(Path.Combine(Home.Sources, "motion", "figures", "figure.clip")));

    private readonly Stage _stage = new();
    private readonly Puppet2DController _figure;
    private readonly Skin _skin;

    public FigureTests()
    {
        var o = new SceneObject("figure", new SceneObject("screen").Add<Canvas>().Transform);
        o.Transform.SizeDelta = new(640, 900);
        _skin = new SceneObject("skin", o.Transform).Add<Skin>();
        o.Add<Canvas>();
        o.Add<Animator>().File = Motions.Animators.Single(a => a.Name == "FigureMotions");
        o.Add<PuppetMouth>();
        o.Add<PuppetModel>();
        _figure = o.Add<Puppet2DController>();
        _stage.Frames(2);
    }

    [Theory]
    [InlineData(7, 7)]
    [InlineData(21, 8)]
    [InlineData(22, 2)]
    [InlineData(23, 2)]
    [InlineData(24, 6)]
    [InlineData(25, 3)]
    [InlineData(2109, 9)]
    public void A_motion_ends_in_its_own_mood_and_the_mood_after_the_last_word(int motion, int mood)
    {
        _figure.Animator!.Set("MotionId", motion);
        _stage.Frames(100);
        Assert.Equal((mood, 0f), (Mood, _figure.Model!.Arm));
        _stage.Frames(60);
        Assert.Equal(1, Mood);
    }

    private int Mood => _figure.Model!.Face > 0 ? _figure.Model.Face : _figure.Model.Mood;

    /// <summary>Windows stay open for days.</summary>
    [Fact]
    public void A_figure_still_breathes_after_ten_days()
    {
        var life = new PuppetLife();
        Breathe(864000);
        var breath = Enumerable.Range(0, 240).Select(_ => Breathe(1 / 60f)).ToArray();
        Assert.InRange(breath.Max() - breath.Min(), 0.9f, 1);

        float Breathe(float seconds)
        {
            var pose = new PuppetPose();
            life.Live(ref pose, null, default, seconds);
            return pose.Breath;
        }
    }

    [Fact]
    public void A_touch_is_answered_in_its_frame_unless_it_hits_a_button()
    {
        var middle = Screen.Size / 2;
        var before = _skin.Shape!.Face(new(0.2f, 0.3f));
        Touch();
        Assert.True(_figure.Model!.Touched);
        Assert.True(Vector2.Distance(before, _skin.Shape.Face(new(0.2f, 0.3f))) > 0.02f);
        Input.Feed(new(0, TouchPhase.Ended, middle));
        _stage.Frames();

        var button = new SceneObject("button", new SceneObject("above").Add<Canvas>().Transform);
        button.Transform.SizeDelta = new(200, 80);
        button.Add<TouchArea>();
        button.Add<Button>();
        Touch();
        Assert.False(_figure.Model.Touched);

        void Touch()
        {
            Input.Feed(new(0, TouchPhase.Began, middle));
            _stage.Frames();
        }
    }

    [Fact]
    public void Idling_allocates_nothing()
    {
        _stage.Frames(300);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Loop.Frame();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private sealed class Skin : PuppetGraphic;
}
