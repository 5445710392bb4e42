using System.Globalization;

namespace Client.Scenes.Menus;

/// <summary>A place for one page on a screen; the layout names the page.</summary>
public sealed class WebViewWrapper : Component
{
    [Scene] public SceneObject? EventPanel { get; private set; }
    /// <summary>Relative to the folder of its kind; an event's id replaces "{0}".</summary>
    [Scene] public string RelativeUrlFormat = "TermsService";
    /// <summary>What the page covers; without one, this object.</summary>
    [Scene] public Transform? WebViewRectTransform;
    /// <summary>Off if the screen brings its own.</summary>
    [Scene] public bool Paper = true;

    public Camera? UICamera { get; private set; }
    public string RelativeUrl { get; private set; } = "";
    public WebPage? WebViewComponent { get; private set; }

    /// <summary>Pushes the load. The page stays hidden until <see cref="SetVisibility"/>.</summary>
    /// <param name="s">The screen's stack.</param>
    /// <param name="eventId">Becomes part of the page's name.</param>
    /// <param name="camera">The screen's.</param>
    /// <param name="overrideUrl">Instead of the page that the layout names.</param>
    /// <param name="type">The page's folder.</param>
    public void Initialize(StateStack s, long eventId, Camera? camera, string? overrideUrl, WebViewHelper.WebView type)
    {
        if (!string.IsNullOrEmpty(overrideUrl)) RelativeUrlFormat = overrideUrl;
        RelativeUrl = WebViewHelper.GetWebViewTypeRoot(type) + string.Format(CultureInfo.InvariantCulture, RelativeUrlFormat, eventId);
        UICamera = camera;
        GameHelper.SetActive(this, true);
        if (WebViewComponent == null) WebViewComponent = WebViewHelper.AddWebView(WebViewRectTransform != null ? WebViewRectTransform : Transform, Paper);
        s.Push(WebViewHelper.CoLoad(WebViewComponent, RelativeUrl));
    }

    public void SetVisibility(bool visible) => WebViewComponent?.SetVisibility(visible);

    public void Reset()
    {
        World.Destroy(WebViewComponent);
        WebViewComponent = null;
    }
}
