using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerCardMenuDeckBBSTopButtonId;

namespace Client.Scenes.Menus;

public enum LayerCardMenuDeckBBSTopButtonId { None, Filter, ClanSelect, Back, Post, PostHistory, Close, Delete, Cancel }

/// <summary>
/// The board with decks to copy: what players have pinned up, what is recommended, or the player's own notices. One file per subject: Recipes (which of
/// them are shown), Copy (what a tap on one leads to), Advice.
/// </summary>
public sealed partial class LayerCardMenuDeckBBSTop : LayerMenuButtons<ModelMenuBase, LayerCardMenuDeckBBSTopButtonId>
{
    public enum BBSMode { User, Recommended, PostHistory }

    [Scene] private Label? _titleLabel;
    /// <summary>What only one mode of the board has, in the order of <see cref="BBSMode"/>.</summary>
    [Scene] private SceneObject[] _modeObjects = [];
    /// <summary>One replaces the other, depending on whether the player is taking down notices.</summary>
    [Scene] private Button? _deckDeleteButton, _cancelButton;

    private DeckBBSParcel _handle = new(BBSMode.User, false);

    public BBSMode CurrentMode => _handle.BBSMode;
    public bool IsDeleteMode { get; private set; }

    public static Answer Open(StateStack s, IOpener from, DeckBBSParcel board) => WayIn.Screen<LayerCardMenuDeckBBSTop>(s, from, "CardMenu_DeckBBSTop", board);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _handle = argv.SafeGetElementAt(1) as DeckBBSParcel ?? new(BBSMode.User, false);
        _titleLabel?.Text = GameData.GetLocalizedText("CARDMENU_DECKBBSTOP_TITLE_" + CurrentMode.ToString().ToUpperInvariant());
        foreach (var (mode, part) in _modeObjects.Index()) GameHelper.SetActive(part, mode == (int)CurrentMode);
        SetupChoices();
        SetDeleteMode(false);
        ShowAdvice();
        Fsm.Init(StateIdle_);
        TutorialManager.Instance.PushStateLesson(Fsm, this, CurrentMode == BBSMode.Recommended ? TutorialScene.DeckRecommend : TutorialScene.DeckBoard);
        PushStateFadeIn(Fsm, MoveSeconds);
        Fsm.Push(CoShow(Fsm));
        Fsm.Push(CoInit(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        _viewer?.ClearRecords();
        _adviser?.Clear();
        _clanMenu?.Close();
        (_wordFilter, _forceResetFilter) = ("", true);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        if (_clanMenu!.Tick())
        {
            SoundManager.PlayCommon("select");
            _isOld = true;
        }

        _viewer!.Tick();
    }

    /// <summary>Another mode of the board is this same screen. The scene opens other screens of the work table, once this one has closed.</summary>
    public override bool PushStateTransitionSubScene(StateStack s, object? parcel)
    {
        if (base.PushStateTransitionSubScene(s, parcel)) return true;
        if (parcel is DeckBBSParcel board) PushStateChangeMode_(s, board.BBSMode);
        else if (parcel != null) Leave(s, parcel);
        return parcel is DeckBBSParcel;
    }

    /// <summary>The player's own notices are fetched first: every mode of the board has to know which ones they are.</summary>
    private static IEnumerator CoInit(StateStack s)
    {
        SystemUI.ResetMask();
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetMyRecipeListApi);
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (_viewer!.IsSelected && _viewer.GetRecordAt(_viewer.SelectedIndex) is RecipeRecordBase chosen)
        {
            s.Push(IsDeleteMode ? CoDelete(s, chosen.Recipe) : CoLook(s, chosen.Recipe));
            return StateStackResult.Yield;
        }

        switch (Clicked.Id)
        {
            case ButtonId.None:
                if (_isOld) s.Push(CoShow(s));
                else PushStateClickedBars(s);
                break;
            case ButtonId.Filter:
                s.Push(CoFilter(s));
                break;
            case ButtonId.ClanSelect:
                SoundManager.PlayCommon("decide_small");
                _clanMenu!.Open();
                break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                _clanMenu!.Close();
                break;
            case ButtonId.Post:
                SoundManager.PlayCommon("decide_small");
                if (gv.Instance?.My?.PostCount < MenuDefines.DayDeckPostLimit) Leave(s, new DeckSelectParcel(DeckMode.Subscribe, CurrentMode));
                else MenuStateDelegates.PushStateShowDialog(
                    s, this, "CARDMENU_OVER_DAY_POST", [MenuDefines.DayDeckPostLimit, MenuDefines.ResetDeckPostCountTime]);
                break;
            case ButtonId.PostHistory:
                SoundManager.PlayCommon("decide_small");
                PushStateChangeMode_(s, BBSMode.PostHistory);
                break;
            case ButtonId.Delete or ButtonId.Cancel:
            case ButtonId.Back when IsDeleteMode: // the way back first ends the taking down
                SoundManager.PlayCommon(IsDeleteMode ? "cancel" : "decide_small");
                SetDeleteMode(!IsDeleteMode);
                break;
            default:
                SoundManager.PlayCommon("cancel");
                GoBack(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private void GoBack(StateStack s)
    {
        if (CurrentMode == BBSMode.PostHistory) PushStateChangeMode_(s, BBSMode.User);
        else if (_handle.FromNewDeckCreateDialog) Leave(s, new DeckSelectParcel(DeckMode.Construction, showNewDeckCreateDialog: true));
        else PushStateGoBack(s, new(new Parcel(new CardTopParcel())));
    }

    private void PushStateChangeMode_(StateStack s, BBSMode mode)
    {
        var model = Model;
        s.Push(StateChangeMode_);
        PushStateFadeOut(s, MoveSeconds, isPullLayer: false);

        StateStackResult StateChangeMode_(StateStack _)
        {
            Initialize([model, new DeckBBSParcel(mode, false)]);
            return StateStackResult.Yield;
        }
    }

    /// <summary>The scene opens the screen for the parcel.</summary>
    private void Leave(StateStack s, object parcel)
    {
        Model!.Parcel = new(parcel);
        PushStateFadeOut(s, MoveSeconds, isPullLayer: true);
    }

    private void SetDeleteMode(bool value)
    {
        IsDeleteMode = value;
        GameHelper.SetActive(_deckDeleteButton, !value);
        GameHelper.SetActive(_cancelButton, value);
        foreach (var notice in _viewer!.Records.OfType<PostRecipeRecord>()) notice.SetIsDeleteMode(value);
    }
}
