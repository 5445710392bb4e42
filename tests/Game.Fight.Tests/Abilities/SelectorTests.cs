using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>A target's candidates, and whether the player is asked: their ids, then "asked", "automatic" or "impossible".</summary>
public class SelectorTests
{
    private const string Position = "P1 S=3 R1=2 R4=1* R3=1 hand=1,1,2 soul=0,1 dmg=1,2/,3/,3 drop=1,1,2 lib=0,1,2,3 | P2 S=3 R1=2 hand=3";

    [Theory]
    [InlineData("FromHand 1 1", "10 12 14 asked")]
    [InlineData("FromHand 1 2 | Grade 0 1", "10 12 automatic")]
    [InlineData("FromHand 1 1 | Grade 0 1", "10 12 automatic")]
    [InlineData("FromHand 1 2", "10 12 14 asked")]
    [InlineData("FromHand 1 2 3 | Grade 0 1", "10 12 automatic")]
    [InlineData("FromHand 1 4", "10 12 14 automatic")]
    [InlineData("FromHand 1 4 3", "10 12 14 impossible")]
    [InlineData("FromHand 1 4 1", "10 12 14 asked")]
    [InlineData("FromHand 1 1 2", "10 12 14 automatic")]
    [InlineData("FromHand 1 0", "10 12 14 automatic")]
    [InlineData("FromHand 2 1", "7 automatic")]
    [InlineData("FromHand 0 1", " impossible")]
    [InlineData("FromHand 1 1 4", "10 12 14 impossible")]
    [InlineData("FromLibraryTop 1 3", "34 36 38 automatic")]
    [InlineData("FromLibraryTop 1 3 | Grade 1 1", "36 38 automatic")]
    [InlineData("FromLibraryTop 1 0", " impossible")]
    [InlineData("FromLibraryTop 1 -1", "34 36 automatic")]
    [InlineData("FromSoul 1 1", "16 18 asked")]
    [InlineData("FromDamageZone 1 1 0 0 | FaceDown", "22 24 asked")]
    [InlineData("CounterBlast 1 1", "20 automatic")]
    [InlineData("CounterBlast 1 1 | Grade 0 3", "26 automatic")]
    [InlineData("CounterBlast 1 3", "20 26 impossible")]
    [InlineData("CounterCharge 1 1", "24 automatic")]
    [InlineData("SoulBlast 1 1", "16 automatic")]
    [InlineData("Heal 1 3", "22 24 20 automatic")]
    [InlineData("FromTriggerZone 1", " impossible")]
    [InlineData("OneSelf", "4 automatic")]
    [InlineData("Unit 1 1 0 1", "2 8 6 asked")]
    [InlineData("Unit 1 0", "2 4 8 6 automatic")]
    [InlineData("Rearguard 2 1", "5 automatic")]
    [InlineData("Spearhead 1", "2 automatic")]
    [InlineData("RefCards 0 0", "2 3 automatic")]
    [InlineData("FromCostTarget 1", " automatic")]
    [InlineData("FromDamgePrefFaceDown 1 1", "none")]
    public void Targets_offer_cards(string target, string expected)
    {
        var (fight, ability) = Ask();
        ability.SetReferenceValue([2, 3]);
        ability.SetReferenceValue(2);
        Assert.Equal(expected, Tell(fight, ability, target, "AddPower 0 0"));
    }

    [Theory]
    [InlineData("CounterBlast 1 1", "20 26 asked")]
    [InlineData("CounterCharge 1 1", "22 24 asked")]
    [InlineData("SoulBlast 1 1", "16 18 asked")]
    public void Players_may_wish_to_choose_what_they_pay_with(string target, string expected)
    {
        var (fight, ability) = Ask();
        fight.Players[0].SetCpuOperation(false);
        GameOptions.AutoCounterBlastEnabled = GameOptions.AutoCounterChargeEnabled = GameOptions.AutoSoulBlastEnabled = false;
        Assert.Equal(expected, Tell(fight, ability, target, "AddPower 0 0"));
    }

    [Theory]
    [InlineData("Unit 2 1", "AddPower 0 0", "3 automatic")]
    [InlineData("Unit 2 0", "AddPower 0 0", "3 5 automatic")]
    [InlineData("Unit 2 1 2", "AddPower 0 0", "3 5 automatic")]
    [InlineData("Unit 2 0", "Retire", "5 automatic")]
    [InlineData("Unit 1 0", "Stand", "6 automatic")]
    public void Statuses_keep_units_from_being_taken(string target, string execution, string expected)
    {
        var (fight, ability) = Ask();
        fight.UniqueIdToUnit(5)!.Resisted = true;
        fight.UniqueIdToUnit(3)!.DoNotRetireWithOppoEffect = true;
        Assert.Equal(expected, Tell(fight, ability, target, execution));
    }

