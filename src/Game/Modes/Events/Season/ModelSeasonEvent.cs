using Client.DataModel.Tables;
using Client.Scenes.Adventure;
using Client.Scenes.Parcels;
using Nexa;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>The board's own record of the player's square, cards and tokens, as the screen has shown them. The server keeps another one.</summary>
public sealed class ModelSeasonEvent : ModelEvent
{
    private SeasonEventDiceRecord? _dice;

    public SeasonEventRecord? EventRecord => GameData.SeasonEventTable?[EventId];
    public SeasonEventBossRecord? BossRecord => GameData.SeasonEventBossTable?.Records.Find(boss => boss.SeasonEventId == EventId);
    public EventBoard Board { get; private set; } = new([]);

    /// <summary>The square where the figure stands.</summary>
    public int BoardMovePointIndex { get; set; }
    public int LapCount { get; set; }
    /// <summary>Tokens, as the purse shows them.</summary>
    public long EventToken { get; set; }
    public long LimitEventTokenCount => GameData.ItemTable?[TokenId]?.MaxPossession ?? 0;
    /// <summary>The tokens of a won fight, still to be counted.</summary>
    public long GetTokenCount { get; set; }
    /// <summary>The fight that waits on the square where the figure stands; 0: none.</summary>
    public long SelectedFightId { get; set; }

    public List<DeckInfoRecord> DeckInfoRecords { get; private set; } = [];
    /// <summary>The card that a special square shows, by its place in the deck; 0: it has none left, and pays tokens.</summary>
    public Dictionary<int, int> SpecialCardSquares { get; private set; } = [];
    public int RecipeCard => DeckInfoRecords.Count(card => card.Count > 0);
    public int LimitRecipeCardCount => DeckInfoRecords.Count;
    public bool HasAllCards => LimitRecipeCardCount > 0 && RecipeCard == LimitRecipeCardCount;

    public bool ClearBossEvent { get; private set; }
    public bool IsBossWaiting => HasAllCards && !ClearBossEvent;

    public FeverTimeState FeverState { get; private set; }
    /// <summary>What tokens are multiplied by; 1: there is no fever.</summary>
    public int FeverTimeRate { get; private set; } = 1;
    public bool CheckFeverTime => FeverTimeRate >= SeasonEventDefines.MinRate;
    /// <summary>A fight was won in this lap: the next one begins with a fever.</summary>
    public bool IsWinFightThisCircuit { get; private set; }

    public HashSet<long> FreeSpecialDiceIdList { get; } = [];
    /// <summary>The special die that was chosen on its screen; 0: none.</summary>
    public long SelectedSpecialDiceId { get; set; }
    public DateTime LastRecoveredTime { get; set; }

    public long TokenId => EventRecord?.TokenId ?? 0;
    public long LimitDiceCount => GameData.ItemTable?[TicketId]?.MaxPossession ?? 0;
    /// <summary>Dice that have come back since the server's last answer.</summary>
    public long CurrentDice =>
        _dice is { DiceRecoveryMinutes: > 0 } ? Math.Max(0, (long)(Director.CurrentTime - LastRecoveredTime).TotalMinutes / _dice.DiceRecoveryMinutes) : 0;
    public long NormalDiceCount => Math.Min(GetTicketCount + CurrentDice, LimitDiceCount);
    /// <summary>The dice that came back no longer count separately: the server has added them together with the bought ones.</summary>
    public void TakeRecoveredDice() => LastRecoveredTime = LastRecoveredTime.AddMinutes(CurrentDice * (_dice?.DiceRecoveryMinutes ?? 0));
    /// <summary>Time until the next die comes back; null: the player has as many as allowed.</summary>
    public TimeSpan? NextDie => _dice is { DiceRecoveryMinutes: > 0 } && NormalDiceCount < LimitDiceCount
        ? TimeSpan.FromMinutes(_dice.DiceRecoveryMinutes - Math.Max(0, (Director.CurrentTime - LastRecoveredTime).TotalMinutes) % _dice.DiceRecoveryMinutes)
        : null;

    /// <summary>What the player has learnt about the board on this device.</summary>
    public TipsStepFlag GetTipsStepFlag => ToTipsStepFlag(GameData.GetSeasonEventTipsStepFlag());

