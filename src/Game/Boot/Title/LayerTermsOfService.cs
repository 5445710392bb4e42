using Client.Scenes.Menus;
using Plinth.Media.Middleware;

namespace Client.Scenes.Title;

public enum LayerTitleTermsOfServiceButtonId { None, Agreed, Cancel }

/// <summary>A page to accept: the terms, or the privacy policy. If the page doesn't load, it can't be accepted.</summary>
public sealed class LayerTermsOfService : LayerTitleDialog<LayerTitleTermsOfServiceButtonId>
{
    /// <summary>The pages, below the server's root.</summary>
    public const string TermsOfServiceRelativeUrl = "TermsService", PrivacyPolicyRelativeUrl = "PrivacyPolicy";

    private WebPage? _page;
    private Answer _answer = new();

    [Scene] public Transform? WebViewRectTransform;
    [Scene] public Label? TitleLabel, NoteLabel;
    [Scene] public Button? AgreeButton;

    public bool IsTermsOfService { get; private set; } = true;

    /// <summary>Shows the page. The first button agrees.</summary>
    public static Answer Open(StateStack s, SceneLayerBase from, bool isTerms)
    {
        var answer = new Answer();
        from.Open<LayerTermsOfService>(s, "Title_TermsOfService", page => page._answer = answer, more: [isTerms]);
        return answer;
    }

    /// <param name="argv">The model, and whether it is the terms.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        IsTermsOfService = (bool)argv![1]!;
        var subject = IsTermsOfService ? "TERMS_OF_SERVICE" : "PRIVACY_POLICY";
        TitleLabel!.Text = GameData.GetLocalizedText($"TITLE_DIALOG_TITLE_{subject}_CONF");
        NoteLabel!.Text = GameData.GetLocalizedText($"TITLE_DIALOG_BODY_{subject}_CONF");
        AgreeButton!.Interactable = false;
        Fsm.Init(StateIdle);
        Fsm.Push(StateWebView(Fsm));
        PushStateEnter(Fsm);
    }

    public override void Reset()
    {
        base.Reset();
        World.Destroy(_page?.Object);
        _page = null;
    }

    private IEnumerator StateWebView(StateStack s)
    {
        _page = WebViewHelper.AddWebView(WebViewRectTransform!, paper: false);
        s.Push(WebViewHelper.CoLoad(_page, WebViewHelper.OthersTypeRoot + (IsTermsOfService ? TermsOfServiceRelativeUrl : PrivacyPolicyRelativeUrl)));
        yield return null;
        AgreeButton!.Interactable = !_page.HasFailed;
        _page.SetVisibility(true);
    }

    private StateStackResult StateIdle(StateStack s)
    {
        if (Clicked.Id == LayerTitleTermsOfServiceButtonId.None) return StateStackResult.Yield;
        var agrees = Clicked.Id == LayerTitleTermsOfServiceButtonId.Agreed;
        SoundManager.PlayCommon(agrees ? "decide_big" : "cancel");
        _answer.Take(agrees ? DialogButtonId.Button1 : DialogButtonId.Button2);
        PushStateLeave(s, isPullLayer: true);
        return StateStackResult.Yield;
    }
}
