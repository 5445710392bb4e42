using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

public enum LayerHomeShopTopEventId
{
    None, Exchange, OpenPack, NextQuest, Mission, PresentBox, TopGemShop, VipPass, HomeBannerEvent, FGLocked, Menu, ClanEvent,
    GemShop = 100, StaminaRecovery,
    MenuHome = 200, MenuFightReception, MenuCard, MenuMyRoom, MenuShop, Training,
}

/// <summary>The tab of the market: packs, the exchange, gems and the daily pass.</summary>
public sealed partial class LayerHomeShopTop : LayerHomeTab<LayerHomeShopTopEventId>
{
    /// <summary>The product id of the daily pass.</summary>
    private const int DailyPass = 401;

    [Scene] private ItemExchangeBannerController? _itemExchangeBannerController;
    [Scene] private GachaBannerController? _gachaBannerController;
    [Scene] private Label? _vipPassButtonLabel;
    [Scene] private Graphic? _vipPassButtonImage;
    [Scene] private UIClanEventBanner? _clanEventBanner;

    private EventPictures? _pictures;

    protected override HomeTopScene Tab => HomeTopScene.Shop;
    protected override Type PlaceWithButton => typeof(OpenPackParcel);
    private protected override TutorialScene GuidedScene => TutorialScene.ShopTop;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        UpdateVipPass_();
        ShowBanners();
        _clanEventBanner?.Initialize(_pictures ??= new(Model!, GetSubSm(0)));
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _itemExchangeBannerController?.Tick(Gestures);
        _gachaBannerController?.Tick(Gestures);
    }

    public override bool PushStateTransitionSubScene(StateStack s, object? parcel)
    {
        if (base.PushStateTransitionSubScene(s, parcel)) return true;
        if (parcel is not ItemExchangeParcel) return false;
        Clicked.Take(LayerHomeShopTopEventId.Exchange);
        return true;
    }

    protected override void PushStateGemDialogPostProcess(StateStack s)
    {
        base.PushStateGemDialogPostProcess(s);
        UpdateVipPass_();
    }

    protected override void Act(StateStack s, LayerHomeShopTopEventId button)
    {
        SoundManager.PlayCommon(button == LayerHomeShopTopEventId.OpenPack ? "select" : "decide_small");
        switch (button)
        {
            case LayerHomeShopTopEventId.Exchange: PushStateExchange(s, _itemExchangeBannerController?.ModelBanner?.CategoryId ?? 1); break;
            case LayerHomeShopTopEventId.OpenPack: PushStateOpenPack(s); break;
            case LayerHomeShopTopEventId.TopGemShop: PushStateGemDialog(s, null); break;
            case LayerHomeShopTopEventId.ClanEvent: PushStateClanEvent(s); break;
            case LayerHomeShopTopEventId.Training: PushStateTraining(s, null); break;
            case LayerHomeShopTopEventId.VipPass:
                var pass = new GemDialogParcel(DailyPass);
                pass.Setup(Model!);
                PushStateGemDialog(s, pass);
                break;
        }
    }

    protected override void Refresh()
    {
        base.Refresh();
        ShowBanners();
    }

    private void ShowBanners()
    {
        if (_itemExchangeBannerController?.ModelBanner == null) _itemExchangeBannerController?.Setup(Model!.ModelItemExchangeBannerList);
        if (_gachaBannerController?.ModelBanner == null) _gachaBannerController?.Setup(Model!.ModelGachaBannerList);
    }

    /// <summary>Shows the daily pass. While it is valid for more than a day, it can't be bought.</summary>
    private void UpdateVipPass_()
    {
        var days = gv.Instance?.My is { IsActiveDailyPass: true } my ? (my.DailyPassLimitDate - Director.CurrentTime).Days : 0;
        if (_vipPassButtonLabel != null)
            _vipPassButtonLabel.Text = days > 0
                ? GameData.GetLocalizedText("HOME_SHOPTOP_VIPPASS_LIMITDATE", days)
                : GameData.GetLocalizedText("HOME_SHOPTOP_VIPPASS_NOTPURCHASED");
        if (_vipPassButtonImage != null) _vipPassButtonImage.Touchable = days <= 0;
    }
}
