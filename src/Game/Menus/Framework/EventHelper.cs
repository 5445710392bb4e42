namespace Client.Scenes.Menus;

/// <summary>Events that are held now.</summary>
public static class EventHelper
{
    public static bool IsOpenedSeasonEvent => GetCurrentHoldSeasonEventId() != 0;
    public static bool IsOpenedElementalEvent => GetCurrentHoldElementalEventId() != 0;
    public static bool IsOpenedClanEvent => GetCurrentHoldClanEventId() != 0;

    /// <summary>0 while none is.</summary>
    public static long GetCurrentHoldSeasonEventId() => NotBuilt.Answer(0L);
    public static long GetCurrentHoldElementalEventId() => NotBuilt.Answer(0L);
    public static long GetCurrentHoldClanEventId() => NotBuilt.Answer(0L);
    public static int GetEventCategoryId(string eventName, long eventId) => NotBuilt.Answer(1);
    public static long CreateItemCount(long itemId) => NotBuilt.Answer(0L);
}
