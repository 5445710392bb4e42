using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests;

public class LayerTests
{
    private static readonly List<string> Trace = [];
    private readonly Stage _stage = new();
    private readonly Frame _frame;

    private sealed class Model : SceneModel
    {
        public override void OnEnterFrame() => Trace.Add("(");
        public override void OnLeaveFrame() => Trace.Add(")");
    }

    private sealed class Frame : SceneFrame<Model>
    {
        public override void OnTickFrame() => Trace.Add(Name);
    }

    private sealed class Layer : SceneLayer<Model>
    {
        public Action? Acts;

        public override void OnTickFrame()
        {
            Trace.Add(Name);
            Acts?.Invoke();
        }

        public override bool OnEnter() => Note(base.OnEnter(), "+");
        public override bool OnLeave() => Note(base.OnLeave(), "-");
        public override void Reset() => Note(true, "0", base.Reset);

        private bool Note(bool done, string what, Action? act = null)
        {
            act?.Invoke();
            if (done) Trace.Add(what + Name);
            return done;
        }
    }

    public LayerTests()
    {
        Managers.Stand();
        var o = new SceneObject("frame");
        _frame = o.Add<Frame>();
        _frame.Model = o.Add<Model>();
        _stage.Frames();
    }

    private Layer Push(string name, SceneLayerBase? below = null)
    {
        var layer = new SceneObject(name).Add<Layer>();
        (below ?? _frame).PushLayer(layer);
        return layer;
    }

    private string Tick(int frames = 1)
    {
        Trace.Clear();
        _stage.Frames(frames);
        return string.Join(' ', Trace);
    }

    private string Names => string.Join(' ', _frame.Chain.Select(l => l.Name));

    [Fact]
    public void Only_the_top_ticks_unless_it_dives()
    {
        Assert.Equal("( frame )", Tick());
        var a = Push("a");
        var b = Push("b", a);
        Assert.Equal("( b )", Tick());
        b.Acts = () => b.ShouldDive = true;
        a.Acts = () => a.ShouldDive = true;
        Assert.Equal("( b a frame )", Tick());
        b.Acts = () => b.PullLayer();
        Assert.Equal("( b 0b ) ( a frame )", Tick(2));
        Assert.Equal((false, true), (b.Object.Active, a.Object.Active));
    }

    [Fact]
    public void A_layer_pulled_from_the_middle_leaves_both_links_right()
    {
        var a = Push("a");
        var b = Push("b", a);
        var c = Push("c", b);
        b.ShouldDestroy = true;
        c.Acts = () => b.PullLayer();
        Assert.Equal("( c -b 0b )", Tick().Replace("0b -b", "-b 0b"));
        Assert.True(b == null);
        Assert.Equal(("frame a c", a), (Names, c.PrevLayer));
        c.Acts = () => c.PullLayer();
        Assert.Equal("( c 0c ) ( a )", Tick(2));
    }

    [Fact]
    public void A_layer_pushed_again_in_the_same_tick_stays()
    {
        var a = Push("a");
        var b = Push("b", a);
        b.Acts = () => a.PushLayer(b.PullLayer() == a ? b : null);
        Tick();
        b.Acts = null;
        Assert.Equal("( b )", Tick());
        Assert.Equal(("frame a b", true), (Names, b.Object.Active));
        a.PushLayer(b); // twice
        Assert.Equal("frame a b", Names);
        Push("x", a);
        Assert.Equal("frame a x b", Names);
        b.SwapLayer(new SceneObject("y").Add<Layer>());
        Assert.Equal("frame a x y", Names);
        _frame.PullAllLayers(true);
        _stage.Frames();
        Assert.Equal("frame", Names);
        Assert.True(a == null);
    }

    [Fact]
    public void A_layer_may_do_several_things_at_once()
    {
        var ticks = new int[3];
        var layer = new SceneObject("menu").Add<Side>();
        for (var i = 0; i < ticks.Length; i++)
        {
            var own = i;
            layer.Hfsm[i].Push(_ => Count(ref ticks[own]));
        }

        _frame.PushLayer(layer);
        _stage.Frames(2);
        Assert.Equal([2, 2, 2], ticks);
        layer.Reset();
        Assert.All(layer.Hfsm, stack => Assert.True(stack.IsEmpty));
    }

    private sealed class Side : SceneLayerBase
    {
        public Side() => Stacks = 3;
    }

    private static StateStackResult Count(ref int ticks)
    {
        ticks++;
        return StateStackResult.Yield;
    }

    [Fact]
    public void A_destroyed_layer_is_no_link()
    {
        var a = Push("a");
        Push("b", a);
        World.DestroyNow(a.Object);
        Assert.Equal("( frame )", Tick());
    }
}
