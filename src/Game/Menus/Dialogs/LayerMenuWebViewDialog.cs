namespace Client.Scenes.Menus;

/// <summary>A page of the folder "others" in a dialog's frame. Its arguments go on with title, page, format, the answers of back key and cross, texts of buttons.</summary>
public sealed class LayerMenuWebViewDialog : LayerMenuDialogBase
{
    /// <summary>As high as the place of the buttons.</summary>
    private const float ButtonRow = 90;

    [Scene] public WebViewWrapper? WebView;
    private bool _taller;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (TitleLabel != null) TitleLabel.Text = argv.SafeGetElementAt(2) as string ?? "";
        if (BodyLabel != null) BodyLabel.Text = "";
        SetFormat(argv.SafeGetElementAt(4) is DialogFormat format ? format : DialogFormat.DefaultL);
        BackKeyId = argv.SafeGetElementAt(5) is DialogButtonId back ? back : DialogButtonId.None;
        SetCloseButtonId(argv.SafeGetElementAt(6) is DialogButtonId close ? close : DialogButtonId.None);
        SetButton(argv.SafeGetElementAt(7) as string[] ?? []);
        TakeButtonRow(ButtonCount == 0);
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, 0.15f);
        WebView!.Initialize(Fsm, 0, UICamera, argv.SafeGetElementAt(3) as string, WebViewHelper.WebView.OthersType);
        Fsm.Push(StateInit_);
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (s.Began) WebView?.SetVisibility(true);
        return base.StateIdle_(s);
    }

    private void TakeButtonRow(bool taller)
    {
        if (taller == _taller) return;
        _taller = taller;
        var (page, more) = (WebView!.Transform, taller ? ButtonRow : -ButtonRow);
        page.SizeDelta += new Vector2(0, more);
        page.AnchoredPosition -= new Vector3(0, more / 2, 0);
    }
}
