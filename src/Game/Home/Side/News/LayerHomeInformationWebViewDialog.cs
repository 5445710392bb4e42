using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerHomeInformationWebViewButtonId { None, OK, Close }

/// <summary>A notice with its page.</summary>
public sealed class LayerHomeInformationWebViewDialog : LayerMenuDialog<LayerHomeInformationWebViewButtonId>
{
    private const float Seconds = 0.15f;

    [Scene] private InformationTag? _tag;
    [Scene] private Label? _date;
    [Scene] private Transform? _informationWebView;
    private WebPage? _page;

    /// <param name="argv">Answer, camera, notice.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CloseId = DialogButtonId.Button1;
        var notice = (InformationRecord)argv![2]!;
        TitleLabel?.Text = notice.TitleText;
        _date?.Text = notice.DateOfIssueText;
        _tag?.Show(notice);
        if (_page == null) _page = WebViewHelper.AddWebView(_informationWebView!);
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, Seconds);
        Fsm.Push(StateShow_);
        Fsm.Push(WebViewHelper.CoLoadAddress(_page, notice.WebURL));
        Fsm.Push(StateInit_);
    }

    private StateStackResult StateShow_(StateStack s)
    {
        _page!.SetVisibility(true);
        s.Pull();
        return StateStackResult.Continue;
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == LayerHomeInformationWebViewButtonId.None) return StateStackResult.Yield;
        SoundManager.PlayCommon("cancel");
        PushStateTransitionOutAnimation(s, Seconds, isPullLayer: true);
        return StateStackResult.Yield;
    }
}
