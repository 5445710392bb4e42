namespace Client.Scenes.Menus;

/// <summary>Events that are held now.</summary>
public static class EventHelper
{
    public static bool IsOpenedSeasonEvent => GetCurrentHoldSeasonEventId() != 0;
    public static bool IsOpenedElementalEvent => GetCurrentHoldElementalEventId() != 0;
    public static bool IsOpenedClanEvent => GetCurrentHoldClanEventId() != 0;

    /// <summary>0 if there is none.</summary>
    public static long GetCurrentHoldSeasonEventId() => Periods.SeasonEvent(GameData.Master, Director.CurrentTime)?.Id ?? 0;
    public static long GetCurrentHoldElementalEventId() => Periods.ElementalEvent(GameData.Master, Director.CurrentTime)?.Id ?? 0;
    public static long GetCurrentHoldClanEventId() => Periods.ClanEvent(GameData.Master, Director.CurrentTime)?.Id ?? 0;

    /// <summary>The exchange's category with that event's prizes; 1, the first one, if there is none.</summary>
    public static int GetEventCategoryId(string eventName, long eventId) =>
        (int)(GameData.CategoryIconTable?.Records.Find(icon => icon.TransitionScenes02 == eventName && icon.Params01 == $"{eventId}")?.CategoryId ?? 1);

    /// <summary>The player's number of an item, limited to what may be shown.</summary>
    public static long CreateItemCount(long itemId) =>
        Math.Min(Server.Common.gv.Instance?.UserItemList?.Find(item => item.ItemId == itemId)?.Count ?? 0, GameData.ItemTable?[itemId]?.MaxPossession ?? 0);
}
