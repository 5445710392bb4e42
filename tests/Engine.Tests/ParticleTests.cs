using System.Numerics;

namespace Sixfold.Engine.Tests;

public sealed class ParticleTests
{
    private static ParticleFile File(string text)
    {
        var wrong = new List<Problem>();
        var made = ParticleReader.Read(text, "a.fx", wrong);
        Assert.Empty(wrong);
        return made[0];
    }

    private static Effect Show(ParticleFile? data)
    {
        Loop.Start(new HeadlessHost { Step = 0.1 });
        var o = new SceneObject("o") { Active = false };
        var effect = o.Add<Effect>();
        effect.Data = data;
        o.Active = true;
        return effect;
    }

    private static int FramesOf(Effect effect)
    {
        var frames = 0;
        for (; !effect.Finished && frames < 100; frames++) Loop.Frame();
        return frames;
    }

    // Lengths are in frames of 1/60 s.
    [Theory]
    [InlineData("fx A 1\n  Stars rate=20 life=0.5", 90)]
    [InlineData("fx A 1\n  Flash burst=3 life=0.2..0.4", 24)]
    [InlineData("fx A 0.1\n  Late burst=3 delay=0.5 life=0.3", 48)]
    [InlineData("fx A 1\n  None rate=0.001 life=0.1", 66)]
    public void It_ends_after_its_length(string text, int length)
    {
        var effect = Show(File(text));
        Assert.Equal(length, effect.Length);
        Assert.InRange(FramesOf(effect) / 10f - length / 60f, -0.01f, 0.11f);
        Assert.Equal(0, effect.Object.Get<Emitter>()!.Particles);
    }

    [Fact]
    public void The_end_comes_whatever_happens()
    {
        Assert.True(Show(null).Finished);
        var effect = Show(File("fx A 0.2 loop\n  Stars burst=2 life=0.1"));
        Assert.Equal(100, FramesOf(effect));
        effect.Loop = false;
        Assert.InRange(FramesOf(effect), 0, 5);
        effect.Play();
        Assert.False(effect.Finished);
        effect.Paused = true;
        Assert.Equal(100, FramesOf(effect));
        effect.Object.Active = false;
        Assert.True(effect.Finished);
    }

    [Fact]
    public void An_emitter_makes_what_its_line_says()
    {
        Loop.Start(new HeadlessHost { Step = 0.1 });
        var emitter = new SceneObject("o").Add<Emitter>();
        emitter.File = File("fx A 1 loop\n  Stars rate=50 life=10\n  Flash burst=3 life=10");
        emitter.Play();
        for (var i = 0; i < 22; i++) Loop.Frame();
        Assert.InRange(emitter.Particles, 2.1 * 50 + 9 - 1, 2.1 * 50 + 9 + 1);
        emitter.Stop();
        emitter.Clear();
        Assert.False(emitter.Playing);
    }

    [Fact]
    public void A_loop_makes_particles_after_ten_days_as_on_the_first()
    {
        Loop.Start(new HeadlessHost { Step = 0.1 });
        var emitter = new SceneObject("o").Add<Emitter>();
        emitter.File = File("fx A 1 loop\n  Stars rate=50 life=10\n  Flash burst=3 life=10");
        emitter.Play();
        Loop.Frame();
        Clock.Scale = 8640000;
        Loop.Frame();
        Clock.Scale = 1;
        emitter.Clear();
        for (var i = 0; i < 25; i++) Loop.Frame();
        Assert.InRange(emitter.Particles, 2.5 * 50 + 6 - 1, 2.5 * 50 + 6 + 1);
    }

    [Theory]
    [InlineData("", 30)]
    [InlineData(" trail", 0)]
    public void Only_a_trail_stays_behind(string flag, float expected)
    {
        Loop.Start(new HeadlessHost { Step = 0.1 });
        var emitter = new SceneObject("o").Add<Emitter>();
        emitter.File = File("fx A 1\n  Dot burst=1 life=10 size=2" + flag);
        emitter.Play();
        Loop.Frame();
        emitter.Transform.LocalPosition = new(30, 0, 0);
        emitter.Transform.LocalAngles = new(0, 0, 90);
        Loop.Frame();
        emitter.Build(emitter.Mesh);
        var corners = emitter.Mesh.Vertices.ToArray();
        Assert.Equal(expected, corners.Average(v => emitter.Transform.ToWorld(v.Place).X), 3);
    }

    [Fact]
    public void Shreds_fly_from_the_middle_and_point_there()
    {
        Loop.Start(new HeadlessHost { Step = 0.1 });
        var emitter = new SceneObject("o").Add<Emitter>();
        emitter.File = File("fx A 1\n  Shreds burst=20 life=10 size=2 area=100,100 outward spread=0 along speed=50");
        emitter.Play();
        for (var i = 0; i < 10; i++) Loop.Frame();
        emitter.Build(emitter.Mesh);
        foreach (var quad in emitter.Mesh.Vertices.ToArray().Chunk(4))
        {
            var middle = quad.Aggregate(Vector3.Zero, (sum, v) => sum + v.Place) / 4;
            Assert.InRange(middle.Length(), 40, 130);
            Assert.Equal(1, Vector3.Dot(Vector3.Normalize(middle), Vector3.Normalize(quad[1].Place - quad[0].Place)), 2);
        }
    }

    [Theory]
    [InlineData("fx A\n  Stars rate=1", "a.fx:1: an effect begins")]
    [InlineData("fx A 1\n  Stars ratte=1 burst=1", "a.fx:2: particles have no 'ratte'; did you mean 'rate'?")]
    [InlineData("fx A 1\n  Stars life=2", "a.fx:2: Stars: without rate or burst nothing comes")]
    [InlineData("fx A 1\n  Stars burst=1 size=3>x", "a.fx:2: size: '3>x' can't be read")]
    public void Mistakes_name_their_line(string text, string expected)
    {
        var wrong = new List<Problem>();
        ParticleReader.Read(text, "a.fx", wrong);
        Assert.StartsWith(expected, Assert.Single(wrong).ToString());
    }
}
