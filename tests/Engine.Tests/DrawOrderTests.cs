/*
 * Checks in which order graphics are drawn, how masks cut them, how boxes settle on pixels, and
 * how cameras turn places into screen points and back. The constructor starts the loop anew with a
 * host without a window, and the helpers then build canvases, boxes and cameras in that world.
 * Results are read from the draw list, from hit tests, or from the recorder behind the host's
 * graphics, which needs a frame with draw: true first.
 */
using System.Numerics;

namespace Sixfold.Engine.Tests;

public class DrawOrderTests
{
    public DrawOrderTests() => Loop.Start(new HeadlessHost());

    private static string Order() => string.Join(" ", DrawList.All().ToArray().Select(d => d.Graphic.Name));

    private static Canvas Canvas(string name, int order, Camera? camera = null, Transform? parent = null)
    {
        // A canvas with a parent gets OverrideOrder, so that its own Order counts and not just its
        // place in the tree.
        var c = new SceneObject(name, parent).Add<Canvas>();
        (c.Order, c.Camera, c.OverrideOrder) = (order, camera, parent != null);
        return c;
    }

    private static SceneObject Box(string name, SceneObject parent, float x = 0, float size = 100)
    {
        var o = new SceneObject(name, parent.Transform);
        (o.Transform.SizeDelta, o.Transform.AnchoredPosition) = (new(size), new(x, 0, 0));
        o.Add<Image>().Touchable = true;
        return o;
    }

    /// <summary>
    /// The mask has one bit per layer. The camera stands back from the plane z = 0 by its
    /// ScreenDistance.
    /// </summary>
    private static Camera Camera(string name, int depth, uint mask)
    {
        var c = new SceneObject(name).Add<Camera>();
        c.Transform.Position = new(0, 0, -c.ScreenDistance);
        (c.Depth, c.Mask) = (depth, mask);
        return c;
    }

    [Fact]
    public void Cameras_then_canvases_then_the_tree()
    {
        var front = Camera("front", 10, 1u << Layers.Ui);
        var back = Camera("back", 0, ~(1u << Layers.Ui));
        var bare = Canvas("bare", -5);
        Box("bare1", bare.Object);
        var high = Canvas("high", 100, front);
        Box("high1", high.Object);
        var low = Canvas("low", 0, front);
        var first = Box("low1", low.Object);
        Box("low2", low.Object);
        Box("low1a", first);
        var above = Canvas("above", 200, null, first.Transform);
        Box("above1", above.Object);
        var board = Canvas("board", 5);
        board.InSpace = true;
        Box("board1", board.Object);
        new SceneObject("free").Add<Sprite3D>().SortingOrder = 3;

        // The lower camera depth comes first: back draws free (3) and board (5), then front draws
        // its canvases by order, 0, 100, 200. So above1 comes after high1 although it hangs below
        // low1. A canvas without a camera comes last, even with order -5.
        Assert.Equal("free board1 low1 low1a low2 high1 above1 bare1", Order());
        low.Order = 150;
        Assert.Equal("free board1 high1 low1 low1a low2 above1 bare1", Order());
        // low1 moves behind low2 and takes low1a along. Without its camera, a canvas isn't drawn
        // at all, nor is the one nested in it.
        first.Transform.Index = 1;
        front.Enabled = false;
        Assert.Equal("free board1 bare1", Order());
        (front.Enabled, back.Depth) = (true, 20);
        Assert.Equal("high1 low2 low1 low1a above1 free board1 bare1", Order());
    }

