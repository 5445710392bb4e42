namespace Client.Scenes.Menus;

/// <summary>Fingers on cards: a flick up puts a copy in, a flick down takes one out. Nothing waits for cards in the air.</summary>
public sealed partial class LayerMenuDeckOrganize
{
    /// <summary>The layer above everything, where cards fly.</summary>
    [Scene] private Transform? _air;
    [Scene] private SceneObject? _menuCardPrefab;
    [Scene] private ReasonBubble? _reason;
    /// <summary>Arrows that show where a held card can go.</summary>
    [Scene] private Transform? _arrowsTransform;

    /// <summary>How long the neighbour that moves into the place of a card's last copy can't be touched.</summary>
    private const float ClosingUpSeconds = 0.6f;

    private readonly List<CardPull> _pulls = [], _flicked = [];
    private float _closingUp;

    public override void DoInput()
    {
        base.DoInput();
        // Must come first: the next touch of a finger has the same number as its last one.
        ReleaseGesture();
        CaptureGesture();
        _closingUp -= Director.DeltaTime;
        if (!Interactable) return;
        foreach (var gesture in Gestures.Values)
            if (gesture.TouchBegan && !_pulls.Exists(pull => pull.Gesture == gesture) && TouchedCard(new(gesture.P1.X, gesture.P1.Y)) is { } card)
                Touch(new(gesture, card.Cell, card.Id, card.FromDeck, ExitOf(card.Cell, card.FromDeck)));
        foreach (var pull in _pulls.ToArray()) Follow(pull);
        HoldLists();
    }

    /// <summary>A list stands still while a card is being pulled out of it.</summary>
    private void HoldLists()
    {
        _cardListViewer?.ScrollPagingRect?.Still = _pulls.Exists(pull => pull is { FromDeck: false, Lifted: not null });
        _organizeDeckViewer?.ScrollRect?.Enabled = !_pulls.Exists(pull => pull is { FromDeck: true, Lifted: not null });
    }

    /// <summary>How far a card's centre is from the edge towards the other list: downwards from the deck, upwards from the shelf.</summary>
    private float ExitOf(CardCell cell, bool fromDeck)
    {
        var list = fromDeck ? _organizeDeckViewer!.RectTransform : _cardListViewer!.RectTransform;
        var place = list.FromWorld(cell.MenuCard!.Transform.Position).Y;
        return fromDeck ? place - list.Box.Y : list.Box.Top - place;
    }

    private (CardCell Cell, long Id, bool FromDeck)? TouchedCard(Vector2 place)
    {
        var cell = RaycastAll(place).SelectMany(hit => hit.Object.All<CardCell>(Reach.Above)).FirstOrDefault();
        if (cell == null || cell.MenuCard?.ModelCard == null) return null;
        var fromDeck = cell.Object.Get<DeckCardEntity>() != null;
        return fromDeck && _closingUp > 0 ? null : (cell, cell.MenuCard.Id, fromDeck);
    }

    private void Touch(CardPull pull)
    {
        _pulls.Add(pull);
        _reason!.Hide();
        pull.Cell.SetSelected(true);
    }

    private void Follow(CardPull pull)
    {
        pull.Decide();
        if (pull.IsFlick)
        {
            _flicked.Add(pull);
            Forget(pull);
            // However far sideways the finger still moves, it has thrown a card and turns no page.
            _cardListViewer!.ScrollPagingRect!.Forgo();
        }
        else if (pull.IsOver)
        {
            pull.Lifted?.Return();
            Forget(pull);
        }
        else if (pull.IsAside)
        {
            pull.Lifted?.Return();
            pull.Lifted = null;
            Rest(pull);
        }
        else if (pull.IsLifting || pull.Lifted != null)
        {
            if (pull.Lifted == null)
            {
                pull.Lifted = InstantiateStagingCard_(pull.Cell);
                pull.Lifted.Take(pull.Place);
                DeckSounds.Lift();
            }

            pull.Lifted.Follow(pull.Way);
        }
        else if (pull.Gesture.LongTapped)
        {
            _arrowsTransform!.Position = Middle(pull.Cell.Transform);
            GameHelper.SetActive(_arrowsTransform, true);
        }
    }

    private void Forget(CardPull pull)
    {
        _pulls.Remove(pull);
        Rest(pull);
    }

    private void Rest(CardPull pull)
    {
        GameHelper.SetActive(_arrowsTransform, false);
        pull.Cell.SetSelected(false);
    }

    /// <summary>Moves the flicked cards. Only the idle state calls this: while anything else is going on, nothing moves.</summary>
    private void Organize_()
    {
        foreach (var pull in _flicked)
        {
            if (pull.IsUp) AddCardToDeck_(pull);
            else RemoveCardToDeck_(pull);
        }

        _flicked.Clear();
    }

