using Server.Common;
using Product = Nexa.GetBuyGemListResponse.GemShopListParam;

namespace Client.Scenes.Menus;

/// <summary>A product: in the shop a boat with its price, in its dialog with all that is in it.</summary>
public sealed class UIShopGemItem : CircularEntityMenu
{
    private const long Gem = 101000000;
    /// <summary>How many gems the daily pass brings each day, in addition to those it gives at once.</summary>
    private const int GemsOfPass = 50;

    [Scene] private Label? _titleLabel, _countLabel, _priceLabel;
    [Scene] private Image? _icon;
    /// <summary>The pictures of gems, starting with the smallest product's.</summary>
    [Scene] private Sprite[] _heaps = [];
    [Scene] private SceneObject? _price;
    [Scene] private CircularViewerMenu? _scrollView;
    [Scene] public Label? DescriptionLabel, RemainCountLabel, PurchaseDeadlineLabel;
    [Scene] public SceneObject? PurchasedObject;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is ShopRecord<Product> { Data: var product }) Setup(product, null, null);
    }

    /// <param name="callback">Receives the number of a tapped item from the contents.</param>
    public void Setup(Product product, ItemKit? itemKit, Action<long>? callback)
    {
        var isGone = GemDialogHelper.GetProductStatus(product) == GemDialogHelper.ProductStatus.Purchased;
        _titleLabel?.Text = GameData.GetLocalizedText(product.Name);
        DescriptionLabel?.Text = GameData.GetLocalizedText(product.Description);
        _countLabel?.Text = GemDialogHelper.GetCountText(product);
        _priceLabel?.Text = $"{product.Price:N0}";
        _icon?.Sprite = _heaps[(int)Math.Clamp(product.PurchaseGroupId, 1, _heaps.Length) - 1];
        RemainCountLabel?.Text = isGone ? GameData.GetLocalizedText("GEM_SHOP_SOLD_OUT")
            : product.IsStockLimited ? GameData.GetLocalizedTextWithFormat("GEM_SHOP_REMAINING_ITEMS", product.StockCount)
            : GameData.GetLocalizedText(GemDialogHelper.IsVipPass(product) ? "GEM_SHOP_PASS_ONE" : "GEM_SHOP_UNLIMITED");
        PurchaseDeadlineLabel?.Text = GemDialogHelper.GetPurchaseDeadlineText(product);
        GameHelper.SetActive(PurchasedObject, isGone);
        GameHelper.SetActive(_price, !isGone);
        _scrollView?.SetRecords(Contents(product, itemKit, callback));
        _scrollView?.ApplyResetContent();
    }

    public float ContentsHeight => _scrollView?.Content.Size.Y ?? 0;

    public void TickContents() => _scrollView?.Tick();

    private static IEnumerable<GemPurchaseDetailDialogItemRecord> Contents(Product product, ItemKit? itemKit, Action<long>? callback)
    {
        foreach (var thing in GemDialogHelper.ContentsOf(product))
            yield return new(thing.Type, thing.ItemId, GameData.GetItemName((gv.ItemType)thing.Type, thing.ItemId), thing.Count, itemKit, callback);
        if (!GemDialogHelper.IsVipPass(product)) yield break;
        var bonus = GameData.GetLocalizedText("GEM_SHOP_DETAIL_VIPPASS_BONUS_ITEM_NAME");
        yield return new((int)gv.ItemType.GemFree, Gem, bonus, GemsOfPass, itemKit, callback);
    }
}
