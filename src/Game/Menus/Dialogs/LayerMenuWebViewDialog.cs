namespace Client.Scenes.Menus;

/// <summary>A page of the server's folder "others".</summary>
public sealed class LayerMenuWebViewDialog : LayerMenuDialogBase
{
    /// <summary>The height of the row of buttons.</summary>
    private const float ButtonRow = 100;

    [Scene] public WebViewWrapper? WebView;
    private bool _taller;

    public static Answer Open(StateStack s, IOpener from, DialogTexts texts, string page) =>
        WayIn.Dialog<LayerMenuWebViewDialog>(s, from, "Menus_WebViewDialog", texts.Title, page, texts.Format, texts.BackKey, texts.Cross, texts.Buttons);

    /// <param name="argv">Answer, camera, title, page, size, what the back key answers, what the cross answers, buttons.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var given = argv!;
        TitleLabel?.Text = (string)given[2]!;
        BodyLabel?.Text = "";
        SetFormat((DialogFormat)given[4]!);
        (BackKeyId, CloseId) = ((DialogButtonId)given[5]!, (DialogButtonId)given[6]!);
        SetButton((string[])given[7]!);
        TakeButtonRow(ButtonCount == 0);
        Open(StateShowPage_);
        WebView!.Initialize(Fsm, 0, UICamera, (string)given[3]!, WebViewHelper.WebView.OthersType);
        Fsm.Push(StateInit_);
    }

    /// <summary>The page unfolds with its frame.</summary>
    private StateStackResult StateShowPage_(StateStack s)
    {
        WebView!.SetVisibility(true);
        s.Pull();
        return StateStackResult.Continue;
    }

    /// <summary>Without buttons the page takes their place.</summary>
    private void TakeButtonRow(bool taller)
    {
        foreach (var button in Buttons)
            if (taller) GameHelper.SetActive(button, false);
        if (taller == _taller) return;
        _taller = taller;
        var (page, more) = (WebView!.Transform, taller ? ButtonRow : -ButtonRow);
        page.SizeDelta += new Vector2(0, more);
        page.AnchoredPosition -= new Vector3(0, more / 2, 0);
    }
}
