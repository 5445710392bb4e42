namespace Sixfold.Engine.Tests;

public class LifeTests
{
    private static readonly List<string> Trace = [];

    private class Tracer : Component
    {
        [Scene] public string Mark = "";
        [Scene] public Tracer? Other;
        [Scene] public List<string> Words = [];
        public int Count;

        protected internal override void OnCreate() => Trace.Add($"{Name} create {Mark}");
        protected internal override void OnEnable() => Trace.Add($"{Name} enable");
        protected internal override void OnStart() => Trace.Add($"{Name} start");
        protected internal override void OnFrame() => Trace.Add($"{Name} frame");
        protected internal override void OnLate() => Trace.Add($"{Name} late");
        protected internal override void OnDisable() => Trace.Add($"{Name} disable");
        protected internal override void OnDestroyed() => Trace.Add($"{Name} destroyed");
    }

    [ScriptOrder(-1)]
    private sealed class Early : Tracer;

    public LifeTests()
    {
        Loop.Start(new HeadlessHost());
        Trace.Clear();
    }

    private static string Take()
    {
        var all = string.Join(", ", Trace);
        Trace.Clear();
        return all;
    }

    [Fact]
    public void Statics_are_reset_with_each_world()
    {
        Told.Value.Add("a");
        Assert.Equal(["a"], Told.Value);
        Count.Value++;
        World.Reset();
        Assert.Empty(Told.Value);
        Assert.Equal(7, Count.Value);
    }

    private static readonly PerWorld<List<string>> Told = new(() => []);
    private static readonly PerWorld<int> Count = new(() => 7);

    [Fact]
    public void Hooks_run_in_order()
    {
        var a = new SceneObject("a");
        a.Add<Tracer>();
        var b = new SceneObject("b", a.Transform);
        b.Add<Early>();
        Assert.Equal("a create , a enable, b create , b enable", Take());
        Loop.Frame();
        Assert.Equal("a start, b start, b frame, a frame, b late, a late", Take());
        a.Active = false;
        Loop.Frame();
        Assert.Equal("a disable, b disable", Take());
        World.Destroy(a);
        Assert.True(a != null);
        Loop.Frame();
        Assert.Equal("a destroyed, b destroyed", Take());
        Assert.True(a == null && b == null && !EngineObject.Alive(b));
    }

    [Fact]
    public void A_copy_owns_what_the_scene_set()
    {
        var template = SceneObject.Template("t");
        var first = template.Add<Tracer>();
        var child = SceneObject.Template("c", template.Transform).Add<Tracer>();
        (first.Mark, first.Other, first.Words, first.Count) = ("x", child, ["one"], 5);
        child.Other = first;
        Assert.Equal("", Take());

        var copy = World.Copy(first);
        Assert.Equal("t create x, c create , t enable, c enable", Take());
        Assert.Equal(copy.Transform[0].Object.Get<Tracer>(), copy.Other);
        Assert.Equal(copy, copy.Other!.Other);
        Assert.Equal(0, copy.Count);
        copy.Words.Add("two");
        Assert.Equal(["one"], first.Words);
    }

    [Fact]
    public void Scenes_change_in_the_next_frame_and_unknown_ones_change_nothing()
    {
        World.Register("One", () => new SceneObject("one").Add<Tracer>());
        World.Register("Two", () => new SceneObject("two").Add<Tracer>());
        World.Keep(new SceneObject("kept"));
        var op = World.Load("ONE");
        Assert.False(op.Done);
        Loop.Frame();
        Assert.True(op.Done);
        Assert.Equal("one create , one enable, one start, one frame, one late", Take());
        World.Load("two", add: true);
        Loop.Frame();
        Assert.Equal(("ONE", 2), (World.Active.Name, World.Loaded.Count));
        op = World.Load("three");
        Loop.Frame();
        Assert.Contains("three", op.Error);
        Assert.Equal(2, World.Loaded.Count);
        Take();
        World.Load("Two");
        Loop.Frame();
        Assert.Equal("one disable, one destroyed, two disable, two destroyed, two create , two enable, two start, two frame, two late", Take());
    }

    [Fact]
    public void Routines_take_one_leg_a_frame()
    {
        var owner = new SceneObject("o").Add<Tracer>();
        var steps = new List<string>();
        System.Collections.IEnumerator Inner()
        {
            steps.Add("in");
            yield return null;
            steps.Add("out");
        }

        System.Collections.IEnumerator Outer()
        {
            steps.Add("begin");
            yield return Inner();
            steps.Add("end");
        }

        var r = owner.Run(Outer());
        Assert.Equal(["begin", "in"], steps);
        Loop.Frame();
        Assert.Equal(["begin", "in", "out", "end"], steps);
        Assert.True(r.Done);
    }

    [Theory]
    [InlineData("hide", 0)]
    [InlineData("destroy", 0)]
    [InlineData("stop", 0)]
    [InlineData("stop", 1)]
    public void A_routine_ends_in_the_leg_that_stops_its_owner(string how, int later)
    {
        var owner = new SceneObject("o").Add<Tracer>();
        var left = false;
        System.Collections.IEnumerator Leave()
        {
            if (how == "hide") owner.Object.Active = false;
            if (how == "destroy") World.DestroyNow(owner.Object);
            if (how == "stop") owner.StopAll();
            yield break;
        }

        System.Collections.IEnumerator Steps()
        {
            for (var i = 0; i < later; i++) yield return null;
            yield return Leave();
            left = true;
        }

        var r = owner.Run(Steps());
        for (var i = 0; i < 3; i++) Loop.Frame();
        Assert.Equal((false, true), (left, r.Done));
    }

    [Fact]
    public void Abandoned_waits_release_their_owner()
    {
        var owner = Abandon();
        for (var i = 0; i < 1300; i++) Loop.Frame();
        GC.Collect();
        Assert.False(owner.IsAlive);

        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        static WeakReference Abandon()
        {
            var owner = new object();
            Wait.Done(owner, "something", false);
            return new(owner);
        }
    }

    [Fact]
    public void A_texture_leaves_the_device_once()
    {
        Assets.Sweep();
        var texture = new Texture(1, 1);
        var count = TextureMemory.Count;
        World.Destroy(texture);
        World.Destroy(texture);
        Loop.Frame();
        World.DestroyNow(texture);
        Assert.Equal(count - 1, TextureMemory.Count);
    }
}
