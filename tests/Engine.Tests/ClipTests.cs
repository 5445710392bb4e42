using System.Numerics;

namespace Sixfold.Engine.Tests;

public sealed class ClipTests
{
    private readonly List<string> _heard = [];

    private sealed class Ear : Component
    {
        public List<string> Heard = [];
        public float Level { get; set; }

        [SceneCall] private void Plain() => Heard.Add("plain");
        [SceneCall] private void Number(int n) => Heard.Add($"number {n}");
        [SceneCall] private void Wrap(ClipWrap wrap) => Heard.Add($"wrap {wrap}");
        [SceneCall] private void Both() => Heard.Add("both");
        [SceneCall] private void Both(string text) => Heard.Add($"both {text}");
    }

    [Theory]
    [InlineData(Ease.OutBack, 0.5f, 1.0877f)]
    [InlineData(Ease.OutCubic, 0.5f, 0.875f)]
    [InlineData(Ease.OutBounce, 0.5f, 0.765625f)]
    [InlineData(Ease.InOutCirc, 0.25f, 0.0669873f)]
    [InlineData(Ease.InOutSine, 0.25f, 0.1464466f)]
    [InlineData(Ease.InOutBack, 0.25f, -0.0996818f)]
    public void Easings_follow_their_curves(Ease ease, float t, float expected) => Assert.Equal(expected, Tween.At(ease, t), 4);

