namespace Sixfold.LocalServer.Api;

/// <summary>Gems for play money. It costs nothing, so the monthly limits are part of the economy.</summary>
internal static class Gems
{
    public static GetBuyGemListResponse GetBuyGemList(Call c) => new()
    {
        GemShopList = [.. c.Master.Get<GemShopTable>().Records.Where(row => IsOnSale(c, row)).Select(row => new GetBuyGemListResponse.GemShopListParam
        {
            GemShopId = row.Id,
            ProductId = row.ProductId,
            ProductType = row.ProductType,
            EndDate = Periods.Date(row.EndDate) ?? default,
            PurchaseGroupId = row.PurchaseGroupId,
            PriceType = 0,
            Price = row.Price,
            DisplayQuantity = Contents(c, row)
                .Where(thing => ItemKinds.Of(c.Master, thing.ItemId) is ItemType.GemPaid or ItemType.GemFree).Sum(thing => thing.Count),
            DisplayBonusQuantity = 0,
            IsStockLimited = row.IsStockLimited,
            StockCount = Left(c, row),
            IsStockResetMonthly = row.IsStockResetMonthly,
            Name = row.Name,
            Description = row.Description,
            DayCount = row.ExpirationDays,
            DailyFreeGemCount = IsPass(row) ? Visits.GemsOfPass : 0,
        })],
    };

    public static CheckPurchaseResponse CheckPurchase(Call c, long GemShopId)
    {
        if (c.Master.Get<GemShopTable>().Records.Find(row => row.Id == GemShopId) is not { } product || !IsOnSale(c, product))
            throw c.Refuse(ErrorCode.Not_Exist_Gem_Shop);
        if (IsPass(product) && IsPassActive(c)) throw c.Refuse(ErrorCode.Not_Update_Daily_Pass);
        if (product.IsStockLimited && Left(c, product) < 1) throw c.Refuse(ErrorCode.Not_Buy_Gem_Shop_Over);
        if (Contents(c, product).Any(thing => c.Room(thing.ItemId) < thing.Count)) throw c.Refuse(ErrorCode.Over_Limit_Possession);
        return new();
    }

    /// <param name="Payload">The product's id. One that can no longer be bought brings nothing.</param>
    public static BuyGemCompleteResponse BuyGemComplete(Call c, string StoreResult, string TransactionID, string Payload)
    {
        var product = c.Master.Get<GemShopTable>().Records.Find(row => row.ProductId == Payload);
        var isFree = product != null && IsOnSale(c, product) && (!product.IsStockLimited || Left(c, product) > 0) && !(IsPass(product) && IsPassActive(c));
        var payment = c.Shared<Payment>(TransactionID);
        if (isFree && !payment.IsCompleted)
        {
            payment.IsCompleted = true;
            var taken = OfThisMonth(c).Taken;
            taken[product!.Id] = taken.GetValueOrDefault(product.Id) + 1;
            foreach (var thing in Contents(c, product)) c.Give(thing.ItemId, thing.Count);
            if (IsPass(product))
            {
                Visits.ExtendPass(c, product.ExpirationDays);
                Visits.PayPass(c);
            }
        }

        return new() { IsActiveDailyPass = IsPassActive(c), DailyPassLimitDate = c.Doc<DailyPass>().Until };
    }

    private static IEnumerable<PurchaseGroupRecord> Contents(Call c, GemShopRecord product) =>
        c.Master.Get<PurchaseGroupTable>().Records.Where(thing => thing.PurchaseGroupId == product.PurchaseGroupId);
    private static bool IsOnSale(Call c, GemShopRecord product) => Periods.Runs(product.StartDate, product.EndDate, c.Now);
    private static bool IsPass(GemShopRecord product) => product.DailyPassId != 0;
    private static bool IsPassActive(Call c) => c.Doc<DailyPass>().Until > c.Now;
    private static int Left(Call c, GemShopRecord product) => Math.Max(product.StockCount - OfThisMonth(c).Taken.GetValueOrDefault(product.Id), 0);

    private static Purchases OfThisMonth(Call c)
    {
        var purchases = c.Doc<Purchases>();
        var month = c.Now.Year * 100 + c.Now.Month;
        if (purchases.Month != month) (purchases.Month, purchases.Taken) = (month, []);
        return purchases;
    }
}
