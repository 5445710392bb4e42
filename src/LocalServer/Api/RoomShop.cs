namespace Sixfold.LocalServer.Api;

/// <summary>The furniture shop: what it has, what is cheaper this week, and coins for gems.</summary>
internal static class RoomShop
{
    private const int Week = 7, DaysNew = 14;

    public static GetMyRoomShopListResponse GetMyRoomShopList(Call c) => new()
    {
        MyRoomShopList = [.. Offered(c).Select(row => new GetMyRoomShopListResponse.MyRoomShopListParam
        {
            Id = row.Id,
            FurnitureId = row.FurnitureId,
            Type = row.Type,
            IsStockLimited = row.LimitedFlag,
            StockCount = row.StockCount,
            StartDate = Periods.Date(row.StartDate) ?? default,
            EndDate = Periods.Date(row.EndDate) ?? default,
            IsNew = GameDay.Of(c.Now) - c.Doc<OwnRoom>().Offered[row.Id] < DaysNew,
            ConsumptionItemId = row.ConsumptionItemId,
            ConsumptionItemType = row.ConsumptionItemType,
            ConsumptionCount = row.ConsumptionCount,
        })],
        MyRoomPickUpList = [.. Selection(c).Select(row => new GetMyRoomShopListResponse.MyRoomPickUpListParam
        {
            Id = row.Id,
            MyRoomShopId = row.MyRoomShopId,
            StockCount = row.DiscountStockCount,
            StartDate = WeekOf(c),
            EndDate = WeekOf(c).AddDays(Week),
            ConsumptionItemId = row.ConsumptionItemId,
            ConsumptionItemType = row.ConsumptionItemType,
            ConsumptionCount = row.ConsumptionCount,
        })],
    };

    /// <summary>Sells furniture at the shop's own price, but never more than there is room for.</summary>
    public static BuyMyRoomItemResponse BuyMyRoomItem(Call c, long MyRoomShopId, long Count, bool IsDiscount)
    {
        if (Count < 1 || c.Master.Get<MyRoomShopTable>()[MyRoomShopId] is not { } offer || !IsOpen(c, offer)) throw c.Refuse(ErrorCode.Already_Finished_Event);
        var cheaper = IsDiscount ? Selection(c).Find(row => row.MyRoomShopId == MyRoomShopId) : null;
        if (IsDiscount && cheaper == null) throw c.Refuse(ErrorCode.Already_Finished_Event);
        if (c.Room(offer.FurnitureId) < Count) throw c.Refuse(ErrorCode.Over_Limit_Possession);
        c.Pay(cheaper?.ConsumptionItemId ?? offer.ConsumptionItemId, cheaper?.ConsumptionCount ?? offer.ConsumptionCount, Count);
        c.Give(offer.FurnitureId, Count);
        return new();
    }

    /// <param name="Count">The coins wanted, in multiples of the offer.</param>
    public static ExchangeMyRoomCoinResponse ExchangeMyRoomCoin(Call c, int Type, long ItemId, long Count)
    {
        var offer = c.Master.Get<MyRoomCoinExchangeTable>().Records.Find(row => row.ItemId == ItemId);
        if (offer is not { Count: > 0 } || Count < offer.Count || Count % offer.Count != 0 || c.Room(ItemId) < Count)
            throw c.Refuse(ErrorCode.Over_Limit_Possession);
        c.Pay(c.Currency(ItemType.GemFree), offer.RequiredCount, Count / offer.Count);
        c.Give(ItemId, Count);
        return new();
    }

    /// <summary>The articles on offer, which the player knows from now on. On the first visit nothing is marked as new.</summary>
    private static MyRoomShopRecord[] Offered(Call c)
    {
        var (known, offers) = (c.Doc<OwnRoom>().Offered, c.Master.Get<MyRoomShopTable>().Records.Where(row => IsOpen(c, row)).ToArray());
        var since = known.Count == 0 ? 0 : GameDay.Of(c.Now);
        foreach (var offer in offers) known.TryAdd(offer.Id, since);
        return offers;
    }

    private static bool IsOpen(Call c, MyRoomShopRecord offer) => Periods.Runs(offer.StartDate, offer.EndDate, c.Now);

    private static DateTime WeekOf(Call c) => GameDay.Begin(c.Now).AddDays(-GameDay.Weekday(c.Now));

    /// <summary>This week's selection; the selections take turns.</summary>
    private static List<MyRoomPickUpGroupRecord> Selection(Call c)
    {
        var open = c.Master.Get<MyRoomPickUpTable>().Records.Where(row => Periods.Runs(row.StartDate, row.EndDate, c.Now)).ToArray();
        var group = open.Length == 0 ? 0 : open[GameDay.Of(WeekOf(c)) / Week % open.Length].PickUpGroupId;
        return c.Master.Get<MyRoomPickUpGroupTable>().Records.FindAll(row => row.PickUpGroupId == group);
    }
}
