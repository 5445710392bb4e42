using Client.DataModel;

namespace Sixfold.LocalServer.Tests;

public class EventTests
{
    private const long Season = 400002, Clan = 351002, Elemental = 500001, Ticket = 535100101, Leaf = 535100102, Letter = 550000101;
    private static readonly DateTime Now = new(2026, 2, 4, 12, 0, 0);

    /// <summary>What the board shows, from the answers alone, matches what the server has booked.</summary>
    [Fact]
    public void A_thousand_rolls_and_both_accounts_agree()
    {
        using var player = new Caller { Now = Now };
        var squares = player.Server.Settings.Master.Get<SeasonEventMapGroupTable>().Records.Where(row => row.SeasonEventId == Season).ToDictionary(row => row.SquareId);
        var info = Info(player);
        var (token, rate, laps, cards, tokens) = (540000202L, 1, 0, 0, 0L);
        for (var i = 0; i < 1000; i++)
        {
            player.Do(c => c.Give(540000201, 1));
            var roll = player.Ask<RoleDiceSeasonEventResponse>(("SeasonEventId", Season), ("SeasonEventSpecialDiceId", 0));
            Assert.Equal(ErrorCode.None, roll.ResultCode);
            var (at, steps, direction) = (info.NowSquareId, roll.DiceCount, 1);
            do
            {
                for (; steps > 0; steps--)
                {
                    at = (at - 1 + direction + squares.Count) % squares.Count + 1;
                    if (squares[at].SquareType != (int)SquareType.Checker) continue;
                    (laps, rate) = (laps + 1, roll.FeverRate);
                    tokens += squares[at].Obj[1];
                }
                if ((SquareType)squares[at].SquareType is SquareType.Forward or SquareType.Return) (steps, direction) = ((int)squares[at].Obj[0], squares[at].SquareType == (int)SquareType.Forward ? 1 : -1);
            }
            while (steps > 0);
            if (roll.GetTokenCount > 0) tokens += squares[at].Obj[1] * rate;
            cards += roll.GetNormalCardList.Length + roll.GetSpecialCardList.Length;
            Assert.Equal((at, laps), (roll.AchieveSquareId, roll.CircuitCount));
            Assert.Equal(squares[at].SquareType == (int)SquareType.Fight, roll.ReservedSeasonEventFightId != 0);
            if (roll.FeverState == (int)FeverTimeState.Wait)
            {
                Assert.Equal(ErrorCode.Waiting_Season_Event_Fever_State, player.Ask<RoleDiceSeasonEventResponse>(("SeasonEventId", Season), ("SeasonEventSpecialDiceId", 0)).ResultCode);
                rate = player.Ask<DrawSeasonEventRouletteResponse>(("SeasonEventId", Season), ("IsFixedFever", false)).FeverRate;
            }
            info = Info(player);
            Assert.Equal((at, laps, rate), (info.NowSquareId, info.CircuitCount, info.FeverRate));
        }
        Assert.Equal((tokens, 40L, 40L), (player.See(c => c.Owned(token)), (long)cards, info.SeasonEventDeckInfoList.Sum(card => card.Count)));
    }

    [Fact]
    public void A_won_fight_pays_by_the_fever_and_lights_the_next_lap()
    {
        using var player = new Caller("rolls 9 1 6 6 6") { Now = Now };
        Info(player);
        var roll = player.Ask<RoleDiceSeasonEventResponse>(("SeasonEventId", Season), ("SeasonEventSpecialDiceId", 0));
        var map = Season * 100 + roll.AchieveSquareId;
        Assert.Equal(10, roll.AchieveSquareId);
        Assert.Equal(ErrorCode.Not_Open_Character_Fight, Fight(player, FightType.SeasonQualifying, map, roll.ReservedSeasonEventFightId + 1).Code);
        player.Do(c => c.Run(c.SeasonEvent(Season)!).Board = c.Run(c.SeasonEvent(Season)!).Board with { Rate = 3, Fever = FeverTimeState.Fever });
        var won = Fight(player, FightType.SeasonQualifying, map, roll.ReservedSeasonEventFightId).Result!;
        Assert.Equal(30, won.ItemTradeList.Single(trade => trade.ObjectId == 540000202).Count);
        Assert.Equal((true, 0L), (Info(player).IsWinFightThisCircuit, Info(player).ReservedSeasonEventFightId));
        RoleDiceSeasonEventResponse next;
        do next = player.Ask<RoleDiceSeasonEventResponse>(("SeasonEventId", Season), ("SeasonEventSpecialDiceId", 0)); while (next.CircuitCount == 0);
        Assert.True(next.FeverRate > 1 && next.FeverState == (int)FeverTimeState.Fever);
    }

