using System.Globalization;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The pack's page: what it is, and all that is in it.</summary>
public sealed class LayerOpenPackPackDetail : LayerMenuDialogBase
{
    public const string RelativeUrlFormat = "Gachadetails_{0:D6}";

    [Scene] private Transform? _webViewRectTransform;
    private long _tapped;

    public WebPage? WebViewComponent { get; private set; }
    public string RelativeUrl { get; private set; } = "";
    public OpenPackRecord? ViewRecord { get; private set; }

    public static Answer Open(StateStack s, IOpener from, OpenPackRecord pack) =>
        WayIn.Dialog<LayerOpenPackPackDetail>(s, from, new("OpenPack_PackDetail", "OpenPack_Top"), pack);

    /// <param name="argv">Answer, camera, the pack.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        ViewRecord = (OpenPackRecord)argv![2]!;
        RelativeUrl = WebViewHelper.GachaTypeRoot + string.Format(CultureInfo.InvariantCulture, RelativeUrlFormat, ViewRecord.Id);
        TitleLabel?.Text = ViewRecord.TitleName;
        CloseId = DialogButtonId.Button1;
        WebViewComponent = WebViewHelper.AddWebView(_webViewRectTransform!);
        WebViewComponent.CardTapped = card => _tapped = Interactable && ClickedId == DialogButtonId.None ? card : 0;
        Open(StateShow_);
        Fsm.Push(WebViewHelper.CoLoad(WebViewComponent, RelativeUrl));
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        if (WebViewComponent != null) World.Destroy(WebViewComponent.Object);
        (WebViewComponent, ViewRecord) = (null, null);
        GameHelper.SetActive(this, false);
    }

    /// <summary>Shows a card that is tapped on the page: players can read it before they buy.</summary>
    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (_tapped == 0) return base.StateIdle_(s);
        SoundManager.PlayCommon("select");
        MenuStateDelegates.PushStateShowCardDetail(s, this, _tapped);
        _tapped = 0;
        return StateStackResult.Yield;
    }

    /// <summary>The page unfolds with its frame.</summary>
    private StateStackResult StateShow_(StateStack s)
    {
        WebViewComponent!.SetVisibility(true);
        s.Pull();
        return StateStackResult.Continue;
    }
}
