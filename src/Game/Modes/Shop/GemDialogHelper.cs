using Client.DataModel.Tables;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The texts in the gem shop's rows.</summary>
public static class GemDialogHelper
{
    public enum ProductStatus { Available, Purchased }

    private const int PackTicket = 400001001;
    private const int StoreDigits = 1000, DailyPassGroup = 401, DaysWorthTelling = 365;

    /// <summary>A product's number, whatever store sells it.</summary>
    public static int GetCommonId(GetBuyGemListResponse.GemShopListParam product) => (int)(product.GemShopId % StoreDigits);
    /// <summary>The product's sale ends soon enough to be mentioned.</summary>
    public static bool ExistsExpirationDays(GetBuyGemListResponse.GemShopListParam product) =>
        (product.EndDate - Director.CurrentTime).TotalDays < DaysWorthTelling;
    public static bool IsVipPass(GetBuyGemListResponse.GemShopListParam product) => product.PurchaseGroupId == DailyPassGroup;

    public static IEnumerable<PurchaseGroupRecord> ContentsOf(GetBuyGemListResponse.GemShopListParam product) =>
        (GameData.PurchaseGroupTable?.Records ?? []).Where(thing => thing.PurchaseGroupId == product.PurchaseGroupId).OrderBy(thing => thing.Type);

    /// <summary>The number of gems, and of the pack tickets that come with them.</summary>
    public static string GetCountText(GetBuyGemListResponse.GemShopListParam product)
    {
        var gems = GameData.GetLocalizedTextWithFormat("MENUS_GEM_DIALOG_COUNT", product.DisplayQuantity + product.DisplayBonusQuantity);
        var tickets = ContentsOf(product).Where(thing => thing.ItemId == PackTicket)
            .Select(thing => GameData.GetLocalizedTextWithFormat("MENUS_GEM_DIALOG_RRR_TICKET_COUNT", thing.Count));
        return string.Join(" + ", tickets.Prepend(gems));
    }

    public static ProductStatus GetProductStatus(GetBuyGemListResponse.GemShopListParam product)
    {
        var isGone = IsVipPass(product) ? gv.Instance?.My?.IsActiveDailyPass == true : product is { IsStockLimited: true, StockCount: < 1 };
        return isGone ? ProductStatus.Purchased : ProductStatus.Available;
    }

    /// <summary>How long a product is on sale, or when it is restocked. Empty if that isn't worth mentioning.</summary>
    public static string GetPurchaseDeadlineText(GetBuyGemListResponse.GemShopListParam product)
    {
        if (!product.IsStockResetMonthly && !ExistsExpirationDays(product)) return "";
        var now = Director.CurrentTime;
        var left = (product.IsStockResetMonthly ? new DateTime(now.Year, now.Month, 1).AddMonths(1) : product.EndDate) - now;
        var amount = left switch
        {
            { Days: >= 1 and var days } => GameData.GetLocalizedTextWithFormat("GEM_SHOP_EXPIRATION", days),
            { Hours: > 0 and var hours } => GameData.GetLocalizedTextWithFormat("GEM_SHOP_EXPIRATION_HOURS", hours),
            { Minutes: > 0 and var minutes } => GameData.GetLocalizedTextWithFormat("GEM_SHOP_EXPIRATION_MINUTES", minutes),
            _ => "",
        };
        return amount == "" ? "" : GameData.GetLocalizedTextWithFormat(
            product.IsStockResetMonthly ? "GEM_SHOP_EXPIRATION_PRODUCT_REPLENISHMENT" : "GEM_SHOP_EXPIRATION_END_OF_SALE", amount);
    }
}