    [Fact]
    public void The_boss_waits_for_every_card_and_pays_once()
    {
        using var player = new Caller { Now = Now };
        Info(player);
        Assert.Equal(ErrorCode.Not_Open_Character_Fight, Fight(player, FightType.SeasonFinalGame, Season).Code);
        player.Do(c => c.Run(c.SeasonEvent(Season)!).Board = BoardState.At(c.Board(Season), Enumerable.Range(1, 40)));
        Assert.Equal(ErrorCode.Not_Enough_Condition_Season_Event_Story, Story(player, 4));
        var (first, second) = (Fight(player, FightType.SeasonFinalGame, Season).Result!, Fight(player, FightType.SeasonFinalGame, Season).Result!);
        Assert.Equal((1, 150, 60L, 2, 0), (first.BossDefeatCount, first.DropItemList.Single().Count, first.SeasonEventBossRewardResultList.Single().Count, second.BossDefeatCount, second.SeasonEventBossRewardResultList.Length));
        // Missions count the boss, too: as a fight on the board, and as the boss.
        Assert.Equal([2, 2], player.See(c => c.Quests.Where(quest => quest.Id is Season * 10 + 2 or Season * 10 + 4).Select(quest => quest.Count(c)).ToArray()));
        var gems = player.See(c => c.Owned(101000000));
        Assert.Equal((ErrorCode.None, ErrorCode.None, gems + 10), (Story(player, 4), Story(player, 4), player.See(c => c.Owned(101000000))));
        var told = player.Ask<CompleteSeasonEventStoryResponse>(("SeasonEventId", Season), ("SeasonEventStoryId", Season * 100 + 4)).SeasonEventStoryList;
        Assert.Equal(Info(player).SeasonEventStoryList.Select(story => (story.SeasonEventStoryId, story.IsReceived)), told.Select(story => (story.SeasonEventStoryId, story.IsReceived)));
    }

    [Fact]
    public void Dice_come_back_up_to_the_limit_and_a_bought_one_waits()
    {
        using var player = new Caller { Now = Now };
        Info(player);
        long Dice() => player.See(c => c.Owned(540000201));
        Assert.Equal(12, Dice());
        Assert.Equal(ErrorCode.Not_Enough_Condition_Buy_Dice_Set, player.Ask<BuyDiceSetSeasonEventResponse>(("SeasonEventId", Season)).ResultCode);
        player.Now = Now.AddMinutes(119);
        player.Ask<RoleDiceSeasonEventResponse>(("SeasonEventId", Season), ("SeasonEventSpecialDiceId", 0));
        player.Now = player.Now.AddMinutes(119);
        Info(player);
        Assert.Equal(11, Dice());
        player.Now = player.Now.AddDays(3);
        Info(player);
        Assert.Equal(12, Dice());

        ErrorCode Roll(long die)
        {
            player.Do(c => c.Run(c.SeasonEvent(Season)!).Board = BoardState.At(c.Board(Season)));
            return player.Ask<RoleDiceSeasonEventResponse>(("SeasonEventId", Season), ("SeasonEventSpecialDiceId", die)).ResultCode;
        }

        Assert.Equal([ErrorCode.None, ErrorCode.Not_Enough_Special_Dice, ErrorCode.Not_Enough_Special_Dice], [Roll(3), Roll(3), Roll(5)]);
        var gems = player.See(c => c.Owned(101000000));
        for (var i = 0; i < 2; i++) player.Ask<ExchangeSpecialDiceResponse>(("SeasonEventId", Season), ("SeasonEventSpecialDiceId", 5), ("Count", 1));
        Assert.Equal((gems - 20, true), (player.See(c => c.Owned(101000000)), Info(player).SpecialDiceInfoList.Single(die => die.SeasonEventSpecialDiceId == 5).IsFree));
        Assert.Equal([ErrorCode.None, ErrorCode.Not_Enough_Special_Dice], [Roll(5), Roll(5)]);
    }

