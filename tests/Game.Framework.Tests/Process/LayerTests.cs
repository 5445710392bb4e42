/*
 * Checks the chain of layers that stands on a scene frame: who ticks, how links survive pushes,
 * pulls, swaps and destruction, how drawing orders are raised and which screen gets a tap. Model,
 * Frame and Layer write to a shared trace, in which brackets enclose one frame; Tick clears it,
 * runs frames and returns it as a string. Layers act from inside their own tick through Acts,
 * since changing the chain while it runs is the delicate case. Screen, Orders and Tap do the same
 * job for canvases and touches.
 */
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests;

public class LayerTests
{
    /// <summary>
    /// Static so that the nested classes can write to it. It outlives a test, so it has to be
    /// cleared before it is read, as Tick does.
    /// </summary>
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

        /// <summary>
        /// Runs the act first and traces afterwards, and traces nothing when the base method
        /// returned false. A pulled layer thus shows "0b", and "-b" as well when it is to be
        /// destroyed.
        /// </summary>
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

    /// <summary>
    /// Lists the chain from the bottom up, the frame itself included, whether or not a layer ticks.
    /// </summary>
    private string Names => string.Join(' ', _frame.Chain.Select(l => l.Name));

    [Fact]
    public void Only_the_top_ticks_unless_it_dives()
    {
        Assert.Equal("( frame )", Tick());
        var a = Push("a");
        var b = Push("b", a);
        Assert.Equal("( b )", Tick());
        // Diving hands the tick to the next layer down, which decides for itself: b lets a run,
        // and a lets the frame run.
        b.Acts = () => b.ShouldDive = true;
        a.Acts = () => a.ShouldDive = true;
        Assert.Equal("( b a frame )", Tick());
        b.Acts = () => b.PullLayer();
        // Nothing below b runs in the frame in which b pulls itself; a takes over in the next one.
        // The pulled object is left inactive, not destroyed.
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
        // The replacement makes the order of leaving and resetting irrelevant to the test.
        Assert.Equal("( c -b 0b )", Tick().Replace("0b -b", "-b 0b"));
        // The variable still holds its reference; the comparison is true because the layers' ==
        // treats a destroyed one as null. Assert.Null would not use that operator.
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
        // PullLayer returns the layer below, here a. Any other result would push null and the
        // chain checked below would be wrong.
        b.Acts = () => a.PushLayer(b.PullLayer() == a ? b : null);
        Tick();
        b.Acts = null;
        Assert.Equal("( b )", Tick());
        Assert.Equal(("frame a b", true), (Names, b.Object.Active));
        a.PushLayer(b); // twice
        Assert.Equal("frame a b", Names);
        // A push onto a layer that already has one above it inserts the new one between them.
        Push("x", a);
        Assert.Equal("frame a x b", Names);
        Assert.Equal("x\na\nframe\n", a.NextLayer!.DumpLayerString());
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
            // The lambdas run after the loop, when i is already 3, so each needs its own copy of
            // the index.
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
        // Destroying a cuts off b too: b's object still exists, but nothing links it to the frame
        // any more.
        Assert.Equal("( frame )", Tick());
    }

    /// <summary>A screen with a button that fills it, and a second canvas 3 above it.</summary>
    private Layer Screen(string name, int order, List<string> clicks, SceneObject? parent = null)
    {
        var o = new SceneObject(name, parent?.Transform);
        o.Add<Canvas>().Order = order;
        o.Add<TouchArea>();
        o.Add<Button>().Clicked.Add(() => clicks.Add(name));
        // The override gives this canvas an order of its own, so raising a screen has to move two
        // orders and keep them 3 apart.
        var front = new SceneObject("front", o.Transform).Add<Canvas>();
        (front.OverrideOrder, front.Order) = (true, order + 3);
        return o.Add<Layer>();
    }

    private string Orders(params Layer[] layers) => string.Join(' ', layers.Select(l => string.Join('+', l.Object.All<Canvas>(Reach.Below).Select(c => c.DrawnOrder))));

