using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>The case files beside the cards.</summary>
public class AbilityCaseTests
{
    [Fact]
    public void Cards_and_words_do_what_their_cases_say()
    {
        var told = new StringWriter();
        Assert.True(AbilityCommand.Run(new([], told)) == 0, told.ToString());
    }

    [Fact]
    public void A_wrong_number_is_reported_with_all_events()
    {
        var told = new StringWriter();
        Assert.Equal(1, AbilityCommand.Run(new([Path.Combine(Home.Root, "tests", "bad", "number.case")], told)));
        Assert.Contains("tests/bad/number.case:2", told.ToString());
        Assert.Contains("expected S +2000\n  got      S +3000", told.ToString());
        Assert.Contains("event WhenAttack 2 0 3", told.ToString());
    }
}
