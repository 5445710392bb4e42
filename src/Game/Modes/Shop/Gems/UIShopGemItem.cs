using Nexa;

namespace Client.Scenes.Menus;

/// <summary>A boat full of gems, with its price.</summary>
public sealed class UIShopGemItem : CircularEntityMenu
{
    [Scene] private Label? _countLabel, _priceLabel;
    [Scene] private Image? _icon;
    [Scene] private Sprite[] _heaps = [];
    [Scene] private SceneObject? _price;
    [Scene] public Label? RemainCountLabel;
    [Scene] public SceneObject? PurchasedObject;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ShopRecord<GetBuyGemListResponse.GemShopListParam> { Data: var product } record) return;
        var isGone = GemDialogHelper.GetProductStatus(product) == GemDialogHelper.ProductStatus.Purchased;
        _countLabel?.Text = $"{product.DisplayQuantity + product.DisplayBonusQuantity:N0}";
        _priceLabel?.Text = $"{product.Price:N0}";
        _icon?.Sprite = _heaps[Math.Min(record.DataIndex, _heaps.Length - 1)];
        RemainCountLabel?.Text = isGone ? GameData.GetLocalizedText("GEM_SHOP_SOLD_OUT") : product.IsStockLimited ? GameData.GetLocalizedTextWithFormat("GEM_SHOP_REMAINING_ITEMS", product.StockCount) : GameData.GetLocalizedText("GEM_SHOP_UNLIMITED");
        GameHelper.SetActive(PurchasedObject, isGone);
        GameHelper.SetActive(_price, !isGone);
    }
}
