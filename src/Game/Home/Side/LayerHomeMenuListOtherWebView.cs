using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerHomeMenuListOtherWebViewButtonId { None, Close }

/// <summary>One page of the fine print.</summary>
public sealed class LayerHomeMenuListOtherWebView : LayerMenuDialog<LayerHomeMenuListOtherWebViewButtonId>
{
    private const float Seconds = 0.15f;

    [Scene] private Transform? _informationWebView;
    private WebPage? _page;

    /// <param name="argv">Answer, camera, title, the page's place in the server's folder "others".</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CloseId = DialogButtonId.Button1;
        TitleLabel?.Text = argv.SafeGetElementAt(2) as string ?? "";
        if (_page == null) _page = WebViewHelper.AddWebView(_informationWebView!);
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, Seconds);
        Fsm.Push(StateShow_);
        Fsm.Push(WebViewHelper.CoLoad(_page, WebViewHelper.OthersTypeRoot + argv.SafeGetElementAt(3)));
        Fsm.Push(StateInit_);
    }

    /// <summary>It unfolds with its frame.</summary>
    private StateStackResult StateShow_(StateStack s)
    {
        _page!.SetVisibility(true);
        s.Pull();
        return StateStackResult.Continue;
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == LayerHomeMenuListOtherWebViewButtonId.None) return StateStackResult.Yield;
        SoundManager.PlayCommon("cancel");
        PushStateTransitionOutAnimation(s, Seconds, isPullLayer: true);
        return StateStackResult.Yield;
    }
}
