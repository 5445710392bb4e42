using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A dialog around a page that can only be read and closed.</summary>
public abstract class LayerMenuPageDialog<TButton> : LayerMenuButtonsDialog<TButton>
    where TButton : struct, Enum
{
    /// <summary>The place that the page fills.</summary>
    [Scene] private protected Transform? _informationWebView;
    private WebPage? _page;

    /// <param name="load">Fetches the page, before the dialog opens.</param>
    protected void Open(Func<WebPage, IEnumerator> load)
    {
        CloseId = DialogButtonId.Button1;
        if (_page == null) _page = WebViewHelper.AddWebView(_informationWebView!);
        Open(StateShow_);
        Fsm.Push(load(_page));
        Fsm.Push(StateInit_);
    }

    /// <summary>The page has loaded and isn't visible yet.</summary>
    protected virtual void Fit(WebPage page)
    {
    }

    /// <summary>The page unfolds with its frame.</summary>
    private StateStackResult StateShow_(StateStack s)
    {
        Fit(_page!);
        _page!.SetVisibility(true);
        s.Pull();
        return StateStackResult.Continue;
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id.Equals(default(TButton))) return StateStackResult.Yield;
        SoundManager.PlayCommon("cancel");
        Close(s);
        return StateStackResult.Yield;
    }
}
