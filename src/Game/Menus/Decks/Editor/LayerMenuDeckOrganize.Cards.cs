namespace Client.Scenes.Menus;

/// <summary>Fingers on cards: a flick up puts a copy in, a flick down takes one out. Cards in the air keep nobody waiting.</summary>
public sealed partial class LayerMenuDeckOrganize
{
    private const float HintSeconds = 2;

    /// <summary>Over everything.</summary>
    [Scene] private Transform? _air;
    [Scene] private SceneObject? _flyingCardPrefab;
    [Scene] private ReasonBubble? _reason;
    /// <summary>Who only holds a card learns where it can go.</summary>
    [Scene] private Transform? _arrows;

    private readonly List<CardPull> _pulls = [], _flicked = [];

    public override void DoInput()
    {
        base.DoInput();
        // First: the next touch of a finger has the number of its last one.
        ReleaseGesture();
        CaptureGesture();
        if (!Interactable) return;
        foreach (var gesture in Gestures.Values)
            if (gesture.TouchBegan && !_pulls.Exists(pull => pull.Gesture == gesture) && TouchedCard(new(gesture.P1.X, gesture.P1.Y)) is { } card) Touch(new(gesture, card.Cell, card.Id, card.FromDeck));
        foreach (var pull in _pulls.ToArray()) Follow(pull);
    }

    private (CardCell Cell, long Id, bool FromDeck)? TouchedCard(Vector2 place)
    {
        var cell = GetUIComponentAtPosition<CardCell>(place, penetrate: true);
        return cell == null || cell.MenuCard?.ModelCard == null ? null : (cell, cell.MenuCard.Id, cell.Object.Get<DeckCardEntity>() != null);
    }

    private void Touch(CardPull pull)
    {
        _pulls.Add(pull);
        _reason!.Hide();
        pull.Cell.SetSelected(true);
    }

    private void Follow(CardPull pull)
    {
        if (pull.IsFlick)
        {
            _flicked.Add(pull);
            Forget(pull);
        }
        else if (pull.IsOver || pull.IsAside)
        {
            pull.Lifted?.Return();
            Forget(pull);
        }
        else if (pull.IsLifting || pull.Lifted != null)
        {
            if (pull.Lifted == null)
            {
                pull.Lifted = Lift(pull.Cell);
                DeckSounds.Lift();
            }

            pull.Lifted.Follow(pull.Way);
        }
        else if (pull.Gesture.LongTapped)
        {
            _arrows!.Position = Middle(pull.Cell.Transform);
            GameHelper.SetActive(_arrows, true);
        }
    }

    private void Forget(CardPull pull)
    {
        _pulls.Remove(pull);
        GameHelper.SetActive(_arrows, false);
        pull.Cell.SetSelected(false);
    }

    /// <summary>For the idle state: while something else goes on, nothing moves.</summary>
    private void MoveCards()
    {
        foreach (var pull in _flicked)
        {
            if (pull.IsUp) PutIn(pull);
            else TakeOut(pull);
        }

        _flicked.Clear();
    }

    private void PutIn(CardPull pull)
    {
        var answer = _draft.Add(pull.CardId);
        if (answer != DraftAnswer.Added) _reason!.Say(answer, pull.Cell.Transform, HintSeconds);
        if (answer >= DraftAnswer.FourOfAName)
        {
            DeckSounds.Refuse();
            pull.Lifted?.Return();
            return;
        }

        var flying = LiftedOf(pull);
        var entry = _draft.Entries.FindLast(entry => entry.Id == pull.CardId)!;
        DeckSounds.In(_draft.OfName(entry.CardNameId));
        if (entry.Count == 1) entry.SetAwaited(true);
        ShowMove();
        ScrollTo(pull.CardId);
        flying.Fly(() => PlaceInDeck(pull.CardId), () =>
        {
            entry.SetAwaited(false);
            (entry.Entity as DeckCardEntity)?.Hop();
        });
    }

    private void TakeOut(CardPull pull)
    {
        // The copy that leaves is the deck's, wherever the finger was.
        var inDeck = EntityOf(pull.CardId);
        var leaving = pull.FromDeck ? LiftedOf(pull) : inDeck == null ? null : Lift(inDeck.Object.Get<CardCell>()!);
        if (!pull.FromDeck) pull.Lifted?.Return();
        if (!_draft.Remove(pull.CardId))
        {
            leaving?.Return();
            return;
        }

        DeckSounds.Out();
        ShowMove();
        leaving?.Fly(() => PlaceInPool(pull.CardId));
    }

    private void ShowMove()
    {
        ShowDeck();
        ShowCounts();
        UnsavedDeck.Keep(Deck, _draft);
    }

    private FlyingCard LiftedOf(CardPull pull) => pull.Lifted != null ? pull.Lifted : Lift(pull.Cell);
    private FlyingCard Lift(CardCell cell) => FlyingCard.Lift(_flyingCardPrefab!, _air!, cell.MenuCard!);

    private Vector3 PlaceInDeck(long cardId)
    {
        var entity = EntityOf(cardId);
        return Middle(entity == null ? _strip!.RectTransform : entity.Transform);
    }

    /// <summary>A card of another page leaves towards its side.</summary>
    private Vector3 PlaceInPool(long cardId)
    {
        var cell = CellOf(cardId);
        if (cell != null) return Middle(cell.Transform);
        var page = Pages.ToList().FindIndex(page => page.Records.Any(card => card.Id == cardId)) + 1;
        var list = _list!.RectTransform;
        return list.ToWorld(new(list.Box.Center.X + Math.Sign(page - _list.CurrentPage) * list.Size.X * 0.6f, list.Box.Center.Y, 0));
    }

    private static Vector3 Middle(Transform place) => place.ToWorld(new(place.Box.Center, 0));

    /// <summary>What nobody could take care of in this frame.</summary>
    private void PutBackCards()
    {
        foreach (var pull in _flicked) pull.Lifted?.Return();
        _flicked.Clear();
    }

    private void DropCards()
    {
        foreach (var pull in _pulls.ToArray()) Forget(pull);
        _flicked.Clear();
        _reason?.Hide();
        foreach (var flying in _air?.ToArray() ?? []) World.Destroy(flying.Object);
    }
}