    [Fact]
    public void Masks_cut_pictures_and_hits_alike()
    {
        var root = Canvas("root", 0).Object;
        var window = Box("window", root, 0, 200);
        window.Add<Mask>().Radius = 50;
        Box("inside", window, 50);
        Box("outside", window, 300);
        string Hits(float x, float y) => string.Join(" ", Input.HitsAt(Screen.Size / 2 + new Vector2(x, y)).Select(h => h.Object.Name));
        Assert.Equal("inside window", Hits(50, 0));
        Assert.Equal("", Hits(300, 0));
        // This point lies in the cut-off corner: 48 each way from the corner's centre is about 68,
        // more than the radius of 50. The window itself is still hit, since its own picture isn't
        // clipped.
        Assert.Equal("window", Hits(-98, 98));

        var passes = new List<Pass>();
        var recorder = (Recorder)Loop.Host.Graphics;
        recorder.Drawn = (_, pass) => passes.Add(pass);
        Loop.Frame(draw: true);
        // The mask's own picture isn't clipped, and anything wholly outside isn't drawn.
        Assert.Equal((2, 2), (recorder.Draws, recorder.Quads));
        // The window's 200 x 200 around the middle of the screen, (320, 568).
        Assert.Equal(new Rect(220, 468, 200, 200), passes[1].Scissor);
        Assert.Equal(50, passes[1].Mask!.Value.Radius);
        window.Get<Mask>()!.Radius = 0;
        // A window without width lets nothing inside through and can't be hit, but its own picture
        // still counts as a quad.
        window.Transform.LocalScale = new(0, 1, 1);
        Loop.Frame(draw: true);
        Assert.Equal("", Hits(0, 0));
        Assert.Equal(1, recorder.Quads);
    }

    [Fact]
    public void Resting_boxes_snap_to_whole_pixels()
    {
        var box = Box("odd", Canvas("root", 0).Object, 0.3f, 101);
        Vertex[] seen = [];
        ((Recorder)Loop.Host.Graphics).Drawn = (v, _) => seen = v;
        // A hundred pixels are one unit of the world. The first two corners are the left and the
        // right one.
        string Left() => $"{seen[0].Place.X * 100:0.00} {seen[1].Place.X * 100:0.00}";
        Loop.Frame(draw: true);
        // The edges lie at 0.3 - 50.5 = -50.2 and 50.8. They are rounded while the box rests, but
        // drawn as they are, -49.7 and 51.3, in the frame in which it has moved, so that slow
        // motion doesn't jerk.
        Assert.Equal("-50.00 51.00", Left());
        box.Transform.AnchoredPosition += new Vector3(0.5f, 0, 0);
        Loop.Frame(draw: true);
        Assert.Equal("-49.70 51.30", Left());
        Loop.Frame(draw: true);
        Assert.Equal("-50.00 51.00", Left());
    }

    // A camera high above the board, looking down
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(3, 0, -2)]
    [InlineData(-1, 0.5f, 4)]
    public void The_screen_leads_back_to_the_world(float x, float y, float z)
    {
        var camera = Camera("c", 0, 1);
        camera.Transform.Position = new(0, 37, -14.7f);
        camera.Transform.Angles = new(70, 0, 0);
        // The screen point's Z carries the depth, without which the way back would be ambiguous.
        Vector3 place = new(x, y, z), screen = camera.ToScreen(place);
        Assert.True(Vector3.Distance(place, camera.ToWorld(screen)) < 1e-2f, camera.ToWorld(screen).ToString());
        // A depth of -5 isn't taken literally: the point comes back about 0.3 from the camera.
        Assert.True(Vector3.Distance(camera.Transform.Position, camera.ToWorld(new(screen.X, screen.Y, -5))) is > 0.29f and < 0.32f);
    }

    [Fact]
    public void Borrowed_targets_of_old_window_sizes_dont_pile_up()
    {
        // The count is shared by the whole process, so growth is measured and not the total.
        var count = TextureMemory.Count;
        for (var i = 1; i < 100; i++) Picture.Return(Picture.Borrow(i, i));
        Assert.True(TextureMemory.Count <= count + 10);
        var last = Picture.Borrow(99, 99);
        Picture.Return(last);
        Assert.Same(last, Picture.Borrow(99, 99));
    }
}
