using System.Globalization;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerEventPagesButtonId { None, HowTo, Reward, Close }

/// <summary>Pages of an event, one per tab. Each has its own view, which is kept while another one is read.</summary>
public class LayerEventPages : LayerMenuButtonsDialog<LayerEventPagesButtonId>
{
    private WebPage?[] _views = [];
    private string[] _addresses = [];
    private int _shown = -1;

    [Scene] private Transform[] _webViewRectTransforms = [];
    /// <summary>The tabs' lights.</summary>
    [Scene] private SceneObject? _howToOnButton, _rewardOnButton;

    /// <summary>The page that explains the event; its number replaces {0}.</summary>
    protected virtual string HowToWebViewUrl => "";
    /// <summary>The page with the event's rewards. Without it there is a single page.</summary>
    protected virtual string RewardWebViewUrl => "";

    /// <param name="argv">Answer, camera, the event's number.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _addresses = [.. new[] { HowToWebViewUrl, RewardWebViewUrl }.Select(page => string.Format(CultureInfo.InvariantCulture, page, argv![2]))];
        (_views, _shown) = (new WebPage?[_addresses.Length], -1);
        CloseId = DialogButtonId.Button10;
        Fsm.Init(StateIdle_);
        Fsm.Push(StateInformationDialog_(0));
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        foreach (var view in _views)
            if (view != null) World.Destroy(view.Object);
        _views = [];
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case LayerEventPagesButtonId.Close:
                SoundManager.PlayCommon("cancel");
                foreach (var view in _views) view?.SetVisibility(false);
                Close(s);
                break;
            case LayerEventPagesButtonId.HowTo or LayerEventPagesButtonId.Reward when Clicked.Id - LayerEventPagesButtonId.HowTo is var tab
                && (tab != _shown || _views[tab]?.HasFailed == true):
                SoundManager.PlayCommon("decide_small");
                s.Push(StateInformationDialog_(tab));
                break;
        }

        return StateStackResult.Yield;
    }

    private IEnumerator StateInformationDialog_(int tab)
    {
        if (_shown >= 0) _views[_shown]?.SetVisibility(false);
        _shown = tab;
        GameHelper.SetActive(_howToOnButton, tab == 0);
        GameHelper.SetActive(_rewardOnButton, tab == 1);
        if (_views[tab] == null || _views[tab]!.HasFailed)
        {
            // A page that failed to load is requested again.
            if (_views[tab] == null) _views[tab] = WebViewHelper.AddWebView(_webViewRectTransforms[tab], paper: false);
            Fsm.Push(WebViewHelper.CoLoad(_views[tab]!, _addresses[tab]));
            yield return null;
        }

        _views[tab]?.SetVisibility(true);
    }
}
