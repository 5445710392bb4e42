using Server.Common;
using static Client.Scenes.Menus.FurnitureCategory;

namespace Client.Scenes.Menus;

public enum LayerMyRoomShopButtonId { None, PickUp, OnFloor, GoodsHobby, Special, Interior, PlusCoinShop, PlusEventCoinShop, Try, Best, Back }

/// <summary>The furniture shop: the week's best piece in the alcove, all others on shelves. Trying a piece costs nothing.</summary>
public sealed class LayerMyRoomShop : LayerRoomShelves<LayerMyRoomShopButtonId>
{
    [Scene] private RawImage? _bestPicture;
    [Scene] private Label? _bestName, _bestText, _bestDate, _bestPrice, _coinLabel, _eventCoinLabel;
    [Scene] private Image? _eventCoinIcon;
    /// <summary>What belongs to the piece in the alcove.</summary>
    [Scene] private SceneObject[] _offered = [];
    private ShopContainer.Content? _best;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerMyRoomShop>(s, from, "MyRoom_Shop");

    private protected override FurnitureCategory[][] Tabs { get; } =
    [
        [FurnitureCategory.PickUp],
        [Chair, Desk, Bed, Chest, Electronic],
        [FurnitureCategory.Rug, Accessory, WallHanging, FurnitureCategory.Panel, Plant, Dish],
        [FurnitureCategory.Object, Other],
        [Wall, Floor, Window, Door, Pillar],
    ];

    private protected override string EmptyText => "MYROOM_SHOP_DIALOG_EMPTY";

    /// <summary>The offers. Those that can still be bought come first.</summary>
    private protected override IEnumerable<RoomTileRecord> Records(FurnitureCategory[] categories) =>
        categories.SelectMany(Containers(Model!).Shop.GetListFromCategory).OrderBy(offer => offer.CanPurchase ? 0 : 1)
            .Select(offer => Tile(offer.Data, offer, offer.ConsumptionItemId));

    private protected override void PushStatePrepare(StateStack s)
    {
        s.Push(CoPrepare(s));
        Containers(Model!).Shop.PushStateGetMyRoomShopList(s);
    }

    private protected override void Choose(StateStack s, RoomTileRecord tile)
    {
        Play("select_myroom");
        if ((ShopContainer.Content)tile.Source is { CanPurchase: true } offer) LayerMyRoomShopProductDialog.Open(s, this, offer);
        else ModelMyRoom.PushStateShowDialog(s, this, "MYROOM_SHOP_DIALOG_LIMIT");
    }

    private protected override void Act(StateStack s, LayerMyRoomShopButtonId button)
    {
        switch (button)
        {
            case LayerMyRoomShopButtonId.Back: Leave(); break;
            case LayerMyRoomShopButtonId.Try when _best != null: TakeAlong(s, ResponseFromLayer.Type.TryFieldObject, _best.Data, _best); break;
            case LayerMyRoomShopButtonId.Best when _best != null: LayerMyRoomShopProductDialog.Open(s, this, _best); break;
            case LayerMyRoomShopButtonId.PlusCoinShop or LayerMyRoomShopButtonId.PlusEventCoinShop:
                Play("select_myroom");
                s.Push(StateShowCoins_);
                ModelMyRoom.PushStateCoinShopSequence(s, this, button == LayerMyRoomShopButtonId.PlusCoinShop ? CoinType.Normal : CoinType.Premium);
                break;
        }
    }

    private protected override void Answer(StateStack s, ResponseFromLayer.Type type)
    {
        if (type == ResponseFromLayer.Type.EndBuyFieldObject)
        {
            ShowCoins();
            if (_best is { CanPurchase: false }) s.Push(CoShowBest(s));
        }
        else if (type == ResponseFromLayer.Type.TryFieldObject && Model!.ResFromLayer.GetContent<ShopContainer.Content>() is { } offer)
        {
            TakeAlong(s, type, offer.Data, offer);
        }
    }

    private IEnumerator CoPrepare(StateStack s)
    {
        _eventCoinIcon?.Sprite = Model!.SpritePool.GetItemIconSprite(CoinShopHandle.CoinItemIds[1]);
        ShowCoins();
        yield return CoShowBest(s);
    }

    /// <summary>Fills the alcove with the first piece that can still be bought. For a player who has everything it stays empty.</summary>
    private IEnumerator CoShowBest(StateStack s)
    {
        _best = Containers(Model!).Shop.PickUpContents.Find(offer => offer.CanPurchase)
            ?? Containers(Model!).Shop.Contents.Find(offer => offer.CanPurchase && !offer.Data.IsCharacter);
        if (_best != null) Containers(Model!).LoadThumbnailsAssets(s, [_best.Data]);
        yield return null;
        foreach (var part in _offered) GameHelper.SetActive(part, _best != null);
        if (_best == null) yield break;
        _bestPicture?.Texture = Model!.TextureMap[_best.Data.ThumbnailName];
        _bestName?.Text = _best.Data.NameText;
        _bestText?.Text = _best.Data.DescriptionText;
        _bestDate?.Text = _best.IsPickUp ? RoomTexts.Left(_best.EndDate) : "";
        _bestPrice?.Text = $"{_best.ConsumptionCount:n0}";
    }

    private StateStackResult StateShowCoins_(StateStack s)
    {
        ShowCoins();
        s.Pull();
        return StateStackResult.Yield;
    }

    private void ShowCoins()
    {
        _coinLabel?.Text = $"{gv.Instance?.My?.Coin ?? 0:n0}";
        _eventCoinLabel?.Text = $"{gv.Instance?.My?.EventCoin ?? 0:n0}";
        Refresh();
    }
}
