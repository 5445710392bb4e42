using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerMyRoomShopProductDialogButtonId;

namespace Client.Scenes.Menus;

public enum LayerMyRoomShopProductDialogButtonId { None, Buy, Back, Try, Exchange, AddCount, SubCount, MaxCount }

/// <summary>One article: how many, for how much, and whether to try it first.</summary>
public class LayerMyRoomShopProductDialog : LayerMenuButtons<ModelMyRoom, LayerMyRoomShopProductDialogButtonId>
{
    public sealed record Result(bool IsBuy, int BuyCount);

    private static readonly Color Short = new(1, 0.42f, 0.36f);

    [Scene] private RoomThingView? _thing;
    [Scene] private Label? _countLabel, _priceLabel, _afterLabel, _maxCountLabel;
    [Scene] private Image? _priceIcon;
    [Scene] private Button? _buy, _try, _addCount, _subCount, _maxCount;
    /// <summary>What chooses the count; hidden where there is never more than one.</summary>
    [Scene] private SceneObject? _counter;

    private ShopContainer.Content _product = null!;
    private int _count;

    private bool AreCoinsSold => new CoinShopHandle((CoinType)_product.ConsumptionItemType, 0).Record != null;

    /// <summary>The question before a purchase. There is only one of each figure.</summary>
    protected virtual string Confirmation => "MYROOM_SHOP_DIALOG_CONFIRM";

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="offer">The article.</param>
    /// <param name="isTried">It is in the room already, and can only be bought.</param>
    public static Answer Open(StateStack s, IOpener from, ShopContainer.Content offer, bool isTried = false) =>
        WayIn.Screen<LayerMyRoomShopProductDialog>(s, from, "MyRoom_ShopProductDialog", new object?[] { offer, isTried });

    /// <param name="argv">The model; then the article and whether it can only be bought.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var given = (object?[])argv![1]!;
        _product = (ShopContainer.Content)given[0]!;
        _count = Math.Min(1, _product.BuyableCount);
        _thing!.Show(_product.Data, Model!.TextureMap[_product.Data.ThumbnailName]);
        _priceIcon?.OverrideSprite = _product.ConsumptionItemType == (int)CoinType.Normal
            ? null
            : Model.SpritePool.GetItemIconSprite(_product.ConsumptionItemId);
        GameHelper.SetActive(_try, given.ElementAtOrDefault(1) is not true && !_product.Data.IsCharacter);
        GameHelper.SetActive(_counter, _product.StockCount > 1);
        SetButtonsAndTexts();
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
    }

    private void SetButtonsAndTexts()
    {
        var most = _product.BuyableCount;
        var (price, owned) = ((long)_product.ConsumptionCount * Math.Max(1, _count), _product.ConsumptionPossesionCount);
        _countLabel?.Text = $"{_count}";
        _maxCountLabel?.Text = PurseText.Most(most, owned - (long)_product.ConsumptionCount * most, _product.ConsumptionCount);
        _priceLabel?.Text = $"{price:n0}";
        _afterLabel?.Text = string.Format(GameData.GetLocalizedText("MYROOM_COINS_LEFT"), owned - price);
        _afterLabel?.Color = owned < price ? Short : Color.White;
        _buy?.Interactable = _count > 0 || AreCoinsSold;
        _addCount?.Interactable = _count < most;
        _maxCount?.Interactable = _count < most;
        _subCount?.Interactable = _count > 1;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.None: return StateStackResult.Yield;
            case ButtonId.Buy when _count > 0:
                SoundManager.Play("myroom", "myroom_buy_furniture");
                s.Push(CoBuy(s));
                break;
            case ButtonId.Back:
                SoundManager.Play("myroom", "cancel_myroom");
                Close(s, ResponseFromLayer.Type.EndBuyFieldObject, new Result(false, 0));
                break;
            case ButtonId.Try:
                SoundManager.Play("myroom", "select_myroom");
                Close(s, ResponseFromLayer.Type.TryFieldObject, _product);
                break;
            // A player with too few coins for the purchase gets some first.
            case ButtonId.Buy or ButtonId.Exchange:
                s.Push(StateRefresh_);
                ModelMyRoom.PushStateCoinShopSequence(s, this, _product);
                break;
            case var id:
                SoundManager.Play("myroom", "select_myroom");
                _count = id switch
                {
                    ButtonId.AddCount => Math.Min(_count + 1, _product.BuyableCount),
                    ButtonId.SubCount => Math.Max(1, _count - 1),
                    _ => _product.BuyableCount,
                };
                SetButtonsAndTexts();
                break;
        }

        return StateStackResult.Yield;
    }

    private void Close(StateStack s, ResponseFromLayer.Type type, object content)
    {
        Model!.ResFromLayer.SetResponce(type, content);
        PushStateClose(s);
    }

    private IEnumerator CoBuy(StateStack s)
    {
        Model!.MyRoomContainers.Shop.PushStateSend(s, _product, _count);
        yield return null;
        if (ShopContainer.BuyMyRoomItemResponse == null)
        {
            Close(s, ResponseFromLayer.Type.EndBuyFieldObject, new Result(false, _count));
        }
        else
        {
            Model.MyRoomContainers.Possession.AddContent(_product.Data.Id, _count, false);
            _product.SubStockCount(_count);
            // The good news appears alone: nothing here is still to be decided.
            PushStateTransitionOutAnimation(s, MoveSeconds, isPullLayer: false);
            yield return null;
            MenuStateDelegates.PushStateShowItemDialog(s, this, [new(new ModelItem(_product.Data.ResourceId, _count))], Confirmation, false);
            yield return null;
            Model.ResFromLayer.SetResponce(ResponseFromLayer.Type.EndBuyFieldObject, new Result(true, _count));
            PushStatePullLayer(s);
        }

        yield return null;
    }

    private StateStackResult StateRefresh_(StateStack s)
    {
        _count = Math.Max(_count, Math.Min(1, _product.BuyableCount));
        SetButtonsAndTexts();
        s.Pull();
        return StateStackResult.Yield;
    }
}

/// <summary>Somebody who isn't here yet.</summary>
public sealed class LayerCharacterSelectionDialog : LayerMyRoomShopProductDialog
{
    protected override string Confirmation => "MYROOM_SHOP_DIALOG_CONFIRM_CHARACTER";

    public static Answer Open(StateStack s, IOpener from, ShopContainer.Content offer) =>
        WayIn.Screen<LayerCharacterSelectionDialog>(s, from, "MyRoom_CharacterSelectionDialog", new object?[] { offer });
}
