using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>
/// Quick fingers needn't wait until a call or a move is over: the next card already comes along, and stays over its circle until its turn.
/// Nothing is decided early. The main phase takes one after the other, as if each were let go at that moment.
/// </summary>
public sealed partial class SceneFight
{
    /// <summary>Of its size, so that the board stays in sight.</summary>
    private const float WaitingScale = 0.6f;

    private readonly Queue<(CardNodes Card, CircleController? Circle, Vector3 Finger)> _ahead = [];
    /// <summary>Out of the hand, under the finger.</summary>
    private CardNodes? _early;
    /// <summary>A card has been called or moved, and what follows from it still happens.</summary>
    private bool _lands;
    /// <summary>The phase is to end after it.</summary>
    private bool _endsSoon;

    private bool MayPlayAhead => Context.TurnProgress == TurnProgressId.MainPhase_Playable && Context.TurnPlayer.IsManualOperation && !Context.IsTutorialFight && !Context.HasTimedOut && !Context.Finished && HasFocus;

    /// <summary>The finger's frame while commands run.</summary>
    private void ReadAhead()
    {
        if (MainState.CurrentProcess == SqStateMain_Idle) return;
        ReadAttackAhead();
        // What is asked meanwhile may change everything.
        if (!MayPlayAhead || IsAsking)
        {
            ForgetAhead();
            return;
        }

        Model!.TakesNextAhead = _lands;
        _endsSoon |= _lands && TakeNext();
        foreach (var (card, _, finger) in _ahead)
        {
            if (!card.Dragging || !card.ContainsHands) continue;
            card.Transform.AnchoredPosition = Vector3.Lerp(card.Transform.AnchoredPosition, finger - Director.TargetScreenSize / 2, FollowBoard);
            card.DeformScale = float.Lerp(card.DeformScale, WaitingScale, FollowBoard);
        }

        if (Gesture != null && TryFindTouched(out var touched)) ReadAhead(Gesture, touched);
    }

    /// <summary>Who is pulled at an enemy while somebody else still attacks comes next, if he still can.</summary>
    private void ReadAttackAhead()
    {
        if (Context.TurnProgress is < TurnProgressId.Battle_Start or > TurnProgressId.CloseStep_End || !Context.TurnPlayer.IsManualOperation || IsAsking || !HasFocus || Gesture is not { Done: true }) return;
        var unit = BoardTouch.FieldCard(GetProxyAtNativePosition(new(Gesture.P0.X, Gesture.P0.Y)))?.Unit;
        var target = GetFieldCardAtNativePosition()?.Unit;
        if (unit is not { IsTurnUnit: true } || target is not { IsTurnUnit: false } || !KeepEarly(unit, target)) return;
        SoundManager.PlayFight("over_circle");
        Model!.RequestInstantMessage(InstantMessageId.AttacksNext, false, unit.Name);
    }

    private void ReadAhead(Gesture gesture, CardNodes? touched)
    {
        if (TouchBegan) Begin(Context.TurnPlayer, _mainTouch ??= new(this), touched);
        var moved = gesture.TargetP1 - gesture.TargetP0;
        if (_early == null && IsCallable(SelectedCard) && IsPulled(SelectedCard!, new(moved.X, moved.Y)))
        {
            (_early, SelectedCard) = (SelectedCard, null);
            _early!.Drag();
            _early.SetRaycastTarget(false);
        }

        if (_early != null) Follow(_early, FollowHand);
        if (!gesture.Done) return;
        var circle = FindOwnCircle();
        if (_early != null && (circle != null || IsThrown(_early))) _ahead.Enqueue((_early, circle, gesture.TargetP1));
        else if (_early != null) PutBackEarly(_early);
        else if (SelectedCard != null && SelectedCard.OnCircle && circle != null) _ahead.Enqueue((SelectedCard, circle, default));
        _early = SelectedCard = null;
    }

    /// <summary>Null: the finger has done nothing yet.</summary>
    private StateStackResult? PlayAhead(StateStack s)
    {
        while (_ahead.TryDequeue(out var next))
        {
            var (card, circle, _) = next;
            if (IsCallable(card))
            {
                DraggingCard = card;
                return circle == null ? Become(s, SqStateMain_CallFlick) : DropCall(s, card, circle);
            }

            PutBackEarly(card);
            if (circle == null || !card.OnCircle || !card.IsTurnCard || !card.IsMovable || !CanMove(card, circle)) continue;
            (DroppedCard, DroppedCircle) = (card, circle);
            return Become(s, SqStateMain_MoveDone);
        }

        if (!IsCallable(_early))
        {
            ForgetAhead();
            return null;
        }

        (DraggingCard, _early) = (_early, null);
        return Become(s, SqStateMain_CallDrag);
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
        foreach (var (card, _, _) in _ahead) PutBackEarly(card);
        if (_early != null) PutBackEarly(_early);
        _ahead.Clear();
        _early = null;
    }

    private static bool IsCallable(CardNodes? card) => card != null && card.ContainsHands && card.Selectable;

    private static void PutBackEarly(CardNodes card)
    {
        if (!card.Dragging) return;
        card.Drop();
        card.SetRaycastTarget(true);
        if (card.ContainsHands) card.Player!.ForceLayoutHands(LayoutSeconds, 0);
    }
}
