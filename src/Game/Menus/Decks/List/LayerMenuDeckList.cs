using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerMenuDeckListButtonId { None, Create, Back, LayoutChange, LayoutChangeDecide, LayoutChangeCancel, Fight, AddDeck }

/// <summary>
/// The player's decks: to build them, or to choose one for whatever the parcel says. One file per subject: Modes (what it is opened for), Decks,
/// Create, Order (arranging them), Fights, Board, Lesson.
/// </summary>
public sealed partial class LayerMenuDeckList : LayerMenuButtons<ModelMenuBase, LayerMenuDeckListButtonId>
{
    /// <summary>What the list was opened with.</summary>
    public DeckSelectParcel Handle { get; private set; } = new(DeckMode.Construction);
    public DeckMode Mode => Handle.DeckMode;

    /// <summary>The answer's choice is the deck's id.</summary>
    public static Answer Open(StateStack s, IOpener from, DeckSelectParcel purpose) => WayIn.Screen<LayerMenuDeckList>(s, from, "Menus_DeckList", purpose);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        DeckSounds.Prepare();
        Handle = argv.SafeGetElementAt(1) as DeckSelectParcel ?? new(DeckMode.Construction);
        ShowMode();
        // After an abandoned search for an opponent the header is hidden.
        Model!.MenuHeader?.Show(isSimple: false);
        Fsm.Init(StateIdle_);
        if (Mode == DeckMode.Construction) Guide.SetupStep(TutorialScene.DeckOrganization);
        if (DeckLesson.IsRunning) Fsm.Push(CoLesson(Fsm));
        else if (Handle.ShowNewDeckCreateDialog) Fsm.Push(CoCreateNewDeck(Fsm));
        else if (Mode == DeckMode.Construction) Fsm.Push(CoOfferUnsaved(Fsm));
        if (IsFight) Fsm.Push(StateLoadAhead);
        PushStateFadeIn(Fsm, MoveSeconds);
        Fsm.Push(StateCreateDeckList_);
    }

    public override void Reset()
    {
        base.Reset();
        PutDown();
        _viewer?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        ReleaseGesture();
        CaptureGesture();
        base.OnTickFrame();
        _viewer!.Tick();
    }

    /// <summary>For other screens of the work table: the scene opens them once the list has closed.</summary>
    public override bool PushStateTransitionSubScene(StateStack s, object? parcel)
    {
        if (base.PushStateTransitionSubScene(s, parcel)) return true;
        if (parcel == null) return false;
        Model!.Parcel = new(parcel);
        PushStateFadeOut(s, MoveSeconds, isPullLayer: true);
        return false;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (IsTooLate)
        {
            PushStateFadeOut(s, MoveSeconds, isPullLayer: true);
            MenuStateDelegates.PushStateShowDialog(s, this, "FIGHTRECEPTION_SHOP_TOURNAMENT_ENDED_IN_DECK_SELECT");
            // After a decision on a deck the screen is dark.
            PushStateFadeIn(s, MoveSeconds);
        }
        else if (CheckDeckLayoutChange_() is { } held)
        {
            PushStateLayoutChange(s, held);
        }
        else if (_viewer!.IsSelected && _viewer.GetRecordAt(_viewer.SelectedIndex) is DeckListRecord chosen)
        {
            SoundManager.PlayCommon("decide_small");
            foreach (var record in DeckList) record.SetLit(record == chosen);
            ShowFight();
            PushStateSelectDeck(s, chosen);
        }
        else if (Clicked.Id == LayerMenuDeckListButtonId.Fight && Lit is { } lit)
        {
            FightAtOnce(s, lit);
        }
        else if (Clicked.Id == LayerMenuDeckListButtonId.Create)
        {
            SoundManager.PlayCommon("decide_small");
            s.Push(CoCreateNewDeck(s));
        }
        else if (Clicked.Id == LayerMenuDeckListButtonId.AddDeck)
        {
            s.Push(CoAddDeck(s));
        }
        else if (Clicked.Id == LayerMenuDeckListButtonId.LayoutChange)
        {
            SoundManager.PlayCommon("decide_small");
            PushStateLayoutChange(s, null);
        }
        else if (Clicked.Id == LayerMenuDeckListButtonId.Back)
        {
            SoundManager.PlayCommon("cancel");
            GoBack(s);
        }
        else
        {
            PushStateClickedBars(s);
        }

        return StateStackResult.Yield;
    }

    /// <summary>Leaves for another place of the game.</summary>
    private void Go(StateStack s, object parcel) => PushStateTransition(s, new(new Parcel(parcel)), TransitionCheck.All);
}
