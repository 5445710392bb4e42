using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerMenuDeckOperationDialogButtonId;

namespace Client.Scenes.Menus;

/// <summary>What can be done with a deck. The answer's choice is the number of whatever the dialog leaves to its opener.</summary>
public enum LayerMenuDeckOperationDialogButtonId
{
    None, DeckRename, DeckPost, DeckCodeIssue, DeckDelete, DeckView, SupplyChange, DeckOrganize, Decide, AutoFight, Close, ShowAllSupply,
}

/// <summary>
/// A deck on its stage: its cards, what it wears, and what can be done with it. Whatever concerns the deck alone is done here (Operations, Supplies),
/// the rest by the screen below.
/// </summary>
public sealed partial class LayerMenuDeckOperationDialog : LayerMenuButtonsDialog<LayerMenuDeckOperationDialogButtonId>, ICardDetail
{
    private const float HeightWithMenu = 920, Height = 820;
    private static readonly DeckMode[] Quiet = [DeckMode.Construction, DeckMode.LocalCopy, DeckMode.RecipeCopy, DeckMode.OverwriteRecipe, DeckMode.Subscribe];
    /// <summary>The fights in which the computer may play for the player.</summary>
    private static readonly DeckMode[] Automatic =
    [
        DeckMode.StoryFight, DeckMode.CharacterFight, DeckMode.ClanEventFight, DeckMode.SeasonEventFight, DeckMode.SeasonEventBossFight,
        DeckMode.ElementalEventFight,
    ];

    [Scene] private ClanStage? _stage;
    [Scene] private Label? _deckNameLabel, _noteLabel, _decideLabel, _challengeDescriptionLabel;
    [Scene] private CircularViewerMenu? _organizeDeckViewer;
    [Scene] private SceneObject? _menuButtonsObject, _fightButtons, _customizeObject, _fixedDeckLabelObject;
    [Scene] private Button? _deckRenameButton, _deckOrganizeButton, _decideButton, _autoFightButton;
    /// <summary>A button for developers.</summary>
    [Scene] private Button? _showAllSupplyButton;

    public DeckOperationDialogArgv Handle { get; private set; } = null!;
    private ModelDeck Deck => Handle.Deck!;
    private DeckMode Mode => Handle.Mode;

    private bool IsFight => !Quiet.Contains(Mode);
    /// <summary>Prepared decks can't be changed, nor can a deck that is only being chosen.</summary>
    private bool ShowDeckOrganizeButton => !Handle.IsLocal && (IsFight || Mode == DeckMode.Construction);
    private bool CanDecide => Mode is not (DeckMode.Construction or DeckMode.OverwriteRecipe);

