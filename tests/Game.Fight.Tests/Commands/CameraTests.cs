using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class CameraTests
{
    private sealed class Probe : CommandBase
    {
        public override CommandId Id => CommandId.EOC;
        public bool Turn(ModelFight model) => SetCameraVsAngle(model, 0);
    }

    /// <summary>Angles are named from the local side's column to the other side's, whoever attacks.</summary>
    [Theory]
    [InlineData(0, CircleId.S, CircleId.S, CameraAngleType.StoS)]
    [InlineData(0, CircleId.R5, CircleId.S, CameraAngleType.R2toS)]
    [InlineData(1, CircleId.R5, CircleId.S, CameraAngleType.StoR2)]
    [InlineData(0, CircleId.S, CircleId.R4, CameraAngleType.StoR1)]
    [InlineData(1, CircleId.S, CircleId.R1, CameraAngleType.R1toS)]
    [InlineData(1, CircleId.R1, CircleId.R2, CameraAngleType.R2toR1)]
    public void The_camera_looks_along_the_attack(int attacker, CircleId from, CircleId to, CameraAngleType angle)
    {
        const string field = "S=3 R1=1 R2=1 R3=1 R4=1 R5=1";
        var lab = Fixture.Read(LabFight.Begin(), $"P1 {field} | P2 {field}");
        lab.Fight.AttackContext.SetOffenceUnit(lab.Fight.Players[attacker].GetFieldUnitAt(from));
        Assert.False(new Probe().Turn(lab.Model));
        lab.Fight.AttackContext.SetDefenceUnit(lab.Fight.Players[attacker ^ 1].GetFieldUnitAt(to));
        Assert.True(new Probe().Turn(lab.Model));
        Assert.Equal(angle, lab.Model.CameraAngle);
    }
}
