using Client.Scenes.Adventure;

namespace Client.Scenes.Menus;

/// <summary>Where the fights of an event lead, other than into a fight.</summary>
public enum EventExit { None, FightMissingItem, AlreadyFinishedEvent }

/// <summary>Layouts of screens that all events have.</summary>
public sealed record EventScreens(string Fights, string Fight, string FightCount, string Story);

/// <summary>What the events' shared screens have to know. Each event's model provides it.</summary>
public abstract class ModelEvent : ModelMenuBase
{
    public long EventId { get; set; }
    /// <summary>The way back that the event was entered with.</summary>
    public MenuTransitionData? MTransitionData { get; set; }
    /// <summary>The event's stories in the server's order. The board's own record type has more.</summary>
    public List<StoryInfoRecord> StoryInfoRecords { get; protected set; } = [];
    public long StoryLevel { get; protected set; }
    /// <summary>Where a screen wants to go; it sets this and closes.</summary>
    public EventExit Exit { get; set; }

    public abstract EventScreens Screens { get; }
    /// <summary>The event's fighter.</summary>
    public abstract long CharacterId { get; }
    public abstract long TicketId { get; }
    public abstract bool AreFightsOver { get; }
    /// <summary>The notices that the fights or the whole event are over.</summary>
    public virtual string FightsOverDialog => EventOverDialog;
    public virtual string EventOverDialog => "MENUS_EVENT_END";

    public long GetTicketCount => EventHelper.CreateItemCount(TicketId);
    public long FigureSkin => GameData.CharacterIdToFightSkinId(CharacterId);
    /// <summary>Stories that are open and not read yet.</summary>
    public IEnumerable<StoryInfoRecord> Unread => StoryInfoRecords.Where(story => !story.IsBrowsed && IsOpen(story));

    public abstract void PushStateRequest(StateStack s);
    /// <summary>Reads the server's answer. False: this event isn't running.</summary>
    public abstract bool Read();
    /// <summary>The fights in the list's order.</summary>
    public abstract List<EventFightData> CreateFightDataList();

    /// <summary>The story can be read.</summary>
    public virtual bool IsOpen(StoryInfoRecord story) => story.StoryLevel <= StoryLevel;
    public abstract string GetStoryName(long storyId);
    /// <summary>The reward for hearing the story for the first time.</summary>
    public abstract (long Item, int Count) GetStoryReward(long storyId);
    public abstract void PushStateCompleteStory(StateStack s, long storyId);
    /// <param name="storyId">The story.</param>
    /// <param name="isFirst">The story begins by itself.</param>
    public abstract AdventureData CreateStory(long storyId, bool isFirst);

    /// <summary>The story if it hasn't been read before, otherwise 0.</summary>
    protected long NewStory(long storyId) => StoryInfoRecords.Exists(story => story.StoryId == storyId && !story.IsBrowsed) ? storyId : 0;

    /// <summary>An unknown story changes nothing.</summary>
    public void UpdateStoryInfoRecord(long storyId, bool isBrowsed)
    {
        foreach (var story in StoryInfoRecords.Where(story => story.StoryId == storyId)) story.SetIsBrowsed(isBrowsed);
    }
}
