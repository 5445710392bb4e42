using System.Reflection;
using Client.DataModel.Tables;
using Client.Scenes.Menus.ClanEvent;
using Client.Scenes.Menus.ElementalEvent;
using Client.Scenes.Menus.SeasonEvent;
using Nexa;
using Sixfold.Shared;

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
    public void Story_progress_is_measured_within_its_level(long level, long points, float part) =>
        Assert.Equal(part, ModelClanEvent.GetProgress([.. new[] { 0, 100, 300 }.Select((need, i) => new ClanEventStoryLevelRecord { Level = i + 1, NeedStoryPoint = need })], level, points));

    /// <summary>The lowest bit is always set, and unknown bits are dropped.</summary>
    [Theory]
    [InlineData(-1, 1)]
    [InlineData(0x1F, 0x1F)]
    [InlineData(0x20, 1)]
    public void What_was_learnt_about_the_board_is_read_back(int stored, int flag) => Assert.Equal((TipsStepFlag)flag, ModelSeasonEvent.ToTipsStepFlag(stored));

    /// <summary>Two normal cards and a special one. Stories open with none and with two of them, with the boss, and at the end.</summary>
    [Theory]
    [InlineData("", 1, 2, false)]
    [InlineData("1", 0, 1, false)]
    [InlineData("1 3", 2, 0, false)]
    [InlineData("1 2", 2, 0, true)]
    public void Cards_lead_to_the_next_story(string won, long next, int cardsToStory, bool hasAllNormal)
    {
        _ = new Stage();
        var model = new ModelSeasonEvent();
        var owned = won.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToArray();
        model.CreateDeckInfoRecord(Enumerable.Range(1, 3).Select(card => new GetSeasonEventInfoResponse.SeasonEventDeckInfoListParam { SeasonEventDeckId = card, Count = owned.Contains(card) ? 1 : 0 }),
            Enumerable.Range(1, 4).Select(card => new SeasonEventDeckRecord { Id = card, Index = card, SquareType = (long)(card == 3 ? SquareType.SpecialCard : SquareType.NormalCard) }));
        List<SeasonEventStoryRecord> stories = [new() { Id = 1, ReleaseCondition = 1 }, new() { Id = 2, ReleaseCondition = 1, SubCondition = 2 }, new() { Id = 3, ReleaseCondition = 2 }, new() { Id = 4, ReleaseCondition = 3 }];
        model.CreateStoryInfoRecord(stories.Select(story => new GetSeasonEventInfoResponse.SeasonEventStoryListParam { SeasonEventStoryId = story.Id, IsReceived = story.Id == 1 && owned.Length > 0 }), stories);
        Assert.Equal((next, cardsToStory, hasAllNormal), (model.NextStory()?.StoryId ?? 0, model.CardsToStory, model.CheckGetAllNormalCard()));
        Assert.Equal(owned.Length > 0, model.IsOpen(model.StoryInfoRecords[0]));
        Assert.False(model.IsOpen(model.StoryInfoRecords[3]));
    }

    [Fact]
    public void Elemental_fights_are_sorted_by_deck()
    {
        ElementalEventFightRecord Fight(long id, long deck, long held = 7) => new() { Id = id, DeckId = deck, ElementalEventId = held };
        Binder.Open(null, Fight(1, 20), Fight(2, 10), Fight(3, 20), Fight(4, 5, held: 8));
        var fights = new ModelElementalEvent { EventId = 7 }.CreateFightDataList();
        Assert.Equal([(2, 1), (1, 2), (3, 3)], fights.Select(fight => ((int)fight.Id, fight.Difficulty)));
    }

    /// <summary>The die falls again before the houses have come down from its last impact.</summary>
    [Fact]
    public void Houses_shaken_by_a_die_return_to_their_place()
    {
        var stage = new Stage();
        var board = new SceneObject("Board").Add<BoardStage>();
        var house = new SceneObject("House", board.Transform).Transform;
        typeof(BoardStage).GetField("_town", BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(board, new[] { house });
        foreach (var force in (float[])[0.2f, 0])
        {
            board.Tremble(force);
            stage.Frames(5);
        }

        stage.Frames(30);
        Assert.Equal(default, house.AnchoredPosition);
    }

    [Theory]
    [InlineData("2026-06-05 05:00", "today, 5:00")]
    [InlineData("2026-06-07 05:00", "Sunday, 5:00")]
    [InlineData("2026-06-12 05:00", "12 June, 5:00")]
    public void Ends_read_as_people_say_them(string end, string told) => Assert.Equal(told, EventDates.Text(DateTime.Parse(end), new(2026, 6, 5, 1, 0, 0)));
}
