using System.Numerics;
using Client.DataModel.Tables;

namespace Sixfold.Tests.Fight;

public class FightUtilTests
{
    [Theory]
    [InlineData("Guard", "guard_00010")]
    [InlineData("Silent", null)]
    [InlineData("Unknown", null)]
    public void Lines_are_numbered_from_their_first_cue(string label, string? cue)
    {
        World.Reset();
        var names = new FightVoiceBaseNamesTable();
        names.Append([new() { Id = "Guard", Index = 1, Prefix = "guard_", Start = 10 }, new() { Id = "Silent", Index = 0, Prefix = "x", Start = 1 }]);
        var variations = new FightVoiceVariationsTable();
        variations.Append([new() { Id = "anna", Counts = [0, 1] }]);
        GameData.AddLocalDatabase(new DataAsset(names) { Name = names.PackedName }, new DataAsset(variations) { Name = variations.PackedName });
        Assert.Equal(cue, FightUtil.VoiceBaseName("anna", label));
        Assert.Null(FightUtil.VoiceBaseName("nobody", label));
    }

    [Theory]
    [InlineData(1, 0, 0, 0)]
    [InlineData(1.5f, -2, 20, 30)]
    [InlineData(-1.5f, 2, -20, -30)]
    public void A_dragged_card_tilts_as_it_moves(float x, float y, float turnX, float turnY)
    {
        var tilt = Turn.FromAngles(new(turnX, turnY, 0));
        Assert.Equal(tilt, FightUtil.CalcTiltRotationWithInertia(new(x, y, 0)));
        Assert.Equal(tilt, FightUtil.GetTiltRotationWithInertia(Quaternion.Identity, new(x, y, 0), 180));
        if (turnX == 0) return;
        var towards = FightUtil.GetTiltRotationWithInertia(Quaternion.Identity, new(x, y, 0), 5);
        Assert.Equal(5, 2 * MathF.Acos(towards.W) * 180 / MathF.PI, 0.1f);
    }

    [Fact]
    public void Points_of_screen_and_board_lead_to_each_other()
    {
        World.Reset();
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.Transform.Position, camera.Transform.Angles) = (new(0, 37, -14.7f), new(70, 0, 0));
        var target = new Vector3(120, -80, 0);

        // 100 px are one unit on the plane that faces the camera at scale 1; scale 0 stands for it.
        var near = FightUtil.TargetToWorldPoint(target, camera, 0);
        var middle = FightUtil.TargetToWorldPoint(Vector3.Zero, camera, 1);
        Assert.Equal(target.Length() / 100, (near - middle).Length(), 0.001f);
        Assert.Equal(FightUtil.EqualMagnitudeDistanceTo(camera), (middle - camera.Transform.Position).Length(), 0.001f);

        var ground = FightUtil.NativeToContourWorldPoint(FightUtil.WorldToNativePoint(near, camera), camera, 0.5f);
        Assert.Equal(0.5f, ground.Y, 0.001f);
        var back = FightUtil.WorldToTargetPoint(ground, camera, clamp: false);
        Assert.Equal((target.X, target.Y), (MathF.Round(back.X, 1), MathF.Round(back.Y, 1)));
    }
}
