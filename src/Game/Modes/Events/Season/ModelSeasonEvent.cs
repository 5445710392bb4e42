using Client.DataModel.Tables;
using Client.Scenes.Adventure;
using Client.Scenes.Parcels;
using Nexa;
using Sixfold.Shared;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>The board's own account: the player's square, his cards and tokens, as the screen has shown them. The server keeps another one.</summary>
public sealed class ModelSeasonEvent : ModelEvent
{
    /// <summary>What a story waits for.</summary>
    private const int Cards = 1, Boss = 2, End = 3;

    private SeasonEventDiceRecord? _dice;

    public SeasonEventRecord? EventRecord => GameData.SeasonEventTable?[EventId];
    public SeasonEventBossRecord? BossRecord => GameData.SeasonEventBossTable?.Records.Find(boss => boss.SeasonEventId == EventId);
    public EventBoard Board { get; private set; } = new([]);

    public int Square { get; set; }
    public int Laps { get; set; }
    public long Tokens { get; set; }
    /// <summary>Of a won fight, still to be counted.</summary>
    public long WonTokens { get; set; }
    /// <summary>Waits on the square where the player stands; 0: none.</summary>
    public long Fight { get; set; }
    public List<DeckInfoRecord> DeckInfoRecords { get; private set; } = [];
    /// <summary>The card that a special square shows, by its place in the deck; 0: it has none left.</summary>
    public Dictionary<int, int> Shown { get; private set; } = [];
    public bool ClearBossEvent { get; private set; }

    public Fever FeverState { get; private set; }
    /// <summary>What tokens are multiplied by.</summary>
    public int FeverTimeRate { get; private set; } = 1;
    public bool IsFever => FeverTimeRate > 1;
    /// <summary>The next lap begins with a fever.</summary>
    public bool IsWinFightThisCircuit { get; set; }

    public HashSet<long> FreeSpecialDiceIdList { get; private set; } = [];
    /// <summary>Chosen on its screen; 0: none.</summary>
    public long SelectedSpecialDiceId { get; set; }
    public DateTime DiceSince { get; set; }

    public int Owned => DeckInfoRecords.Count(card => card.Count > 0);
    public int AllCards => DeckInfoRecords.Count;
    public bool HasAllCards => AllCards > 0 && Owned == AllCards;
    public bool IsBossWaiting => HasAllCards && !ClearBossEvent;
    public long TokenId => EventRecord?.TokenId ?? 0;
    public long MostDice => GameData.ItemTable?[TicketId]?.MaxPossession ?? 0;

    /// <summary>With those that have come back since the server told.</summary>
    public long Dice => Math.Min(Tickets + (_dice is { DiceRecoveryMinutes: > 0 } ? Math.Max(0, (long)(Director.CurrentTime - DiceSince).TotalMinutes / _dice.DiceRecoveryMinutes) : 0), MostDice);
    public TimeSpan? NextDie => _dice is { DiceRecoveryMinutes: > 0 } && Dice < MostDice
        ? TimeSpan.FromMinutes(_dice.DiceRecoveryMinutes - Math.Max(0, (Director.CurrentTime - DiceSince).TotalMinutes) % _dice.DiceRecoveryMinutes) : null;

    /// <summary>Of him who stands behind the cards; also its bundle's.</summary>
    public string PictureName(bool isSeen) => isSeen ? GameData.SeasonEventIdToClearStillAssetBundleName(EventId) : GameData.SeasonEventIdToBossAssetBundleName(EventId);

    public override EventScreens Screens { get; } = new("scenes/seasonevent", "", "", "", "SeasonEvent_Story", "SeasonEvent_Information");
    public override long CharacterId => BossRecord?.CharacterId ?? 0;
    public override long TicketId => EventRecord?.DiceId ?? 0;
    public override bool AreFightsOver => !(Periods.Date(EventRecord?.EndDate ?? "") > Director.CurrentTime);

    public override void PushStateRequest(StateStack s) => SharedStateDelegates.PushStateRequestGetSeasonEventInfoApi(s, EventId);

