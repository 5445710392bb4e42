using Client.Scenes.Title;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerHomeMenuListOtherDialogButtonId;

namespace Client.Scenes.Menus;

public enum LayerHomeMenuListOtherDialogButtonId
{
    None, SupportContact, TermsOfService, FundSettlementAct, SpecifiedCommercialTransactionLaw, PrivacyPolicy, RightsNotation, StuffedRoll, Close,
}

/// <summary>The fine print: pages that nobody reads daily, and the way to support. It stays open below its pages.</summary>
public sealed class LayerHomeMenuListOtherDialog : LayerMenuButtonsDialog<LayerHomeMenuListOtherDialogButtonId>
{
    /// <summary>Each page's title, and the text that contains its address.</summary>
    private static readonly Dictionary<LayerHomeMenuListOtherDialogButtonId, (string Title, string Url)> Pages = new()
    {
        [ButtonId.TermsOfService] = ("HOME_MENULIST_OTHER_DIALOG_TERMS_OF_SERVICE", ""),
        [ButtonId.FundSettlementAct] = ("HOME_MENULIST_OTHER_DIALOG_FUND_SETTLEMENT_ACT", "HOME_MENULIST_FUND_SETTLEMENT_ACT_URL"),
        [ButtonId.SpecifiedCommercialTransactionLaw] = (
            "HOME_MENULIST_OTHER_DIALOG_SPECIFIED_COMMERCIALTRANSACTION_LAW", "HOME_MENULIST_SPECIFIED_COMMERCIAL_TRANSACTION_LAW_URL"),
        [ButtonId.PrivacyPolicy] = ("HOME_MENULIST_OTHER_DIALOG_PRIVACY_POLICY", "HOME_MENULIST_PRIVACY_POLICY_URL"),
        [ButtonId.RightsNotation] = ("HOME_MENULIST_OTHER_DIALOG_RIGHTS_NOTATION", "HOME_MENULIST_RIGHTS_NOTATION_URL"),
        [ButtonId.StuffedRoll] = ("HOME_MENULIST_OTHER_DIALOG_STUFFED_ROLL", "HOME_MENULIST_STUFFED_ROLL_URL"),
    };

    /// <summary>The dialog's layout is in the drawers' file.</summary>
    public static Answer Open(StateStack s, IOpener from) =>
        WayIn.Dialog<LayerHomeMenuListOtherDialog>(s, from, new("Home_MenuListOtherDialog", "Home_MenuList"), from.Opener.Model);

    /// <param name="argv">Answer, camera, model.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CloseId = DialogButtonId.Button1;
        Open();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        var button = Clicked.Id;
        if (button == ButtonId.None) return StateStackResult.Yield;
        SoundManager.PlayCommon(button == ButtonId.Close ? "cancel" : "select");
        if (Pages.TryGetValue(button, out var page))
        {
            var address = page.Url == "" ? LayerTermsOfService.TermsOfServiceRelativeUrl : GameData.GetLocalizedText(page.Url);
            LayerHomeMenuListOtherWebView.Open(s, this, (GameData.GetLocalizedText(page.Title), address));
        }
        else if (button == ButtonId.SupportContact)
        {
            MenuStateDelegates.PushStateStateSupportContact(s);
        }
        else
        {
            Close(s);
        }

        return StateStackResult.Yield;
    }
}
