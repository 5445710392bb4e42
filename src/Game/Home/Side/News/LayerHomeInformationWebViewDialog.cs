namespace Client.Scenes.Menus;

public enum LayerHomeInformationWebViewButtonId { None, OK, Close }

/// <summary>A notice with its page, as tall as the page needs. Its buttons lead to the places that it mentions.</summary>
public sealed class LayerHomeInformationWebViewDialog : LayerMenuPageDialog<LayerHomeInformationWebViewButtonId>
{
    [Scene] private InformationTag? _tag;
    [Scene] private Label? _date;
    [Scene] private RawImage? _banner;
    /// <summary>The frame's maximum height; the space above the page without and with a banner; and the space below it.</summary>
    [Scene] public float MaxHeight, Above, AboveWithBanner, Below;

    public static Answer Open(StateStack s, IOpener from, InformationRecord notice) =>
        WayIn.Dialog<LayerHomeInformationWebViewDialog>(s, from, "Home_InformationWebViewDialog", notice);

    /// <param name="argv">Answer, camera, notice.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var notice = (InformationRecord)argv![2]!;
        TitleLabel?.Text = notice.TitleText;
        _date?.Text = notice.DateOfIssueText;
        _tag?.Show(notice);
        _banner?.Texture = notice.BannerTexture;
        GameHelper.SetActive(_banner, notice.BannerTexture != null);
        Open(page => CoLoad(page, notice));
    }

    protected override void Fit(WebPage page)
    {
        var (frame, place) = (FrameTransform!, _informationWebView!);
        var above = _banner?.Object.Active == true ? AboveWithBanner : Above;
        var height = MathF.Min(page.Height, MaxHeight - above - Below);
        frame.Resize(frame.Size.X, above + height + Below);
        place.Resize(place.Size.X, height);
        place.AnchoredPosition = place.AnchoredPosition with { Y = -above };
    }

    private IEnumerator CoLoad(WebPage page, InformationRecord notice)
    {
        yield return WebViewHelper.CoLoadAddress(page, notice.WebURL);
        page.Message = link =>
        {
            notice.Way = TransitionHelper.Follow(link);
            if (notice.Way != null) Clicked.Take(LayerHomeInformationWebViewButtonId.OK, Interactable);
            else WebViewHelper.OpenURL(link);
        };
    }
}
