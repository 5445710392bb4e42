namespace Client.Scenes.Menus;

public enum LayerHomeMenuListOtherWebViewButtonId { None, Close }

/// <summary>One page of the fine print.</summary>
public sealed class LayerHomeMenuListOtherWebView : LayerMenuPageDialog<LayerHomeMenuListOtherWebViewButtonId>
{
    /// <param name="argv">Answer, camera, title, the page's place in the server's folder "others".</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        TitleLabel?.Text = argv.SafeGetElementAt(2) as string ?? "";
        Open(page => WebViewHelper.CoLoad(page, WebViewHelper.OthersTypeRoot + argv.SafeGetElementAt(3)));
    }
}