    [Fact]
    public void An_event_ends_and_returns_with_only_what_is_owned()
    {
        using var player = new Caller { Now = Now };
        Info(player);
        player.Ask<RoleDiceSeasonEventResponse>(("SeasonEventId", Season), ("SeasonEventSpecialDiceId", 3));
        player.Do(c => c.Give(540000202, 50));
        player.Now = Now.AddDays(28);
        Assert.Equal(ErrorCode.Already_Finished_Season_Event, Info(player).ResultCode);
        player.Now = Now.AddDays(84);
        var anew = Info(player);
        Assert.Equal((1, 0L), (anew.NowSquareId, anew.SeasonEventDeckInfoList.Sum(card => card.Count)));
        Assert.True(player.See(c => c.Owned(540000202)) >= 50);
    }

    [Fact]
    public void Clan_fights_cost_tickets_and_advance_the_story()
    {
        using var player = new Caller($"{Ticket} 9") { Now = new(2026, 1, 20, 12, 0, 0) };
        var grade = player.Ask<GetClanEventListResponse>().ClanEventGradeList[0].ClanEventFightDeckId;
        Assert.Equal([ErrorCode.Not_Open_Character_Fight, ErrorCode.Not_Enough_Fg], [Fight(player, FightType.ClanEvent, grade + 1).Code, Fight(player, FightType.ClanEvent, grade, quick: 2).Code]);
        for (var i = 1; i <= 6; i++)
        {
            var won = Fight(player, FightType.ClanEvent, grade, missions: [1, 2, 3]).Result!;
            Assert.Equal((10L, i == 1, (long)i), (won.DropStoryPoint, won.IsMissionCleared[0], won.ClanEventGradeList.Single().DailyFightCount));
        }
        Assert.Equal((2L, 60L), (player.Ask<GetClanEventListResponse>().ClanEventList[0].StoryLevel, player.Ask<GetClanEventListResponse>().ClanEventList[0].StoryPoint));
        player.Do(c => c.Player.Grade = 12);
        Assert.Equal(ErrorCode.Not_Enough_Stamina, Fight(player, FightType.ClanEvent, grade, quick: 4).Code);
        Assert.Equal(30, Fight(player, FightType.ClanEvent, grade, quick: 3).Result!.DropStoryPoint);
        player.Do(c => c.Give(Ticket, 9));
        Assert.Equal(ErrorCode.Todays_Count_Was_Exhausted, Fight(player, FightType.ClanEvent, grade, quick: 2).Code);

        // The fights end first, the draw continues.
        player.Now = new(2026, 1, 31, 12, 0, 0);
        Assert.Equal(ErrorCode.Already_Finished_Clan_Event, Fight(player, FightType.ClanEvent, grade).Code);
        player.Do(c => c.Give(Leaf, 80));
        var leaves = player.See(c => c.Owned(Leaf));
        var draw = player.Ask<DrawClanEventGachaResponse>(("ClanEventId", Clan), ("Count", 2));
        Assert.Equal((12, leaves - 80), (draw.CardId.Length, player.See(c => c.Owned(Leaf))));
        Assert.All(player.Ask<GetClanEventGachaProbabilityResponse>(("ClanEventId", Clan)).GachaProbabilityList.GroupBy(part => part.GachaGroupId), part => Assert.Equal(10000, part.Sum(one => one.Probability), 1));
        player.Now = new(2026, 2, 3, 12, 0, 0);
        Assert.Equal(ErrorCode.Already_Finished_Clan_Event_Gacha, player.Ask<DrawClanEventGachaResponse>(("ClanEventId", Clan), ("Count", 1)).ResultCode);
    }

