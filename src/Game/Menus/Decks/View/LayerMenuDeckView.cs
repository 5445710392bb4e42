using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

public enum LayerMenuDeckViewButtonId { None, CardSelect, Back, Decide, ShowRequiredMaterial, Good, SelectEntity = 301 }

/// <summary>
/// A whole deck to look at: each card appears as often as the deck has it.
/// A recipe also shows who pinned it up, and can be copied. Its other file: Recipe.
/// </summary>
public sealed partial class LayerMenuDeckView : LayerMenuButtonsDialog<LayerMenuDeckViewButtonId>, ICardDetail
{
    /// <summary>What the deck is shown for: some of these need a confirmation.</summary>
    public enum DeckViewMode { Common, Overwrite, Post, RecipeCopy, Fight, SeasonEventDeckCopy }

    private static readonly Dictionary<DeckViewMode, string> Decisions = new()
    {
        [DeckViewMode.Overwrite] = "OVERWRITE",
        [DeckViewMode.Post] = "POST",
        [DeckViewMode.RecipeCopy] = "COPY",
        [DeckViewMode.SeasonEventDeckCopy] = "COPY",
    };

    [Scene] private ClanStage? _stage;
    [Scene] private Label? _deckNameLabel, _clanNameLabel, _totalLabel, _decideButtonLabel;
    [Scene] private Label[] _triggerCountLabels = [];
    [Scene] private DeckCardEntity? _fsCardEntity;
    [Scene] private SceneObject? _leadShadow;
    [Scene] private CircularViewerMenu? _cardListView;
    [Scene] private Button? _decideButton;

    public DeckViewArgv Handle { get; private set; } = new(null, null, null);
    public DeckViewMode Mode => Handle.Mode;
    /// <summary>The deck came from the board: any print of a card will do.</summary>
    private bool FromBBS => Mode is DeckViewMode.RecipeCopy or DeckViewMode.SeasonEventDeckCopy;

    public static Answer Open(StateStack s, IOpener from, DeckViewArgv deck) => WayIn.Dialog<LayerMenuDeckView>(s, from, "Menus_DeckView", deck);

    /// <param name="argv">Answer, camera and a <see cref="DeckViewArgv"/>.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = (DeckViewArgv)argv![2]!;
        ShowDeck();
        ShowRecipe();
        var decides = Decisions.ContainsKey(Mode) && Handle.DeckBBSMode != LayerCardMenuDeckBBSTop.BBSMode.PostHistory;
        GameHelper.SetActive(_decideButton, decides);
        if (decides) _decideButtonLabel?.Text = GameData.GetLocalizedText("MENUS_DECKVIEW_" + Decisions[Mode]);
        Open();
    }

    public override void Reset()
    {
        base.Reset();
        _cardListView?.ClearRecords();
        _fsCardEntity?.Reset();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _cardListView?.Tick();
    }

    public override void DoInput()
    {
        if (_cardListView?.IsSelected == true) Clicked.Take(LayerMenuDeckViewButtonId.SelectEntity, Interactable);
        base.DoInput();
    }

    public void UpdateCardDetail(List<LayerMenuCardDetail.CardDetailAction> actions, long id) => ScrollSelectedCard_(id);

    /// <summary>Scrolls to the card that was seen last.</summary>
    private void ScrollSelectedCard_(long id)
    {
        var row = _cardListView!.Records.Find(record => ((DeckViewRecord)record).ModelCards.Any(card => card.Id == id));
        if (row == null) return;
        var (top, bottom) = (-row.Rect.Y, -row.Rect.Y + row.Rect.Height - _cardListView.Viewport.Size.Y);
        var at = _cardListView.Content.AnchoredPosition;
        _cardListView.Content.AnchoredPosition = at with { Y = Math.Clamp(at.Y, Math.Max(0, bottom), Math.Max(0, top)) };
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case LayerMenuDeckViewButtonId.CardSelect: ShowCardDetail_(s, _fsCardEntity?.ModelCard); break;
            case LayerMenuDeckViewButtonId.SelectEntity:
                ShowCardDetail_(s, (_cardListView!.GetRecordAt(_cardListView.SelectedIndex)?.Entity as DeckViewEntity)?.SelectedCard);
                break;
            case LayerMenuDeckViewButtonId.Decide: s.Push(CoDecide(s)); break;
            case LayerMenuDeckViewButtonId.Good: s.Push(CoVote(s)); break;
            case LayerMenuDeckViewButtonId.ShowRequiredMaterial:
                SoundManager.PlayCommon("decide_small");
                LayerCardMenuRequiredMaterialDialog.Open(s, this, Handle.RequiredMaterialDialogArgv);
                break;
            case LayerMenuDeckViewButtonId.Back:
                SoundManager.PlayCommon("cancel");
                Close(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private void ShowDeck()
    {
        var cards = Handle.Cards;
        _stage?.Show(Handle.ClanId, Handle.SkinId);
        _stage?.Light(1);
        _deckNameLabel?.Text = Handle.DeckName;
        // A new deck is named after its Fold.
        var fold = GameData.ClanIdToClanName(Handle.ClanId);
        _clanNameLabel?.Text = fold == Handle.DeckName ? "" : fold;
        _totalLabel?.Text = $"{cards.Where(card => card.Record != null).Sum(card => card.Count)}/{DeckRules.Cards}";
        foreach (var (i, label) in _triggerCountLabels.Index()) label.Text = $"{cards.Where(card => card.Trigger == i + 1).Sum(card => card.Count)}";
        var lead = Array.Find(cards, card => card.IsFs);
        GameHelper.SetActive(_fsCardEntity, lead != null);
        GameHelper.SetActive(_leadShadow, lead != null);
        if (lead != null) _fsCardEntity?.Setup(new DeckCardRecord(lead, Owned(lead) > 0, Handle.IllustKit));
        _fsCardEntity?.OnSelectedCallback = _ => Clicked.Take(LayerMenuDeckViewButtonId.CardSelect, Interactable);
        _cardListView?.SetRecords(DeckViewRecord.Lay(cards, Owned, Handle.IllustKit));
    }

    /// <summary>How many copies of a card the player can use.</summary>
    private int Owned(ModelCard card) => Mode switch
    {
        DeckViewMode.Fight => int.MaxValue,
        _ when FromBBS => (gv.Instance?.UserCardList ?? [])
            .Where(own => GameData.UnitIdToAbilityGroupId(own.CardId) == card.AbilityGroupId).Sum(own => own.Count),
        _ => new ModelCard(card.Id, 0, 1, false, false).PossessCount,
    };

    private void ShowCardDetail_(StateStack s, ModelCard? chosen)
    {
        if (chosen == null) return;
        SoundManager.PlayCommon("select");
        var fights = Mode == DeckViewMode.Fight;
        List<ModelCard> cards = [.. Handle.Cards.DistinctBy(card => card.Id).Select(card => new ModelCard(card, fights, fights))];
        LayerMenuCardDetail.Open(
            s, this, new(Handle.LayerMap, Handle.Header, Handle.ItemKit) { ModelCards = cards, SelectedCardId = chosen.Id, IsSingle = false, IsShowPR = true });
    }
}
