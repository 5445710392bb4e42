namespace Sixfold.LocalServer.Api;

/// <summary>The season's board: dice, laps, the wheel. The elemental event's calls arrive here, too.</summary>
internal static class SeasonEvents
{
    private const int Sides = 6, InSeasonAlbum = 1;

    public static GetSeasonEventInfoResponse GetSeasonEventInfo(Call c, long SeasonEventId)
    {
        if (c.Master.Get<ElementalEventTable>()[SeasonEventId] != null)
            return ElementalEvents.Info(c, c.ElementalEvent(SeasonEventId) ?? throw c.Refuse(ErrorCode.Already_Finished_Season_Event));
        var held = Held(c, SeasonEventId);
        var run = c.Run(held);
        if (!run.HasJoined) Join(c, held, run);
        Recover(c, held, run);
        var cards = c.Master.Get<SeasonEventDeckTable>().Records.Where(card => card.SeasonEventId == held.Id);
        return new()
        {
            NowSquareId = run.Board.Square,
            CircuitCount = run.Board.Laps,
            BossDefeatCount = run.Bosses,
            LastDiceRecoveredTime = run.DiceSince,
            SpecialDiceInfoList = Special<GetSeasonEventInfoResponse.SpecialDiceInfoListParam>(c, held, run),
            SeasonEventDeckInfoList = [.. cards.Select(card => new GetSeasonEventInfoResponse.SeasonEventDeckInfoListParam
            {
                SeasonEventDeckId = card.Id,
                Index = card.Index,
                Count = run.Board.Cards.Contains(card.Index) ? 1 : 0,
            })],
            SeasonEventStoryList = StoriesOf<GetSeasonEventInfoResponse.SeasonEventStoryListParam>(c, held, run),
            SeasonEventSpecialCardSquareList = Shown<GetSeasonEventInfoResponse.SeasonEventSpecialCardSquareListParam>(run.Board),
            FeverState = (int)run.Board.Fever,
            FeverRate = run.Board.Rate,
            IsWinFightThisCircuit = run.Board.HasWonThisLap,
            ReservedSeasonEventFightId = run.Board.Fight,
        };
    }

    /// <param name="c">The call.</param>
    /// <param name="SeasonEventId">Which board.</param>
    /// <param name="SeasonEventSpecialDiceId">0: a normal die.</param>
    public static RoleDiceSeasonEventResponse RoleDiceSeasonEvent(Call c, long SeasonEventId, long SeasonEventSpecialDiceId)
    {
        var held = Held(c, SeasonEventId);
        var run = Joined(c, held);
        if (run.Board.Fever == FeverTimeState.Wait) throw c.Refuse(ErrorCode.Waiting_Season_Event_Fever_State);
        Recover(c, held, run);
        var number = SeasonEventSpecialDiceId == 0 ? Throw(c, held, run) : Pick(c, held, run, SeasonEventSpecialDiceId);
        var roll = BoardWalk.Roll(c.Board(held.Id), run.Board, number, c.Chance.Next);
        run.Board = roll.After;
        c.Did(Deed.ThrowDie);
        if (roll.Tokens > 0) c.Give(held.TokenId, roll.Tokens);
        var card = c.Master.Get<SeasonEventDeckTable>().Records.Find(row => row.SeasonEventId == held.Id && row.Index == roll.Card);
        return new()
        {
            DiceCount = number,
            AchieveSquareId = run.Board.Square,
            CircuitCount = run.Board.Laps,
            SpecialDiceInfoList = Special<RoleDiceSeasonEventResponse.SpecialDiceInfoListParam>(c, held, run),
            LastDiceRecoveredTime = run.DiceSince,
            GetNormalCardList = card == null || roll.IsSpecial ? [] : [new() { SeasonEventDeckId = card.Id, Index = card.Index }],
            GetSpecialCardList = card == null || !roll.IsSpecial ? [] : [new() { SeasonEventDeckId = card.Id, Index = card.Index }],
            GetTokenCount = (int)roll.Landed,
            SeasonEventSpecialCardSquareList = Shown<RoleDiceSeasonEventResponse.SeasonEventSpecialCardSquareListParam>(run.Board),
            FeverState = (int)run.Board.Fever,
            FeverRate = run.Board.Rate,
            ReservedSeasonEventFightId = run.Board.Fight,
        };
    }

