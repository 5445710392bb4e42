namespace Client.Scenes.Menus;

/// <summary>Pages of the game's own server, shown inside it.</summary>
public static class WebViewHelper
{
    /// <summary>The folder of a page.</summary>
    public enum WebView { None, EventType, GachaType, OthersType }

    public static string GetWebViewTypeRoot(WebView type) => NotBuilt.Answer("");
    /// <summary>With a stamp that changes every five minutes, so that no old page stays in a cache.</summary>
    public static string GetHtmlServerUrl(string relativeUrl, DateTime realTime) => NotBuilt.Answer("");
    public static bool IsUrl(string input) => NotBuilt.Answer(false);
    /// <summary>In the system's browser.</summary>
    public static void OpenURL(string url) => NotBuilt.Answer();
}

/// <summary>A page within a rectangle of a screen.</summary>
public sealed class WebViewWrapper : Component
{
    /// <param name="overrideUrl">Instead of the page that the layout names.</param>
    public void Initialize(StateStack s, long eventId, Camera? camera, string? overrideUrl, WebViewHelper.WebView type) => NotBuilt.Answer();
    public void SetVisibility(bool visible) => NotBuilt.Answer();
    public void Reset() => NotBuilt.Answer();
}
