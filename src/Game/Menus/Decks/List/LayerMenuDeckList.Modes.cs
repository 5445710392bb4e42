using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using static Client.Scenes.Menus.LayerCardMenuDeckBBSTop;

namespace Client.Scenes.Menus;

/// <summary>What the list is opened for.</summary>
public sealed partial class LayerMenuDeckList
{
    private static readonly Dictionary<DeckMode, string> Titles = new()
    {
        [DeckMode.Construction] = "CONSTRUCTION",
        [DeckMode.LocalCopy] = "COPY",
        [DeckMode.RecipeCopy] = "OVERWRITE",
        [DeckMode.OverwriteRecipe] = "OVERWRITE",
        [DeckMode.Subscribe] = "POST",
    };

    private const float MusicFade = 0.25f;

    [Scene] private Label? _titleLabel;
    [Scene] private Button? _deckCreateButton, _layoutChangeButton;
    /// <summary>A button for developers.</summary>
    [Scene] private Button? _addDeckButton;
    /// <summary>What is below the list, normally and while decks are being arranged.</summary>
    [Scene] private SceneObject? _footerObject, _layoutChangeModeObject;

    /// <summary>The end of the tournament for which a deck is being chosen: the next one may already have begun.</summary>
    private DateTime? _tournamentEnd;

    private bool IsTooLate => Mode == DeckMode.ShopTournamentFight && !(_tournamentEnd >= Director.CurrentTime);

    private void ShowMode()
    {
        ShowTitle(Titles.GetValueOrDefault(Mode, "DECKSELECTION"));
        GameHelper.SetActive(_deckCreateButton, Mode == DeckMode.Construction);
        GameHelper.SetActive(_addDeckButton, DebugOptions.ShowsTools && Mode == DeckMode.Construction);
        // The number of possible decks doesn't matter to a player who chooses one for a fight.
        GameHelper.SetActive(_deckCountLabel, Mode is DeckMode.Construction or DeckMode.OverwriteRecipe);
        ShowFooter(arranging: false);
        _tournamentEnd = Periods.Date(GameData.GetCurrentShopTournamentRecord()?.EndDate ?? "");
        if (Mode == DeckMode.RankFight) MusicManager.RequestPlay("bgm", "bgm_fighttop", CueingType.Cliff, MusicFade);
    }

    private void ShowTitle(string title) => _titleLabel!.Text = GameData.GetLocalizedText("MENUS_DECKLIST_TITLE_" + title);

    private void ShowFooter(bool arranging)
    {
        GameHelper.SetActive(_footerObject, !arranging);
        GameHelper.SetActive(_layoutChangeModeObject, arranging);
    }

    /// <summary>Reopens the same screen for another purpose.</summary>
    private void PushStateChangeMode_(StateStack s, DeckMode mode, bool showNewDeckCreateDialog = false)
    {
        var model = Model;
        s.Push(StateChangeMode_);
        PushStateFadeOut(s, MoveSeconds, isPullLayer: false);

        StateStackResult StateChangeMode_(StateStack _)
        {
            Initialize([model, new DeckSelectParcel(mode, showNewDeckCreateDialog)]);
            return StateStackResult.Yield;
        }
    }

    private void GoBack(StateStack s)
    {
        switch (Mode)
        {
            case DeckMode.Construction or DeckMode.Training or DeckMode.Challenge:
                PushStateGoBack(s, new(new Parcel(new CardTopParcel())));
                break;
            case DeckMode.LocalCopy:
                PushStateChangeMode_(s, DeckMode.Construction, showNewDeckCreateDialog: true);
                break;
            case DeckMode.RecipeCopy:
                if (Model!.CurrentMenuScene == MenuScenes.CardMenu) Model.Parcel = new(new DeckBBSParcel(Handle.BBSMode, false));
                PushStateFadeOut(s, MoveSeconds, isPullLayer: true);
                break;
            case DeckMode.OverwriteRecipe:
                PushStateChangeMode_(s, _fromSubscribe ? DeckMode.Subscribe : DeckMode.Construction);
                break;
            case DeckMode.Subscribe:
                Go(s, new DeckBBSParcel(Handle.BBSMode == BBSMode.PostHistory ? BBSMode.PostHistory : BBSMode.User, false));
                break;
            default:
                Answer(s, DialogButtonId.Button1);
                break;
        }
    }

    /// <summary>Passes the choice to the screen that asked for a deck.</summary>
    private void Answer(StateStack s, DialogButtonId button, long deckId = 0)
    {
        (Model!.ResultDialog.ResultDialogButtonId, Model.ResultDialog.ResultDialogSelectId) = (button, (int)deckId);
        PushStateFadeOut(s, MoveSeconds, isPullLayer: true);
    }
}
