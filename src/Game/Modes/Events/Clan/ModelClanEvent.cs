using Client.DataModel.Tables;
using Client.Scenes.Adventure;
using Client.Scenes.Parcels;
using Nexa;

namespace Client.Scenes.Menus.ClanEvent;

/// <summary>A fighter's two weeks: three grades, and a story that every good fight carries on.</summary>
public sealed class ModelClanEvent : ModelEvent
{
    private GetClanEventListResponse? _answer;

    public long StoryPoint { get; private set; }
    public ClanEventRecord? EventRecord => GameData.ClanEventTable?[EventId];

    public override EventScreens Screens { get; } = new(
        "ClanEvent_FightGradeListDialog", "ClanEvent_FightMissionDetailDialog", "ClanEvent_FightCountDialog", "ClanEvent_Story");

    public override long CharacterId => GameData.ClanEventBannerTable?.Records.Find(banner => banner.EventId == EventId)?.CharacterId ?? 0;
    public override long TicketId => EventRecord?.ChallengeItemId ?? 0;
    public override bool AreFightsOver => !(Periods.Date(EventRecord?.EndDate ?? "") > Director.CurrentTime);
    public bool IsEndEventGacha => !(Periods.Date(EventRecord?.GachaEndDate ?? "") > Director.CurrentTime);
    public override string FightsOverDialog => "MENUS_CLAN_EVENT_TOP_DIALOG_FIGHT_END";
    public override string EventOverDialog => "MENUS_CLAN_EVENT_TOP_DIALOG_EVENT_END";

    /// <summary>How much the player has of what the draw costs, and of what the stall takes.</summary>
    public long GetGachaTokenCount => EventHelper.CreateItemCount(EventRecord?.TokenId ?? 0);
    public long GetEventCoinCount => EventHelper.CreateItemCount(EventRecord?.EventCoinId ?? 0);

    /// <summary>The part of the way from this story level to the next; full on the last one.</summary>
    public float Progress => GetProgress(GameData.ClanEventStoryLevelTable?.Records ?? [], StoryLevel, StoryPoint);
    public bool IsLastLevel => GameData.ClanEventStoryLevelTable?.Records.Exists(level => level.Level == StoryLevel + 1) != true;

    public static float GetProgress(List<ClanEventStoryLevelRecord> levels, long level, long points)
    {
        if (levels.Find(row => row.Level == level) is not { } here || levels.Find(row => row.Level == level + 1) is not { } next) return 1;
        return Math.Clamp((points - here.NeedStoryPoint) / (float)(next.NeedStoryPoint - here.NeedStoryPoint), 0, 1);
    }

    public override void PushStateRequest(StateStack s) => SharedStateDelegates.PushStateRequestGetClanEventListApi(s);

    public override bool Read()
    {
        _answer = GameData.Answer<GetClanEventListResponse>();
        if (_answer?.ClanEventList?.FirstOrDefault(held => held.ClanEventId == EventId) is not { } held) return false;
        (StoryLevel, StoryPoint) = (held.StoryLevel, held.StoryPoint);
        StoryInfoRecords = [.. (_answer.ClanEventStoryList ?? []).Where(story => story.ClanEventId == EventId)
            .Select(story => new StoryInfoRecord(story.ClanEventStoryId, story.IsReceived, (int)story.StoryLevel))];
        return true;
    }

    /// <summary>The fights in the order of their decks.</summary>
    public override List<EventFightData> CreateFightDataList()
    {
        var grades = (_answer?.ClanEventGradeList ?? []).ToDictionary(grade => grade.ClanEventFightDeckId);
        return [.. (GameData.ClanEventFightDeckTable?.Records ?? [])
            .Where(fight => fight.GroupId == EventRecord?.FightDeckGroupId && grades.ContainsKey(fight.Id))
            .OrderBy(fight => fight.DeckId)
            .ThenBy(fight => fight.Id)
            .Select(fight => new ClanEventFightData(fight, grades[fight.Id], this))];
    }

    public override string GetStoryName(long storyId) => GameData.GetLocalizedText($"CLAN_EVENT_STORY_NAME_{storyId}");
    public override (long Item, int Count) GetStoryReward(long storyId) =>
        GameData.ClanEventStoryTable?[storyId] is { } story ? (story.ItemId, story.Count) : default;
    public override void PushStateCompleteStory(StateStack s, long storyId) =>
        SharedStateDelegates.PushStateRequestCompleteClanEventStoryApi(s, EventId, storyId);

    /// <summary>After the first story the information opens, once.</summary>
    public override AdventureData CreateStory(long storyId, bool isFirst)
    {
        var way = new ClanEventParcel(EventId, MTransitionData) { HeardStoryId = NewStory(storyId) };
        way.SetIsBiganClanEvent(isFirst);
        return new AdventureClanData(storyId, EventId, false, new(way), 0, false);
    }
}
