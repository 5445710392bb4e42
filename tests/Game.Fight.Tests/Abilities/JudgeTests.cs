using Client.DataModel.Tables;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>Conditions and card filters: a kind with its values, evaluated for the unit with the given id.</summary>
public class JudgeTests
{
    [Theory]
    [InlineData("P1 S=3 hand=1,1,2 | P2 S=3", "HandCount 1 1 3", true)]
    [InlineData("P1 S=3 hand=1,1,2 | P2 S=3", "HandCount 1 1 3 | Grade 0 1", false)]
    [InlineData("P1 S=3 hand=1,1,2 | P2 S=3", "HandCount 0 0 0", true)]
    [InlineData("P1 S=3 hand=1,1 | P2 S=3 hand=1,1", "HandCountCompToOppo 2", false)]
    [InlineData("P1 S=3 hand=1,1 | P2 S=3 hand=1,1", "HandCountCompToOppo 1", true)]
    [InlineData("P1 S=3 R1=2 | P2 S=3", "UnitCount 1 0 1 1", true)]
    [InlineData("P1 S=3 R1=2 | P2 S=3", "UnitCount 1 0 1", true)]
    [InlineData("P1 S=3 R1=2 | P2 S=3", "UnitCount 1 0 2 0", true)]
    [InlineData("P1 S=3 R1=2 | P2 S=2", "SpearheadCount 2 0 1 | Grade 0 2", true)]
    [InlineData("P1 S=3 R1=2 R4=1 | P2 S=3 R1=1", "RgCountCompToOppo 2", true)]
    [InlineData("P1 S=3 dmg=1,1/ soul=1 | P2 S=3 dmg=1", "DamageCount 1 0 1 | FaceUp", true)]
    [InlineData("P1 S=3 dmg=1,1/ soul=1 | P2 S=3 dmg=1", "DamageCountCompToOppo -1", false)]
    [InlineData("P1 S=3 soul=1 drop=2 | P2 S=3", "SoulCount 1 10 1", false)]
    [InlineData("P1 S=3 soul=1 drop=2 | P2 S=3 bind=1", "BindCount 2 0 1", true)]
    [InlineData("turn=2 P1 S=3 | P2 S=3", "TurnCount -1 2", true)]
    [InlineData("P1 S=3 | P2 S=3", "YourTurn", true)]
    [InlineData("P1 S=3 | P2 S=3", "OppoTurn", false)]
    [InlineData("P1 S=3 | P2 S=3", "NotSecondFIghterAndFirstTurn", true)]
    [InlineData("P1 S=3h | P2 S=3", "NotHasTrigger 0", true)]
    [InlineData("P1 S=3h | P2 S=3", "NotHasTrigger 4", false)]
    [InlineData("P1 S=3 | P2 S=3", "BattlePowerCompToDefence 2", true)]
    [InlineData("P1 S=3 | P2 S=3", "ActivatedCount 0 0", false)]
    [InlineData("P1 S=3 | P2 S=3", "RefUnitCompToSGrade 0", false)]
    public void Conditions_hold_or_not(string position, string condition, bool holds)
    {
        var (fight, ability) = Ask(position, owner: 2);
        Assert.Equal(holds, Meets(fight, ability, condition));
    }

    [Theory]
    [InlineData("Card 1 1", "2 6 8")]
    [InlineData("Unit 0 2", "3 5 7 9")]
    [InlineData("Card 0 3", "")]
    [InlineData("Spearhead 0 0", "2 3")]
    [InlineData("Rearguard 1 1", "6 8")]
    [InlineData("OneSelf", "4")]
    [InlineData("Grade 2", "2 3")]
    [InlineData("NameGroup 0", "")]
    [InlineData("CardName 990006 990000", "4 9")]
    [InlineData("NotCardName 0", "2 3 4 5 6 7 8 9")]
    [InlineData("SameCardName", "4")]
    [InlineData("Trigger 0 4", "8")]
    [InlineData("Race 0 1", "2 3 4 5 6 7 8 9")]
    [InlineData("SameColumn 0 0", "4 6 7 9")]
    [InlineData("SameColumn 1 1", "6")]
    [InlineData("FronSelf", "7 9")]
    [InlineData("BackSelf", "6")]
    [InlineData("InFrontCircle", "2 3 4 5 7")]
    [InlineData("InRearCircle", "6 8 9")]
    [InlineData("Rest", "6")]
    [InlineData("SameCardNameByRef", "2 3 4 5 6 7 8 9")]
    public void Filters_let_cards_pass(string filter, string passing)
    {
        var (fight, ability) = Ask("P1 S=3 R1=2 R4=1* R3=1h | P2 S=3 R1=1 R2=1 R5=0", owner: 4);
        var units = fight.Players.SelectMany(player => player.FieldUnits).OfType<UnitContext>().Where(unit => AbilityManager.MeetCardFilters(unit, ability, [Word.Filter(filter)]));
        Assert.Equal(passing, string.Join(' ', units.Select(unit => unit.UniqueId).Order()));
    }

