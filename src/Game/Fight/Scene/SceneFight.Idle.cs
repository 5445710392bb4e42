using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>
/// What a finger does while the fight waits for a decision: tap cards to read them, pull one to play it, and look through the hand after resting there.
/// The phases and the wait for the opponent share all of it; a <see cref="TouchPolicy"/> defines the differences.
/// </summary>
public sealed partial class SceneFight
{
    /// <summary>How far a card is pulled before it comes along, in design pixels.</summary>
    private const float Pull = 25;
    /// <summary>A unit on the field comes along only if it is pulled this much more up or down than sideways.</summary>
    private const float Steep = 1.5f;
    /// <summary>Seconds without any action after which the player gets a hint.</summary>
    private const float Unsure = 4;

    /// <summary>
    /// A flick shorter than this, in pixels, throws the card. One that ends over a circle has to be even shorter: a longer one meant that circle.
    /// </summary>
    private const float Throw = 250, ShortThrow = 120;

    private float _untouched;
    private InterfaceInfo _hint;
    /// <summary>The player whose hand was folded to make room for an attack.</summary>
    private PlayerContext? _folded;

    private abstract class TouchPolicy
    {
        /// <summary>Whether a touch that begins on this card of the board picks it up.</summary>
        public virtual bool Lifts(CardNodes field) => false;
        /// <summary>Not the player's turn: cards can only be looked at, and one is enlarged only after another one, or once the finger slides.</summary>
        public virtual bool IsOnlyLooking => false;
        /// <summary>For a player who hesitates.</summary>
        public virtual InterfaceInfo Hint => InterfaceInfo.None;
        /// <summary>What a flicked card of the hand does.</summary>
        public virtual StateStackDelegate? Flick => null;
        /// <summary>The selected card was pulled this far. Null: nothing came of it.</summary>
        public abstract StateStackResult? Drag(StateStack s, CardNodes card, Vector2 moved);
        /// <summary>Cards of the field may be pulled, too.</summary>
        public virtual bool Moves => false;
        /// <summary>A card was let go over a circle, or thrown, before this phase asked for it. Null: nothing came of it.</summary>
        public virtual StateStackResult? Land(StateStack s, CardNodes card, CircleController? circle) => null;
    }

    private bool HasPlayable => Context.TurnPlayer.HandCards.Exists(card => card.Selectable);

    /// <summary>One frame of the turn player's finger.</summary>
    private StateStackResult Touch(StateStack s, TouchPolicy policy)
    {
        Model!.SetFieldButtonActive(true);
        if (_finger.HasTapped && ReadsTapped(s)) return StateStackResult.Yield;
        return Touch(s, Context.TurnPlayer, policy);
    }

    private StateStackResult Touch(StateStack s, PlayerContext player, TouchPolicy policy)
    {
        HelpWhoIsUnsure(isBusy: s.Began || Gesture is { Done: false } || BrowsingCard != null, policy);
        if (Gesture == null) return StateStackResult.Yield;
        if (!TryFindTouched(out var card) || Begin(player, policy)) return StateStackResult.Yield;
        // Something may have let go of it in the meantime.
        if (s.Began && SelectedCard == null && DragEnabled && !_finger.LooksThrough) SelectedCard = _finger.Held;

        if (LongTapped && LongTapEnable)
        {
            HoldHand(player, card);
            return StateStackResult.Yield;
        }

        if (policy.Flick != null && IsFlickedOut(SelectedCard)) return PickUp(s, policy.Flick);
        if (!IsTouching || !DragEnabled) return Tapped ? Tap(s, player, card) : StateStackResult.Yield;
        var isRow = player.HandsLayoutMode != HandsLayoutMode.Arc;
        if (isRow && _finger.LooksThrough && LookThrough(player, card, browse: !policy.IsOnlyLooking || BrowsingCard != null || IsDragging))
            return StateStackResult.Yield;
        if (isRow && !IsDragging && SelectedCard != null && player.ContainsHands(SelectedCard)) BrowsingCard = SelectedCard;
        if (!IsDragging) return StateStackResult.Yield;
        var moved = Flat(Gesture.TargetP1 - Gesture.TargetP0);
        var asksForAnother = IsRunningAdditionalDisplay && Additional!.AwaitsFight;
        if (asksForAnother && SelectedCard == null && IsTurnCard(_finger.Held) && IsPulledOut(_finger.Held!, moved)) Refuse(InstantMessageId.OnlyAsShown);
        if (!IsTurnCard(SelectedCard)) return StateStackResult.Yield;
        return policy.Drag(s, SelectedCard!, moved) ?? StateStackResult.Yield;
    }