    public static DrawSeasonEventRouletteResponse DrawSeasonEventRoulette(Call c, long SeasonEventId, bool IsFixedFever)
    {
        var held = Held(c, SeasonEventId);
        var run = Joined(c, held);
        if (run.Board.Fever != FeverTimeState.Wait) throw c.Refuse(ErrorCode.Unable_Season_Event_Roulette);
        var wheel = c.Master.Get<SeasonEventRouletteTable>()[held.RouletteType]!;
        if (IsFixedFever) c.Pay(wheel.ItemId, wheel.Count);
        var group = IsFixedFever ? wheel.FeverRouletteId : wheel.RouletteId;
        var sectors = c.Master.Get<SeasonEventRouletteGroupTable>().Records.Where(sector => sector.RouletteGroupId == group).ToArray();
        var loaded = Next(c.Doc<LoadedDice>().Spots);
        var sector = Array.Find(sectors, sector => sector.RouletteMapId == loaded) ?? sectors[c.Chance.Next(sectors.Length)];
        run.Board = run.Board with { Rate = sector.Rate, Fever = sector.Rate > 1 ? FeverTimeState.Fever : FeverTimeState.Normal };
        return new() { FeverRate = run.Board.Rate, FeverState = (int)run.Board.Fever, Spot = sector.RouletteMapId };
    }

    /// <summary>Sells a die that shows a chosen number. It stays paid for until it is rolled: a player who is cut off in between loses nothing.</summary>
    public static ExchangeSpecialDiceResponse ExchangeSpecialDice(Call c, long SeasonEventId, long SeasonEventSpecialDiceId, int Count)
    {
        var held = Held(c, SeasonEventId);
        var run = Joined(c, held, ErrorCode.Not_Enough_Possession);
        if (DieOf(c, held, SeasonEventSpecialDiceId) is not { } die || Count != 1) throw c.Refuse(ErrorCode.Not_Enough_Possession);
        if (!IsFree(c, run, die))
        {
            if (c.Owned(die.ItemId) + c.Owned(c.Currency(ItemType.GemPaid)) < die.Count) throw c.Refuse(ErrorCode.Not_Enough_Possession);
            c.Pay(die.ItemId, die.Count);
            run.Bought.Add(die.Id);
        }

        return new() { SpecialDiceInfoList = Special<ExchangeSpecialDiceResponse.SpecialDiceInfoListParam>(c, held, run) };
    }

    public static BuyDiceSetSeasonEventResponse BuyDiceSetSeasonEvent(Call c, long SeasonEventId)
    {
        var held = Held(c, SeasonEventId);
        var run = Joined(c, held, ErrorCode.Not_Enough_Condition_Buy_Dice_Set);
        Recover(c, held, run);
        var set = c.Master.Get<SeasonEventDiceTable>()[held.SeasonEventDiceId]!;
        if (c.Room(held.DiceId) < set.DiseSet) throw c.Refuse(ErrorCode.Not_Enough_Condition_Buy_Dice_Set);
        c.Pay(set.ItemId, set.Count);
        c.Give(held.DiceId, set.DiseSet);
        return new();
    }

    /// <summary>Counts a story as read. The client calls this before showing it, and again each time that it is reread. It pays once.</summary>
    public static CompleteSeasonEventStoryResponse CompleteSeasonEventStory(Call c, long SeasonEventId, long SeasonEventStoryId)
    {
        if (c.Master.Get<ElementalEventTable>()[SeasonEventId] is { } elemental) return ElementalEvents.Complete(c, elemental, SeasonEventStoryId);
        var held = Held(c, SeasonEventId);
        var run = c.Run(held);
        var story = c.Master.Get<SeasonEventStoryTable>()[SeasonEventStoryId];
        if (story?.StoryGroupId != held.StoryGroupId || !IsOpen(c, held, run, story)) throw c.Refuse(ErrorCode.Not_Enough_Condition_Season_Event_Story);
        if (run.Stories.Add(story.Id) && story.ItemId != 0) c.Give(story.ItemId, story.Count);
        c.Doc<StoryAlbum>().Add(InSeasonAlbum, held.Id, story.Id);
        return new() { SeasonEventStoryList = StoriesOf<CompleteSeasonEventStoryResponse.SeasonEventStoryListParam>(c, held, run) };
    }

    /// <summary>Wins this many cards, in the board's order; the wheel and the boss are still to come.</summary>
    [AccountWord]
    private static void Lamps(Call c, long cards)
    {
        if (Periods.SeasonEvent(c.Master, c.Now) is not { } held) return;
        var board = c.Board(held.Id);
        c.Run(held).Board = BoardState.At(board, board.Cards.Concat(board.SpecialCards).Take((int)cards));
    }

    private static SeasonEventRecord Held(Call c, long id) => c.SeasonEvent(id) ?? throw c.Refuse(ErrorCode.Already_Finished_Season_Event);

