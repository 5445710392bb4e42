namespace Sixfold.Game.Menus.Tests;

public sealed class PieceMotionTests
{
    /// <summary>Otherwise a lamp would swing through the floor, and on until the machine is faster again.</summary>
    [Fact]
    public void A_moved_thing_soon_stands_still_on_a_slow_machine_too()
    {
        var model = new SceneObject("lamp").Transform;
        var motion = new PieceMotion(model);
        motion.Glide(new(16, 0, 8));
        for (var i = 0; i < 40; i++) motion.Update(0.1f, Quaternion.Identity);
        Assert.InRange(model.LocalAngles.Length(), 0, 0.01f);
    }
}
