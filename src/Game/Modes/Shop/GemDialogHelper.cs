using Nexa;

namespace Client.Scenes.Menus;

/// <summary>What the rows of the gem shop say.</summary>
public static partial class GemDialogHelper
{
    private const int StoreDigits = 1000;

    /// <summary>Of a product, whatever store sells it.</summary>
    public static int GetCommonId(GetBuyGemListResponse.GemShopListParam product) => (int)(product.GemShopId % StoreDigits);
    /// <summary>Its sale ends soon enough to be told.</summary>
    public static bool ExistsExpirationDays(GetBuyGemListResponse.GemShopListParam product) => NotBuilt.Answer(false);
    public static string GetPurchaseDeadlineText(GetBuyGemListResponse.GemShopListParam product) => NotBuilt.Answer("");
}
