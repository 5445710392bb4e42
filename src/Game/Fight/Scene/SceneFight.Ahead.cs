using Plinth.Devices;

namespace Client.Scenes.Fight;

/// <summary>
/// Quick fingers needn't wait for anything to end: in the player's own turn the next card can already be pulled, and stays over its circle until it is due.
/// Nothing is decided early. The phase that asks next takes one card after the other, as if each were let go at that moment.
/// </summary>
public sealed partial class SceneFight
{
    /// <summary>A waiting card's size compared to one in the hand: small enough to keep the board in sight.</summary>
    private const float WaitingScale = 0.6f;

    /// <summary>What the player's finger has asked for, and the fight hasn't done yet.</summary>
    private readonly FingerMemory _finger = new();

    private bool IsOwnTurn => Context.IsPlayerRole && Context.TurnPlayer is { IsManualOperation: true } player && (player.IsOwner || Context.IsSinglePlayer);
    /// <summary>A lesson accepts nothing before it has asked for it.</summary>
    private bool MayAnnounce => IsOwnTurn && !Context.IsTutorialFight;
    private bool MayPlayAhead =>
        MayAnnounce && !Context.HasTimedOut && !Context.Finished
        && Context.TurnProgress is >= TurnProgressId.StandPhase_Start and <= TurnProgressId.MainPhase_Playable;

    /// <summary>Ends the finger's frame: reads what no procedure has taken from it.</summary>
    private void ReadAhead()
    {
        if (Tapped && IsOwnTurn && !IsAsking && !IsFading) TapEarly(BoardTouch.AnyCard(GetProxyAtNativePosition()));
        ReadAttackAhead();
        if (!MayPlayAhead)
        {
            ForgetAhead();
            return;
        }

        // A question in the meantime may change the player's mind.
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

    /// <summary>The details of a tapped unit open when the phase goes on, unless the tap is too long ago by then.</summary>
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

    /// <summary>The phase is waiting for the player's next action.</summary>
    private bool AwaitsDeed => MainState.CurrentProcess is var now && (now == SqStateRide_Idle || now == SqStateMain_Idle || now == SqStateBattle_Idle);

    private void CarryEarly(CardNodes card)
    {
        if (Gesture != null) Follow(card, FollowHand);
        if (Gesture is { Done: false }) return;
        // Another card may be flying across the circle.
        var circle = Gesture == null ? null
            : GetComponentsAtScreenPosition<BehaviourProxy>(Flat(Gesture.P1)).Select(BoardTouch.Circle)
                .FirstOrDefault(found => found != null && found.IsTurnCircle);
        if (Gesture != null && (circle != null || Flicked && Gesture.Magnitude < Throw))
            _finger.Announce(new EarlyPull(card, card.Unit!, circle, Gesture.TargetP1));
        else PutBackEarly(card);
        _finger.Drop();
    }

    /// <summary>Plays what was pulled ahead of time. Null: nothing came of it.</summary>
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

    /// <summary>The next phase will play the card.</summary>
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
