using Client.DataModel;
using Client.DataModel.Tables;
using Client.Scenes.Menus;
using Server.Utility;

namespace Sixfold.Tests.Data;

public class QuestTextTests
{
    // Condition, sub-conditions, times => the values of the placeholders {0}|{1}|{2}; "-" is a text that stays as it is.
    [Theory]
    [InlineData(2, "", 5, "5")]
    [InlineData(21, "", 16, "Rank S")]
    [InlineData(21, "", 99, "-")]
    [InlineData(39, "", 5, "-")]
    [InlineData(6, "11", 1, "Lamps")]
    [InlineData(6, "0", 1, "-")]
    [InlineData(98, "1 2 3", 1, "3")]
    [InlineData(105, "300001", 1, "CLAN_EVENT_NAME_300001")]
    [InlineData(105, "200001", 1, "-")]
    [InlineData(107, "50000101", 1, "ELEMENTAL_EVENT_STORY_NAME_50000101")]
    [InlineData(47, "3 4", 1, "3|4")]
    [InlineData(89, "2 7", 1, "7|")]
    [InlineData(89, "1 7", 1, "QUEST_SUB_CONDITION_RANK_FIGHT_00001|7")]
    [InlineData(1, "11", 5, "5|Lamps")]
    [InlineData(1, "0", 5, "5|")]
    [InlineData(18, "1", 5, "5|QUEST_SUB_CONDITION_SHOP_TOURNAMENT_00001")]
    [InlineData(15, "0 3", 5, "5|QUEST_SUB_CONDITION_FIGHT_00003|")]
    [InlineData(15, "11 3", 5, "5|Lamps|QUEST_SUB_CONDITION_FIGHT_00003")]
    [InlineData(20, "201 0", 5, "5|Ami|")]
    [InlineData(20, "0 0", 5, "5||")]
    [InlineData(71, "1 2", 5, "5|QUEST_SUB_CONDITION_RANK_FIGHT_00001|QUEST_SUB_CONDITION_TRIGGER_00002")]
    public void Sentences_are_filled(int condition, string sub, int times, string expected)
    {
        var gaps = string.Join('|', Enumerable.Range(0, expected == "-" ? 3 : expected.Split('|').Length).Select(i => $"{{{i}}}"));
        using var data = new Rows(
            Rows.Text("Q", gaps),
            new CharacterRecord { Id = 201, NameId = "Ami" },
            new ClanDataRecord { Id = 11, NameId = "Lamps" },
            new RankRecord { Rank = 16, NameId = "Rank S" });
        long[] numbers = [.. sub.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(long.Parse), 0, 0, 0, 0, 0];
        var text = GameData.GetQuestCondition(new QuestRecord { DispStr = "Q", Condition = condition, SubCondition = numbers, Times = times });
        Assert.Equal(expected == "-" ? gaps : expected, text);
    }

    [Fact]
    public void Every_condition_has_a_sentence()
    {
        using var data = new Rows(Rows.Text("Q", "ok"));
        var without = Enumerable.Range(0, 110).Where(i => QuestConditionHelper.GetQuestLocalizedText("Q", i, new long[5], 1) != "ok");
        Assert.Equal([0, 99, 108, 109], without);
        Assert.Equal("QUEST_CONDITION_00099", QuestConditionHelper.GetQuestLocalizedText("Q", 99, new long[5], 1));
    }

    [Fact]
    public void Rules_and_stories()
    {
        using var data = new Rows(
            Rows.Text(GameData.FIGHT_RULE_ADJUSTMENT_MINUS, "less {0}"), Rows.Text(GameData.FIGHT_RULE_ADJUSTMENT_PULS, "more {0}"), Rows.Text(GameData.CHARACTER_FIGHT_RULE_MAX_DAMAGE, "at {0}"),
            new FightPowerAdjustmentRecord { Id = 1, Values = [5000, -1000] }, new FightPowerAdjustmentRecord { Id = 2, Values = [0, 1000] },
            new FightRuleRecord { Id = 1, MaxDamages = [6, 4] }, new FightRuleRecord { Id = 2, MaxDamages = [4, 6] },
            new StoryFightTalkRecord { Id = 1, StoryId = 11 }, new StoryFightTalkRecord { Id = 2, StoryId = 21 }, new StoryFightTalkRecord { Id = 5, StoryId = 11 });
        Assert.Equal(GameData.FIGHT_RULE_NORMAL, GameData.GetFightPowerAdjustmentDescription(0));
        Assert.Equal("less -1000", GameData.GetFightPowerAdjustmentDescription(1));
        Assert.Equal("more 1000", GameData.GetFightPowerAdjustmentDescription(2));
        Assert.Equal("at 4", GameData.GetMaxDamageAdfustmentDescription(1));
        Assert.Equal("", GameData.GetMaxDamageAdfustmentDescription(2));
        Assert.Equal("", GameData.GetMaxDamageAdfustmentDescription(3));
        Assert.Equal(("", "at 4", "more 1000 · at 4"), (GameData.GetSpecialRules(0, 0), GameData.GetSpecialRules(1, 0), GameData.GetSpecialRules(1, 2)));
        Assert.Equal([1], GameData.StoryIdToTalkEventTable(11)!.Select(talk => talk.Id));
        Assert.Equal("ADVENTURE_SYNOPSIS_1010003B", GameData.GetEpisodeSynopsis(10100031, 1));
    }

    [Theory]
    // The condition with its sub-conditions, and the screen where it can be met.
    [InlineData(15, "0 51", QuestJumpId.ClanEventTop)]
    [InlineData(15, "0 71", QuestJumpId.ElementalEventTop)]
    [InlineData(20, "101", QuestJumpId.CharacterFightTop)]
    [InlineData(20, "208", QuestJumpId.StoryTop)]
    public void A_quests_button_leads_where_it_can_be_done(int condition, string sub, QuestJumpId jump)
    {
        using var data = new Rows(
            new QuestConditionRecord { Id = 15, JumpId = (int)QuestJumpId.FigthSelect }, new QuestConditionRecord { Id = 20, JumpId = (int)QuestJumpId.CharacterFightTop },
            new CharacterRecord { Id = 101, ClanId = 11 }, new CharacterRecord { Id = 208, ClanId = 11 }, new CharacterFightDeckRecord { Id = 1, CharacterId = 101 });
        var quest = new QuestRecord { Condition = condition, SubCondition = [.. sub.Split(' ').Select(long.Parse), 0, 0] };
        Assert.Equal(jump, (QuestJumpId)new QuestInfoRecord(null, quest, null, null, isRecievedBefore: true).JumpId);
    }

    [Theory]
    [InlineData(3, MenuScenes.Home, false)]
    [InlineData(20, MenuScenes.Story, false)]
    [InlineData(32, MenuScenes.Home, true)]
    [InlineData(41, MenuScenes.CardMenu, false)]
    [InlineData(53, MenuScenes.MyRoom, false)]
    [InlineData(90, MenuScenes.ClanEvent, false)]
    [InlineData(100, MenuScenes.ElementalEvent, false)]
    public void Quests_jump_to_their_screen(int jump, MenuScenes scene, bool anywhere)
    {
        var target = GameData.QuestJumpIdToMenuTransitionData(jump)!;
        Assert.Equal((scene, anywhere), (target.MenuScene, target.IgnoreMenuScene));
        Assert.Null(GameData.QuestJumpIdToMenuTransitionData(0));
    }
}