    public override EventScreens Screens { get; } = new("", "", "", "SeasonEvent_Story");
    public override long CharacterId => BossRecord?.CharacterId ?? 0;
    public override long TicketId => EventRecord?.DiceId ?? 0;
    public override bool AreFightsOver => !(Periods.Date(EventRecord?.EndDate ?? "") > Director.CurrentTime);

    private IEnumerable<StoryInfoRecord> Stories => StoryInfoRecords.Cast<StoryInfoRecord>();
    /// <summary>The stories that cards open, in the order in which they are told.</summary>
    public IEnumerable<StoryInfoRecord> CardStoryInfoList =>
        Stories.Where(story => story is { ReleaseCondition: ReleaseStoryCondition.Card, SubCondition: > 0 }).OrderBy(story => story.SubCondition);
    /// <summary>The story that is told before each fight against the boss.</summary>
    public StoryInfoRecord? BossStory => Stories.FirstOrDefault(story => story.ReleaseCondition == ReleaseStoryCondition.Boss);

    /// <summary>The name of the boss's picture; also its bundle's.</summary>
    public string PictureName(bool isSeen) =>
        isSeen ? GameData.SeasonEventIdToClearStillAssetBundleName(EventId) : GameData.SeasonEventIdToBossAssetBundleName(EventId);

    public override void PushStateRequest(StateStack s) => SharedStateDelegates.PushStateRequestGetSeasonEventInfoApi(s, EventId);

    public override bool Read()
    {
        if (GameData.Answer<GetSeasonEventInfoResponse>() is not { } told || EventRecord is not { } held) return false;
        _dice = GameData.SeasonEventDiceTable?[held.SeasonEventDiceId];
        Board = EventBoard.Of(GameData.Master, EventId);
        (BoardMovePointIndex, LapCount, EventToken) = (told.NowSquareId, told.CircuitCount, EventHelper.CreateItemCount(TokenId));
        (SelectedFightId, LastRecoveredTime) = (told.ReservedSeasonEventFightId, told.LastDiceRecoveredTime);
        ClearBossEvent = told.BossDefeatCount > 0;
        SetWinFightThisCircuit(told.IsWinFightThisCircuit);
        SetFeverTime(told.FeverRate, (FeverTimeState)told.FeverState);
        SpecialCardSquares = (told.SeasonEventSpecialCardSquareList ?? []).ToDictionary(square => square.SquareId, square => square.Index);
        FreeSpecialDiceIdList.Clear();
        UpdateFreeSpecialDiceIdList(told.SpecialDiceInfoList);
        CreateDeckInfoRecord(told.SeasonEventDeckInfoList ?? [], GameData.SeasonEventDeckTable?.Records ?? []);
        CreateStoryInfoRecord(told.SeasonEventStoryList ?? [], GameData.SeasonEventStoryTable?.Records ?? []);
        return true;
    }

    /// <summary>Reads the cards in the deck's order. A card that this version doesn't know is left out.</summary>
    public void CreateDeckInfoRecord(
        IEnumerable<GetSeasonEventInfoResponse.SeasonEventDeckInfoListParam> deckInfoList, IEnumerable<SeasonEventDeckRecord> deckRecords)
    {
        var counts = deckInfoList.ToDictionary(card => card.SeasonEventDeckId, card => card.Count);
        DeckInfoRecords = [.. deckRecords.Where(card => counts.ContainsKey(card.Id)).OrderBy(card => card.Index).Select(card => new DeckInfoRecord
        {
            Index = card.Index,
            UnitId = card.UnitId,
            CardType = (SquareType)card.SquareType,
            Count = counts[card.Id],
            Trigger = card.TriggerId,
        })];
    }

    public void UpdateDeckInfoRecord(int index, long count)
    {
        foreach (var card in DeckInfoRecords.Where(card => card.Index == index)) card.Count = count;
    }

    public void CreateStoryInfoRecord(
        IEnumerable<GetSeasonEventInfoResponse.SeasonEventStoryListParam> storyList, List<SeasonEventStoryRecord> storyRecords) => StoryInfoRecords =
    [
        .. from told in storyList
           let story = storyRecords.Find(story => story.Id == told.SeasonEventStoryId)
           where story != null
           select new StoryInfoRecord(story.Id, told.IsReceived, (ReleaseStoryCondition)story.ReleaseCondition, story.SubCondition),
    ];

