/*
 * Tests the geometry of Transform and Turn: angles in degrees, anchored rectangles, mapping of
 * points and changes of parent. Results are mostly compared within a small distance, as they pass
 * through floating-point turns.
 */
using System.Numerics;

namespace Sixfold.Engine.Tests;

public class TransformTests
{
    public TransformTests() => Loop.Start(new HeadlessHost());

    /// <summary>
    /// At x = 90 the view is vertical and y and z turn about the same axis, so many triples mean
    /// one turn; the one with z = 0 must come back.
    /// </summary>
    [Theory]
    [InlineData(90, 0, 0)]
    [InlineData(0, 90, 0)]
    [InlineData(30, 200, 75)]
    [InlineData(70, 0, 0)]
    [InlineData(90, 35, 0)]
    public void Angles_come_back(float x, float y, float z)
    {
        var back = Turn.ToAngles(Turn.FromAngles(new(x, y, z)));
        Assert.True(Vector3.Distance(back, new(x, y, z)) < 0.1f, back.ToString());
    }

    [Fact]
    public void Bearing_90_looks_along_x()
    {
        var o = new SceneObject("o").Transform;
        o.Angles = new(0, 90, 0);
        Assert.True(Vector3.Distance(o.Forward, Vector3.UnitX) < 1e-5f);
        // Looking straight down needs another up direction than y, which would be parallel to the
        // view.
        o.LookAt(new(0, -10, 0), Vector3.UnitZ);
        Assert.True(Vector3.Distance(o.Forward, -Vector3.UnitY) < 1e-5f);
        Assert.True(Vector3.Distance(o.Angles, new(90, 0, 0)) < 0.1f, o.Angles.ToString());
    }

    // anchors min, max, pivot, size delta, anchored -> size, local position; the parent is 200×100 with its pivot in the centre
    [Theory]
    [InlineData(.5f, .5f, .5f, .5f, .5f, .5f, 40, 20, 5, 6, 40, 20, 5, 6)]
    [InlineData(0, 0, 1, 1, .5f, .5f, -20, -10, 0, 0, 180, 90, 0, 0)]
    [InlineData(0, 1, 0, 1, 0, 1, 50, 30, 10, -10, 50, 30, -90, 40)]
    [InlineData(0, 0, 1, 0, 0, 0, 0, 25, 0, 0, 200, 25, -100, -50)]
    public void Rectangles_follow_their_anchors(float ax, float ay, float bx, float by, float px, float py, float sx, float sy, float x, float y, float w, float h, float lx, float ly)
    {
        // In the second row the anchors span the parent, so the size is 200 - 20 by 100 - 10. In
        // the third they meet at the upper left corner, (-100, 50) from the centre, and (10, -10)
        // leads to (-90, 40).
        var parent = new SceneObject("p").Transform;
        parent.SizeDelta = new(200, 100);
        var t = new SceneObject("c", parent).Transform;
        (t.AnchorMin, t.AnchorMax, t.Pivot, t.SizeDelta) = (new(ax, ay), new(bx, by), new(px, py), new(sx, sy));
        t.AnchoredPosition = new(x, y, 0);
        Assert.Equal(new Vector2(w, h), t.Size);
        Assert.Equal(new Vector3(lx, ly, 0), t.LocalPosition);
        t.LocalPosition = new(7, 8, 9);
        Assert.True(Vector3.Distance(new(7, 8, 9), t.LocalPosition) < 1e-4f);
        // Resize sets the final size, whatever the anchors add.
        t.Resize(33, 44);
        Assert.True(Vector2.Distance(new(33, 44), t.Size) < 1e-4f);
    }

    [Fact]
    public void A_flat_node_still_maps_points_back()
    {
        var t = new SceneObject("o").Transform;
        t.LocalPosition = new(1, 2, 3);
        // A scale of 0 can't be divided by: x must become 0, while y is (6 - 2) / 2 = 2.
        t.LocalScale = new(0, 2, 1);
        Assert.Equal(new Vector3(0, 2, 0), t.FromWorld(new(5, 6, 3)));
    }

    [Fact]
    public void A_new_parent_keeps_or_resets_the_place()
    {
        var a = new SceneObject("a").Transform;
        a.LocalPosition = new(10, 0, 0);
        a.Angles = new(0, 90, 0);
        var b = new SceneObject("b").Transform;
        b.LocalPosition = new(3, 4, 5);
        // Keeping the place means that b's world position survives a's shift and turn.
        b.SetParent(a, true);
        Assert.True(Vector3.Distance(new(3, 4, 5), b.Position) < 1e-4f);
        b.SetParent(null, false);
        Assert.True(Vector3.Distance(b.AnchoredPosition, b.Position) < 1e-5f);
    }
}
