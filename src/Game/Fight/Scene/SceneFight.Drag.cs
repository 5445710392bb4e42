using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>A card in the player's hand: how it follows the finger, flies when it is flicked, and what is asked before it is played.</summary>
public sealed partial class SceneFight
{
    /// <summary>The share of the way to the finger that a card covers in each frame.</summary>
    private const float FollowHand = 0.5f, FollowBoard = 0.3f;
    /// <summary>How far above the finger a card is held, so that it can be seen, in card heights.</summary>
    private const float AboveFinger = 0.4f;
    private const float LayoutSeconds = 0.12f, FlightDelay = 0.02f, FlightSeconds = 0.2f;
    /// <summary>Where a flicked card waits.</summary>
    private static readonly Vector2 FlightEnd = new(0, 170);

    /// <summary>The card trails the finger, stays on the screen, and leans into its movement.</summary>
    private void Follow(CardNodes card, float part)
    {
        if (!card.IsDrawn) return;
        var (half, screen, finger) = (FightDefines.CardSize / 2, Director.TargetScreenSize, Gesture!.TargetP1);
        var to = new Vector3(Math.Clamp(finger.X, half.X, screen.X - half.X), Math.Clamp(finger.Y + 2 * half.Y * AboveFinger, 0, screen.Y - half.Y), 0) - screen / 2;
        var from = card.Transform.AnchoredPosition;
        card.Transform.AnchoredPosition = Vector3.Lerp(from, to, part);
        card.Transform.LocalRotation = FightUtil.GetTiltRotationWithInertia(card.Transform.LocalRotation, to - from, 1);
    }

    /// <summary>The turn player's circle under the finger.</summary>
    private CircleController? FindOwnCircle()
    {
        var proxy = GetProxyAtNativePosition();
        // A card that is pulled across an open text is meant for the circle below it.
        var isText = BoardTouch.Card(proxy) == null && Model!.UnitInfo?.CurrentUnit != null && Finger != null;
        var circle = isText
            ? GetComponentsAtScreenPosition<BehaviourProxy>(Finger!.Value).Select(BoardTouch.Circle).FirstOrDefault(found => found != null)
            : BoardTouch.Circle(proxy);
        return circle?.IsTurnCircle == true ? circle : null;
    }

    /// <summary>Marks the circle that would take the card, and no other.</summary>
    private void PointAt(CircleController? circle)
    {
        var player = Context.TurnPlayer;
        for (var id = CircleId.S; id <= CircleId.R5; id++)
        {
            var other = player.GetCircleController(id);
            if (other != circle) FightUtil.ResetCircleCursor(other, Model!);
        }

        if (circle == null || circle.CircleCursor != null) return;
        FightUtil.SetCircleCursor(circle, Model!);
        SoundManager.PlayFight("over_circle");
    }

    /// <summary>A flicked card flies to the middle and waits there for a tap on the circle where it should go.</summary>
    /// <param name="s">The flick's own stack.</param>
    /// <param name="hint">Shown to the player meanwhile.</param>
    /// <param name="land">Receives the card and the tapped circle, if any.</param>
    private StateStackResult Fly(StateStack s, InterfaceInfo hint, Func<StateStack, CardNodes, CircleController?, StateStackResult> land)
    {
        var card = DraggingCard!;
        if (s.Phase == 0)
        {
            s.Phase = 1;
            var flight = card.AddTweener<CardTweenMoveTo>();
            (flight.Delay, flight.Duration, flight.P1) = (FlightDelay, FlightSeconds, FlightEnd);
            Model!.RequestInterfaceInfo(hint);
            SharedStateDelegates.PushStateWaitForSeconds(s, FlightDelay + FlightSeconds);
            return StateStackResult.Yield;
        }

        if (s.Phase == 1)
        {
            s.Phase = 2;
            PointAt(null);
            card.AddTweener<CardTweenRising>();
            return StateStackResult.Yield;
        }

        var isLate = Context.IsTimeOut || Context.HasTimedOut;
        if (!isLate && !Tapped) return StateStackResult.Yield;
        card.StopAllTweeners();
        card.DeformScale = 1;
        var circle = isLate ? null : FindOwnCircle();
        // The tap has chosen a place: it must not also open the details of the unit that is there afterwards.
        if (Tapped) ReleaseGesture();
        return land(s, card, circle);
    }

    /// <summary>A sentinel saves the last light only from the hand, and at the cost of another card. That hint comes only when it may soon be needed.</summary>
    private void WarnOfLeaving(UnitContext unit)
    {
        var player = unit.Player!;
        if (unit.IsSentinel) Model!.Explain(InterfaceInfo.Told_Keep);
        else if (player.HandUnits.Count == 2 && player.Damage * 2 >= player.MaxDamage && player.HandUnits.Find(other => other.IsSentinel) is { } guard)
            Model!.Explain(InterfaceInfo.Told_Alone, guard.Name);
    }

    /// <summary>The card goes back into the hand.</summary>
    private StateStackResult PutBack(StateStack s, StateStackDelegate idle)
    {
        PointAt(null);
        DraggingCard?.SetRaycastTarget(true);
        Context.TurnPlayer.ForceLayoutHands(LayoutSeconds, 0);
        LetGo();
        Model!.ResetInterfaceInfo();
        s.Swap(idle);
        return StateStackResult.Yield;
    }

    /// <summary>Opens a dialog in the first tick. Null while the player thinks, then the chosen button; -1 if the dialog doesn't exist.</summary>
    /// <param name="s">The asking stack: its phase and extra are used.</param>
    /// <param name="preset">The dialog.</param>
    /// <param name="late">The button that a time-out presses.</param>
    private int? Confirm(StateStack s, string preset, int late = 1)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            var asked = SystemUI.Dialog(preset);
            s.Extra = asked;
            if (asked == null) return -1;
            asked.SelectFunc = () => Context.HasTimedOut ? late : -1;
            asked.SetModeless();
            return null;
        }

        return s.Extra is LayerNotice.Handle dialog ? dialog.Closed ? dialog.CloseReasonId : null : -1;
    }
}
