using Client.Scenes.Parcels;
using Nexa;
using static Client.Scenes.Menus.LayerCardMenuDeckBBSTop;
using ButtonId = Client.Scenes.Menus.LayerCardMenuDeckCreateDialogButtonId;

namespace Client.Scenes.Menus;

/// <summary>New decks.</summary>
public sealed partial class LayerMenuDeckList
{
    private const int CodeLength = 8;

    /// <summary>A player who has already copied a code needn't type it.</summary>
    private static string CopiedCode => Device.Clipboard.Trim() is { Length: CodeLength } code && code.All(char.IsAsciiDigit) ? code : "";
    private int DeckCount => Server.Common.gv.Instance?.UserDeckList?.Count ?? 0;

    private IEnumerator CoCreateNewDeck(StateStack s)
    {
        if (DeckCount >= MenuDefines.MaxCreatableDeck)
        {
            MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_CREATE_FAILURE_DECK", isBlack: true);
            yield break;
        }

        var answer = LayerCardMenuDeckCreateDialog.Open(s, this);
        yield return null;
        switch ((LayerCardMenuDeckCreateDialogButtonId)answer.Choice)
        {
            case ButtonId.CreateByYourself: Go(s, new ClanSelectParcel()); break;
            case ButtonId.DeckCopy when DeckCount == 0:
                MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_COPY_DECK_EMPTY");
                break;
            case ButtonId.DeckCopy: PushStateChangeMode_(s, DeckMode.LocalCopy); break;
            case ButtonId.CreateFromCode: s.Push(CoCreateFromCode(s)); break;
            case ButtonId.CreateFromRecipe: Go(s, new DeckBBSParcel(BBSMode.Recommended, fromNewDeckCreateDialog: true)); break;
            case ButtonId.CreateFromBBS: Go(s, new DeckBBSParcel(BBSMode.User, fromNewDeckCreateDialog: true)); break;
        }
    }

    /// <summary>Adds a new player's first deck, without asking.</summary>
    private IEnumerator CoAddDeck(StateStack s)
    {
        if (DeckCount >= MenuDefines.MaxCreatableDeck)
        {
            MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_CREATE_FAILURE_DECK");
            yield break;
        }

        if (GameData.DefaultDeckDataTable?[1] is not { } first) yield break;
        var name = GameData.GetLocalizedText(first.NameId);
        var (lead, cards) = (first.CardId[0], first.CardId[1..]);
        var deck = new ModelDeck(0, name, first.MatId, first.SleeveId, first.SkinId, first.ClanId, lead, cards, first.Trigger);
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateSaveDeck(level, deck));
        if (s.Error == 0) CreateDeckList_();
    }

    /// <summary>Asks for a code until it is valid or the player gives up.</summary>
    private IEnumerator CoCreateFromCode(StateStack s)
    {
        ModelDeck? deck = null;
        var written = "";
        while (deck == null)
        {
            var answer = LayerMenuInputDialog.Open(s, this, new()
            {
                TitleText = GameData.GetLocalizedText("MENUS_INPUTDIALOG_DECKCODE_TITLE"),
                BodyText = GameData.GetLocalizedText("MENUS_INPUTDIALOG_DECKCODE_BODY1"),
                ContentType = TextKind.Whole,
                DefaultInputText = written == "" ? CopiedCode : "",
                Written = written,
                CharacterLimit = CodeLength,
            });
            yield return null;
            if (answer.Button != DialogButtonId.Button1)
            {
                s.Push(CoCreateNewDeck(s));
                yield break;
            }

            written = answer.Text;
            DeckRow? sent = null;
            if (answer.Text is not "" and var code)
            {
                yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestInputDeckCodeApi(level, code));
                if (s.Error == 0) sent = GameData.Answer<InputDeckCodeResponse>()?.UserDeck;
            }

            deck = TakeOver(s, sent);
            yield return null;
        }

        Go(s, new OrganizeParcel(deck));
    }

    /// <summary>Reports the result of the code. Null if there is no deck.</summary>
    private ModelDeck? TakeOver(StateStack s, DeckRow? sent)
    {
        var deck = sent == null ? null : new ModelDeck(sent).WithOwnPrints();
        if (deck == null || ClanHelper.GetClanState(deck.ClanId) != ClanHelper.ClanState.Unlocked)
        {
            MenuStateDelegates.PushStateShowDialog(
                s, this, deck == null ? "CARDMENU_DECK_CODE_RECOGNITION_FAILURE" : "DECKVIEW_DECK_COPY_FAILURE", isBlack: true);
            return null;
        }

        // The deck comes with the id that it has for its owner.
        deck.SetDeckId(0);
        deck.SetCanUseFightDeck();
        if (deck.ContainsNotHasCard)
            MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_DECK_CODE_RECOGNITION_CONTAINS_NOT_HAS_CARD", [deck.NotHasCardCount], isBlack: true);
        else MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_DECK_CODE_RECOGNITION", isBlack: true);
        return deck;
    }

    /// <summary>Offers an edit that was cut off when the game ended, until the player has continued or discarded it. Escape does neither.</summary>
    private IEnumerator CoOfferUnsaved(StateStack s)
    {
        if (UnsavedDeck.Find() is not { } deck) yield break;
        var answer = MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_UNSAVED", [deck.DeckName]);
        yield return null;
        if (answer.Button == DialogButtonId.Button1) UnsavedDeck.Forget();
        else if (answer.Button == DialogButtonId.Button2) s.Push(CoOrganize(s, new(deck)));
    }
}
