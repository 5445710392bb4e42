namespace Sixfold.Game.Framework.Tests.Utility;

public class AnimatorTests
{
    private readonly Stage _stage = new();

    private sealed class Ear : Component
    {
        public readonly List<string> Heard = [];

        [SceneCall] private void Hear(string name) => Heard.Add(name);
    }

    /// <summary>A clip of 1 s with events at 0, 0.5, 0.9 and 1, moved by hand. Each step: its time, then the events and the clip's position.</summary>
    [Theory]
    [InlineData(ClipWrap.Once, "0.6 0.6 0.6", "ab0.60 cd1.00! 1.00!")]
    [InlineData(ClipWrap.Once, "0 0.5 0.4", "0.00 ab0.50 c0.90")]
    [InlineData(ClipWrap.Loop, "0.9 0.3 1.1", "abc0.90 da0.20 bcda0.30")]
    [InlineData(ClipWrap.PingPong, "0.95 0.3 0.5 0.5", "abc0.95 dc0.75 b0.25 a0.25")]
    [InlineData(ClipWrap.PingPong, "0.5 1.4 0.3", "ab0.50 cdcb0.10 a0.20")]
    public void Clips_move_by_hand(ClipWrap wrap, string steps, string expected)
    {
        var o = new SceneObject("o");
        var ear = o.Add<Ear>();
        var player = o.Add<ClipPlayer>();
        player.Clips = [new Clip { Name = "Open", Length = 1, Wrap = wrap, Events = [new(0, "Hear", "a"), new(0.5f, "Hear", "b"), new(0.9f, "Hear", "c"), new(1, "Hear", "d")] }];
        var animator = o.Add<LegacyAnimator>();
        Assert.True(!animator.IsPlaying && animator.NormalizedTime == 1);
        animator.Play("Open");
        var seen = new List<string>();
        foreach (var step in steps.Split(' '))
        {
            ear.Heard.Clear();
            animator.Tick(float.Parse(step));
            _stage.Frames(); // time alone moves nothing
            seen.Add($"{string.Concat(ear.Heard)}{animator.CurrentState!.Time:0.00}{(animator.IsPlaying ? "" : "!")}");
        }

        Assert.Equal(expected, string.Join(' ', seen));
        animator.Play("Open");
        Assert.NotEqual(0, animator.CurrentState!.Time);
        animator.Play("missing");
        Assert.Null(animator.CurrentState);
    }

    [Fact]
    public void Clips_play_by_themselves_if_asked_to()
    {
        var o = new SceneObject("o");
        o.Add<ClipPlayer>().Clips = [new Clip { Name = "Open", Length = 0.2f }];
        var animator = o.Add<LegacyAnimator>();
        animator.UpdateManually = false;
        animator.Play("Open");
        Assert.True(animator.IsPlaying);
        _stage.Frames(10);
        Assert.False(animator.IsPlaying);
    }

    [Fact]
    public void States_play_by_name()
    {
        var o = new SceneObject("o");
        var animator = o.Add<SimpleAnimator>();
        animator.Animator = o.Add<Animator>();
        animator.Animator.File = MotionFile.Read("clip Turn 0.5\nanimator A\n  Rest\n  Go Turn\n", "a").Animators.Single();
        animator.Play("Go");
        Assert.True(animator.IsPlaying);
        _stage.Frames(8);
        animator.Play("Go");
        Assert.InRange(animator.Animator.State.Time, 0.4f, 0.6f);
        _stage.Frames(10);
        Assert.False(animator.IsPlaying);
        animator.Rewind("Go");
        Assert.True(animator.IsPlaying);
        animator.Stop();
        Assert.False(animator.IsPlaying);
    }
}
