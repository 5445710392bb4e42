using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>
/// Quick fingers needn't wait until something is over: in the own turn the next card already comes along, and stays over its circle until its turn.
/// Nothing is decided early. The phase that asks next takes one after the other, as if each were let go at that moment.
/// </summary>
public sealed partial class SceneFight
{
    /// <summary>How large a waiting card is, compared to one in the hand: the board stays in sight.</summary>
    private const float WaitingScale = 0.6f;
    private const float TapLasts = 2;

    /// <summary>In the order in which they were let go.</summary>
    private readonly List<EarlyPull> _ahead = [];
    /// <summary>Out of the hand, under the finger.</summary>
    private CardNodes? _early;
    /// <summary>A card has been called, moved or used, and what follows from it still happens.</summary>
    private bool _lands;
    /// <summary>Whose details are to be read, and since when.</summary>
    private (UnitContext? Unit, double Since) _tapped;
    /// <summary>The phase is to end after it.</summary>
    private bool _endsSoon;

    /// <param name="Card">Of the hand, or of the field.</param>
    /// <param name="Unit">Whom it showed then: cards are used again.</param>
    /// <param name="Circle">Where it was let go; none for a card that was thrown.</param>
    /// <param name="Finger">Where it waits.</param>
    private readonly record struct EarlyPull(CardNodes Card, UnitContext Unit, CircleController? Circle, Vector3 Finger)
    {
        public bool IsOfHand => Card.Unit == Unit && Card.ContainsHands;
    }

    private bool IsOwnTurn => Context.IsPlayerRole && Context.TurnPlayer is { IsManualOperation: true } player && (player.IsOwner || Context.IsSinglePlayer);
    private bool MayPlayAhead =>
        IsOwnTurn && !Context.IsTutorialFight && !Context.HasTimedOut && !Context.Finished
        && Context.TurnProgress is >= TurnProgressId.StandPhase_Start and <= TurnProgressId.MainPhase_Playable;

    /// <summary>The end of the finger's frame: what no procedure has taken from it.</summary>
    private void ReadAhead()
    {
        if (Tapped && IsOwnTurn && !IsAsking && !IsFading) TapEarly(BoardTouch.AnyCard(GetProxyAtNativePosition()));
        ReadAttackAhead();
        if (!MayPlayAhead)
        {
            ForgetAhead();
            return;
        }

        // What is asked meanwhile may change his mind.
        if (!HasFocus) _endsSoon = false;
        foreach (var pull in _ahead)
        {
            if (!pull.IsOfHand || !pull.Card.Dragging) continue;
            var (card, finger) = (pull.Card, pull.Finger);
            card.Transform.AnchoredPosition = Vector3.Lerp(card.Transform.AnchoredPosition, finger - Director.TargetScreenSize / 2, FollowBoard);
            card.DeformScale = float.Lerp(card.DeformScale, WaitingScale, FollowBoard);
        }

        if (_early != null) CarryEarly();
        // Also a pull so quick that it was over before the phase could pick the card up.
        if (_early == null && Gesture != null && (!IsAsking || Gesture.Done && AwaitsDeed)) ReadPull(Gesture);
        if (IsAsking) return;
        if (Gesture is { Done: true } && BrowsingCard == null) SelectedCard = null;
        Model!.TakesNextAhead = _lands;
        _endsSoon |= _lands && TakeNext();
    }

    /// <summary>Cards can be read while something runs, too.</summary>
    private void TapEarly(CardNodes? card)
    {
        if (card == null || TryOpenPile(card)) return;
        if (card.Unit?.ZoneId == ZoneId.Field) _tapped = (card.Unit, Clock.SinceStart);
        else if (IsInOpenHand(card) && card.Player == Context.TurnPlayer) TapHand(Context.TurnPlayer, card);
    }

    /// <summary>A unit's details open when the phase goes on, if one hasn't forgotten by then that one wanted to read them.</summary>
    private bool ReadsTapped(StateStack s)
    {
        var (unit, since) = _tapped;
        _tapped = default;
        if (unit is not { ZoneId: ZoneId.Field } || Clock.SinceStart - since > TapLasts) return false;
        SelectedCard = FightUtil.ToCircle(unit)?.Card;
        if (SelectedCard == null) return false;
        s.Push(SelectedCard.IsSpearhead ? SqState_UnitInfoS : SqState_UnitInfoR);
        return true;
    }

