using Server.Common;
using ItemType = Client.Scenes.Menus.LayerHomeItemList.ItemType;

namespace Client.Scenes.Menus;

/// <summary>Something that the player has, and where it can be used.</summary>
public sealed class ItemListRecord : CircularRecordMenu
{
    private const long PackTicketItemType = 4000, PackMedalItemType = 5000, ShopTournamentTicketItemType = 5200,
        ClanEventItemType = 5351, SeasonEventItemType = 5400, ElementalEventItemType = 5500;

    /// <summary>The purpose of items, by the first four digits of their id.</summary>
    private static readonly Dictionary<long, ItemType> Types = new()
    {
        [PackTicketItemType] = ItemType.PackTicket,
        [PackMedalItemType] = ItemType.PackMedal,
        [ShopTournamentTicketItemType] = ItemType.ShopTournamentTicket,
        [ClanEventItemType] = ItemType.ClanEventToken,
        [SeasonEventItemType] = ItemType.SeasonEventItem,
        [ElementalEventItemType] = ItemType.ElementalEventItem,
    };

    private static readonly Dictionary<ItemType, string> ButtonTexts = new()
    {
        [ItemType.Stamina] = "HOME_MENULIST_ITEMLIST_USE",
        [ItemType.PackMedal] = "HOME_MENULIST_ITEMLIST_EXCHANGE",
        [ItemType.SeasonEventToken] = "HOME_MENULIST_ITEMLIST_EXCHANGE",
        [ItemType.ElementalEventToken] = "HOME_MENULIST_ITEMLIST_EXCHANGE",
        [ItemType.ShopTournamentTicket] = "HOME_MENULIST_ITEMLIST_SHOPTOURNAMENT",
        [ItemType.PackTicket] = "HOME_MENULIST_ITEMLIST_PACK",
        [ItemType.SeasonEventItem] = "HOME_MENULIST_ITEMLIST_SEASON_EVENT",
        [ItemType.ClanEventToken] = "HOME_MENULIST_ITEMLIST_CLAN_EVENT",
        [ItemType.ElementalEventItem] = "HOME_MENULIST_ITEMLIST_ELEMENTAL_EVENT",
    };

    /// <param name="type">The kind of an item or a pack.</param>
    /// <param name="callback">Receives the item's id when its picture is tapped.</param>
    public ItemListRecord(gv.ItemType type, long id, long count, ItemKit? kit, Action<long> callback, bool isLocked, bool isResting = false)
    {
        (ItemId, Count, ItemKit, Callback, IsLocked, IsResting) = (id, count, kit, callback, isLocked && !isResting, isResting);
        ItemName = GameData.GetItemName(type, id);
        Caption = isResting ? GameData.GetLocalizedText("HOME_MENULIST_ITEMLIST_RESTING") : GameData.GetItemDescription((int)type, id);
        ItemType = TypeOf(id);
    }

    public long ItemId { get; }
    public long Count { get; }
    public string ItemName { get; }
    public string Caption { get; }
    public ItemType ItemType { get; }
    public bool IsLocked { get; }
    /// <summary>The item is of no use until its event returns.</summary>
    public bool IsResting { get; }
    public ItemKit? ItemKit { get; }
    public Action<long> Callback { get; }

    /// <summary>The text on the item's button. Empty for items that are only for keeping.</summary>
    public string ButtonText =>
        ItemType == ItemType.Stamina && GameData.RecoverStaminaTable?.Records.Exists(tea => tea.ItemId == ItemId) != true
            ? ""
            : GameData.GetLocalizedText(ButtonTexts[ItemType]);

    /// <summary>The purpose of an item. Of an event's two items, the one with the odd number lets the player take part, the even one is its currency.</summary>
    public static ItemType TypeOf(long id)
    {
        var leading = id;
        while (leading > 9999) leading /= 10;
        var type = Types.GetValueOrDefault(leading);
        return type is ItemType.SeasonEventItem or ItemType.ElementalEventItem && id % 2 == 0 ? type + 1 : type;
    }

    /// <summary>The event that an item belongs to: the six digits after the first.</summary>
    public static long EventOf(long id) => long.Parse($"{id}".PadRight(7, '0')[1..7], System.Globalization.CultureInfo.InvariantCulture);
}

public sealed class UIItemListItem : CircularEntityMenu
{
    [Scene] private UIItemThumbnail? _itemThumbnail;
    [Scene] private Label? _itemNameLabel, _itemCountLabel, _captionLabel, _buttonLabel;
    [Scene] private Button? _buttonComponent;
    [Scene] private SceneObject? _lock;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ItemListRecord item) return;
        _itemThumbnail?.Setup(item.ItemId, item.ItemKit, () => item.Callback(item.ItemId));
        _itemNameLabel?.Text = item.ItemName;
        _itemCountLabel?.Text = GameData.GetLocalizedTextWithFormat("MULTIPLE_ITEM", item.Count);
        _captionLabel?.Text = item.Caption;
        _buttonLabel?.Text = item.ButtonText;
        GameHelper.SetActive(_buttonComponent, item.ButtonText != "");
        // A full lantern needs no tea.
        _buttonComponent?.Interactable = !item.IsResting && (item.ItemType != ItemType.Stamina || StaminaHelper.GetStamina() < gv.Instance?.My?.MaxStamina);
        GameHelper.SetActive(_lock, item.IsLocked);
    }

    public override void Reset()
    {
        base.Reset();
        _itemThumbnail?.Reset();
    }
}
