using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A notice with its page.</summary>
public sealed class LayerHomeInformationWebViewDialog : LayerMenuDialogBase
{
    public enum LayerHomeInformationWebViewButtonId { None, OK, Close }

    private const float Seconds = 0.15f;

    private readonly Clicked<LayerHomeInformationWebViewButtonId> _clicked = new();

    [Scene] private InformationTag? _tag;
    [Scene] private Label? _date;
    [Scene] private Transform? _informationWebView;
    private WebPage? _page;

    /// <param name="argv">Answer, camera, notice.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CloseId = DialogButtonId.Button1;
        _clicked.Clear();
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

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _clicked.Clear();
    }

    [SceneCall] public override void OnClickedButton(string id) => _clicked.Take(id, Interactable);

    private StateStackResult StateShow_(StateStack s)
    {
        _page!.SetVisibility(true);
        s.Pull();
        return StateStackResult.Continue;
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (_clicked.Id == LayerHomeInformationWebViewButtonId.None) return StateStackResult.Yield;
        SoundManager.PlayCommon("cancel");
        PushStateTransitionOutAnimation(s, Seconds, isPullLayer: true);
        return StateStackResult.Yield;
    }
}
