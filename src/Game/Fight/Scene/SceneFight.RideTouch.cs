using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>The player rides: a card from the hand is pulled or flicked onto the lead circle. Dropped elsewhere, it means going on without a ride.</summary>
public sealed partial class SceneFight
{
    private const int HighestGrade = 3;

    private RideTouch? _rideTouch;

    [Asks]
    public StateStackResult SqStateRide_Idle(StateStack s)
    {
        var player = Context.TurnPlayer;
        if (s.Began)
        {
            player.IsSelectableHandUnit = CanRideHandUnit;
            player.SetSelectableHandCards(useGlow: true);
            player.ResumeCountDown();
        }

        if (TryResync(s)) return StateStackResult.Continue;
        var isOver = Context.HasTimedOut || !player.RideEnable;
        if (isOver) InstantMessageHelper.TryRequestWhenRideDisable(Model!, player);
        else if (MustRest(player)) return StateStackResult.Yield;
        if (TakeNext() || isOver || Context.IsDoneNormalRide)
        {
            if (isOver || Context.IsDoneNormalRide || Context.IsTutorialFight || !player.HasBetterLead) s.Swap(SqStateRide_Exit);
            else s.Swap(SqStateRide_SkipConfirm, value => value.Label = "FIGHT-RIDE-SKIP_BADBETTER_RIDABLE");
            return StateStackResult.Yield;
        }

        return TryChangeMode(player) ? Become(s, SqStateRide_AI) : PlayAhead(s, _rideTouch ??= new(this)) ?? Touch(s, _rideTouch);
    }

    private sealed class RideTouch(SceneFight scene) : TouchPolicy
    {
        public override InterfaceInfo Hint => scene.HasPlayable && scene.Context.TurnPlayer.HasBetterLead ? InterfaceInfo.Ride_Drag : InterfaceInfo.None;
        public override StateStackDelegate Flick => scene.SqStateRide_CardFlick;

        public override StateStackResult? Drag(StateStack s, CardNodes card, Vector2 moved)
        {
            if (!card.ContainsHands || !IsPulled(card, moved)) return null;
            if (!card.Selectable && !IsPulledOut(card, moved)) return null;
            if (!card.Selectable)
            {
                var above = card.Unit!.Grade - (scene.Context.TurnPlayer.SpearheadUnit?.Grade ?? 0);
                if (above < 0)
                {
                    scene.LetGo();
                    return Become(s, scene.SqStateRide_SkipConfirm);
                }

                if (above > 1)
                {
                    scene.Refuse(InstantMessageId.GradeOver2Ride);
                    return null;
                }
            }

            scene.Model!.ResetInstantMessage();
            return scene.PickUp(s, scene.SqStateRide_CardDrag);
        }

        public override StateStackResult? Land(StateStack s, CardNodes card, CircleController? circle)
        {
            scene.DraggingCard = card;
            if (circle == null && card.Selectable) return Become(s, scene.SqStateRide_CardFlick);
            return scene.DropRide(s, card, circle == null ? card.Player!.GetCircleController(CircleId.S) : circle);
        }
    }

    [Asks]
    public StateStackResult SqStateRide_CardDrag(StateStack s)
    {
        var card = DraggingCard!;
        if (s.Began)
        {
            card.SetRaycastTarget(false);
            Model!.RequestInterfaceInfo(InterfaceInfo.Ride_Drag);
            WarnOfLeaving(card.Unit!);
        }

        if (IsThrown(card))
        {
            card.SetRaycastTarget(true);
            PointAt(null);
            s.Swap(SqStateRide_CardFlick);
            return StateStackResult.Yield;
        }

        if (Context.HasTimedOut || Gesture is not { Done: false }) return Become(s, SqStateRide_CardDrop);
        Follow(card, FollowHand);
        DroppedCircle = FindOwnCircle();
        PointAt(DroppedCircle?.IsSpearhead == true ? DroppedCircle : null);
        return StateStackResult.Yield;
    }