    /// <summary>After a while without any action, a hint shows what the finger can do.</summary>
    private void HelpWhoIsUnsure(bool isBusy, TouchPolicy policy)
    {
        var before = _untouched;
        _untouched = isBusy ? 0 : _untouched + Dt;
        if (before < Unsure && _untouched >= Unsure) _hint = Context.IsTutorialFight ? InterfaceInfo.None : ModelFight.HintFor(policy.Hint);
        Model!.RequestInterfaceInfo(_untouched < Unsure ? InterfaceInfo.None : _hint);
    }

    /// <summary>The card on which the finger came down is the one that is meant, whatever the finger slides over.</summary>
    /// <returns>Whether the touch was read now.</returns>
    private bool Begin(PlayerContext player, TouchPolicy policy)
    {
        if (!_finger.IsNew(Gesture!, policy.IsOnlyLooking)) return false;
        var proxy = GetMeant(Gesture!.P0);
        var card = BoardTouch.Card(proxy);
        if (card == null) card = BoardTouch.Circle(proxy)?.Card;
        MemorizedCard = BrowsingCard;
        (DragEnabled, LongTapEnable) = (card != null || policy.IsOnlyLooking, true);
        _finger.Hold(card != null && (IsOnBoard(card) || IsInHand(card)) ? card : null, policy.IsOnlyLooking);
        if (_finger.Held != null) SelectedCard = _finger.Held;
        return true;

        bool IsOnBoard(CardNodes card) => card.IsTurnCard && card.OnCircle && policy.Lifts(card);
        bool IsInHand(CardNodes card) => !policy.IsOnlyLooking && IsInOpenHand(card) && player.ContainsHands(card);
    }

    /// <summary>False over the panel of a card's details: what is below it isn't meant.</summary>
    private bool TryFindTouched(out CardNodes? card)
    {
        var proxy = GetProxyAtNativePosition();
        card = BoardTouch.Card(proxy);
        if (card == null) card = BoardTouch.Circle(proxy)?.Card;
        if (BehaviourProxy.GetAs<UIUnitInfo>(proxy) == null) return true;
        DragEnabled = false;
        return false;
    }

    /// <summary>A finger that rests on the hand: the fan opens, the row shows the card.</summary>
    private void HoldHand(PlayerContext player, CardNodes? card)
    {
        LongTapEnable = false;
        if (!IsInOpenHand(card)) return;
        if (player.HandsLayoutMode == HandsLayoutMode.Seq) (SelectedCard, BrowsingCard, _finger.LooksThrough) = (card, card, true);
        else player.ToggleHandsLayoutMode();
    }

    /// <summary>
    /// A finger that has rested on the hand and slides along it shows card after card. Only its way up from where it reached a card counts as a pull.
    /// </summary>
    /// <returns>True when it has just reached another card.</returns>
    private bool LookThrough(PlayerContext player, CardNodes? card, bool browse)
    {
        if (card == null || !player.ContainsHands(card)) card = SelectedCard;
        if (card == null || !player.ContainsHands(card)) return false;
        if (browse && BrowsingCard != card) BrowsingCard = card;
        var (began, now) = (Gesture!.P0, Gesture.P1);
        var isNew = card != SelectedCard;
        if (isNew) SelectedCard = card;
        Gesture.ResetP0(isNew ? now : began with { X = now.X });
        return isNew;
    }

