namespace Sixfold.Tests.Fight;

public class AbilityWordsTests
{
    /// <summary>A small card has room for what happens, not for when.</summary>
    [Theory]
    [InlineData("When another card takes the lead from this, put your deck's top 3 cards into the drop.", "Put your deck's top 3 cards into the drop.")]
    [InlineData("If you went first, draw 1 when another card takes the lead from this in turn 1.", "Draw 1.")]
    [InlineData("Wing: When this enters the field, you may spend 1: draw 1.", "Draw 1.")]
    [InlineData("Lead: When this attacks, it gets +3000 power.", "It gets +3000 power.")]
    [InlineData("Look at your deck's top card.", "Look at your deck's top card.")]
    [InlineData("", "")]
    public void A_deed_is_shown_without_its_timing(string text, string deed) => Assert.Equal(deed, UIUnitInfo.DeedOf(text));
}