    [Theory]
    [InlineData("NameGroup 7 2", true)]
    [InlineData("NameGroup 0 3", false)]
    [InlineData("Race 9", true)]
    public void Cards_have_several_groups_and_races(string filter, bool passes)
    {
        var (fight, ability) = Ask("P1 S=3 | P2 S=3", owner: 2);
        var card = new UnitContext();
        card.Setup(fight.P1, new UnitRecord { Id = 1, NameGroupIds = [1, 2, 0], RaceIds = [4, 9] }, 0, needsNewUniqueId: true);
        Assert.Equal(passes, AbilityManager.MeetCardFilters(card, ability, [Word.Filter(filter)]));
    }

    [Theory]
    [InlineData("P2 S=3 dmg=1,1,1,1", 2, true)]
    [InlineData("P2 S=3 dmg=1,1,1", 2, true)]
    [InlineData("P2 S=3 dmg=1,1,1", 1, false)]
    [InlineData("P2 S=3 dmg=1,1", 2, false)]
    [InlineData("P2 R1=3 dmg=1,1,1,1", 2, false)]
    public void An_attack_is_dire_when_it_ends_the_fight_or_nearly_does(string defence, int critical, bool isDire)
    {
        var (fight, ability) = Ask("P1 S=3 | " + defence, owner: 2);
        fight.UniqueIdToUnit(2)!.AddFluctuationCriticalAt(Expiration.Turn, critical - 1);
        ability.AddInduction(new InductionBeforeHit { OffenceId = 2, DefenceId = 3 });
        Assert.Equal(isDire, Meets(fight, ability, "Sentinel1 2 1"));
    }

    [Fact]
    public void A_booster_that_left_counts_for_the_power_but_no_longer_boosts()
    {
        var (fight, ability) = Ask("P1 S=2 drop=1 | P2 S=3", owner: 2);
        ability.AddInduction(new InductionWhenAttack(2, 4, 3));
        (fight.AttackContext.OffenceId, fight.AttackContext.BoosterId, fight.AttackContext.DefenceId) = (2, 4, 3);
        Assert.True(Meets(fight, ability, "BattlePowerCompToDefence 2"));
        Assert.True(Meets(fight, ability, "NotBoosting"));
    }

    [Fact]
    public void References_are_counted_only_when_there_are_some()
    {
        var (fight, ability) = Ask("P1 S=3 hand=1,2,3 | P2 S=3", owner: 2);
        Assert.False(Meets(fight, ability, "RefUnitCount 0 0"));
        ability.SetReferenceValue([4, 6, 99]);
        Assert.True(Meets(fight, ability, "RefUnitCount 0 1 | Grade 0 2"));
        Assert.True(Meets(fight, ability, "RefUnitCompToSGrade -2"));
        ability.SetReferenceValue([6, 8]);
        Assert.False(Meets(fight, ability, "RefUnitCompToSGrade -2"));
    }

    private static bool Meets(FightContext fight, AbilityContext ability, string condition)
    {
        var judge = new AbilityManager();
        judge.SetUp(fight);
        return judge.MeetCondition(Word.Condition(condition), ability);
    }

    private static (FightContext Fight, AbilityContext Ability) Ask(string position, int owner)
    {
        var fight = Fixture.Read(LabFight.Begin(), position).Fight;
        return (fight, new(fight.UniqueIdToUnit(owner)!, 0, 0));
    }
}