    public override bool Read()
    {
        if (GameData.Answer<GetSeasonEventInfoResponse>() is not { } told || EventRecord is not { } held) return false;
        _dice = GameData.SeasonEventDiceTable?[held.SeasonEventDiceId];
        Board = EventBoard.Of(GameData.Master, EventId);
        (Square, Laps, Tokens, Fight, DiceSince) = (told.NowSquareId, told.CircuitCount, EventHelper.CreateItemCount(TokenId), told.ReservedSeasonEventFightId, told.LastDiceRecoveredTime);
        ClearBossEvent = told.BossDefeatCount > 0;
        IsWinFightThisCircuit = told.IsWinFightThisCircuit;
        SetFeverTime(told.FeverRate, told.FeverState);
        Shown = (told.SeasonEventSpecialCardSquareList ?? []).ToDictionary(square => square.SquareId, square => square.Index);
        FreeSpecialDiceIdList = [.. (told.SpecialDiceInfoList ?? []).Where(die => die.IsFree).Select(die => die.SeasonEventSpecialDiceId)];
        var counts = (told.SeasonEventDeckInfoList ?? []).ToDictionary(card => card.SeasonEventDeckId, card => card.Count);
        DeckInfoRecords = [.. (GameData.SeasonEventDeckTable?.Records ?? []).Where(card => counts.ContainsKey(card.Id)).OrderBy(card => card.Index).Select(card => new DeckInfoRecord
        {
            Index = card.Index,
            UnitId = card.UnitId,
            CardType = (SquareKind)card.SquareType,
            Count = counts[card.Id],
            Trigger = card.TriggerId,
        })];
        var read = (told.SeasonEventStoryList ?? []).ToDictionary(story => story.SeasonEventStoryId, story => story.IsReceived);
        StoryInfoRecords = [.. read.Select(story => new StoryInfoRecord(story.Key, story.Value, story.Value ? 0 : 1))];
        return true;
    }

    /// <summary>Laps since five this morning, as this device has seen them.</summary>
    /// <param name="more">To be added.</param>
    public long CountToday(int more)
    {
        var day = $"{Director.CurrentTime.AddHours(-Defines.DateChangeHour).Date:yyyy-MM-dd}";
        var kept = GameData.GetSeasonEventDailyLapCount();
        var count = kept?.GetValueOrDefault("eventId") is long id && id == EventId && kept.GetValueOrDefault("day") as string == day && kept.GetValueOrDefault("count") is long laps ? laps : 0;
        if (more > 0) GameData.SetSeasonEventDailyLapCount(new() { ["eventId"] = EventId, ["count"] = count += more, ["day"] = day });
        return count;
    }

    public void SetFeverTime(int rate, int state) => (FeverTimeRate, FeverState) = (Math.Max(rate, 1), (Fever)state);

    public override List<EventFight> CreateFights() => [];

    /// <summary>One that begins by itself now. That before the boss waits until he is asked in.</summary>
    public long NextStory()
    {
        var waiting = StoryInfoRecords.Where(story => !story.IsBrowsed).Select(story => GameData.SeasonEventStoryTable?[story.StoryId]).OfType<SeasonEventStoryRecord>().OrderBy(story => story.SubCondition).ToArray();
        var next = Array.Find(waiting, story => story.ReleaseCondition == Cards && story.SubCondition <= Owned) ?? Array.Find(waiting, story => story.ReleaseCondition == End && ClearBossEvent);
        return next?.Id ?? 0;
    }

    /// <summary>Told before each fight against him.</summary>
    public long StoryBeforeBoss => StoryInfoRecords.Find(story => GameData.SeasonEventStoryTable?[story.StoryId]?.ReleaseCondition == Boss)?.StoryId ?? 0;

    /// <summary>How many cards the next story waits for; 0: none waits for cards.</summary>
    public int CardsToStory => StoryInfoRecords.Select(story => GameData.SeasonEventStoryTable?[story.StoryId]).OfType<SeasonEventStoryRecord>()
        .Where(story => story.ReleaseCondition == Cards && story.SubCondition > Owned).Select(story => story.SubCondition - Owned).DefaultIfEmpty().Min();

    public override string GetStoryName(long storyId) => GameData.SeasonEventStoryIdToStoryName(storyId);

    public override string GetStoryCondition(StoryInfoRecord story) => GameData.SeasonEventStoryTable?[story.StoryId] switch
    {
        { ReleaseCondition: Cards } row => GameData.GetLocalizedText("SEASON_EVENT_STORY_CARDS", row.SubCondition),
        { ReleaseCondition: Boss } => GameData.GetLocalizedText("SEASON_EVENT_STORY_BOSS"),
        _ => GameData.GetLocalizedText("SEASON_EVENT_STORY_END"),
    };

    public override void PushStateCompleteStory(StateStack s, long storyId) => SharedStateDelegates.PushStateRequestCompleteSeasonEventStoryApi(s, EventId, storyId);

    public override AdventureData CreateStory(long storyId, bool isFirst)
    {
        var back = new SeasonEventParcel(EventId, Way);
        if (isFirst) back.SetStoryId(storyId);
        else back.EnabledStoryList();
        if (WonTokens > 0) back.SetBossTokenCount(WonTokens);
        return new AdventureSeasonData(storyId, EventId, false, new(back), 0, false);
    }
}