    [Asks]
    public StateStackResult SqStateRide_CardDrop(StateStack s)
    {
        return DropRide(s, DraggingCard!, Context.HasTimedOut ? null : FindOwnCircle());
    }

    private StateStackResult DropRide(StateStack s, CardNodes card, CircleController? circle)
    {
        var player = Context.TurnPlayer;
        (DroppedCard, DroppedCircle) = (card, circle);
        PointAt(null);
        card.SetRaycastTarget(true);
        if (circle == null) return Become(s, SqStateRide_Cancel);
        if (circle.IsSpearhead && card.Selectable) return Become(s, RideOrAsk(card));
        if (card.Unit!.Grade > (player.SpearheadUnit?.Grade ?? 0))
        {
            Tell(circle.IsSpearhead ? InstantMessageId.GradeOver2Ride : InstantMessageId.GradeOverCall);
            return Become(s, SqStateRide_Cancel);
        }

        LetGo();
        if (!circle.IsSpearhead && MayPlayAhead) KeepForNext(card, circle);
        s.Swap(SqStateRide_SkipConfirm, value => value.Label = player.HasBetterLead ? "FIGHT-RIDE-SKIP_BADBETTER" : "FIGHT-RIDE-SKIP_GUIDANCE");
        return StateStackResult.Continue;
    }

    [Asks]
    public StateStackResult SqStateRide_CardFlick(StateStack s) => Fly(s, InterfaceInfo.Ride_Flick, (s, card, circle) =>
        Become(s, circle?.IsSpearhead == true ? RideOrAsk(card) : SqStateRide_Cancel));

    /// <summary>Another lead unit of the same grade is rarely what was meant; at the highest grade there is nothing better.</summary>
    private StateStackDelegate RideOrAsk(CardNodes card) =>
        Context.TurnPlayer.SpearheadUnit?.Grade is var grade && grade != HighestGrade && grade == card.Unit!.Grade ? SqStateRide_DoneConfirm : SqStateRide_Done;

    [Asks]
    public StateStackResult SqStateRide_DoneConfirm(StateStack s) => Confirm(s, "FIGHT-RIDE-DONE_CANCEL") switch
    {
        null => StateStackResult.Yield,
        0 => Become(s, SqStateRide_Done),
        _ => Become(s, SqStateRide_Cancel),
    };

    [Asks]
    public StateStackResult SqStateRide_SkipConfirm(StateStack s)
    {
        var answer = Confirm(s, s.Label != "" ? s.Label : "FIGHT-RIDE-SKIP_GUIDANCE");
        Model!.ResetInterfaceInfo();
        if (answer == null) return StateStackResult.Yield;
        if (answer != 0) ForgetAhead();
        Context.TurnPlayer.ForceLayoutHands(0, 0);
        s.Swap(answer == 0 ? SqStateRide_Exit : SqStateRide_Idle);
        return StateStackResult.Yield;
    }

    public StateStackResult SqStateRide_Done(StateStack s)
    {
        var player = Context.TurnPlayer;
        if (s.Phase != 0)
        {
            ProgrammableWaitEnd("ride_end");
            player.SetSelectableHandCards(useGlow: false);
            return Become(s, SqStateRide_Exit);
        }

        s.Phase = 9;
        ProgrammableWaitEnd("ride");
        var unit = DraggingCard!.Unit!;
        LetGo();
        player.PauseCountDown(true);
        Model!.ResetInterfaceInfo();
        return Issue(s, new CommandRide(unit.UniqueId), new CommandSyncTime(player));
    }

    public StateStackResult SqStateRide_Cancel(StateStack s) => PutBack(s, SqStateRide_Idle);

    /// <summary>Says why not, once per touch. The card goes back: enlarged, it would cover its neighbours.</summary>
    private void Refuse(InstantMessageId why)
    {
        DragEnabled = false;
        SelectedCard = BrowsingCard = null;
        Tell(why);
    }

    private void Tell(InstantMessageId why)
    {
        SoundManager.PlayFight("refuse");
        Model!.RequestInstantMessage(why, isPerpetual: false);
    }
}
