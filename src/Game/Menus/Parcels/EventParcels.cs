using Client.Scenes.Menus;

namespace Client.Scenes.Parcels;

/// <summary>Leads to an event's screen: its id, what it shows after a fight or a story, and where it leads when the player leaves it.</summary>
public abstract class EventParcel(MenuTransitionData? data)
{
    public MenuTransitionData? MenuTransitionData { get; private set; } = data;
    /// <summary>A story that was heard for the first time, whose reward is now announced; 0: none.</summary>
    public long HeardStoryId { get; init; }

    /// <summary>Makes the way back lead to the tab of the home scene from which the event was entered.</summary>
    public void SetMenuTransitionData(ModelMenuBase.HomeTopScene scene) => MenuTransitionData = new(new Parcel(ModelHome.ParcelOf(scene)));
}

public sealed class SeasonEventParcel(long seasonEventId, MenuTransitionData? data) : EventParcel(data)
{
    public long SeasonEventId { get; } = seasonEventId;
    public long StoryId { get; private set; }
    public long TokenCount { get; private set; }
    public long BossTokenCount { get; private set; }
    public bool IsStoryList { get; private set; }
    public bool IsFinalGame { get; private set; }
    /// <summary>A player who returns in the middle of the event has already seen its opening.</summary>
    public bool IsSkipStartFever { get; private set; }

    public void SetStoryId(long id) => (StoryId, IsSkipStartFever) = (id, true);
    public void EnabledStoryList() => IsStoryList = IsSkipStartFever = true;
    public void SetFinalGame(bool value) => (IsFinalGame, IsSkipStartFever) = (value, true);
    public void SetTokenCount(long count) => TokenCount = count;
    public void SetBossTokenCount(long count) => TokenCount = BossTokenCount = count;
}

public sealed class ClanEventParcel(long clanEventId, MenuTransitionData? data) : EventParcel(data)
{
    public long ClanEventId { get; } = clanEventId;
    public long TicketCount { get; private set; }
    public long TokenCount { get; private set; }
    public long CoinCount { get; private set; }
    public bool IsBiganClanEvent { get; private set; }

    public void SetTicketCount(long count) => TicketCount = count;
    public void SetTokenCount(long count) => TokenCount = count;
    public void SetCoinCount(long count) => CoinCount = count;
    public void SetIsBiganClanEvent(bool value) => IsBiganClanEvent = value;
}

/// <summary>Leads to an elemental event. Unless another way back is given, leaving the event leads home.</summary>
public sealed class ElementalEventParcel(long elementalEventId, MenuTransitionData? data = null) : EventParcel(data ?? new(new Parcel(new HomeTopParcel())))
{
    public long ElementalEventId { get; } = elementalEventId;
    public long StoryId { get; private set; }
    public long TokenCount { get; private set; }
    public long TicketCount { get; private set; }
    public bool IsStoryList { get; set; }
    public bool IsBiganElementalEvent { get; private set; }

    public void SetStoryId(long id) => StoryId = id;
    public void EnabledStoryList() => IsStoryList = true;
    public void SetTokenCount(long count) => TokenCount = count;
    public void SetTicketCount(long count) => TicketCount = count;
    public void SetIsBiganElementalEvent(bool value) => IsBiganElementalEvent = value;
}
