using Client.Scenes.Parcels;
using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Name, code, the end of a deck, and the way into a fight.</summary>
public sealed partial class LayerMenuDeckOperationDialog
{
    private const string MenusBundle = "scenes/menus";

    private SceneLayerMap Layers => Handle.LayerMap ?? new();

    private StateStackResult StateDeckRename_(StateStack s)
    {
        switch (s.Phase++)
        {
            case 0:
                SoundManager.PlayCommon("decide_small");
                MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Layers, MenusBundle, "Menus_InputDialog", false, true, Result, UICamera, DeckNames.Ask(Layers, Deck.DeckName));
                break;
            case 1 when Result!.ResultInputDialogText is var name && (name == "" || name == Deck.DeckName):
                Finish(s);
                break;
            case 1:
                s.Label = Result!.ResultInputDialogText;
                SharedStateDelegates.PushStateRenameDeck(s, Deck, s.Label);
                break;
            case 2 when s.Reply != 0:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            default:
                if (s.Error == 0) Deck.SetDeckName(s.Label);
                ShowDeck();
                Finish(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private StateStackResult StateDeckCodeIssue_(StateStack s)
    {
        switch (s.Phase++)
        {
            case 0:
                SoundManager.PlayCommon("select");
                SharedStateDelegates.PushStateRequestCreateDeckCodeApi(s, Deck.DeckId);
                break;
            case 1 when s.Reply != 0:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case 1 when s.Error == 0 && GameData.Answer<CreateDeckCodeResponse>()?.DeckCode is { Length: > 0 } code:
                s.Label = code;
                Ask(s, "CARDMENU_DECK_CODE_ISSUE_SUCCESS", MenuDefines.DeckCodeValidityDay, code);
                break;
            case 2 when Result!.ResultDialogButtonId == DialogButtonId.Button2:
                Device.Clipboard = s.Label;
                Ask(s, "CARDMENU_DECK_CODE_COPIED");
                break;
            default:
                Finish(s);
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>The screen below deletes it.</summary>
    private StateStackResult StateDeleteDeck_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            SoundManager.PlayCommon("decide_small");
            Ask(s, "CARDMENU_DECK_DELETE_CONFIRM", Deck.DeckName);
            return StateStackResult.Yield;
        }

        var agreed = Result!.ResultDialogButtonId == DialogButtonId.Button2;
        Finish(s);
        if (agreed) Answer(s, LayerMenuDeckOperationDialogButtonId.DeckDelete, "decide_small");
        return StateStackResult.Yield;
    }

    private StateStackResult StateShowDeckView_(StateStack s)
    {
        if (s.Phase++ > 0)
        {
            Finish(s);
            return StateStackResult.Yield;
        }

        SoundManager.PlayCommon("decide_small");
        var argv = new DeckViewArgv(Handle.LayerMap, Handle.Header, Handle.ItemKit);
        argv.Setup(Deck.ClanId, Handle.DeckName, Deck.SkinId, [.. _organizeDeckViewer!.Records.OfType<DeckCardRecord>().Select(card => card.ModelCard!)], IsFight ? LayerMenuDeckView.DeckViewMode.Fight : LayerMenuDeckView.DeckViewMode.Common);
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Layers, MenusBundle, "Menus_DeckView", true, true, Result, UICamera, argv);
        return StateStackResult.Yield;
    }

    /// <summary>A deck that may not fight says why instead.</summary>
    private void Decide(StateStack s, LayerMenuDeckOperationDialogButtonId how)
    {
        GameData.SetAutoMode(how == LayerMenuDeckOperationDialogButtonId.AutoFight ? 1 : 0);
        Deck.SetCanUseFightDeck();
        if (ShowDeckOrganizeButton && !Deck.CanUseFightDeck)
        {
            MenuStateDelegates.PushStateShowDeckNoteDialog(s, this, Layers, Result!, UICamera, new(
                GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_CAPTION_FIGHT"), Deck.ErrorTexts!, null, [GameData.GetLocalizedText("MENUS_DECKNOTEDIALOG_OK")]));
        }
        else if (Mode == DeckMode.RecipeCopy)
        {
            s.Push(StateOverwrite_);
        }
        else if (!IsFight || Mode is DeckMode.FriendFight or DeckMode.StoryFight || !MenuStateDelegates.PushStateSeasonChange(s))
        {
            Result!.ResultDialogButtonId = DialogButtonId.Button1;
            Answer(s, how, IsFight && Mode != DeckMode.FriendFight ? "decide_big" : "decide_small");
        }
    }

    private StateStackResult StateOverwrite_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            MenuStateDelegates.PushStateShowDialog(s, this, Layers, Result!, UICamera, "DECKVIEW_DECK_COPY_CONFIRM", [Deck.DeckName], false, false);
            return StateStackResult.Yield;
        }

        var agreed = Result!.ResultDialogButtonId == DialogButtonId.Button2;
        Finish(s);
        if (!agreed) return StateStackResult.Yield;
        Result.ResultDialogButtonId = DialogButtonId.Button1;
        Close(s);
        return StateStackResult.Yield;
    }

    private void Ask(StateStack s, string preset, params object?[] values) => MenuStateDelegates.PushStateShowDialog(s, this, Layers, Result!, UICamera, preset, values, true, false);

    /// <summary>What a dialog over this one answered isn't this one's answer.</summary>
    private void Finish(StateStack s)
    {
        Result!.ResetResult();
        s.Pull();
    }
}