    private static SeasonRun Joined(Call c, SeasonEventRecord held, ErrorCode otherwise = ErrorCode.Not_Join_Season_Event) =>
        c.Run(held) is { HasJoined: true } run ? run : throw c.Refuse(otherwise);

    private static void Join(Call c, SeasonEventRecord held, SeasonRun run)
    {
        (run.HasJoined, run.DiceSince) = (true, c.Now);
        // Dice of an earlier run may be left.
        c.Give(held.DiceId, Math.Min(c.Master.Get<SeasonEventDiceTable>()[held.SeasonEventDiceId]!.InitialDice, c.Room(held.DiceId)));
    }

    private static void Recover(Call c, SeasonEventRecord held, SeasonRun run)
    {
        var minutes = c.Master.Get<SeasonEventDiceTable>()[held.SeasonEventDiceId]!.DiceRecoveryMinutes;
        if (minutes <= 0) return;
        // If the clock was ahead, no dice would come back until it got there again.
        if (c.Now < run.DiceSince) run.DiceSince = c.Now;
        var dice = (long)((c.Now - run.DiceSince).TotalMinutes / minutes);
        run.DiceSince = run.DiceSince.AddMinutes(dice * minutes);
        if (Math.Min(dice, c.Room(held.DiceId)) is var fits and > 0) c.Give(held.DiceId, fits);
    }

    private static int Throw(Call c, SeasonEventRecord held, SeasonRun run)
    {
        if (c.Owned(held.DiceId) < 1) throw c.Refuse(ErrorCode.Not_Enough_Normal_Dice);
        // With all dice in hand no time runs: it starts with the first one missing.
        if (c.Room(held.DiceId) == 0) run.DiceSince = c.Now;
        c.Pay(held.DiceId, 1);
        return Next(c.Doc<LoadedDice>().Rolls) is var loaded and not 0 ? loaded : c.Chance.Next(Sides) + 1;
    }

    private static int Pick(Call c, SeasonEventRecord held, SeasonRun run, long id)
    {
        if (DieOf(c, held, id) is not { } die || !IsFree(c, run, die)) throw c.Refuse(ErrorCode.Not_Enough_Special_Dice);
        if (!run.Bought.Remove(die.Id)) c.Today<TodaysFreeDice>().Rolled.Add(die.Id);
        return die.DiceSpot;
    }

    private static int Next(List<int> loaded)
    {
        if (loaded.Count == 0) return 0;
        var next = loaded[0];
        loaded.RemoveAt(0);
        return next;
    }

    private static SeasonEventSpecialDiceRecord? DieOf(Call c, SeasonEventRecord held, long id) =>
        c.Master.Get<SeasonEventSpecialDiceTable>()[id] is { } die && die.SpecialDiceGroupId == held.SpecialDiceGroupId ? die : null;

    private static bool IsFree(Call c, SeasonRun run, SeasonEventSpecialDiceRecord die) =>
        run.Bought.Contains(die.Id) || die.FreeFlg != 0 && !c.Today<TodaysFreeDice>().Rolled.Contains(die.Id);

    private static T[] Special<T>(Call c, SeasonEventRecord held, SeasonRun run) where T : SpecialDiceRow, new() =>
        [.. c.Master.Get<SeasonEventSpecialDiceTable>().Records.Where(die => die.SpecialDiceGroupId == held.SpecialDiceGroupId)
            .Select(die => (die.Id, IsFree: IsFree(c, run, die)))
            .Select(die => new SpecialDiceRow { SeasonEventSpecialDiceId = die.Id, Count = die.IsFree ? 1 : 0, IsFree = die.IsFree }.As<T>())];

    private static T[] Shown<T>(BoardState board) where T : CardSquareRow, new() => [.. board.Shown.Select(square => new CardSquareRow
    {
        SquareId = square.Key,
        SpecialCardSquareType = square.Value != 0 ? 1 : 2,
        Index = square.Value,
    }.As<T>())];

    private static T[] StoriesOf<T>(Call c, SeasonEventRecord held, SeasonRun run) where T : SeasonEventStoryRow, new() =>
        [.. c.Master.Get<SeasonEventStoryTable>().Records.Where(story => story.StoryGroupId == held.StoryGroupId)
            .Select(story => new SeasonEventStoryRow { SeasonEventStoryId = story.Id, IsReceived = run.Stories.Contains(story.Id) }.As<T>())];

    private static bool IsOpen(Call c, SeasonEventRecord held, SeasonRun run, SeasonEventStoryRecord story) => story.ReleaseCondition switch
    {
        1 => run.Board.Cards.Count >= story.SubCondition,
        2 => run.Board.Cards.Count >= c.Board(held.Id).AllCards,
        3 => run.Bosses > 0,
        _ => false,
    };
}
