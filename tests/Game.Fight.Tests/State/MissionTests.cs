using Client.DataModel.Tables;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class MissionTests
{
    private readonly FightContext _fight = Fixture.Read(LabFight.Begin(), "phase=battle P1 S=3 R1=1 R4=1 dmg=1,1 | P2 S=3 R1=2").Fight;
    private CollectedData Data => _fight.P1.CollectedData;
    private UnitContext At(CircleId circle) => _fight.P1.GetFieldUnitAt(circle)!;

    /// <summary>What happened, the mission's condition and numbers, and whether it is achieved before and after the player has won.</summary>
    [Theory]
    [InlineData("ride", 1, 1, 1, 0, true, true)]
    [InlineData("ride", 1, 7, 0, 0, false, false)]
    [InlineData("ride", 2, 2, 0, 0, false, true)]
    [InlineData("ride", 2, 1, 0, 0, false, false)]
    [InlineData("ride", 3, 990003, 0, 0, true, true)]
    [InlineData("ride", 4, 1, 0, 0, false, false)]
    [InlineData("stand", 5, 2, 1, 0, true, true)]
    [InlineData("stand turn", 5, 2, 1, 0, false, false)]
    [InlineData("stand", 6, 1, 1, 0, false, false)]
    [InlineData("stand", 6, 2, 1, 0, true, true)]
    [InlineData("attack attack", 7, 1, 1, 2, true, true)]
    [InlineData("attack turn attack", 7, 1, 1, 2, false, false)]
    [InlineData("attack turn attack", 7, 0, 1, 2, true, true)]
    [InlineData("attack", 17, 0, 0, 0, true, true)]
    [InlineData("attack", 19, 990009, 0, 0, false, true)]
    [InlineData("attack close", 18, 990009, 0, 0, false, false)]
    [InlineData("attack", 20, 11000, 0, 0, false, true)]
    [InlineData("drive", 15, 0, 1, 0, true, true)]
    [InlineData("drive", 15, 4, 1, 0, false, false)]
    [InlineData("ability ability", 22, 990009, 2, 0, true, true)]
    [InlineData("", 301, 0, 0, 0, false, true)]
    [InlineData("", 302, 1, 0, 0, false, false)]
    [InlineData("", 303, 1, 0, 0, false, true)]
    [InlineData("", 12, 0, 0, 0, false, false)]
    public void Missions_are_checked(string happened, int condition, int p1, int p2, int p3, bool during, bool after)
    {
        var missions = new MissionTable();
        missions.Append([new() { Id = 5, Condition = condition, SubCondition = [p1, p2, p3] }]);
        GameData.AddLocalDatabase(new DataAsset(missions) { Name = missions.PackedName });
        (_fight.Missions[0].Id, _fight.Missions[1].Id) = (5, 6);
        foreach (var what in happened.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Happen(what);
        var told = new List<long>();
        Data.OnMissionAchieved += told.Add;

        Data.CheckMissions(_fight, _fight.P1);
        Assert.Equal((during, 0L), (Data.AchievedMissions[0], _fight.Missions[1].Id));
        _fight.SetJudgement(1, JudgeReason.MaxDamage);
        Data.Apply(_fight, _fight.P1);
        Assert.Equal(after ? [5] : [], Data.AchievedMissionIds);
        Assert.Equal(Data.AchievedMissionIds, told);
    }

    [Theory]
    [InlineData("", 1, "14 31 41")]
    [InlineData("drive boost", 1, "14")]
    [InlineData("", -1, "15")]
    [InlineData("", 0, "16")]
    [InlineData("power19999", 0, "16")]
    [InlineData("power20000", 0, "16 61")]
    [InlineData("power25000", 0, "16 61 62")]
    [InlineData("damage damage damage", 0, "16")]
    [InlineData("damage damage damage damage", 0, "16 71")]
    [InlineData("heal guard", 0, "16 81 91")]
    [InlineData("retire retire", 0, "16")]
    [InlineData("retire retire retire retire retire", 0, "16 101 102")]
    public void Deeds_earn_points(string happened, int judgement, string ids)
    {
        foreach (var what in happened.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Happen(what);
        _fight.SetJudgement(judgement, JudgeReason.MaxDamage);
        Data.Apply(_fight, _fight.P1);
        Data.Apply(_fight, _fight.P1);
        Assert.Equal(ids, string.Join(' ', Data.AchievedShpIds));
    }

    [Fact]
    public void The_server_gets_33_counters()
    {
        Data.IncSuperiorCall(ZoneId.Drop, At(CircleId.R1), _fight.P1.FieldUnits);
        for (var attacks = 0; attacks < 4; attacks++) Happen("attack");
        Happen("turn");
        Data.GiveDamage(3);
        Assert.Equal("0 0 0 1 0 0 0 1 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 1 1 1 0 0 0 1 0", string.Join(' ', Data.Times));
    }

    private void Happen(string what)
    {
        var lead = At(CircleId.S);
        switch (what)
        {
            case "ride": Data.OnRide(At(CircleId.R1)); break;
            case "stand": CollectedData.IncStandCount(_fight, CommandStand.StandReason.AbilityEffect, At(CircleId.R1), lead); break;
            case "attack": Data.OnAttack(lead, null); break;
            case "boost": Data.IncBoost(); break;
            case "close": Data.ClearLastAttackData(); break;
            case "turn": Data.EndOfTurn(); break;
            case "drive": Data.IncDriveTrigger(TriggerId.Critical); break;
            case "ability": Data.IncAbilityCounter(lead.Id); break;
            case "damage": Data.GiveDamage(2); break;
            case "heal": Data.IncGutsHeal(6, 5); break;
            case "guard": Data.IncSentinel(); break;
            case "retire": Data.RetireRgWithAbility(FightPhase.Main, lead, _fight.P2.GetFieldUnitAt(CircleId.R1)); break;
            default: Data.AddAttackPowerWhenPrevCloseStep(int.Parse(what["power".Length..])); break;
        }
    }
}
