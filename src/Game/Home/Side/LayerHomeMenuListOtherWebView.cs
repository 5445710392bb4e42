namespace Client.Scenes.Menus;

public enum LayerHomeMenuListOtherWebViewButtonId { None, Close }

/// <summary>One page of the fine print.</summary>
public sealed class LayerHomeMenuListOtherWebView : LayerMenuPageDialog<LayerHomeMenuListOtherWebViewButtonId>
{
    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="page">Its title, and its path in the server's folder "others".</param>
    public static Answer Open(StateStack s, IOpener from, (string Title, string Path) page) =>
        WayIn.Dialog<LayerHomeMenuListOtherWebView>(s, from, "Home_MenuListOtherWebView", page.Title, page.Path);

    /// <param name="argv">Answer, camera, title, the page's path in the server's folder "others".</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        TitleLabel?.Text = argv.SafeGetElementAt(2) as string ?? "";
        Open(page => WebViewHelper.CoLoad(page, WebViewHelper.OthersTypeRoot + argv.SafeGetElementAt(3)));
    }
}
