using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The banners of the tabs. What the last visit knew stands there at once; the reader brings what is new.</summary>
public abstract partial class LayerHomeBase
{
    /// <summary>The banner that was chosen, and not followed yet.</summary>
    public ModelHomeBanner? ClickedModelHomeBanner { get; private set; }
    /// <summary>The parcel of a place that has a button here: its banner would be a second one.</summary>
    protected virtual Type? PlaceWithButton => null;

    /// <summary>Follows a banner. True when nothing is left to do for it.</summary>
    public virtual bool OnSelectedHomeBanner(ModelHomeBanner banner)
    {
        if (!ShowsBanners) return true;
        SoundManager.PlayCommon("decide_small");
        if (banner.TransitionType == TransitionHelper.TransitionType.Transition) ClickedModelHomeBanner = banner;
        if (banner.TransitionType != TransitionHelper.TransitionType.URL || !IsWebPage(banner.Url)) return false;
        Device.OpenUrl(banner.Url);
        return true;
    }

    /// <summary>Asks for the banners again: something may have changed what the server offers.</summary>
    public void PushStateSetBannerList(StateStack s) => Model!.Reader.Ask(HomeTopic.Banners);

    public virtual void PushStateSetHomeBannerList(StateStack s)
    {
        if (ShowsBanners) s.Push(StateSetupHomeBanner);
    }

    public virtual void PushStateSelectedHomeBanner(StateStack s) => s.Push(StateSelectedHomeBanner);

    /// <summary>Banners may end while they are looked at, so their models are made anew each time.</summary>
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

    /// <summary>Whether an address is a page. Whatever else one begins with would start a program.</summary>
    private static bool IsWebPage(string address) => Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https";
}
