using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>An item on the shelf. What the player owns is looked up each time, since an exchange changes it.</summary>
public sealed class ExchangeRecord : CircularRecordMenu
{
    public const int MaxLeftDayToShow = 30;

    /// <summary>An offer's status. Lists are sorted in this order.</summary>
    public enum Status { Exchangable, RequiredItemShortage, ExchangeItemMaxPossess, Exchanged, Locked }

    public ExchangeRecord(ModelExchangeParam offer, ItemKit? kit, Action<long, bool> itemThumbnailCallback)
    {
        PrefabKey = "ExchangeEntity";
        (ServerData, ItemKit, ItemThumbnailCallback) = (offer, kit, itemThumbnailCallback);
    }

    public ModelExchangeParam ServerData { get; }
    public ItemKit? ItemKit { get; }
    /// <summary>Receives the tapped item's number and false, or for a set the offer's id and true.</summary>
    public Action<long, bool> ItemThumbnailCallback { get; }

    public long PrizeExchangeId => ServerData.PrizeExchangeId;
    public bool IsSetPrize => ServerData.PrizeGroupParams.Length > 1;
    public gv.ItemType ExchangeItemType => IsSetPrize ? gv.ItemType.None : (gv.ItemType)ServerData.PrizeGroupParams[0].Type;
    public long ExchangeItemId => ServerData.PrizeGroupParams[0].ItemId;
    public int ExchangeItemCount => IsSetPrize ? 1 : ServerData.PrizeGroupParams[0].Count;
    public string ExchangeItemName => IsSetPrize ? GameData.GetPrizeName(PrizeExchangeId) : GameData.GetItemName(ExchangeItemType, ExchangeItemId);
    public long RequiredItemPossessCount =>
        Math.Min(GameData.GetItemPossessionCount(ServerData.RequiredItemId, ServerData.RequiredItemType), MenuDefines.MaxDisplayNum);
    public TimeSpan ExchangeLeftTime => ServerData.EndDate - Director.CurrentTime;

    /// <summary>How long the offer is still available. Empty if that's a long time, or if it's over.</summary>
    public string ExchangeLeftText => ExchangeLeftTime switch
    {
        { Days: >= MaxLeftDayToShow } => "",
        { Days: >= 1 and var days } => GameData.GetLocalizedTextWithFormat("EXCHANGE_DATE_DAY", days),
        { Hours: >= 1 and var hours } => GameData.GetLocalizedTextWithFormat("EXCHANGE_DATE_HOUR", hours),
        { Minutes: >= 1 and var minutes } => GameData.GetLocalizedTextWithFormat("EXCHANGE_DATE_MINUTE", minutes),
        _ => "",
    };

    public Status CurrentStatus
    {
        get
        {
            if (ServerData is { IsStockLimited: true, StockCount: < 1 }) return Status.Exchanged;
            if (ExchangeItemType is gv.ItemType.Card or gv.ItemType.SpCard && !IsFoldOpen(ExchangeItemId)) return Status.Locked;
            if (Room < 1) return Status.ExchangeItemMaxPossess;
            return RequiredItemPossessCount < ServerData.RequiredCount ? Status.RequiredItemShortage : Status.Exchangable;
        }
    }

    /// <summary>How often it can be exchanged at once: as often as the player's purse, the stock and the limit on the item allow.</summary>
    public int CanExchangeCount
    {
        get
        {
            if (ServerData.RequiredCount <= 0) return 0;
            var count = Math.Min(RequiredItemPossessCount / ServerData.RequiredCount, Math.Max(1, Room / Math.Max(1, ExchangeItemCount)));
            return (int)(ServerData.IsStockLimited ? Math.Min(count, ServerData.StockCount) : count);
        }
    }

    /// <summary>How many more of the item the player may have. Sets have no limit: whatever doesn't fit comes by letter.</summary>
    private long Room => IsSetPrize ? long.MaxValue : MostOf(ExchangeItemType, ExchangeItemId) - Owned(ExchangeItemType, ExchangeItemId);

    /// <summary>The fighter grade from which the card's Fold is open.</summary>
    public int OpeningGrade => GameData.ClanDataTable?[GameData.UnitTable?[ExchangeItemId]?.ClanId ?? 0]?.ReleaseFG ?? 0;

    /// <summary>Whether a card's Fold is open. Loose leaves fit into every deck.</summary>
    private static bool IsFoldOpen(long card) =>
        GameData.UnitTable?[card] is { } unit
        && (unit.ClanId == DeckRules.AnyClan || ClanHelper.GetClanState(unit.ClanId) is ClanHelper.ClanState.Unlocked or ClanHelper.ClanState.OpenLock);

    private static long Owned(gv.ItemType type, long id) => type switch
    {
        gv.ItemType.GemFree => gv.Instance?.My?.FreeGem ?? 0,
        gv.ItemType.Stamina => StaminaHelper.GetStamina(),
        gv.ItemType.HomeSkin => gv.Instance?.UserHomeSkinList?.Exists(skin => skin.HomeSkinId == id) == true ? 1 : 0,
        _ => GameData.GetItemPossessionCount(id, (int)type),
    };

    private static long MostOf(gv.ItemType type, long id) => type switch
    {
        gv.ItemType.GemPaid or gv.ItemType.GemFree or gv.ItemType.Coin or gv.ItemType.Stamina or gv.ItemType.EventCoin =>
            GameData.CurrencyTable?[id]?.MaxPossession,
        gv.ItemType.Material => GameData.MaterialTable?[id]?.MaxPossession,
        gv.ItemType.Pack => GameData.PackTable?[id]?.MaxPossession,
        gv.ItemType.Item => GameData.ItemTable?[id]?.MaxPossession,
        gv.ItemType.Furniture => GameData.FurnitureTable?[id]?.MaxPossession,
        gv.ItemType.HomeSkin => GameData.HomeSkinTable?[id]?.MaxPossession,
        gv.ItemType.MyRoomCharacter => GameData.MyRoomCharacterTable?[id]?.MaxPossession,
        gv.ItemType.Card or gv.ItemType.SpCard => MenuDefines.MaxHasCard,
        gv.ItemType.Title or gv.ItemType.FightBg or gv.ItemType.Sleeve or gv.ItemType.FightSkin or gv.ItemType.Emblem => 1,
        _ => 0,
    } ?? 0;
}
