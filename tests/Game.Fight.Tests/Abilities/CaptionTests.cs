using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>The captions above choices, and which abilities are announced as great ones.</summary>
public class CaptionTests
{
    [Theory]
    [InlineData("cost CounterBlast 2; do None -> Draw own 1", "Which 2 cards to flip?")]
    [InlineData("cost Rearguard own 1 -> Retire; do None -> Draw own 1", "First: which wing to retire?")]
    [InlineData("do Unit own 2 -> AddPower Turn 1000", "Which 2 units to make stronger?")]
    [InlineData("do FromHand own 2 upto -> CallNotUnitRC", "Which 2 cards (or fewer) to call?")]
    [InlineData("do Rearguard enemy 1 -> Paralyze", "Which wing to send to sleep?")]
    [InlineData("do Rearguard own 1 -> Bounce", "Which wing to take back to the hand?")]
    [InlineData("do Rearguard own 1 -> LostIntercept", "Which wing to choose?")]
    [InlineData("do FromHand own 1 -> SendToSoul", "Which card to put into the soul?")]
    [InlineData("do Unit own 1 -> RefUniqueIds of=2; do RefCards all -> Rest", "Which unit to rest?")]
    public void A_choice_says_what_it_is_for(string words, string caption)
    {
        var (abilities, ability) = Begin(words);
        Assert.Equal(caption, ability.Costs.FirstOrDefault() is { } cost
            ? abilities.GetCaptionText(cost, ability, CardSelectorManager.Create(cost, ability, abilities.Context!)!)
            : abilities.GetCaptionText(ability.Effects[0], ability, CardSelectorManager.Create(ability.Effects[0], ability, abilities.Context!)!));
    }

    [Theory]
    [InlineData("cost SoulBlast 6; cost CounterBlast 4; do None -> Draw own 1", true)]
    [InlineData("cost SoulBlast 6; cost CounterBlast 3; do None -> Draw own 1", false)]
    [InlineData("cost CounterBlast 4; do None -> Draw own 1", false)]
    public void Only_the_dearest_abilities_are_mega_blasts(string words, bool expected)
    {
        var (abilities, ability) = Begin(words);
        Assert.Equal(expected, abilities.IsMegaBlast(ability));
    }

    private static (AbilityManager Abilities, AbilityContext Ability) Begin(string words)
    {
        var stage = LabFight.Begin();
        LabContent.Load();
        var fight = Fixture.Read(stage, "P1 S=3@ | P2 S=3", like => LabAbilities.Card(like, "act lead: " + words)).Fight;
        var unit = fight.P1.SpearheadUnit!;
        return (fight.AbilityManager!, new(unit, unit.AbilityIds[0], 0));
    }
}