    private void ReadPull(Gesture gesture)
    {
        Begin(Context.TurnPlayer, _mainTouch ??= new(this));
        var moved = gesture.TargetP1 - gesture.TargetP0;
        if (_taken == null || !DragEnabled || Tapped) return;
        if (_taken.ContainsHands && IsPulled(_taken, Flat(moved)))
        {
            (_early, SelectedCard) = (_taken, null);
            _early.Drag();
            _early.SetRaycastTarget(false);
            CarryEarly();
        }
        else if (gesture.Done && _taken.OnCircle)
        {
            var circle = GetCircleAtNativePosition();
            if (circle != null && circle.Card != _taken) _ahead.Add(new(_taken, _taken.Unit!, circle, default));
        }
    }

    /// <summary>The phase waits for the player's next deed.</summary>
    private bool AwaitsDeed => MainState.CurrentProcess is var now && (now == SqStateRide_Idle || now == SqStateMain_Idle || now == SqStateBattle_Idle);

    private void CarryEarly()
    {
        if (Gesture != null) Follow(_early!, FollowHand);
        if (Gesture is { Done: false }) return;
        // Another card may fly across it just now.
        var circle = Gesture == null ? null
            : GetComponentsAtScreenPosition<BehaviourProxy>(Flat(Gesture.P1)).Select(BoardTouch.Circle)
                .FirstOrDefault(found => found != null && found.IsTurnCircle);
        if (Gesture != null && (circle != null || Flicked && Gesture.Magnitude < Throw)) _ahead.Add(new(_early!, _early!.Unit!, circle, Gesture.TargetP1));
        else PutBackEarly(_early!);
        _early = _taken = null;
    }

    /// <summary>Null: the finger has done nothing yet.</summary>
    private StateStackResult? PlayAhead(StateStack s, TouchPolicy policy)
    {
        // Let go in this very frame.
        if (_early != null && Gesture is not { Done: false }) CarryEarly();
        for (var i = 0; i < _ahead.Count;)
        {
            var pull = _ahead[i];
            if (!pull.IsOfHand && !policy.Moves)
            {
                i++;
                continue;
            }

            _ahead.RemoveAt(i);
            if (pull.Card.Unit != pull.Unit) continue;
            var landed = policy.Land(s, pull.Card, pull.Circle);
            PutBackUnplayed(pull.Card);
            if (landed != null) return landed;
        }

        var card = _early;
        if (card == null || Gesture == null) return null;
        (SelectedCard, _early) = (card, null);
        var moved = Gesture.TargetP1 - Gesture.TargetP0;
        var pulled = policy.Drag(s, card, Flat(moved));
        PutBackUnplayed(card);
        return pulled;
    }

    /// <summary>The phase that comes next will play it.</summary>
    private void KeepForNext(CardNodes card, CircleController circle)
    {
        _ahead.Add(new(card, card.Unit!, circle, card.Transform.AnchoredPosition + Director.TargetScreenSize / 2));
        card.Drag();
        card.SetRaycastTarget(false);
    }

    private void PutBackUnplayed(CardNodes card)
    {
        if (DraggingCard != card && !_ahead.Exists(pull => pull.Card == card)) PutBackEarly(card);
    }

    private bool TakeNextAhead()
    {
        if (!_endsSoon || _ahead.Count > 0) return false;
        _endsSoon = false;
        return true;
    }

    private void ForgetAhead()
    {
        _endsSoon = false;
        foreach (var pull in _ahead.Where(pull => pull.IsOfHand)) PutBackEarly(pull.Card);
        if (_early != null) PutBackEarly(_early);
        _ahead.Clear();
        _early = null;
    }

    private static void PutBackEarly(CardNodes card)
    {
        if (!card.Dragging) return;
        card.Drop();
        card.SetRaycastTarget(true);
        if (card.ContainsHands) card.Player!.ForceLayoutHands(LayoutSeconds, 0);
    }
}
