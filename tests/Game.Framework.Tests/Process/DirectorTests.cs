/*
 * Checks what Director does around the scenes in each frame: attached layers that hold the scenes
 * back, failures that end in a rescue, clocks and the environment index, and also how ScreenFit
 * centres the design. The nested classes count their ticks, and the tests compare those counts
 * after a known number of frames. Director, Rescue and Clock are static, so the stage is built and
 * the managers are stood up before each test.
 */
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests;

public class DirectorTests
{
    private readonly Stage _stage = new();

    public DirectorTests() => Managers.Stand();

    private sealed class Notice : IAttachableLayer
    {
        public int Ticks, Detached;
        public bool Closed { get; set; }
        public bool IsModal { get; set; } = true;
        public bool IsModeless => !IsModal;
        public void Tick() => Ticks++;
        public void Attach() { }
        public void Detach() => Detached++;
    }

    private sealed class Frame : SceneFrameBase
    {
        public int Ticks;
        public override void OnTickFrame() => Ticks++;
    }

    [Fact]
    public void A_modal_layer_stops_the_scenes()
    {
        var frame = new SceneObject("frame").Add<Frame>();
        var notice = new Notice();
        Director.AttachLayer(notice);
        // This second notice stays modal throughout, yet the scene ticks as soon as the first one
        // turns modeless, and goes on ticking after the first is closed. Being second, it doesn't
        // hold the scenes back.
        Director.AttachLayer(new Notice());
        _stage.Frames(2);
        Assert.Equal((2, 0), (notice.Ticks, frame.Ticks));
        notice.IsModal = false;
        _stage.Frames();
        Assert.Equal((3, 1), (notice.Ticks, frame.Ticks));
        (notice.IsModal, notice.Closed) = (true, true);
        // In the first of these frames the closed notice gets its last tick and is detached. The
        // scene ticks in both frames, although the notice was made modal again.
        _stage.Frames(2);
        Assert.Equal((4, 3, 1), (notice.Ticks, frame.Ticks, notice.Detached));
    }

    private sealed class Broken : SceneFrameBase
    {
        public int Ticks, Healthy;

        public override void OnTickFrame()
        {
            // Ticks also rises in the calls that throw, so it tells how often the scene was
            // called, not how often it succeeded.
            if (++Ticks > Healthy) throw new InvalidOperationException("broken");
        }
    }

    /// <summary>One failure costs a frame; a full second of failures ends the scene.</summary>
    [Fact]
    public void What_fails_in_every_frame_leads_to_the_title()
    {
        var clicked = new Clicked<ReachedBy>();
        clicked.Take(ReachedBy.Tap);
        var frame = new SceneObject("frame").Add<Broken>();
        frame.Healthy = 10;
        Fail(20);
        Assert.Equal((default, false), (clicked.Id, Rescue.IsUnderWay));
        Fail(40);
        Assert.True(Rescue.IsUnderWay);
        // Ten healthy ticks and about 30 failures, a second at 30 frames a second, make some 40.
        // The count stays there although 60 frames were run, because the rescue ends the ticking.
        Assert.InRange(frame.Ticks, 39, 42);
        Director.Reboot();
        Assert.False(Rescue.IsUnderWay);

        void Fail(int frames)
        {
            for (var i = 0; i < frames; i++) Loop.Frame();
            Assert.Contains("broken", _stage.TakeErrors(), StringComparison.Ordinal);
        }
    }

    private enum ReachedBy { None, Tap }

    [Fact]
    public void Clocks_count_frames_and_follow_the_server()
    {
        _stage.Frames(30);
        // The frame counter starts at 1, so 30 frames lead to 31, and they last one second.
        Assert.Equal((31ul, 1.0), (Director.FrameCount, Math.Round(Director.PastTime, 3)));
        Assert.Equal(Clock.Now, Director.CurrentTime, TimeSpan.FromMilliseconds(1));
        var server = new DateTime(2030, 1, 1);
        // Current time is the startup time plus the time since the start. Taking the latter off
        // here makes it equal the server's time now, and one second more after 30 frames.
        Director.SetStartupTime(server.AddSeconds(-Clock.SinceStart));
        _stage.Frames(30);
        Assert.Equal(server.AddSeconds(1), Director.CurrentTime, TimeSpan.FromMilliseconds(1));
        Director.Reboot();
        Assert.Equal(1ul, Director.FrameCount);
    }

    [Fact]
    public void Players_have_only_two_environments()
    {
        Director.EnvironmentIndex = (int)EnvironmentId.Plinth;
        Assert.True(Director.IsProductionEnvironment);
        Director.EnvironmentIndex = (int)EnvironmentId.Examination;
        Assert.True(Director.IsExaminationEnvironment);
    }

    /// <summary>
    /// The smaller of the two scales wins. For 1080 x 2340 that is 1080 / 640 = 1.6875, so the
    /// design is 1917 high, 0.8192 of the screen, and half of the rest, 0.0904, lies above and
    /// below it.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 0, 0.0008f, 1, 0.9984f)]
    [InlineData(1080, 2340, 0, 0.0904f, 1, 0.8192f)]
    [InlineData(1536, 2048, 0.1244f, 0, 0.7512f, 1)]
    public void The_design_is_centred(int width, int height, float x, float y, float w, float h)
    {
        var fit = new ScreenFit(640, 1136, width, height);
        var v = fit.Viewport;
        Assert.Equal(new Vector4(x, y, w, h), new Vector4(MathF.Round(v.X, 4), MathF.Round(v.Y, 4), MathF.Round(v.Width, 4), MathF.Round(v.Height, 4)));
        var corner = fit.ToTarget(new(v.X * width, v.Y * height, 5), false);
        Assert.True(Vector3.Distance(new(0, 0, 5), corner) < 0.01f);
        Assert.True(Vector3.Distance(new(300, 900, 0), fit.ToTarget(fit.ToNative(new(300, 900, 0)), false)) < 0.01f);
        Assert.Equal(Vector3.Zero, fit.ToTarget(Vector3.Zero, true));
    }
}
