namespace Sixfold.LocalServer.Tests;

public class ProgressTests
{
    private const long Gem = 101000000, Ilo = 620010201;

    [Fact]
    public void The_guides_gifts_are_what_its_table_says()
    {
        using var player = new Caller(null, [], "new");
        var gifts = player.Server.Settings.Master.Get<TutorialTable>().Records.Where(step => step.ItemId != 0).ToArray();
        Assert.NotEmpty(gifts);
        foreach (var gift in gifts)
        {
            var trade = Assert.Single(player.Ask<UpdateTutorialStepResponse>(("TutorialStep", 1L << (int)gift.TutorialStep)).ItemTradeList);
            Assert.Equal((gift.ItemId, gift.Count), (trade.ObjectId, (int)trade.Count));
        }
    }

    [Fact]
    public void The_tutorials_episodes_open_one_another_and_pay_once()
    {
        using var player = new Caller(null, [], "new");
        Assert.Equal([10100011], player.Login().UserStoriesList.Select(story => story.StoryId));
        var first = player.Ask<StartStoryResponse>(("StoryId", 10100011));
        Assert.Equal("10100011 clear, 10100021 new; first; 101000000 +50", Told(first));
        Assert.Equal("10100011 clear", Told(player.Ask<StartStoryResponse>(("StoryId", 10100011))));
        Assert.Equal("", Told(player.Ask<StartStoryResponse>(("StoryId", 10100031))));
        player.Ask<StartStoryResponse>(("StoryId", 10100021));
        Assert.Equal("10100031 clear, 10200011 new; first; 101000000 +50", Told(player.Ask<StartStoryResponse>(("StoryId", 10100031))));
    }

    [Fact]
    public void An_episode_with_a_fight_isnt_cleared_without_it()
    {
        using var player = new Caller("clear 10200011");
        Assert.Equal("10200021", Told(player.Ask<StartStoryResponse>(("StoryId", 10200021))));
    }

    [Fact]
    public void Received_quests_lead_to_the_next_grade_and_its_clan()
    {
        using var player = new Caller("grade 0");
        var quests = player.Ask<GetQuestListResponse>().UserQuestList.Where(quest => quest.QuestType == 1).Select(quest => quest.QuestId).ToArray();
        Assert.Equal([101], quests);
        Assert.Equal(ErrorCode.Not_Enough_Condition_Upgrade_FG, player.Ask<UpgradeFGResponse>().ResultCode);

        for (var i = 0; i < 3; i++) player.Ask<StartStoryResponse>(("StoryId", 10100011));
        var list = player.Ask<GetQuestListResponse>();
        Assert.Equal((3, true, false), list.UserQuestList.Where(quest => quest.QuestId == 101).Select(quest => (quest.Count, quest.IsClear, quest.IsReceived)).Single());
        Assert.Equal(1, list.AchievedCountFightersQuest);
        var gems = player.Login().UserData!.FreeGem;
        var reward = player.Ask<ReceiveQuestRewardResponse>(("QuestIds", new long[] { 101, 102, 7 }));
        Assert.Equal([(Gem, 50L)], reward.ItemTradeList.Select(trade => (trade.ObjectId, trade.Count)));
        Assert.Empty(player.Ask<ReceiveQuestRewardResponse>(("QuestIds", new long[] { 101 })).ItemTradeList);
        Assert.Equal((gems + 50, 0), (player.Login().UserData!.FreeGem, player.Ask<GetQuestListResponse>().AchievedCountFightersQuest));
    }

    [Theory]
    [InlineData("grade 2", 203, 0)]
    [InlineData("did 8 1, grade 2", 203, 1)]
    [InlineData("grade 3", 303, 0)]
    [InlineData("fighter 10101, grade 3", 303, 0)]
    [InlineData("fighter 10201, grade 3", 303, 1)]
    public void One_time_quests_count_what_was_done_before(string account, long quest, int count)
    {
        using var player = new Caller(account.Split(", "));
        Assert.Equal(count, player.Ask<GetQuestListResponse>().UserQuestList.Single(own => own.QuestId == quest).Count);
    }

