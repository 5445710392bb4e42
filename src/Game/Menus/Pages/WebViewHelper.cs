namespace Client.Scenes.Menus;

/// <summary>Pages of the game's own server, shown inside the game: their addresses, and how a screen shows one.</summary>
public static partial class WebViewHelper
{
    /// <summary>The folder of a page.</summary>
    public enum WebView { None, EventType, GachaType, OthersType }

    public const string EventTypeRoot = "event/";
    public const string GachaTypeRoot = "gacha/";
    public const string OthersTypeRoot = "others/";
    /// <summary>Minutes for which an address stays the same, so that the page may come from a cache.</summary>
    private const int Fresh = 5;

    public static string GetWebViewTypeRoot(WebView type) => type switch
    {
        WebView.EventType => EventTypeRoot,
        WebView.GachaType => GachaTypeRoot,
        WebView.OthersType => OthersTypeRoot,
        _ => "",
    };

    public static long GetTimeStamp(DateTime realTime)
    {
        var (hour, minute) = (realTime.Hour, realTime.Minute / Fresh * Fresh);
        return new DateTimeOffset(new DateTime(realTime.Year, realTime.Month, realTime.Day, hour, minute, 0, DateTimeKind.Local)).ToUnixTimeSeconds();
    }

    public static string GetHtmlServerUrl(string relativeUrl, DateTime realTime) => $"{Director.HtmlServerRoot}{relativeUrl}?{GetTimeStamp(realTime)}";

    /// <summary>A page that fills the rectangle, still empty. It exists as long as the rectangle, unless it is destroyed earlier.</summary>
    public static WebPage AddWebView(Transform rectTransform, bool paper = true)
    {
        var page = World.Copy(Layouts.Shipped("WebPage")!, rectTransform).Get<WebPage>()!;
        page.Paper = paper;
        return page;
    }

    /// <param name="webView">The page.</param>
    /// <param name="message">Receives the addresses of links that lead out of the game.</param>
    /// <param name="loaded">Called with the address after a successful load.</param>
    /// <param name="error">Called with the error after a failed one.</param>
    public static void InitWebView(WebPage webView, Action<string>? message, Action<string>? loaded, Action<string>? error) =>
        (webView.Message, webView.Loaded, webView.Failed) = (message, loaded, error);

    /// <summary>
    /// Loads a page of the server behind the connecting sign. It stays hidden until its screen shows it;
    /// see <see cref="WebPage.HasFailed"/> for the result. Links out of the game open in the system's browser.
    /// </summary>
    public static IEnumerator CoLoad(WebPage webView, string relativeUrl) => CoLoadAddress(webView, GetHtmlServerUrl(relativeUrl, Director.CurrentTime));

    /// <summary>The same for a full address, such as those that the server sends with its news.</summary>
    public static IEnumerator CoLoadAddress(WebPage webView, string url)
    {
        SystemUI.SetConnectingEnabled(true);
        SystemUI.SetMaskEnabled(true);
        webView.Message = OpenURL;
        webView.SetVisibility(false);
        webView.Load(url);
        while (webView != null && webView.IsLoading) yield return null;
        SystemUI.SetConnectingEnabled(false);
        SystemUI.SetMaskEnabled(false);
    }
}