    [Fact]
    public void Every_easing_begins_and_ends_where_it_should()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, Tween.At(ease, 0), 3);
            Assert.Equal(1, Tween.At(ease, 1), 3);
        }
    }

    [Fact]
    public void A_tween_ends_exactly_and_with_its_owner()
    {
        Loop.Start(new HeadlessHost { Step = 0.1 });
        var owner = new SceneObject("o");
        Tween.Run(owner, 0, 0.7f, 0.25f, Ease.Linear, v => _heard.Add($"{v:0.00}"), () => _heard.Add("done"));
        for (var i = 0; i < 5; i++) Loop.Frame();
        Assert.Equal(["0.00", "0.28", "0.56", "0.70", "done"], _heard);
        _heard.Clear();
        var cut = Tween.Run(owner, 0, 1, 1, Ease.Linear, v => _heard.Add($"{v:0.00}"));
        World.Destroy(owner);
        for (var i = 0; i < 3; i++) Loop.Frame();
        Assert.Equal(["0.00", "0.10"], _heard);
        Assert.True(cut.Finished);
    }

    // A clip of 1 s with events at 0, 0.5 and 1; the first step starts it.
    [Theory]
    [InlineData(ClipWrap.Once, "0 0.5 0.5 1 3", "a | b |  | c | ")]
    [InlineData(ClipWrap.Loop, "0 0.5 1 1.2 2.6", "a | b | c a |  | b c a b")]
    [InlineData(ClipWrap.PingPong, "0 0.5 1 1.4 1.5 2 2.1", "a | b | c |  | b | a | ")]
    [InlineData(ClipWrap.Loop, "0 1 -0.6", "a | b c a | b a c b")]
    public void Events_on_a_border_come_once(ClipWrap wrap, string times, string expected)
    {
        ClipEvent[] events = [new(0, "a", null), new(0.5f, "b", null), new(1, "c", null)];
        var steps = times.Split(' ').Select(float.Parse).ToArray();
        var met = steps.Select((to, i) => ClipTime.Passed(events, i == 0 ? to : steps[i - 1], to, i == 0, 1, wrap).Select(e => e.Call));
        Assert.Equal(expected, string.Join(" | ", met.Select(m => string.Join(' ', m))));
    }

    [Theory]
    [InlineData(ClipWrap.Once, 1.25f, 1)]
    [InlineData(ClipWrap.Loop, 1.25f, 0.25f)]
    [InlineData(ClipWrap.PingPong, 1.25f, 0.75f)]
    [InlineData(ClipWrap.PingPong, 2.25f, 0.25f)]
    public void A_clip_obeys_its_wrap_mode(ClipWrap wrap, float time, float expected) => Assert.Equal(expected, ClipTime.Place(time, 1, wrap));

    [Fact]
    public void A_player_moves_its_nodes_and_calls_outward()
    {
        var file = MotionFile.Read("""
            clip Open 0.2
              Frame.scale 0 0.5; 0.2 1
              Frame/Star.active 0 off; 0.1 on    # found by the end of its path
              Star.place 0 0,10; 0.2 20,10
              Frame.move 0 0,-40; 0.2 0,0
              .Ear.Level 0 0; 0.2 4
              at 0 Plain
              at 0.1 Number 7
              at 0.1 Wrap loop
              at 0.2 Both
              at 0.2 Both "two words"
            """);
        Assert.Empty(file.Problems);
        Loop.Start(new HeadlessHost { Step = 0.1 });
        var root = new SceneObject("root");
        var ear = root.Add<Ear>();
        ear.Heard = _heard;
        var dialog = new SceneObject("Dialog", root.Transform);
        var level = dialog.Add<Ear>();
        World.DestroyNow(level);
        var own = dialog.Add<Quiet>();
        var frame = new SceneObject("Frame", dialog.Transform).Transform;
        frame.AnchoredPosition = new(5, 5, 0);
        var star = new SceneObject("Star", frame).Transform;
        var player = dialog.Add<ClipPlayer>();
        player.Clips.Add(file.Clips[0]);
        Assert.False(player.Play("Close"));
        Assert.True(player.Play("Open"));

        Loop.Frame();
        Assert.Equal((new Vector3(0.5f), new Vector3(5, -35, 0), false), (frame.LocalScale, frame.AnchoredPosition, star.Object.Active));
        Loop.Frame();
        Assert.Equal((new Vector3(10, 10, 0), true), (star.AnchoredPosition, star.Object.Active));
        Loop.Frame();
        Assert.Equal((new Vector3(1), new Vector3(5, 5, 0), false), (frame.LocalScale, frame.AnchoredPosition, player.IsPlaying("Open")));
        Assert.Equal(["plain", "number 7", "wrap Loop", "both", "both two words"], _heard);
        Assert.Equal(0, own.Level);
    }

    /// <summary>Windows stay open for days. Here they pass in one frame.</summary>
    [Fact]
    public void Loops_move_as_far_in_a_frame_after_ten_days()
    {
        var host = new HeadlessHost { Step = 1 / 60.0 };
        Loop.Start(host);
        var file = MotionFile.Read("clip Drift 4 loop\n  .place 0 0,0; 4 400,0\nanimator Drifts\n  Drift Drift");
        var (animator, player) = (new SceneObject("a").Add<Animator>(), new SceneObject("p").Add<ClipPlayer>());
        animator.File = file.Animators[0];
        player.Clips.Add(file.Clips[0]);
        player.Play("Drift");
        var first = Move();
        (host.Step, Clock.Scale) = (864000, 8640000);
        Loop.Frame();
        (host.Step, Clock.Scale) = (1 / 60.0, 1);
        Assert.Equal(first, Move());

        (double, double, double) Move()
        {
            Loop.Frame();
            var (a, p, time) = (animator.Transform.AnchoredPosition.X, player.Transform.AnchoredPosition.X, Clock.SinceScene);
            Loop.Frame();
            return (Way(a, animator.Transform.AnchoredPosition.X), Way(p, player.Transform.AnchoredPosition.X), Way(time, Clock.SinceScene));
        }

        double Way(double from, double to) => Math.Round(to - from, 3);
    }

    [Fact]
    public void A_switch_waits_for_its_next_key()
    {
        var track = MotionFile.Read("clip Open 1\n  Lamp.active 0 off; 0.6 on; 0.8 off").Clips[0].Tracks[0];
        Assert.Equal([0, 1, 1, 0], new[] { 0.5f, 0.6f, 0.7f, 0.8f }.Select(time => track.At(time).Value.X));
    }

    private sealed class Quiet : Component
    {
        public float Level { get; set; }
    }

    [Theory]
    [InlineData("clip A", "1: clip A: its length in seconds is missing")]
    [InlineData("clip A 1 twice", "1: 'twice' is none of")]
    [InlineData("clip A 1\n  Frame.sclae 0 1", "2: there is no property 'sclae'; did you mean 'scale'?")]
    [InlineData("clip A 1\n  Frame.scale 0 1; 1 2 outBakc", "2: there is no easing 'outBakc'; did you mean 'OutBack'?")]
    [InlineData("clip A 1\n  Frame.scale 0 1; 1 2,x", "2: '1 2,x' is no key")]
    [InlineData("clip A 1\n  Frame.scale 1 1; 0 2", "2: the key at 0 comes after a later one")]
    [InlineData("clip A 1\n  at OnPlaySE", "2: an event is written")]
    [InlineData("animator A\n  In X -> Loop", "1: animator A has no state 'Loop'")]
    [InlineData("animator A\n  In X\n  -> In", "3: a state is written")]
    [InlineData("animator A\n  In X\n  on Start In", "3: a transition is written")]
    [InlineData("clipp A 1", "1: 'clipp' is neither")]
    public void Mistakes_name_their_line(string text, string expected)
    {
        var problem = Assert.Single(MotionFile.Read(text, "a.clip").Problems);
        Assert.StartsWith("a.clip:" + expected, problem.ToString());
    }
}
