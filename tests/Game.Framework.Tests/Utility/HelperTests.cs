/*
 * Pins down the edge cases of small helpers for numbers, text, angles, scene objects, textures and
 * sprites. The tests share no state of their own. The numeric ones call pure functions, while
 * those on objects and sprites first start a loop or a stage, because they need a running world.
 */
using Client.DataModel;
using EngineCommon;

namespace Sixfold.Game.Framework.Tests;

public class HelperTests
{
    [Fact]
    public void Numbers()
    {
        int[] three = [1, 2, 3];
        // An index outside the array is clamped to the nearest end, but the extension call gives
        // the type's default and a fourth argument gives that fallback.
        Assert.Equal((3, 1, 0, 7), (MathHelper.SafeGetElementAt(three, 3), MathHelper.SafeGetElementAt(three, -1), three.SafeGetElementAt(3), MathHelper.SafeGetElementAt(three, 3, 7)));
        // Powers stop at the largest that an int holds, so 12 gives 10^9, and a negative exponent
        // gives the negated power: -2 becomes -100.
        Assert.Equal((1000, 1000000000, -100), (MathHelper.Pow10(3), MathHelper.Pow10(12), MathHelper.Pow10(-2)));
        Assert.Equal((false, true), (MathHelper.InRange(5, 0, 5), MathHelper.InRange(5f, 0, 5)));
        Assert.Equal((7, 42, 0), (StringHelper.IntValue("12a", 7), StringHelper.IntValue(" 42 "), StringHelper.IntValue("")));
        // 3 stands at index 2 of four items, so its progress is 2 / 4.
        Assert.Equal((0.5f, 17, 0), (three.Append(4).ProgressOf(3), Array.Empty<int>().GetArrayHashCode(), ((int[]?)null).GetArrayHashCode()));
    }

    [Fact]
    public void Items_are_equal_by_a_property()
    {
        var byLength = new GeneralPropertyComparer<string?, int?>(text => text?.Length);
        // The keys are 1, 1, 2, null and 2; Distinct keeps the first item of each key, and null
        // counts as a key of its own.
        Assert.Equal(["a", "bc", null], new[] { "a", "b", "bc", null, "cd" }.Distinct(byLength));
        Assert.Equal(["a", "b"], new[] { "a", "A", "b" }.Distinct(new GeneralPropertyComparer<string, string>(text => text, StringComparer.OrdinalIgnoreCase)));
    }

    /// <summary>
    /// The result is the signed step, not the new angle: from 350 to 10 is +20 the short way, cut
    /// to 5. An exact half turn comes out as +180 in both directions.
    /// </summary>
    [Theory]
    [InlineData(350, 10, 5, 5)]
    [InlineData(10, 350, 5, -5)]
    [InlineData(0, 3, 5, 3)]
    [InlineData(0, 180, 500, 180)]
    [InlineData(180, 0, 500, 180)]
    public void Turns_the_short_way(float from, float to, float most, float step) => Assert.Equal(step, MathHelper.MoveTowardsDegrees(from, to, most), 3);

    /// <summary>
    /// Bearings run clockwise from +z within 0 to 360, so -x is 270 and not -90; the height of 9
    /// has no effect.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(1, 0, 90)]
    [InlineData(0, -1, 180)]
    [InlineData(-1, 0, 270)]
    public void Bearings(float x, float z, float degrees) => Assert.Equal(degrees, MathHelper.VectorToDegrees(Vector3.Zero, new(x, 9, z)), 3);

    [Fact]
    public void Objects()
    {
        Loop.Start(new HeadlessHost());
        SceneObject a = new("a"), b = new("b", a.Transform), c = new("c");
        (a.Layer, a.Transform.Position, c.Transform.LocalScale) = (3, new(1, 2, 3), new(2));
        GameHelper.SetParentAndResetSRT(c.Transform, b.Transform);
        Assert.Equal((a.Transform.Position, Vector3.One), (c.Transform.Position, c.Transform.Scale));
        Assert.Equal("a/b/c/", SceneHelper.GetFullPath(c));
        GameHelper.SetTagAndLayerToAllGameObjects(a, "t");
        Assert.Equal((3, "t"), (c.Layer, c.Tag));
        GameHelper.SetLayerToAllGameObjects(a, 0);
        Assert.Equal(0, c.Layer);
        Assert.Equal((a, null), (SceneHelper.FindGameObjectByName(a.Scene!, "a"), SceneHelper.FindGameObjectByName(a.Scene!, "b")));
        SceneObject? called = null;
        a.Add<Camera>();
        c.Add<Camera>();
        // The search starts above c, so c's own camera is passed over, b has none, and a's
        // answers.
        c.Transform.ExecuteParentEventSystemHandler<Camera>(x => called = x.Object);
        Assert.Same(a, called);
    }

    [Fact]
    public void Pixels_run_from_the_bottom_up()
    {
        var t = TextureUtils.CreateTexture(2, 2, [Color.White, Color.Black, Color.Clear, Color.White]);
        // The area starts at x = 1 and is two wide, so its right column lies outside the texture
        // and takes the fill colour. Rows come bottom first: black, then white.
        Assert.Equal([Color.Black, new(1, 0, 0), Color.White, new(1, 0, 0)], TextureUtils.GetPixels(t, new(1, 0, 2, 2), new(1, 0, 0)));
    }

    [Fact]
    public void Releasing_a_sprite_map_takes_none_from_others()
    {
        var stage = new Stage();
        GameData.AddSpriteAtlas(Engine.Assets.Shipped<Atlas>("ui")!);
        var coin = GameData.GetSpriteFromAtlas("coin")!;
        Assert.Equal("coin", coin.Name);
        SpriteHelper.ReleaseSpriteMap(SpriteHelper.ToSpriteMap([coin]));
        stage.Frames(2);
        // The variable still holds a reference; it equals null because the sprite was destroyed,
        // while the atlas can still hand out a coin.
        Assert.True(coin == null && GameData.GetSpriteFromAtlas("coin") != null);
    }
}
