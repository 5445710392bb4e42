using Client.DataModel.Tables;
using Client.Scenes.Adventure;
using Client.Scenes.Parcels;
using Nexa;

namespace Client.Scenes.Menus.ElementalEvent;

/// <summary>Letters that the wind has delivered, to all the wrong people. All fights are open from the first day.</summary>
public sealed class ModelElementalEvent : ModelEvent
{
    /// <summary>The fighter who lost the letters. The characters in the fights have them now.</summary>
    private const long Wren = 103;

    private GetSeasonEventInfoResponse? _answer;

    public ElementalEventRecord? EventRecord => GameData.ElementalEventTable?[EventId];

    public override EventScreens Screens { get; } = new(
        "ElementalEvent_SelectFight", "ElementalEvent_FightDetail", "ElementalEvent_QuickFightCount", "ElementalEvent_Story");

    public override long CharacterId => Wren;
    public override long TicketId => EventRecord?.TicketId ?? 0;
    public override bool AreFightsOver => !(Periods.Date(EventRecord?.EndDate ?? "") > Director.CurrentTime);

    public override void PushStateRequest(StateStack s) => SharedStateDelegates.PushStateRequestGetElementalEventInfoApi(s, EventId);

    /// <summary>The event's stories have no levels: they follow one another.</summary>
    public override bool Read()
    {
        _answer = GameData.GetApiResponse<GetSeasonEventInfoResponse>(ApiRules.GetElementalEventInfo.Key);
        if (_answer == null || EventRecord == null) return false;
        StoryInfoRecords = [.. (_answer.SeasonEventStoryList ?? []).Select((story, i) => new StoryInfoRecord(story.SeasonEventStoryId, story.IsReceived, i))];
        StoryLevel = StoryInfoRecords.Count;
        return true;
    }

    public override List<EventFightData> CreateFightDataList()
    {
        var met = (_answer?.SeasonEventSquareAchieveCount ?? []).ToDictionary(fight => fight.SquareId, fight => fight.Count);
        return [.. (GameData.ElementalEventFightTable?.Records ?? []).Where(fight => fight.ElementalEventId == EventId)
            .OrderBy(fight => fight.DeckId).ThenBy(fight => fight.Id)
            .Select((fight, i) => new ElementalEventFightData(fight, i + 1, met.GetValueOrDefault(fight.Id), TicketId))];
    }

    /// <summary>Stories of a kind that this version doesn't know stay closed.</summary>
    public override bool IsOpen(StoryInfoRecord story) =>
        GameData.ElementalEventStoryTable?[story.StoryId] is { } record
        && (LayerElementalEventStory.PlayType)record.PlayType is >= LayerElementalEventStory.PlayType.Event and <= LayerElementalEventStory.PlayType.Clear;

    public override string GetStoryName(long storyId) => GameData.SeasonEventStoryIdToStoryName(storyId);
    public override (long Item, int Count) GetStoryReward(long storyId) =>
        GameData.ElementalEventStoryTable?[storyId] is { } story ? (story.ItemId, story.Count) : default;
    public override void PushStateCompleteStory(StateStack s, long storyId) =>
        SharedStateDelegates.PushStateRequestCompleteElementalEventStoryApi(s, EventId, storyId);
    public override AdventureData CreateStory(long storyId, bool isFirst) =>
        new AdventureElementalEventData(
            storyId, EventId, false, new(new ElementalEventParcel(EventId, MTransitionData) { HeardStoryId = NewStory(storyId) }), 0, false);
}
