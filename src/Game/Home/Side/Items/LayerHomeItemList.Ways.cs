using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Where items lead. A place that isn't open to the player says why when the item is tapped.</summary>
public sealed partial class LayerHomeItemList
{
    /// <param name="Scene">The screen, which opens at a certain grade.</param>
    /// <param name="IsHeld">Whether the event is running now.</param>
    /// <param name="Parcel">The parcel that leads there, for the item.</param>
    private sealed record Way(TutorialScene Scene, Func<bool> IsHeld, Func<long, object> Parcel);

    private Dictionary<ItemType, Way>? _ways;

    private Dictionary<ItemType, Way> Ways => _ways ??= new()
    {
        [ItemType.PackTicket] = new(TutorialScene.None, () => true, item => new OpenPackParcel { PaidWith = item }),
        [ItemType.PackMedal] = new(TutorialScene.Exchange, () => true, _ => Exchange("", 0)),
        [ItemType.SeasonEventToken] = new(TutorialScene.Exchange, () => true, item => Exchange("SeasonEvent", item)),
        [ItemType.ElementalEventToken] = new(TutorialScene.Exchange, () => true, item => Exchange("ElementalEvent", item)),
        [ItemType.ShopTournamentTicket] = new(TutorialScene.ShopFight, () => IsOpenedShopTournament, _ => new ShopTournamentParcel()),
        [ItemType.SeasonEventItem] = new(
            TutorialScene.EventBanner, () => EventHelper.IsOpenedSeasonEvent, item => new SeasonEventParcel(ItemListRecord.EventOf(item), null)),
        [ItemType.ClanEventToken] = new(
            TutorialScene.EventBanner, () => EventHelper.IsOpenedClanEvent, _ => new ClanEventParcel(EventHelper.GetCurrentHoldClanEventId(), null)),
        [ItemType.ElementalEventItem] = new(
            TutorialScene.EventBanner, () => EventHelper.IsOpenedElementalEvent,
            _ => new ElementalEventParcel(EventHelper.GetCurrentHoldElementalEventId())),
    };

    /// <summary>The item belongs to an event that isn't running: its dice work only on its own board, and its coins only at its own shelf.</summary>
    private static bool IsResting(long item) => ItemListRecord.TypeOf(item) switch
    {
        ItemType.SeasonEventItem => EventHelper.GetCurrentHoldSeasonEventId() != ItemListRecord.EventOf(item),
        ItemType.SeasonEventToken or ItemType.ElementalEventToken => GameData.PrizeExchangeTable?.Records.Exists(offer =>
            offer.RequiredItemId == item && Periods.Runs(offer.StartDate, offer.EndDate, Director.CurrentTime)) != true,
        _ => false,
    };

    private bool IsLocked(ItemType type) => Ways.TryGetValue(type, out var way) && !(way.IsHeld() && IsOpen(way.Scene));

    private void Go(StateStack s, ItemListRecord item)
    {
        var way = Ways[item.ItemType];
        if (!way.IsHeld())
        {
            SystemUI.Dialog("MENUS_EVENT_END");
        }
        else if (!IsOpen(way.Scene))
        {
            PushStateLocked(s, way.Scene);
        }
        else
        {
            Model!.MenuTransitionData = new(Model.CurrentMenuScene, new(way.Parcel(item.ItemId)));
            Leave(s);
        }
    }

    private static bool IsOpen(TutorialScene scene) => scene == TutorialScene.None || TutorialConditions.IsSceneOpend(scene);
    private static ItemExchangeParcel Exchange(string eventName, long item) =>
        new(EventHelper.GetEventCategoryId(eventName, item == 0 ? 0 : ItemListRecord.EventOf(item)));
}
