using Sixfold.Desktop;

namespace Sixfold.LocalServer.Tests;

public class EconomyTests
{
    /// <summary>The results of <c>./dev economy</c>, which also shows where the days come from.</summary>
    [Fact]
    public void Decks_take_days_not_months_and_no_Fold_is_left_behind()
    {
        using var player = new Caller();
        Assert.Empty(EconomyCommand.Read(player.Server.Settings.Master).Faults);
    }

    [Fact]
    public void The_fourth_mission_of_a_day_counts_the_other_three()
    {
        using var player = new Caller();
        var missions = player.Ask<GetQuestListResponse>().UserQuestList.Where(quest => quest.QuestType == Quest.Daily).ToArray();
        Assert.Equal((4, 0, false), (missions.Length, missions[^1].Count, missions[^1].IsClear));
        player.Do(c =>
        {
            foreach (var deed in Enum.GetValues<Deed>()) c.Did(deed, 9);
        });
        var last = player.Ask<GetQuestListResponse>().UserQuestList.Last(quest => quest.QuestType == Quest.Daily);
        Assert.Equal((3, true), (last.Count, last.IsClear));
    }
}