    /// <summary>Notes which special dice are free. Dice that aren't mentioned stay as they are.</summary>
    public void UpdateFreeSpecialDiceIdList(IEnumerable<SpecialDiceRow>? specialDiceInfoList)
    {
        foreach (var die in specialDiceInfoList ?? [])
            if (die.IsFree) FreeSpecialDiceIdList.Add(die.SeasonEventSpecialDiceId);
            else FreeSpecialDiceIdList.Remove(die.SeasonEventSpecialDiceId);
    }

    public void ResetSpecialDice() => SelectedSpecialDiceId = 0;

    public void SetFeverTime(int rate, FeverTimeState state) => (FeverTimeRate, FeverState) = (Math.Max(rate, 1), state);
    public void ResetFeverTime() => (FeverTimeRate, FeverState, IsWinFightThisCircuit) = (1, FeverTimeState.Normal, false);
    public void SetWinFightThisCircuit(bool isWin) => IsWinFightThisCircuit = isWin;

    /// <summary>Whether all normal cards are won, with this many more added.</summary>
    public bool CheckGetAllNormalCard(int getCount = 0) =>
        DeckInfoRecords.Where(card => card.CardType == SquareType.NormalCard).ToArray() is var cards
        && cards.Count(card => card.Count > 0) + getCount >= cards.Length;

    /// <summary>Laps since five this morning, as counted on this device.</summary>
    /// <param name="more">Laps to add.</param>
    public long GetDailyLapData(int more = 0)
    {
        var day = $"{Director.CurrentTime.AddHours(-Defines.DateChangeHour).Date:yyyy-MM-dd}";
        var kept = GameData.GetSeasonEventDailyLapCount();
        var isToday = kept?.GetValueOrDefault("eventId") is long id && id == EventId && kept.GetValueOrDefault("day") as string == day;
        var count = isToday && kept!.GetValueOrDefault("count") is long laps ? laps : 0;
        if (more > 0) GameData.SetSeasonEventDailyLapCount(new() { ["eventId"] = EventId, ["count"] = count += more, ["day"] = day });
        return count;
    }

    public static TipsStepFlag ToTipsStepFlag(int stored) => (TipsStepFlag)(Math.Max(0, stored) & 0x1E) | TipsStepFlag.None;

    public override List<EventFightData> CreateFightDataList() => [];

    /// <summary>The story that begins by itself now. The one before the boss isn't among them: it waits for that fight.</summary>
    public StoryInfoRecord? NextStory()
    {
        var waiting = Stories.Where(story => !story.IsReceived).OrderBy(story => story.SubCondition).ToArray();
        return Array.Find(waiting, story => story.ReleaseCondition == ReleaseStoryCondition.Card && story.SubCondition <= RecipeCard)
            ?? Array.Find(waiting, story => story.ReleaseCondition == ReleaseStoryCondition.Perfect && ClearBossEvent);
    }

    /// <summary>How many more cards the next story needs; 0: no story is waiting for cards.</summary>
    public int CardsToStory => CardStoryInfoList.Select(story => Math.Max(0, story.SubCondition - RecipeCard)).FirstOrDefault(cards => cards > 0);

    public override bool IsOpen(Menus.StoryInfoRecord story) => story is StoryInfoRecord { IsReceived: true } own && own.ReleaseCondition switch
    {
        ReleaseStoryCondition.Card => RecipeCard >= own.SubCondition,
        ReleaseStoryCondition.Boss => HasAllCards,
        ReleaseStoryCondition.Perfect => ClearBossEvent,
        _ => false,
    };

    public override string GetStoryName(long storyId) => GameData.SeasonEventStoryIdToStoryName(storyId);
    public override (long Item, int Count) GetStoryReward(long storyId) =>
        GameData.SeasonEventStoryTable?[storyId] is { } story ? (story.ItemId, story.Count) : default;

    public override void PushStateCompleteStory(StateStack s, long storyId) =>
        SharedStateDelegates.PushStateRequestCompleteSeasonEventStoryApi(s, EventId, storyId);

    /// <summary>Where a story leads back to: a new one to its reward on the board, one that was read again to the open list.</summary>
    public override AdventureData CreateStory(long storyId, bool isFirst)
    {
        var back = new SeasonEventParcel(EventId, MTransitionData);
        if (isFirst) back.SetStoryId(storyId);
        else back.EnabledStoryList();
        if (GetTokenCount > 0) back.SetBossTokenCount(GetTokenCount);
        return new AdventureSeasonData(storyId, EventId, false, new(back), 0, false);
    }
}
