/*
 * Tests how TimelinePlayer runs a clip of 0.3 seconds in frames of 0.1. The constructor builds an
 * object with the player and an Ear; showing the object starts the clip. The clip's calls and the
 * Stopped event go into one list, so a single comparison shows their order.
 */
namespace Sixfold.Engine.Tests;

public sealed class TimelineTests
{
    private readonly TimelinePlayer _player;
    private readonly SceneObject _object;
    private readonly List<string> _heard;

    private sealed class Ear : Component
    {
        public readonly List<string> Heard = [];

        [SceneCall] private void Hear(string what) => Heard.Add(what);
    }

    public TimelineTests()
    {
        Loop.Start(new HeadlessHost { Step = 0.1 });
        var clip = MotionFile.Read("""
            clip Fly 0.3
              Door.turn 0 0; 0.3 90
              at 0 Hear "begin"
              at 0.2 Hear "resume"
            """).Clips[0];
        // Starts hidden, so that nothing plays before a test has chosen its settings.
        _object = new SceneObject("effect") { Active = false };
        _heard = _object.Add<Ear>().Heard;
        _player = _object.Add<TimelinePlayer>();
        _player.Clip = clip;
        _player.Stopped += () => _heard.Add("stopped");
    }

    private void Frames(int count)
    {
        for (; count > 0; count--) Loop.Frame();
    }

    /// <summary>
    /// The first frame plays time 0, so 7 frames reach 0.6. Looping, "begin" is heard at 0, 0.3 and
    /// 0.6, and the time runs on past the clip's length.
    /// </summary>
    [Theory]
    [InlineData(TimelineWrap.None, 6, "begin, resume, stopped", false, 0f)]
    [InlineData(TimelineWrap.Hold, 6, "begin, resume", true, 0.3f)]
    [InlineData(TimelineWrap.Loop, 7, "begin, resume, begin, resume, begin", true, 0.6f)]
    public void Showing_starts_it_and_its_wrap_ends_it(TimelineWrap wrap, int frames, string expected, bool playing, float time)
    {
        _player.Wrap = wrap;
        Assert.False(_player.Playing);
        _object.Active = true;
        Assert.True(_player.Playing);
        Frames(frames);
        Assert.Equal((expected, playing, time), (string.Join(", ", _heard), _player.Playing, MathF.Round(_player.Time, 3)));
    }

    [Fact]
    public void Other_code_may_move_its_time()
    {
        // Now frames neither move the time nor make calls; Sample does the work for the time set
        // by hand.
        _player.ByItself = false;
        var door = new SceneObject("elsewhere").Transform;
        _player.Bind("Door", door.Object);
        _object.Active = true;
        Frames(3);
        Assert.True(_player.Playing);
        Assert.Empty(_heard);
        _player.Time += 0.2f;
        _player.Sample();
        // 0.2 of 0.3 seconds is two thirds of 90 degrees.
        Assert.Equal(60, door.LocalAngles.Z, 1);
        _player.Time += 0.2f;
        _player.Sample();
        Assert.Equal(("begin, resume, stopped", false), (string.Join(", ", _heard), _player.Playing));
        _heard.Clear();
        _player.Time = 0;
        _player.Play();
        // Passes the call at 0 but not the one at 0.2.
        _player.Time = 0.1f;
        _player.Sample();
        Assert.Equal(["begin"], _heard);
    }

    [Fact]
    public void A_pooled_one_starts_over()
    {
        _object.Active = true;
        Frames(3);
        // Hidden midway, at 0.2; shown again, it must begin at 0.
        _object.Active = false;
        _heard.Clear();
        _object.Active = true;
        Frames(1);
        Assert.Equal(("begin", 0f), (_heard[0], _player.Time));
    }
}
