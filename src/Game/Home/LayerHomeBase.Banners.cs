using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The banners of the tabs. Those from the last visit appear at once; the reader adds the news.</summary>
public abstract partial class LayerHomeBase
{
    /// <summary>The banner that was tapped but not followed yet.</summary>
    public ModelHomeBanner? ClickedModelHomeBanner { get; private set; }
    /// <summary>The parcel of a place that has a button on this tab: a banner for it would be redundant.</summary>
    protected virtual Type? PlaceWithButton => null;

    /// <summary>Follows a banner. True when there is nothing left to do for it.</summary>
    public virtual bool OnSelectedHomeBanner(ModelHomeBanner banner)
    {
        if (!ShowsBanners) return true;
        SoundManager.PlayCommon("decide_small");
        if (banner.TransitionType == TransitionHelper.TransitionType.Transition) ClickedModelHomeBanner = banner;
        if (banner.TransitionType != TransitionHelper.TransitionType.URL || !IsWebPage(banner.Url)) return false;
        Device.OpenUrl(banner.Url);
        return true;
    }

    /// <summary>Requests the banners again: the server's offer may have changed.</summary>
    public void PushStateSetBannerList(StateStack s) => Model!.Reader.Ask(HomeTopic.Banners);

    public virtual void PushStateSetHomeBannerList(StateStack s)
    {
        if (ShowsBanners) s.Push(StateSetupHomeBanner);
    }

    public virtual void PushStateSelectedHomeBanner(StateStack s) => s.Push(StateSelectedHomeBanner);

    /// <summary>Banners may expire while they are shown, so their models are created again each time.</summary>
    protected virtual StateStackResult StateSetupHomeBanner(StateStack s)
    {
        s.Pull();
        SetupHomeBanner();
        return StateStackResult.Continue;
    }

    protected void SetupHomeBanner()
    {
        var board = HomeBoard.Current;
        GameHelper.SetActive(HomeBannerController, ShowsBanners);
        if (ShowsBanners && board.Banners.TryGetValue(BannerCategory.Home, out var rows))
            HomeBannerController?.Setup([.. rows.Select(row => new ModelHomeBanner(row, board.Deadlines)).Where(IsNew)], board.Deadlines, OnSelectedHomeBanner);
        bool IsNew(ModelHomeBanner banner) => PlaceWithButton == null || banner.MenuTransitionData?.Parcel?.Contents?.GetType() != PlaceWithButton;
    }

    protected virtual StateStackResult StateSelectedHomeBanner(StateStack s)
    {
        var banner = ClickedModelHomeBanner;
        ClickedModelHomeBanner = null;
        s.Pull();
        if (banner == null) return StateStackResult.Yield;
        s.Push(StateSetupHomeBanner);
        if (Director.CurrentTime < banner.EndDate && (Server.Common.gv.Instance?.My?.Fg ?? 0) < banner.ActiveFg)
            PushStateLocked(s, banner.ActiveFg);
        else if (Director.CurrentTime >= banner.EndDate && banner.IsEventBanner)
            SystemUI.Dialog("MENUS_EVENT_END");
        else
            PushStateTransition(s, banner.MenuTransitionData, TransitionCheck.All);
        return StateStackResult.Yield;
    }

    /// <summary>Whether an address is a web page. Any other kind of address would start a program.</summary>
    private static bool IsWebPage(string address) => Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https";
}