    private void AddCardToDeck_(CardPull pull)
    {
        var answer = _draft.Ask(pull.CardId);
        if (answer != DraftAnswer.Added) _reason!.Say(GameData.GetLocalizedText($"CARDMENU_EDITOR_{answer}"), pull.Cell.Transform);
        if (answer >= DraftAnswer.FourOfAName)
        {
            DeckSounds.Refuse();
            pull.Lifted?.Return();
            return;
        }

        // A new lead unit and the previous one pass each other.
        var led = _draft.GetCard(pull.CardId)!.IsFs ? _draft.FsCardId : 0;
        var leaving = InstantiateStagingCard_(led);
        if (led != 0)
        {
            var (next, before) = (_draft.GetCard(pull.CardId)!.Name, _draft.GetCard(led)!.Name);
            _reason!.Say(GameData.GetLocalizedTextWithFormat("CARDMENU_EDITOR_NEW_LEAD", next, before), pull.Cell.Transform);
        }

        var flying = LiftedOf(pull);
        _draft.AddCardToDeck(pull.CardId);
        var entry = _draft.DeckCards.FindLast(entry => entry.Id == pull.CardId)!;
        DeckSounds.In(_draft.GetCardCountFromDeckByName(entry.CardNameId));
        if (entry.Count == 1) entry.SetAwaited(true);
        ShowMove();
        leaving?.Fly(() => GetStagingCardPositionForPool_(led));
        ScrollSelectedCard_(pull.CardId);
        flying.Fly(() => GetStagingCardPositionForDeck_(pull.CardId), () =>
        {
            entry.SetAwaited(false);
            (entry.Entity as DeckCardEntity)?.Hop();
        });
    }

    private void RemoveCardToDeck_(CardPull pull)
    {
        // The copy that leaves is the deck's, wherever the finger was.
        var leaving = pull.FromDeck ? LiftedOf(pull) : InstantiateStagingCard_(pull.CardId);
        if (!pull.FromDeck) pull.Lifted?.Return();
        if (!_draft.RemoveCardToDeck(pull.CardId))
        {
            leaving?.Return();
            return;
        }

        if (pull.FromDeck && _draft.GetCardCountFromDeck(pull.CardId) == 0) _closingUp = ClosingUpSeconds;
        DeckSounds.Out();
        ShowMove();
        leaving?.Fly(() => GetStagingCardPositionForPool_(pull.CardId));
    }

    private void ShowMove()
    {
        UpdateOrganizeDeckView_();
        UpdateCardList_();
        KeepUnsaved();
    }

    private StagingCard LiftedOf(CardPull pull) => pull.Lifted != null ? pull.Lifted : InstantiateStagingCard_(pull.Cell);
    /// <summary>A flying copy of one of the deck's cards, if that card is in sight.</summary>
    private StagingCard? InstantiateStagingCard_(long cardId)
    {
        var entity = GetDeckCardEntity_(cardId);
        return entity == null ? null : InstantiateStagingCard_(entity.Object.Get<CardCell>()!);
    }

    private StagingCard InstantiateStagingCard_(CardCell cell) => StagingCard.Lift(_menuCardPrefab!, _air!, cell.MenuCard!);

    private Vector3 GetStagingCardPositionForDeck_(long cardId)
    {
        var entity = GetDeckCardEntity_(cardId);
        return Middle(entity == null ? _organizeDeckViewer!.RectTransform : entity.Transform);
    }

    /// <summary>A card on another page flies off towards that page's side.</summary>
    private Vector3 GetStagingCardPositionForPool_(long cardId)
    {
        var cell = GetCardListEntity_(cardId);
        if (cell != null) return Middle(cell.Transform);
        var page = Pages.ToList().FindIndex(page => page.Records.Any(card => card.Id == cardId)) + 1;
        var list = _cardListViewer!.RectTransform;
        return list.ToWorld(new(list.Box.Center.X + Math.Sign(page - _cardListViewer.CurrentPage) * list.Size.X * 0.6f, list.Box.Center.Y, 0));
    }

    private static Vector3 Middle(Transform place) => place.ToWorld(new(place.Box.Center, 0));

    /// <summary>Cards that weren't handled in this frame swing back.</summary>
    private void PutBackCards()
    {
        foreach (var pull in _flicked) pull.Lifted?.Return();
        _flicked.Clear();
    }

    private void DropCards()
    {
        foreach (var pull in _pulls.ToArray()) Forget(pull);
        HoldLists();
        _flicked.Clear();
        _reason?.Hide();
        foreach (var flying in _air?.ToArray() ?? []) World.Destroy(flying.Object);
    }
}
