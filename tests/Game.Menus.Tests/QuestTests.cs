using Client.DataModel.Tables;
using Server.Common;

namespace Sixfold.Game.Menus.Tests;

public class QuestTests
{
    [Theory]
    // A legend's stage, and which of its three digits are set: by position, hundreds first.
    [InlineData(5, "2=5")]
    [InlineData(37, "1=3 2=7")]
    [InlineData(125, "0=1 1=2 2=5")]
    [InlineData(205, "0=2 1=0 2=5")]
    public void Stages_show_the_digits_they_have(int stage, string digits) => Assert.Equal(digits, string.Join(' ', UIRankPoint.DigitsOf(stage).Select(digit => $"{digit.Place}={digit.Digit}")));

    [Theory]
    // The server's data (count, clear, received), whether it had been received before, and what the row shows.
    [InlineData(2, false, false, true, "2 of 5")]
    [InlineData(5, true, false, true, "5 of 5, take")]
    [InlineData(5, true, true, false, "5 of 5, just taken")]
    [InlineData(5, true, true, true, "5 of 5, taken")]
    public void A_row_shows_its_progress(int count, bool isClear, bool isReceived, bool before, string told)
    {
        var row = new QuestInfoRecord(new gv.UserQuest { QuestId = 7, QuestType = 1, Count = count, IsClear = isClear, IsReceived = isReceived }, new QuestRecord { Id = 7, Times = 5 }, null, null, before);
        Assert.Equal(told, $"{row.CurrentAchivementCount} of {row.Times}{(row.CanReceive ? ", take" : row.IsRecievedBefore ? ", taken" : row.IsRecieved ? ", just taken" : "")}");
    }

    [Theory]
    [InlineData(0, "100 200 300")]
    [InlineData(250, "300 100 200")]
    [InlineData(300, "100 200 300")]
    public void The_season_shows_the_next_step_first(long points, string order) =>
        Assert.Equal(order, string.Join(' ', ShpRewardRecord.InOrder([new() { Points = 300 }, new() { Points = 100 }, new() { Points = 200 }], points).Select(step => step.Points)));

    [Fact]
    public void Numbered_quests_come_first()
    {
        QuestInfoRecord Of(long id, int order) => new(null, new QuestRecord { Id = id, Order = order }, null, null, true);
        Assert.Equal([4, 2, 9, 1, 3], QuestInfoRecord.Sorted([Of(3, 0), Of(9, 2), Of(1, -1), Of(2, 2), Of(4, 1)]).Select(quest => quest.QuestId));
    }

    [Theory]
    [InlineData("04:30", "0:29")]
    [InlineData("05:00", "23:59")]
    [InlineData("17:15", "11:44")]
    public void A_day_ends_at_five_in_the_morning(string now, string left)
    {
        var (hours, minutes) = LayerMenuMission.LeftOfDay(DateTime.Parse("2026/02/01 " + now, System.Globalization.CultureInfo.InvariantCulture));
        Assert.Equal(left, $"{hours}:{minutes}");
    }

    [Theory]
    // The condition, the clan that it names, the filter, and whether the mission is hidden.
    [InlineData(2, 0, "All", false)]
    [InlineData(6, 11, "NotClan", true)]
    [InlineData(6, 0, "NotClan", true)]
    [InlineData(15, 0, "NotClan", false)]
    [InlineData(2, 11, "SelectClan", true)]
    [InlineData(1, 11, "SelectClan", false)]
    [InlineData(1, 21, "SelectClan", true)]
    public void Missions_are_filtered_by_clan(int condition, long clan, string filter, bool isHidden) =>
        Assert.Equal(isHidden, LayerMenuMission.IsQuestFilter(condition, clan, Enum.Parse<LayerMenuMission.MissionFilterTypeId>(filter), 11));
}