    [Fact]
    public void Clans_that_came_later_than_their_grade_open_at_the_next_login()
    {
        using var player = new Caller(null, [], "new");
        Assert.Empty(player.Login().ReleaseClanId);
        player.Do(c => c.Player.Grade = 2);
        var login = player.Login();
        Assert.Equal([21], login.ReleaseClanId);
        Assert.Contains(login.ReleaseFsId.Single(), login.UserCardList.Select(card => card.CardId));
        Assert.Contains(Ilo, login.UserFightSkinList.Select(skin => skin.FightSkinId));
        Assert.Empty(player.Login().ReleaseClanId);
    }

    /// <summary>Cards of it that the player already owns count; no card is given twice.</summary>
    [Theory]
    [InlineData("", 0, true)]
    [InlineData("21101041011 4", 2, true)]
    [InlineData("decks 30", 0, false)]
    public void A_clan_that_a_grade_opens_brings_a_deck_to_play(string account, int owned, bool hasRoom)
    {
        using var player = new Caller(null, [account], "grown");
        var before = Cards(player.Login());
        var quests = player.Ask<GetQuestListResponse>().UserQuestList.Select(quest => quest.QuestId).ToArray();
        player.Ask<ReceiveQuestRewardResponse>(("QuestIds", quests));
        var brought = player.Ask<UpgradeFGResponse>();
        Assert.Equal([21], brought.ReleaseClanId);

        var login = player.Login();
        Assert.Equal(hasRoom, login.UserDeckList.Any(deck => FirstDecks.IsOne(deck.DeckId)));
        var deck = FirstDecks.Of(player.Server.Settings.Master, 21)!;
        var needed = deck.CardId.Append(deck.FsCardId).CountBy(card => card).ToDictionary();
        Assert.Equal((40, 40 - owned), (needed.Values.Sum(), brought.ItemTradeList.Where(trade => needed.ContainsKey(trade.ObjectId)).Sum(trade => trade.Count)));
        Assert.All(needed, card => Assert.Equal(Math.Max(card.Value, before.GetValueOrDefault(card.Key)), Cards(login)[card.Key]));
        if (!hasRoom) return;

        Assert.Contains(login.UserDeckList[^1].FightSkinId, login.UserFightSkinList.Select(skin => skin.FightSkinId));
        Assert.True(player.See(c => c.Doc<Decks>().All[^1].MayFight(c.Master)));
        player.Do(c => c.Doc<Decks>().All.RemoveAt(c.Doc<Decks>().All.Count - 1));
        var later = player.Login();
        Assert.DoesNotContain(later.UserDeckList, deck => deck.ClanId == 21);
        Assert.Equal(Cards(login), Cards(later));
    }

    /// <summary>For players who opened a clan before clans came with a deck.</summary>
    [Fact]
    public void A_clans_deck_comes_later_once()
    {
        using var player = new Caller("grade 3");
        Assert.DoesNotContain(player.Login().UserDeckList, deck => deck.ClanId != 11);
        player.Do(c => c.Doc<Decks>().Brought.Clear());
        for (var i = 0; i < 2; i++) Assert.Equal([21, 31], player.Login().UserDeckList.Select(deck => deck.ClanId).Where(clan => clan != 11));
    }

    [Fact]
    public void Daily_quests_are_the_same_all_day_and_others_next_day()
    {
        using var player = new Caller();
        var days = Enumerable.Range(0, 8).Select(_ =>
        {
            var today = Daily(player);
            Assert.Equal(4, today.Length);
            Assert.Equal(today, Daily(player));
            player.Now = player.Now.AddDays(1);
            return string.Join(' ', today);
        });
        Assert.True(days.Distinct().Count() > 1);
    }

