using Client.DataModel.Tables;

using Client.Scenes.Menus.ClanEvent;

namespace Sixfold.Game.Menus.Tests;

public class EventTests
{
    [Theory]
    [InlineData(25, 10, 2)]
    [InlineData(250, 10, 10)]
    [InlineData(9, 10, 0)]
    [InlineData(50, 0, 0)]
    public void Leaves_and_price_say_how_many_draws(long leaves, int price, int draws) => Assert.Equal(draws, LayerClanEventTop.GetMostDraws(leaves, price));

    /// <summary>Levels at 0, 100 and 300 points.</summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(2, 150, 0.25f)]
    [InlineData(3, 300, 1)]
    [InlineData(9, 300, 1)]
    public void The_way_to_the_next_story_is_a_part_of_its_level(long level, long points, float part) =>
        Assert.Equal(part, ModelClanEvent.GetProgress([.. new[] { 0, 100, 300 }.Select((need, i) => new ClanEventStoryLevelRecord { Level = i + 1, NeedStoryPoint = need })], level, points));

    [Theory]
    [InlineData("2026-06-05 05:00", "today, 5:00")]
    [InlineData("2026-06-07 05:00", "Sunday, 5:00")]
    [InlineData("2026-06-12 05:00", "June 12, 5:00")]
    public void Ends_are_told_as_people_say_them(string end, string told) => Assert.Equal(told, EventDates.Text(DateTime.Parse(end), new(2026, 6, 5, 1, 0, 0)));
}