    [Fact]
    public void The_elemental_event_gives_letters_and_remembers_missions()
    {
        using var player = new Caller { Now = Now };
        var info = player.Ask<GetSeasonEventInfoResponse>(("SeasonEventId", Elemental));
        Assert.Equal((3, 5L), (info.SeasonEventStoryList.Length, player.See(c => c.Owned(Letter))));
        Assert.Equal(ErrorCode.None, Fight(player, FightType.ElementalEvent, 50000101, missions: [1, 3]).Code);
        info = player.Ask<GetSeasonEventInfoResponse>(("SeasonEventId", Elemental));
        Assert.Equal((50000101L, 5L, 4L), (info.SeasonEventSquareAchieveCount.Single().SquareId, info.SeasonEventSquareAchieveCount.Single().Count, player.See(c => c.Owned(Letter))));
        Assert.Equal(ErrorCode.Not_Enough_Stamina, Fight(player, FightType.ElementalEvent, 50000101, quick: 5).Code);
        Assert.Equal([1, 2, 3, 4], Fight(player, FightType.ElementalEvent, 50000101, quick: 4).Result!.DropItemList.Select(drop => drop.Index).Distinct());
        var gems = player.See(c => c.Owned(101000000));
        for (var i = 0; i < 2; i++) player.Ask<CompleteSeasonEventStoryResponse>(("SeasonEventId", Elemental), ("SeasonEventStoryId", 50000102));
        Assert.Equal(gems + 10, player.See(c => c.Owned(101000000)));

        // Fights against fighters have brought some, too.
        Fight(player, FightType.Character, 10101);
        Assert.Equal(1, player.See(c => c.Owned(Letter)));
    }

    /// <summary>Wins at the fair count for its missions, wins elsewhere don't; six weeks later the fair returns, and so do the missions.</summary>
    [Fact]
    public void An_events_missions_restart_with_it()
    {
        using var player = new Caller($"{Ticket} 9") { Now = new(2026, 1, 20, 12, 0, 0) };
        var grade = player.Ask<GetClanEventListResponse>().ClanEventGradeList[0].ClanEventFightDeckId;
        Fight(player, FightType.Character, 10101);
        for (var i = 0; i < 5; i++) Fight(player, FightType.ClanEvent, grade);
        Assert.Equal((5, true, false), Wins());
        Assert.Equal([30L], player.Ask<ReceiveQuestRewardResponse>(("QuestIds", new[] { Clan * 10 + 1 })).ItemTradeList.Select(trade => trade.Count));
        Assert.Equal((5, true, true), Wins());
        player.Now = player.Now.AddDays(42);
        Assert.Equal((0, false, false), Wins());

        (int, bool, bool) Wins() => player.Ask<GetQuestListResponse>().UserQuestList.Where(quest => quest.QuestId == Clan * 10 + 1).Select(quest => (quest.Count, quest.IsClear, quest.IsReceived)).Single();
    }

    private static GetSeasonEventInfoResponse Info(Caller player) => player.Ask<GetSeasonEventInfoResponse>(("SeasonEventId", Season));

    private static ErrorCode Story(Caller player, int number) => player.Ask<CompleteSeasonEventStoryResponse>(("SeasonEventId", Season), ("SeasonEventStoryId", Season * 100 + number)).ResultCode;

    /// <summary>Starts a fight and wins it.</summary>
    private static (ErrorCode Code, ResultFightResponse? Result) Fight(Caller player, FightType type, long id, long id2 = 0, int quick = 0, long[]? missions = null)
    {
        var start = player.Ask<StartFightResponse>(("FightType", (int)type), ("Id", id), ("Id2", id2), ("DeckId", 1), ("IsQuickFight", quick > 0), ("OpponentFriendId", 0), ("OpponentClanId", 0), ("QuickFightCount", Math.Max(quick, 1)));
        if (start.ResultCode != ErrorCode.None) return (start.ResultCode, null);
        return (ErrorCode.None, player.Ask<ResultFightResponse>(("FightSessionId", start.FightSessionId), ("GetShpIds", new long[] { 14 }), ("ClearMissionIds", missions ?? []), ("Times", Array.Empty<long>()), ("AttackPowers", Array.Empty<int>()),
            ("AttackPowersNoBoost", Array.Empty<int>()), ("DriveCheckTriggers", Array.Empty<int>()), ("DamageCheckTriggers", Array.Empty<int>()), ("Damage", 0), ("IsRetire", false), ("Turn", 8)));
    }
}
