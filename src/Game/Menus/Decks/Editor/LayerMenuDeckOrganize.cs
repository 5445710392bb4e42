using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerMenuDeckOrganizeButtonId;

namespace Client.Scenes.Menus;

public enum LayerMenuDeckOrganizeButtonId
{
    None, DeckRename, TriggerSet, DeckView, ToggleAllOrHas, Filter, FilterReset, AllGrade, Grade0Filter, Grade1Filter, Grade2Filter, Grade3Filter,
    AutoOrganize, Decide, Back, Empty,
}

/// <summary>
/// The deck editor: above, the deck on its stage; below, the cards that can be put in. The deck's contents and rules are left to
/// <see cref="DeckDraft"/>: this screen only shows it.
/// One file per subject: Cards (fingers), Pool (the pages below), Deck (the upper half), Screens, Saving, AutoOrganize, Lesson.
/// </summary>
public sealed partial class LayerMenuDeckOrganize : LayerMenuButtons<ModelMenuBase, LayerMenuDeckOrganizeButtonId>, ICardDetail, ITriggerSet
{
    /// <summary>A button for developers.</summary>
    [Scene] private Button? _emptyButton;
    private DeckDraft _draft = new();
    private DraftLoss _loss;
    private DeckChecker? _deckCheckerOrigin;

    private static readonly PerWorld<long> LastSaved = new(() => 0);

    /// <summary>The deck with its Fold and what it wears. Until it is saved, its cards are those from before the visit.</summary>
    public ModelDeck Deck { get; private set; } = new();
    /// <summary>Copied from somewhere and never saved.</summary>
    private bool FromCopy => Deck is { DeckId: 0, DeckCardCount: > 0 };
    public bool Edited => _deckCheckerOrigin?.IsEqualTo(new(Deck.DeckName, _draft.FsCardId, _draft.CardId, _draft.Trigger)) == false;

    public static Answer Open(StateStack s, IOpener from, OrganizeParcel deck) => WayIn.Screen<LayerMenuDeckOrganize>(s, from, "Menus_DeckOrganize", deck);

    /// <summary>The deck that has just been saved, returned only once: the list that the player returns to lights it. 0: none.</summary>
    internal static long TakeSaved()
    {
        var saved = LastSaved.Value;
        LastSaved.Value = 0;
        return saved;
    }

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        DeckSounds.Prepare();
        Deck = (argv.SafeGetElementAt(1) as OrganizeParcel)?.Deck ?? new(MenuDefines.DefaultClanId);
        if (!SupplyHelper.HasFightBg(Deck.FightBgId)) Deck.SetFightBgId(0);
        if (!SupplyHelper.HasSleeve(Deck.SleeveId)) Deck.SetSleeveId(0);
        if (!SupplyHelper.HasSkin(Deck.SkinId)) Deck.SetSkinId(0);
        // A deck that was handed over may differ from the stored one.
        _deckCheckerOrigin = new(gv.ExistsDeckId(Deck.DeckId) ? new ModelDeck(gv.GetDeckAtDeckId(Deck.DeckId)!) : Deck) { Changed = FromCopy };
        _isKept = false;
        GameHelper.SetActive(_emptyButton, DebugOptions.ShowsTools);
        Fsm.Init(StateIdle_);
        if (DeckLesson.IsRunning) Fsm.Push(CoLesson(Fsm));
        Fsm.Push(CoNotes(Fsm));
        PushStateFadeIn(Fsm, MoveSeconds);
        Fsm.Push(CoGetDeckCards());
        Fsm.Push(StateGetCardList_);
    }

    public override void Reset()
    {
        base.Reset();
        DropCards();
        ClearPool();
        ClearDeck();
    }

    public override void OnTickFrame()
    {
        DoInput();
        TurnPages();
        base.OnTickFrame();
        PutBackCards();
        _organizeDeckViewer!.Tick();
        _cardListViewer!.OnUpdate(Gestures);
        ShowPageInSight();
    }

    private StateStackResult StateGetCardList_(StateStack s)
    {
        SystemUI.ResetMask();
        _draft = new(Model!.GetIllustKit());
        _draft.GetCardList(Deck.ClanId);
        s.Pull();
        return StateStackResult.Continue;
    }

    /// <summary>The screen appears once everything in sight has its picture.</summary>
    private IEnumerator CoGetDeckCards()
    {
        _loss = _draft.GetDeckCards(Deck);
        UpdateOrganizeDeckView_();
        CreateCardList_();
        if (Edited) KeepUnsaved();
        for (var waited = 0f; waited == 0 || (ArePicturesLoading && waited <= MenuDefines.CardIllustAssetLoadTimeout); waited += Director.DeltaTime)
            yield return null;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        Organize_();
        var id = Clicked.Id;
        switch (id)
        {
            case ButtonId.None:
                if (!PushStateClickedBars(s)) OpenTappedCard(s);
                break;
            case ButtonId.DeckRename: s.Push(CoRename(s)); break;
            case ButtonId.Filter: _sieve!.PushStateAsk(s, this, () => CreateCardList_()); break;
            case ButtonId.FilterReset:
                _sieve!.Forget();
                CreateCardList_();
                break;
            case ButtonId.ToggleAllOrHas:
                _sieve!.ToggleAllOrHas();
                CreateCardList_(PageInSight?.Records.FirstOrDefault(card => card.Possess)?.Id ?? 0);
                break;
            case >= ButtonId.AllGrade and <= ButtonId.Grade3Filter:
                ToggleGradeFilter_(id - ButtonId.Grade0Filter);
                break;
            case ButtonId.TriggerSet: ShowTriggerSet(s); break;
            case ButtonId.DeckView: ShowDeckView(s); break;
            case ButtonId.AutoOrganize: s.Push(CoFill(s)); break;
            case ButtonId.Empty: PushStateDebugResetDeck(s); break;
            case ButtonId.Decide:
                SoundManager.PlayCommon("decide_small");
                s.Push(CoSave(s));
                break;
            case ButtonId.Back:
                SoundManager.PlayCommon("cancel");
                s.Push(CoBack(s));
                break;
        }

        return StateStackResult.Yield;
    }
}
