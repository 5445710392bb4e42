using Client.Scenes.Parcels;
using Client.Scripts.IAP;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerMenuGemDialogButtonId;
using Product = Nexa.GetBuyGemListResponse.GemShopListParam;

namespace Client.Scenes.Menus;

public enum LayerMenuGemDialogButtonId { None, Buy, Pass, Info, Transaction, Settlement, Close }

/// <summary>Gems for play money: the daily pass, and boats full of gems, some of which are restocked every month.</summary>
public sealed partial class LayerMenuGemDialog : LayerMenuButtonsDialog<LayerMenuGemDialogButtonId>
{
    /// <summary>The legal notices for sales: each page's title, and the text with its address.</summary>
    private static readonly Dictionary<LayerMenuGemDialogButtonId, (string Title, string Url)> LegalPages = new()
    {
        [ButtonId.Transaction] = ("HOME_MENULIST_OTHER_DIALOG_SPECIFIED_COMMERCIALTRANSACTION_LAW", "HOME_MENULIST_SPECIFIED_COMMERCIAL_TRANSACTION_LAW_URL"),
        [ButtonId.Settlement] = ("HOME_MENULIST_OTHER_DIALOG_FUND_SETTLEMENT_ACT", "HOME_MENULIST_FUND_SETTLEMENT_ACT_URL"),
    };

    [Scene] private CircularViewerColumns? _scrollView;
    [Scene] private GemPass? _gemPass;
    [Scene] private Label? _monthLabel;

    private Product[] _products = [];

    public GemDialogParcel? Handle { get; private set; }

    private Product? DailyPass => Array.Find(_products, GemDialogHelper.IsVipPass);

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="parcel">The product that is wanted, if any.</param>
    public static Answer Open(StateStack s, IOpener from, GemDialogParcel? parcel)
    {
        parcel ??= new(0);
        if (parcel.LayerMap == null) parcel.Setup(from.Opener.Model!);
        return WayIn.Dialog<LayerMenuGemDialog>(s, from, "Menus_GemDialog", parcel);
    }

    /// <param name="argv">Answer, camera, and the parcel with what sub-dialogs need.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = (GemDialogParcel)argv![2]!;
        (Purchaser.PurchaseCompleteShowOnce, Purchaser.PurchaseState, Purchaser.UpdateUI) = (false, Purchaser.PurchaseStateE.Idle, OnUpdated);
        Fsm.Init(StateIdle_);
        Fsm.Push(StateCheckDefaultShowItemId_);
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(StateInit_);
        Fsm.Push(StateGetItemList_(Fsm));
        Fsm.Push(StateAgeConfirmation(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        _scrollView?.ClearRecords();
        Purchaser.UpdateUI = null;
        (_products, Handle) = ([], null);
    }

    public override void OnTickFrame()
    {
        if (_scrollView?.IsSelected == true) Clicked.Take(ButtonId.Buy, Interactable);
        base.OnTickFrame();
        _scrollView?.Tick();
        // Otherwise the screen below would act on this click afterwards.
        Handle?.Header?.ResetClickedId();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.None when Handle?.Header?.GetClickedId() != MenuHeaderButtonId.GemShop:
                MenuStateDelegates.PushStateClickedHeader(s, this);
                break;
            case ButtonId.Buy when _scrollView!.GetRecordAt(_scrollView.SelectedIndex) is ShopRecord<Product> record:
                Select(s, record.Data);
                break;
            case ButtonId.Pass: Select(s, DailyPass); break;
            case ButtonId.Info:
                SoundManager.PlayCommon("decide_small");
                var gems = GameData.GetLocalizedTextWithFormat("MENUS_GEM_DIALOG_INFO_BODY", gv.Instance?.My?.FreeGem, gv.Instance?.My?.PaidGem);
                LayerMenuDialog.Open(s, this, DialogTexts.ToRead("MENUS_GEM_DIALOG_INFO", gems));
                break;
            case ButtonId.Transaction or ButtonId.Settlement:
                SoundManager.PlayCommon("decide_small");
                var (title, url) = LegalPages[Clicked.Id];
                LayerMenuWebViewDialog.Open(s, this, new()
                {
                    Title = GameData.GetLocalizedText(title),
                    Format = DialogFormat.DefaultL,
                    BackKey = DialogButtonId.Button1,
                    Cross = DialogButtonId.Button1,
                }, GameData.GetLocalizedText(url));
                break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Result!.ResultDialogButtonId = DialogButtonId.Button1;
                Close(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private void Select(StateStack s, Product? product)
    {
        if (product == null || GemDialogHelper.GetProductStatus(product) == GemDialogHelper.ProductStatus.Purchased) return;
        SoundManager.PlayCommon("decide_small");
        s.Push(StateShowDetail_(s, product));
    }

    /// <summary>If the player came for a particular product, shows it at once.</summary>
    private StateStackResult StateCheckDefaultShowItemId_(StateStack s)
    {
        s.Pull();
        if (Handle!.DefaultShowItemId != 0) Select(s, Array.Find(_products, product => GemDialogHelper.GetCommonId(product) == Handle.DefaultShowItemId));
        return StateStackResult.Yield;
    }

    private IEnumerator StateGetItemList_(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetBuyGemListApi);
        Purchaser.InitializePurchasing([.. (GameData.Answer<GetBuyGemListResponse>()?.GemShopList ?? []).OrderBy(product => product.GemShopId)]);
        ShowProducts();
    }

    private int OnUpdated(bool hasChanged)
    {
        if (hasChanged) ShowProducts();
        return 0;
    }

    private void ShowProducts()
    {
        _products = [.. Purchaser.DisplayList.OrderBy(GemDialogHelper.GetProductStatus)
            .ThenBy(product => GameData.GemShopTable?[(int)product.GemShopId]?.Order ?? int.MaxValue)];
        var boats = _products.Where(product => !GemDialogHelper.IsVipPass(product)).ToArray();
        _scrollView!.SetRecords(boats.Select((product, i) => new ShopRecord<Product>(i, product)));
        _gemPass?.Setup(DailyPass);
        _monthLabel?.Text = Array.Find(boats, product => product.IsStockResetMonthly) is { } monthly ? GemDialogHelper.GetPurchaseDeadlineText(monthly) : "";
    }
}