    /// <summary>Even if the player is looking at yesterday's missions while the day changes, and never twice.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Unclaimed_daily_rewards_come_by_letter(int fetched, bool isSent)
    {
        using var player = new Caller("did 2 9", "did 11 9");
        var earned = player.Ask<GetQuestListResponse>().UserQuestList.Where(quest => quest is { QuestType: 2, IsClear: true }).Select(quest => quest.QuestId).ToArray();
        Assert.NotEmpty(earned);
        if (fetched > 0) player.Ask<ReceiveQuestRewardResponse>(("QuestIds", earned));
        player.Now = player.Now.AddDays(1);
        Assert.Empty(player.Ask<ReceiveQuestRewardResponse>(("QuestIds", earned)).ItemTradeList);
        player.Now = player.Now.AddDays(1);
        var letters = player.Ask<GetPresentListResponse>().UserPresentList;
        Assert.Equal(isSent, letters.Length > 0);
        Assert.Equal(letters.Length, letters.DistinctBy(letter => letter.ObjectId).Count());
    }

    [Fact]
    public void Home_counts_these_letters_at_once()
    {
        using var player = new Caller("did 2 9", "did 11 9");
        var before = player.Ask<SyncHomeResponse>().PresentCount;
        player.Now = player.Now.AddDays(1);
        Assert.True(player.Ask<SyncHomeResponse>().PresentCount > before);
    }

    /// <summary>Twenty rolls of the die while an event has a mission for them; within a year the event returns.</summary>
    [Theory]
    [InlineData(2, false, 1)]
    [InlineData(2, true, 0)]
    [InlineData(12, false, 1)]
    public void Unclaimed_event_rewards_come_by_letter_once(int months, bool isFetched, int letters)
    {
        using var player = new Caller("did 101 20");
        var earned = player.Ask<GetQuestListResponse>().UserQuestList.Single(quest => quest is { QuestType: 4, IsClear: true }).QuestId;
        if (isFetched) player.Ask<ReceiveQuestRewardResponse>(("QuestIds", new[] { earned }));
        player.Now = player.Now.AddMonths(months);
        player.Ask<GetQuestListResponse>();
        player.Ask<GetQuestListResponse>();
        Assert.Equal(letters, player.Ask<GetPresentListResponse>().UserPresentList.Length);
    }

    [Fact]
    public void Home_shows_who_can_be_challenged_and_a_new_season_once()
    {
        using var player = new Caller();
        var home = player.Ask<SyncHomeResponse>();
        Assert.False(home.IsChangeSeason);
        Assert.Contains(home.CharacterLotteryList, fighter => fighter.IsFightable && home.CharacterList.Any(bond => bond.CharacterId == fighter.CharacterId));
        Assert.NotEmpty(home.UserCharacterFightList);
        player.Now = player.Now.AddMonths(3);
        Assert.Equal((true, false), (player.Ask<SyncHomeResponse>().IsChangeSeason, player.Ask<SyncHomeResponse>().IsChangeSeason));
    }

    private static Dictionary<long, long> Cards(LoginResponse login) => login.UserCardList.ToDictionary(card => card.CardId, card => card.Count);
    private static long[] Daily(Caller player) => [.. player.Ask<GetQuestListResponse>().UserQuestList.Where(quest => quest.QuestType == 2).Select(quest => quest.QuestId)];

    private static string Told(StartStoryResponse answer)
    {
        var stories = string.Join(", ", answer.UserStoriesList.Select(story => $"{story.StoryId}{(story.IsNew ? " new" : "")}{(story.IsClear ? " clear" : "")}"));
        var trades = answer.ItemTradeList.Select(trade => $"{trade.ObjectId} {trade.Count:+0;-0}");
        return string.Join("; ", new[] { stories, answer.IsFirstClear ? "first" : "", string.Join(' ', trades) }.Where(text => text != ""));
    }
}
