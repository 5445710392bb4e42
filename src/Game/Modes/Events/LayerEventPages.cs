using System.Globalization;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerEventPagesButtonId { None, HowTo, Reward, Close }

/// <summary>Pages of an event, one a tab. Each has a view of its own, which stays while another one is read.</summary>
public sealed class LayerEventPages : LayerMenuDialogBase
{
    private const float Seconds = 0.15f;

    private readonly Clicked<LayerEventPagesButtonId> _clicked = new();
    private WebPage?[] _views = [];
    private string[] _addresses = [];
    private int _shown = -1;

    /// <summary>Without the event's number, which stands where {0} is.</summary>
    [Scene] private string[] _pages = [];
    [Scene] private Transform[] _places = [];
    /// <summary>The tabs' lights.</summary>
    [Scene] private SceneObject[] _tabs = [];

    /// <param name="argv">Answer, camera, the event's model or its number.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var id = argv![2] as long? ?? ((ModelEvent)argv[2]!).EventId;
        _addresses = [.. _pages.Select(page => string.Format(CultureInfo.InvariantCulture, page, id))];
        (_views, _shown) = (new WebPage?[_pages.Length], -1);
        CloseId = DialogButtonId.Button10;
        Fsm.Init(StateIdle_);
        Fsm.Push(CoShow(0));
        PushStateTransitionInAnimation(Fsm, Seconds);
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        foreach (var view in _views)
            if (view != null) World.Destroy(view.Object);
        _views = [];
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _clicked.Clear();
    }

    [SceneCall] public override void OnClickedButton(string id) => _clicked.Take(id, Interactable);

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (_clicked.Id)
        {
            case LayerEventPagesButtonId.Close:
                SoundManager.PlayCommon("cancel");
                foreach (var view in _views) view?.SetVisibility(false);
                PushStateTransitionOutAnimation(s, Seconds, isPullLayer: true);
                break;
            case LayerEventPagesButtonId.HowTo or LayerEventPagesButtonId.Reward when _clicked.Id - LayerEventPagesButtonId.HowTo is var tab && (tab != _shown || _views[tab]?.HasFailed == true):
                SoundManager.PlayCommon("decide_small");
                s.Push(CoShow(tab));
                break;
        }

        return StateStackResult.Yield;
    }

    private IEnumerator CoShow(int tab)
    {
        if (_shown >= 0) _views[_shown]?.SetVisibility(false);
        _shown = tab;
        for (var i = 0; i < _tabs.Length; i++) GameHelper.SetActive(_tabs[i], i == tab);
        if (_views[tab] == null || _views[tab]!.HasFailed)
        {
            // A page that didn't come is asked for again.
            if (_views[tab] == null) _views[tab] = WebViewHelper.AddWebView(_places[tab]);
            Fsm.Push(WebViewHelper.CoLoad(_views[tab]!, _addresses[tab]));
            yield return null;
        }

        _views[tab]?.SetVisibility(true);
    }
}