    private StateStackResult Tap(StateStack s, PlayerContext player, CardNodes? card)
    {
        if (TryOpenPile(card) || card == null && IsOnButton) return StateStackResult.Yield;
        var isRow = player.HandsLayoutMode == HandsLayoutMode.Seq;
        if (card == null || card.Flipped && !card.IsOwners)
        {
            SelectedCard = null;
            if (BrowsingCard != null) BrowsingCard = null;
            else if (isRow) player.ToggleHandsLayoutMode();
        }
        else if (card.Unit?.ZoneId == ZoneId.Field)
        {
            // The hand stays as it is, so that a card can be pulled from where it was seen.
            SelectedCard = card;
            s.Push(card.IsSpearhead ? SqState_UnitInfoS : SqState_UnitInfoR);
        }
        else if (IsInOpenHand(card))
        {
            TapHand(player, card);
        }

        return StateStackResult.Yield;
    }

    /// <summary>The fan opens, the row shows the card.</summary>
    private void TapHand(PlayerContext player, CardNodes card)
    {
        if (player.HandsLayoutMode == HandsLayoutMode.Seq)
        {
            (SelectedCard, BrowsingCard) = (card, MemorizedCard == card ? null : card);
            return;
        }

        SelectedCard = null;
        player.ToggleHandsLayoutMode();
    }

    /// <summary>The selected card follows the finger from now on.</summary>
    private StateStackResult PickUp(StateStack s, StateStackDelegate next)
    {
        DraggingCard = SelectedCard;
        SelectedCard = BrowsingCard = null;
        _finger.Release();
        s.Swap(next);
        return StateStackResult.Yield;
    }

    /// <summary>Up out of the hand; for the player on the other side, down.</summary>
    private static bool IsPulledOut(CardNodes card, Vector2 moved) => Up(card, moved) >= Pull;

    /// <summary>Out of the hand or along it, towards any circle; only not down off the screen.</summary>
    private static bool IsPulled(CardNodes card, Vector2 moved) => moved.Length() >= Pull && Up(card, moved) > -MathF.Abs(moved.X);

    private static float Up(CardNodes card, Vector2 moved) => card.IsOwners ? moved.Y : -moved.Y;

    /// <summary>A card that is carried already.</summary>
    private bool IsThrown(CardNodes card) => card.Selectable && IsThrow(Throw);

    /// <summary>A card that is still in the hand: however long the flick was, it never reached a circle.</summary>
    private bool IsFlickedOut(CardNodes? card) =>
        DragEnabled && IsTurnCard(card) && card!.ContainsHands && card.Selectable && IsThrow(float.PositiveInfinity);

    /// <param name="longest">The limit if it ends over no circle.</param>
    private bool IsThrow(float longest) =>
        Flicked && !Context.IsTutorialFight && Gesture!.Magnitude < (FindOwnCircle() == null ? longest : ShortThrow);

    /// <summary>The button that ends a phase.</summary>
    private bool TakeNext()
    {
        if (!IsMenuButtonClicked(MenuButtonId.Next)) return false;
        Model!.ResetMenuButtonId();
        if (!_finger.IsSingleTap(Clock.SinceStart)) return false;
        SoundManager.PlayFight("button_next_phase");
        return true;
    }

    /// <summary>The opponent has left: until somebody takes over, the other side decides nothing.</summary>
    private bool MustRest(PlayerContext player) => Model!.IsDisconnecting && !player.IsOwner;

    /// <summary>The player hands over to the computer, or takes over again.</summary>
    private bool TryChangeMode(PlayerContext player)
    {
        if (!player.IsOwner || Model!.AutoModeRequested == Context.AutoModeEnabled) return false;
        _finger.ForgetAttacks();
        Context.SetAutoMode(Model.AutoModeRequested);
        return true;
    }

    private static bool IsTurnCard(CardNodes? card) => card != null && card.IsTurnCard;
    private static bool IsInOpenHand(CardNodes? card) => card != null && card.ContainsHands && card.IsManualOperation;

    private void LetGo() => SelectedCard = DraggingCard = BrowsingCard = null;
}