    [Theory]
    [InlineData("auto soul: when DriveCheckReveals; do Spearhead own -> AddPower Battle 5000", "6 automatic")]
    [InlineData("auto soul: when WasRidden | OneSelf; do None -> Draw own 1", "4 automatic")]
    public void Soul_cards_that_still_help_are_spent_last(string helps, string expected)
    {
        var stage = LabFight.Begin();
        LabContent.Load();
        var fight = Fixture.Read(stage, "P1 S=3 soul=0@,1 | P2 S=3", like => LabAbilities.Card(like, helps)).Fight;
        Assert.Equal(expected, Tell(fight, new(fight.P1.SpearheadUnit!, 0, 0), "SoulBlast 1 1", "AddPower 0 0"));
    }

    [Theory]
    [InlineData("1,1,1", " automatic")]
    [InlineData("1,1,2", " asked")]
    public void Displayed_copies_of_one_card_are_one_option(string displayed, string expected)
    {
        var fight = Fixture.Read(LabFight.Begin(), $"P1 S=3 lib={displayed} | P2 S=3").Fight;
        foreach (var unit in fight.P1.LibraryUnits) fight.P1.AddDisplayingUnit(unit);
        Assert.EndsWith(expected, Tell(fight, new(fight.P1.SpearheadUnit!, 0, 0), "FromDisplay 1 1", "ReturnToTop"), StringComparison.Ordinal);
    }

    /// <summary>Otherwise a fight would depend on what players look at.</summary>
    [Fact]
    public void Looking_at_an_ability_draws_nothing()
    {
        var stage = LabFight.Begin();
        LabContent.Load();
        var fight = Fixture.Read(stage, "P1 S=3@ | P2 S=3", like => LabAbilities.Card(like, "act lead: do OutSideCard 1 2 -> Call")).Fight;
        Chance.Decide.Reset(1);
        var next = Chance.Decide.Float();
        Chance.Decide.Reset(1);
        Assert.True(fight.AbilityManager!.HasActivatableAbility(fight.P1.SpearheadUnit!));
        Assert.Equal(next, Chance.Decide.Float());
    }

    [Fact]
    public void The_back_row_goes_first()
    {
        var (fight, ability) = Ask();
        var taken = CardSelectorManager.Create(Word.Target("UnitToRearPref 1 3"), Word.Execution("Bounce"), ability, fight, isCost: false)!.AutoResolverFunc();
        Assert.Equal([6, 8], taken[..2].Select(unit => unit.UniqueId).Order());
        Assert.True(taken[2].IsFrontPlaced);
    }

    [Theory]
    [InlineData("Call", "10", "R1 R2 R3 R4 R5 asked")]
    [InlineData("CallNotUnitRC", "10", "R2 R5 asked")]
    [InlineData("CallNotUnitRC", "10 12", "R2 R5 asked")]
    [InlineData("CallNotUnitRC", "10 12 14", "R2 R5 impossible")]
    [InlineData("CallToSwapRC", "10", "R4 automatic")]
    [InlineData("Forerunner", "2", "R1 R2 R3 R4 R5 asked")]
    [InlineData("Call", "99", "R1 R2 R3 R4 R5 automatic")]
    public void Calls_offer_circles(string execution, string ids, string expected)
    {
        var (fight, ability) = Ask();
        var calling = Word.Execution(execution);
        calling.SetIssuerData(new() { UniqueIds = [.. ids.Split(' ').Select(int.Parse)] });
        var selector = CircleSelectorManager.CreateSelector(calling, ability, ability.Master!)!;
        Assert.Equal(expected, $"{string.Join(' ', selector.SelectableCircles)} {(!selector.IsSelectable ? "impossible" : selector.ShouldSkipUI ? "automatic" : "asked")}");
        Assert.Equal(Math.Min(selector.Units.Length, selector.SelectableCircles.Length), selector.AutoResolverFunc().Length);
    }

    private static (FightContext Fight, AbilityContext Ability) Ask()
    {
        var fight = Fixture.Read(LabFight.Begin(), Position).Fight;
        return (fight, new(fight.UniqueIdToUnit(4)!, 0, 0));
    }

    private static string Tell(FightContext fight, AbilityContext ability, string target, string execution)
    {
        if (CardSelectorManager.Create(Word.Target(target), Word.Execution(execution), ability, fight, isCost: false) is not { } selector) return "none";
        return $"{string.Join(' ', selector.SelectableUnits.Select(unit => unit.UniqueId))} {(!selector.AppropriateTargets ? "impossible" : selector.ShouldSkipUI ? "automatic" : "asked")}";
    }
}