    public static Answer Open(StateStack s, IOpener from, DeckOperationDialogArgv deck) =>
        WayIn.Dialog<LayerMenuDeckOperationDialog>(s, from, "Menus_DeckOperationDialog", deck);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = (DeckOperationDialogArgv)argv![2]!;
        GameHelper.SetActive(_deckRenameButton, ShowDeckOrganizeButton);
        GameHelper.SetActive(_deckOrganizeButton, ShowDeckOrganizeButton);
        GameHelper.SetActive(_decideButton, CanDecide);
        GameHelper.SetActive(_autoFightButton, CanDecide && Automatic.Contains(Mode));
        GameHelper.SetActive(_showAllSupplyButton, DebugOptions.ShowsTools && !Handle.IsLocal);
        _listsAllSupplies = false;
        GameHelper.SetActive(_menuButtonsObject, Mode == DeckMode.Construction);
        FrameTransform!.Resize(FrameTransform.Size.X, Mode == DeckMode.Construction ? HeightWithMenu : Height);
        GameHelper.SetActive(_fightButtons, Mode != DeckMode.Construction);
        GameHelper.SetActive(_customizeObject, Mode != DeckMode.Challenge);
        GameHelper.SetActive(_fixedDeckLabelObject, Handle.IsLocal);
        GameHelper.SetActive(_challengeDescriptionLabel, Mode == DeckMode.Challenge);
        _challengeDescriptionLabel!.Text = GameData.GetLocalizedText(GameData.ChallengeTable?[Handle.ChallengeId]?.DescId);
        _decideLabel!.Text =
            GameData.GetLocalizedText(IsFight && Mode != DeckMode.FriendFight ? "MENUS_DECKOPERATIONDIALOG_FIGHT" : "MENUS_DECKOPERATIONDIALOG_DECIDE");
        ShowDeck();
        ShowCards();
        ListSupplies();
        ShowSupplies();
        CloseId = DialogButtonId.Button1;
        Fsm.Init(StateIdle_);
        if (DeckLesson.IsRunning) Fsm.Push(CoLesson(Fsm));
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        _organizeDeckViewer?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _organizeDeckViewer!.Tick();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.None:
                if (_organizeDeckViewer!.IsSelected) s.Push(CoShowCard(s, (DeckCardRecord)_organizeDeckViewer.GetRecordAt(_organizeDeckViewer.SelectedIndex)!));
                break;
            case ButtonId.DeckRename: s.Push(CoRename(s)); break;
            case ButtonId.DeckCodeIssue: s.Push(CoIssueCode(s)); break;
            case ButtonId.DeckDelete: s.Push(CoDelete(s)); break;
            case ButtonId.DeckView: s.Push(CoShowDeckView(s)); break;
            case ButtonId.SupplyChange: s.Push(CoUpdateSupply(s)); break;
            case ButtonId.DeckPost: Answer(s, ButtonId.DeckPost, "select"); break;
            case ButtonId.DeckOrganize: Answer(s, ButtonId.DeckOrganize, "decide_small"); break;
            case ButtonId.Decide or ButtonId.AutoFight: Decide(s, Clicked.Id); break;
            case ButtonId.ShowAllSupply:
                _listsAllSupplies = true;
                ListSupplies();
                ShowSupplies();
                break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Close(s);
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>The guide's part: waits until the player goes to change the deck's cards.</summary>
    private IEnumerator CoLesson(StateStack s)
    {
        TutorialManager.Instance.RunNextSubStepOnSelfLayer(s, this);
        while (Clicked.Id != ButtonId.DeckOrganize) yield return null;
        TutorialManager.Instance.HideSubStepInstruction();
        Answer(s, ButtonId.DeckOrganize, "decide_small");
    }

    private void Answer(StateStack s, LayerMenuDeckOperationDialogButtonId operation, string sound)
    {
        SoundManager.PlayCommon(sound);
        Result!.ResultDialogSelectId = (int)operation;
        Close(s);
    }

    private void ShowDeck()
    {
        _stage!.Show(Deck.ClanId, Deck.SkinId);
        _stage.Light(1);
        _deckNameLabel!.Text = Handle.DeckName;
        Deck.SetCanUseFightDeck();
        _noteLabel!.Text = Deck.CanUseFightDeck || Handle.IsLocal
            ? GameData.GetLocalizedTextWithFormat(
                "MENUS_DECKOPERATIONDIALOG_WORN", GameData.ClanIdToClanName(Deck.ClanId), GameData.FightSkinIdToCharacterName(Deck.SkinId))
            : Deck.ErrorTexts![0];
    }

    /// <summary>Copies that the player lacks are shown beside those that they own.</summary>
    private void ShowCards()
    {
        List<DeckCardRecord> records = [];
        foreach (var card in Deck.Cards)
        {
            var owned = Handle.IsLocal ? card.Count : Math.Min(card.Count, card.PossessCount);
            if (owned > 0) records.Add(new(new(card.Id, card.Trigger, owned, false, false), true, Handle.IllustKit));
            if (owned < card.Count) records.Add(new(new(card.Id, card.Trigger, card.Count - owned, false, false), false, Handle.IllustKit));
        }

        _organizeDeckViewer!.SetRecords(records);
    }
}
