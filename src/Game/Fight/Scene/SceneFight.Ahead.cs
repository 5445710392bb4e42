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

    /// <summary>What the player's finger meant, and nobody has done yet.</summary>
    private readonly FingerMemory _finger = new();

    private bool IsOwnTurn => Context.IsPlayerRole && Context.TurnPlayer is { IsManualOperation: true } player && (player.IsOwner || Context.IsSinglePlayer);
    /// <summary>A lesson takes nothing before it has asked.</summary>
    private bool MayAnnounce => IsOwnTurn && !Context.IsTutorialFight;
    private bool MayPlayAhead =>
        MayAnnounce && !Context.HasTimedOut && !Context.Finished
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
        if (!HasFocus) _finger.ForgetEnd();
        foreach (var pull in _finger.Pulls)
        {
            if (!pull.IsOfHand || !pull.Card.Dragging) continue;
            var (card, finger) = (pull.Card, pull.Finger);
            card.Transform.AnchoredPosition = Vector3.Lerp(card.Transform.AnchoredPosition, finger - Director.TargetScreenSize / 2, FollowBoard);
            card.DeformScale = float.Lerp(card.DeformScale, WaitingScale, FollowBoard);
        }

        if (_finger.Carried != null) CarryEarly(_finger.Carried);
        // Also a pull so quick that it was over before the phase could pick the card up.
        if (_finger.Carried == null && Gesture != null && (!IsAsking || Gesture.Done && AwaitsDeed)) ReadPull(Gesture);
        if (IsAsking) return;
        if (Gesture is { Done: true } && BrowsingCard == null) SelectedCard = null;
        Model!.TakesNextAhead = _finger.DeedLands;
        if (_finger.DeedLands && TakeNext()) _finger.AnnounceEnd();
    }

    /// <summary>Cards can be read while something runs, too.</summary>
    private void TapEarly(CardNodes? card)
    {
        if (card == null || TryOpenPile(card) || TakesBack(card.Unit)) return;
        if (card.Unit?.ZoneId == ZoneId.Field) _finger.AnnounceReading(card.Unit, Clock.SinceStart);
        else if (IsInOpenHand(card) && card.Player == Context.TurnPlayer) TapHand(Context.TurnPlayer, card);
    }

    /// <summary>A unit's details open when the phase goes on, if one hasn't forgotten by then that one wanted to read them.</summary>
    private bool ReadsTapped(StateStack s)
    {
        if (_finger.TakeTapped(Clock.SinceStart) is not { ZoneId: ZoneId.Field } unit) return false;
        SelectedCard = FightUtil.ToCircle(unit)?.Card;
        if (SelectedCard == null) return false;
        s.Push(SelectedCard.IsSpearhead ? SqState_UnitInfoS : SqState_UnitInfoR);
        return true;
    }

    private void ReadPull(Gesture gesture)
    {
        Begin(Context.TurnPlayer, _mainTouch ??= new(this));
        var (card, moved) = (_finger.Held, gesture.TargetP1 - gesture.TargetP0);
        if (card == null || !DragEnabled || Tapped) return;
        if (card.ContainsHands && IsPulled(card, Flat(moved)))
        {
            _finger.Carry(card);
            SelectedCard = null;
            card.Drag();
            card.SetRaycastTarget(false);
            CarryEarly(card);
        }
        else if (gesture.Done && card.OnCircle)
        {
            var circle = GetCircleAtNativePosition();
            if (circle != null && circle.Card != card) _finger.Announce(new EarlyPull(card, card.Unit!, circle, default));
        }
    }

    /// <summary>The phase waits for the player's next deed.</summary>
    private bool AwaitsDeed => MainState.CurrentProcess is var now && (now == SqStateRide_Idle || now == SqStateMain_Idle || now == SqStateBattle_Idle);

    private void CarryEarly(CardNodes card)
    {
        if (Gesture != null) Follow(card, FollowHand);
        if (Gesture is { Done: false }) return;
        // Another card may fly across it just now.
        var circle = Gesture == null ? null
            : GetComponentsAtScreenPosition<BehaviourProxy>(Flat(Gesture.P1)).Select(BoardTouch.Circle)
                .FirstOrDefault(found => found != null && found.IsTurnCircle);
        if (Gesture != null && (circle != null || Flicked && Gesture.Magnitude < Throw))
            _finger.Announce(new EarlyPull(card, card.Unit!, circle, Gesture.TargetP1));
        else PutBackEarly(card);
        _finger.Drop();
    }

    /// <summary>Null: the finger has done nothing yet.</summary>
    private StateStackResult? PlayAhead(StateStack s, TouchPolicy policy)
    {
        // Let go in this very frame.
        if (_finger.Carried != null && Gesture is not { Done: false }) CarryEarly(_finger.Carried);
        while (_finger.NextPull(policy.Moves) is { } pull)
        {
            var landed = policy.Land(s, pull.Card, pull.Circle);
            PutBackUnplayed(pull.Card);
            if (landed != null) return landed;
        }

        var card = Gesture == null ? null : _finger.TakeCarried();
        if (card == null) return null;
        SelectedCard = card;
        var moved = Gesture!.TargetP1 - Gesture.TargetP0;
        var pulled = policy.Drag(s, card, Flat(moved));
        PutBackUnplayed(card);
        return pulled;
    }

    /// <summary>The phase that comes next will play it.</summary>
    private void KeepForNext(CardNodes card, CircleController circle)
    {
        _finger.Announce(new EarlyPull(card, card.Unit!, circle, card.Transform.AnchoredPosition + Director.TargetScreenSize / 2));
        card.Drag();
        card.SetRaycastTarget(false);
    }

    private void PutBackUnplayed(CardNodes card)
    {
        if (DraggingCard != card && !_finger.Pulls.Any(pull => pull.Card == card)) PutBackEarly(card);
    }

    private void ForgetAhead()
    {
        foreach (var card in _finger.ForgetPulls()) PutBackEarly(card);
    }

    private static void PutBackEarly(CardNodes card)
    {
        if (!card.Dragging) return;
        card.Drop();
        card.SetRaycastTarget(true);
        if (card.ContainsHands) card.Player!.ForceLayoutHands(LayoutSeconds, 0);
    }
}
