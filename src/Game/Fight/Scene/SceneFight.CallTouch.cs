namespace Client.Scenes.Fight;

/// <summary>A card from the hand is called onto one of the player's circles. A unit that is already there makes room.</summary>
public sealed partial class SceneFight
{
    private const int CancelCall = 0, RetireOccupant = 1, MoveOccupant = 2;

    [Asks]
    public StateStackResult SqStateMain_CallDrag(StateStack s)
    {
        var card = DraggingCard!;
        if (s.Began)
        {
            card.SetRaycastTarget(false);
            Model!.RequestInterfaceInfo(InterfaceInfo.Call_Drag);
            WarnOfLeaving(card.Unit!);
        }

        if (Context.HasTimedOut || Gesture == null) return Become(s, SqStateMain_CallCancel);
        if (IsThrown(card))
        {
            card.SetRaycastTarget(true);
            PointAt(null);
            s.Swap(SqStateMain_CallFlick);
            return StateStackResult.Yield;
        }

        var circle = FindOwnCircle();
        if (Gesture.Done) return DropCall(s, card, circle);
        Follow(card, FollowHand);
        PointAt(circle?.IsRearguard == true ? circle : null);
        return StateStackResult.Yield;
    }

    [Asks]
    public StateStackResult SqStateMain_CallFlick(StateStack s) => Fly(s, InterfaceInfo.Call_Flick, DropCall);

    /// <param name="s">The drag or flick that has ended.</param>
    /// <param name="card">From the hand.</param>
    /// <param name="circle">On the player's side, or none.</param>
    private StateStackResult DropCall(StateStack s, CardNodes card, CircleController? circle)
    {
        PointAt(null);
        if (circle?.IsRearguard != true)
        {
            if (circle != null) Refuse(InstantMessageId.RideMoveWhenMain);
            return Become(s, SqStateMain_CallCancel);
        }

        (DroppedCircle, DroppedCard) = (circle, card);
        return Become(s, Context.IsTutorialFight ? SqStateMain_CallDropCheck
            : FightUtil.IsRearCircle(circle.Id) && !card.Unit!.HasBoostSkill ? SqStateMain_CallDropConfirm : SqStateMain_CallDrop);
    }

    /// <summary>Gives a tutorial's script three frames to see the drop.</summary>
    [Asks]
    public StateStackResult SqStateMain_CallDropCheck(StateStack s)
    {
        if (++s.Count <= 2) return StateStackResult.Yield;
        if (DroppedCircle == null) Refuse(InstantMessageId.OnlyAsShown);
        s.Swap(DroppedCircle == null ? SqStateMain_CallCancel : SqStateMain_CallDrop);
        return StateStackResult.Yield;
    }

    /// <summary>In the back row a unit that can't boost is of no use.</summary>
    [Asks]
    public StateStackResult SqStateMain_CallDropConfirm(StateStack s) => Confirm(s, s.Label != "" ? s.Label : "FIGHT-MAIN-CALL_NOTBOOST") switch
    {
        null => StateStackResult.Yield,
        0 => Become(s, SqStateMain_CallDrop),
        _ => Become(s, SqStateMain_CallCancel),
    };

    [Asks]
    public StateStackResult SqStateMain_CallDrop(StateStack s)
    {
        var (player, circle) = (Context.TurnPlayer, DroppedCircle?.Id ?? CircleId.None);
        if (s.Phase == 0) ProgrammableWaitEnd("call");
        Model!.ResetInterfaceInfo();
        if (player.GetFieldUnitAt(circle) is not { } occupant || !UnitContext.IsValid(occupant)) return Call(s, player, circle, null);
        var behind = FightUtil.SwapRgCircleId(circle);
        var canMove = behind != CircleId.None && !UnitContext.IsValid(player.GetFieldUnitAt(behind)) && occupant.IsMovable;
        var answer = Confirm(s, canMove ? "FIGHT-CALL-MOVE_RETIRE_CANCEL" : "FIGHT-CALL-RETIRE_CANCEL", late: CancelCall);
        return answer switch
        {
            null => StateStackResult.Yield,
            RetireOccupant => Call(s, player, circle, new CommandRetire(occupant.UniqueId, CommandRetire.RetireReason.None, 0)),
            MoveOccupant => Call(s, player, circle, new CommandMove(occupant.UniqueId)),
            _ => Become(s, SqStateMain_CallCancel),
        };
    }

    private StateStackResult Call(StateStack s, PlayerContext player, CircleId circle, ICommand? makeRoom)
    {
        var card = DraggingCard!;
        _finger.DeedLands = true;
        card.SetRaycastTarget(true);
        LetGo();
        player.PauseCountDown(true);
        Model!.ResetInterfaceInfo();
        s.Swap(SqStateMain_Idle);
        s.Push(SqStateMain_CallEnd);
        return IssueAndCheck(s, new CommandSyncTime(player), makeRoom, new CommandCall(circle, card.Unit!.UniqueId));
    }

    public StateStackResult SqStateMain_CallCancel(StateStack s) => PutBack(s, SqStateMain_Idle);
}
