using Client.DataModel.Tables;

namespace Sixfold.Game.Menus.Tests;

/// <summary>Which lines may be said. A line is its id and its condition: "1", "2@17-18" by the hour, "2@8-9,17-18", "3friend", "4event".</summary>
public class TalkTests
{
    private static readonly Dictionary<string, ConditionType> Types = new() { [""] = ConditionType.None, ["friend"] = ConditionType.FriendFight, ["event"] = ConditionType.Event };

    [Theory]
    [InlineData("a greeting tells the hour alone", 17, "greeting", "1 2 3@17-18 4@17-18", "3")]
    [InlineData("without an hour of its own anything will do", 12, "greeting", "1 2 3@17-18", "1 2")]
    [InlineData("later the first line of the hour is one among others", 18, "", "1 2 3@17-18 4@17-18", "1 2 3")]
    [InlineData("the night goes past midnight", 2, "greeting", "1 3@19-4", "3")]
    [InlineData("a line may have several times", 18, "greeting", "1 2@12-12 3@8-9,18-19", "3")]
    [InlineData("and rests in between", 12, "greeting", "1 3@8-9,18-19", "1")]
    [InlineData("nothing is said twice in a row", 12, "after 1", "1 2", "2")]
    [InlineData("a single line is said once", 12, "after 1", "1", "0")]
    [InlineData("who invites comes first", 12, "greeting friend", "1 3friend 4friend", "3 4")]
    [InlineData("without a word for it the rest is left", 12, "friend", "1 2", "1 2")]
    [InlineData("an event is told now and then, but not as a greeting", 12, "event", "1 4event", "1 4")]
    [InlineData("a greeting knows no events", 12, "event greeting", "1 4event", "1")]
    public void The_occasion_chooses(string why, int hour, string occasion, string lines, string allowed)
    {
        _ = new Stage(new() { Now = new(2026, 6, 1, hour, 30, 0) });
        var conditions = new TalkConditions();
        var heard = new SortedSet<long>();
        for (var i = 0; i < 60; i++)
        {
            var talk = new Puppet2DTalkAssembler();
            talk.Initialize(conditions);
            if (occasion == "after 1")
            {
                talk.Take([Line("1")]);
                talk.Assemble(new Speaker(), []);
                talk.Take(lines.Split(' ').Where(l => l != "1").Select(Line));
            }
            else
            {
                talk.Take(lines.Split(' ').Select(Line));
            }

            (conditions.StatusGreeting, conditions.StatusFriendFight, conditions.StatusEvent) = (occasion.Contains("greeting"), occasion.Contains("friend"), occasion.Contains("event"));
            heard.Add(talk.Choice([0], 0));
        }

        Assert.True(string.Join(' ', heard) == allowed, $"{why}: {string.Join(' ', heard)}");
    }

    [Theory]
    [InlineData(1, 7)]
    [InlineData(2, 0)]
    public void What_has_a_date_is_said_on_its_days_alone(int day, long heard)
    {
        _ = new Stage(new() { Now = new(2026, 6, day, 12, 30, 0) });
        var talk = new Puppet2DTalkAssembler();
        talk.Initialize(new());
        talk.Take([new CharacterTalkHomeRecord { Id = 7, ConditionType = (int)ConditionType.Time, ConditionValue1 = "2026/06/01 05:00:00", ConditionValue2 = "2026/06/01 23:59:59" }]);
        Assert.Equal(heard, talk.Choice([0], 0));
    }

    private static CharacterTalkHomeRecord Line(string text)
    {
        var id = text.TakeWhile(char.IsDigit).Count();
        var row = new CharacterTalkHomeRecord { Id = int.Parse(text[..id]), Text = text };
        if (text[id..] is not ['@', .. var times])
        {
            row.ConditionType = (int)Types[text[id..]];
            return row;
        }

        string Ends(int end, string minutes) => string.Join('|', times.Split(',').Select(time => $"{time.Split('-')[end]}:{minutes}"));
        (row.ConditionType, row.ConditionValue1, row.ConditionValue2) = ((int)ConditionType.Time, Ends(0, "00:00"), Ends(1, "59:59"));
        return row;
    }

    /// <summary>Conversations such as "1=12", between characters 1 and 2, and one whose second line belongs to somebody else.</summary>
    [Theory]
    [InlineData("1 2", "10")]
    [InlineData("2 1", "10")]
    [InlineData("1", "30")]
    [InlineData("2", "0")]
    public void Conversations_in_the_room_fit_exactly_those_present(string speakers, string talk)
    {
        _ = new Stage();
        var room = new FieldTalkAssembler();
        room.Initialize(new());
        var talks = new CharacterTalkMyRoomTable { Records = { Talk(10, 2, 1), Talk(20, 1, 2), Talk(30, 1, 0), Talk(40, 2, 0) } };
        room.Take(talks, new() { Records = { Said(10, 1), Said(10, 2), Said(20, 1), Said(20, 3), Said(30, 1), Said(40, 2) } }, new());
        Assert.Equal(talk, room.Choice([.. speakers.Split(' ').Select(long.Parse)], 2).ToString());

        static CharacterTalkMyRoomRecord Talk(long id, long a, long b) => new() { Id = id, Type = 2, Characters = [a, b] };
        static MyroomTalkDataRecord Said(long talk, long who) => new() { Id = talk * 10 + who, TalkEventGroupId = talk, TalkCharacter = who };
    }

    [Fact]
    public void A_talk_runs_line_by_line_and_leaves_everybody_free()
    {
        var stage = new Stage();
        var manager = new SceneObject("talk").Add<TalkManager>();
        manager.Balloon3D = new SceneObject("balloon").Add<Balloon>();
        manager.Balloon3D.Balloon3DLabel = manager.Balloon3D.Object.Add<Label>();
        manager.GroupIcons = [new("icon")];
        manager.GroupIcons[0].Active = false;
        var (one, two) = (Somebody(1), Somebody(2));
        var room = new FieldTalkAssembler();
        room.Initialize(manager.TalkConditions);
        room.Take(
            new() { Records = { new() { Id = 10, Type = 2, Characters = [1, 2] } } },
            new() { Records = { new() { Id = 1, TalkEventGroupId = 10, TalkCharacter = 1 }, new() { Id = 2, TalkEventGroupId = 10, TalkCharacter = 2 } } },
            new() { Records = { new() { Id = 1, ja = "Are you cold?" }, new() { Id = 2, ja = "The blue one." } } });
        manager.Use(room);

        Assert.True(manager.AddGroup([1, 2], auto: false));
        Assert.True(manager.GroupIcons[0].Active && one.IsWaiting && two.IsWaiting);
        Assert.False(manager.AddGroup([1, 2], auto: false));
        manager.StartTalkFromIconClick(0);
        Assert.Equal("Are you cold?", After(2));
        Assert.False(manager.GroupIcons[0].Active);
        Assert.Equal("Are you cold?", After(50));
        Assert.Equal("The blue one.", After(20));
        manager.SkipTalk();
        After(10);
        Assert.True(!manager.IsTalking && one.IsStop && two.IsStop && manager.GroupInfoListCount == 0);

        Speaker Somebody(long id)
        {
            var speaker = new SceneObject($"{id}").Add<Speaker>();
            speaker.Initialize(id, "", false);
            manager.AddSpeaker(speaker);
            return speaker;
        }

        string After(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                manager.UpdateTalk();
                stage.Frames();
            }

            return manager.Balloon3D!.Balloon3DLabel!.Text;
        }
    }
}