    private string Tap(List<string> clicks)
    {
        clicks.Clear();
        // Press and release need a frame each for the button to see a whole tap. The result names
        // the screens whose buttons fired.
        Input.Feed(new(0, TouchPhase.Began, Sixfold.Engine.Screen.Size / 2));
        _stage.Frames();
        Input.Feed(new(0, TouchPhase.Ended, Sixfold.Engine.Screen.Size / 2));
        _stage.Frames();
        return string.Join(' ', clicks);
    }

    [Fact]
    public void The_layer_pushed_last_is_on_top_whichever_was_loaded_first()
    {
        var clicks = new List<string>();
        var (a, b, dialog) = (Screen("a", 100, clicks), Screen("b", 100, clicks), Screen("dialog", 500, clicks));
        _frame.PushLayer(a);
        a.PushLayer(b);
        b.PushLayer(dialog);
        // b has the same order as a and is raised by 10, from 100 to 110. The dialog would be
        // above both with its own 500, but carries the same 10 and is drawn at 510.
        Assert.Equal("100+103 110+113 510+513", Orders(a, b, dialog));
        _frame.PullAllLayers(false);
        foreach (var l in new[] { a, b, dialog }) l.Object.Active = true;
        // Pulling without destroying gives the canvases their own orders back; the objects are
        // activated by hand because a pull leaves them inactive.
        Assert.Equal("100+103 100+103 500+503", Orders(a, b, dialog));

        _frame.PushLayer(dialog);
        dialog.PushLayer(b);
        b.PushLayer(a);
        // Now the dialog is at the bottom and keeps 500, so b has to climb from 100 to 510 and a
        // to 520.
        Assert.Equal("520+523 510+513 500+503", Orders(a, b, dialog));
        Assert.Equal("a", Tap(clicks));
        a.Object.Get<TouchArea>()!.Touchable = false; // a hole in it shows the screen below, whose buttons don't react
        Assert.Equal("", Tap(clicks));
        a.SharesTouches = true;
        a.PullLayer();
        b.PushLayer(a);
        // Pushed again with SharesTouches set, a still lies on top, but its hole now lets the tap
        // reach a working button on b. Once b is destroyed, the dialog gets it.
        Assert.Equal("b", Tap(clicks));
        World.DestroyNow(b.Object);
        Assert.Equal("dialog", Tap(clicks));
    }

    [Fact]
    public void A_layer_inside_another_leaves_it_in_use()
    {
        var clicks = new List<string>();
        var outer = Screen("outer", 100, clicks);
        var inner = new SceneObject("inner", outer.Transform).Add<Layer>();
        _frame.PushLayer(outer);
        outer.PushLayer(inner);
        // The inner layer's object is a child of the outer one, so the outer button stays usable;
        // a separate screen pushed above takes the taps.
        Assert.Equal("outer", Tap(clicks));
        inner.PushLayer(Screen("above", 100, clicks));
        Assert.Equal("above", Tap(clicks));
    }

    private sealed class Waiting : SceneLayerBase
    {
        public int Ticks;

        public override bool OnEnter()
        {
            if (!base.OnEnter()) return false;
            // Counts the frames since entering. It is pushed after the base method has accepted
            // the entry, so a refused entry adds no procedure.
            Fsm.Push(_ => { Ticks++; return StateStackResult.Yield; });
            return true;
        }
    }

    /// <summary>A dialog's answer closes the screen, and the caller opens it again at once.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_layer_pulled_and_pushed_in_one_tick_starts_over(bool initialised)
    {
        var layer = new SceneObject("a").Add<Waiting>();
        _frame.PushLayer(layer);
        _stage.Frames(2);
        var done = false;
        // Replaces the counting procedure with one that pulls and pushes the very layer whose
        // stack is running it.
        layer.Fsm.Init(_ =>
        {
            layer.PullLayer();
            if (initialised) layer.Initialize(null);
            _frame.PushLayer(layer);
            done = true;
            return StateStackResult.Yield;
        });
        layer.Ticks = 0;
        _stage.Frames(4);
        Assert.True(done);
        // The first of the four frames goes to the pull and push, and the other three count once
        // each. A lost procedure would give 0, one pushed twice would give more than 3.
        Assert.Equal(3, layer.Ticks);
    }
}
