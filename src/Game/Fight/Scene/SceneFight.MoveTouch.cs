namespace Client.Scenes.Fight;

/// <summary>A rear-guard is carried to the other circle of its column. Carried across the board, it asks for the battle.</summary>
public sealed partial class SceneFight
{
    /// <summary>A card's size in the air compared to that on its circle: the screen's camera is closer.</summary>
    private const float CarriedScale = 0.73333335f;

    [Asks]
    public StateStackResult SqStateMain_MoveDrag(StateStack s)
    {
        var card = DraggingCard!;
        if (s.Began)
        {
            card.SetRaycastTarget(false);
            card.StopAllTweeners();
            Lift(card);
            // A lesson lights up the places that it talks about.
            if (!Context.IsTutorialFight) card.Player!.SetCircleGlow(circle => circle == FightUtil.SwapRgCircleId(card.CircleId));
        }

        if (Context.HasTimedOut || Gesture is not { Done: false })
        {
            PointAt(null);
            if (!Context.IsTutorialFight) card.Player!.SetCircleGlow(FightUtil.IsRearguardCircle);
            return Become(s, SqStateMain_MoveDrop);
        }

        Follow(card, FollowBoard);
        card.DeformScale = float.Lerp(card.DeformScale, CarriedScale, FollowBoard);
        var circle = FindOwnCircle();
        PointAt(circle?.Id == FightUtil.SwapRgCircleId(card.CircleId) ? circle : null);
        return StateStackResult.Yield;
    }

    [Asks]
    public StateStackResult SqStateMain_MoveDrop(StateStack s)
    {
        var card = DraggingCard!;
        DroppedCard = card;
        DroppedCircle = Context.HasTimedOut ? null : GetCircleAtNativePosition();
        card.SetRaycastTarget(true);
        if (DroppedCircle == null) return Become(s, SqStateMain_MoveCancel);
        if (!DroppedCircle.IsTurnCircle) PutDown(card);
        return LandMove(s, card, DroppedCircle) ?? Become(s, SqStateMain_MoveCancel);
    }

    /// <summary>Null: it can't go there.</summary>
    private StateStackResult? LandMove(StateStack s, CardNodes card, CircleController circle)
    {
        if (!circle.IsTurnCircle)
        {
            KeepEarly(card.Unit!, circle.Card?.Unit);
            AskForBattle(s);
            return StateStackResult.Yield;
        }

        if (WhyItStays(card, circle) is { } why) Tell(why);
        if (!card.IsMovable || !CanMove(card, circle)) return null;
        (DroppedCard, DroppedCircle) = (card, circle);
        return Become(s, SqStateMain_MoveDone);
    }

    /// <summary>Null: it may go there, or is there already.</summary>
    private static InstantMessageId? WhyItStays(CardNodes card, CircleController? circle)
    {
        if (circle == null || circle.Id == card.CircleId || circle.Id == CircleId.S || card.CircleId == CircleId.S) return null;
        if (card.IsCenterColumn) return InstantMessageId.BehindLeadMove;
        if (card.Unit!.Paralyzed) return InstantMessageId.AsleepMove;
        return circle.Id == FightUtil.SwapRgCircleId(card.CircleId) ? null : InstantMessageId.OtherColumnMove;
    }

    private bool CanMove(CardNodes card, CircleController circle) =>
        circle.Id == FightUtil.SwapRgCircleId(card.CircleId)
        && (Context.TurnPlayer.GetFieldUnitAt(circle.Id) is var other && !UnitContext.IsValid(other) || other.IsMovable);

    public StateStackResult SqStateMain_MoveDone(StateStack s)
    {
        var (player, moved) = (Context.TurnPlayer, DroppedCard!.Unit!);
        var other = player.GetFieldUnitAt(DroppedCircle!.Id);
        LetGo();
        _finger.DeedLands = true;
        s.Swap(SqStateMain_Idle);
        return Issue(s, new CommandSyncTime(player), UnitContext.IsValid(other) ? new CommandSwap(moved.UniqueId, other.UniqueId) : new CommandMove(moved.UniqueId), new CommandResetContinuous());
    }

    public StateStackResult SqStateMain_MoveCancel(StateStack s)
    {
        PutDown(DroppedCard!);
        s.Swap(SqStateMain_Idle);
        return StateStackResult.Yield;
    }

    /// <summary>Off the board, into the screen, upright.</summary>
    private static void Lift(CardNodes card)
    {
        if (!card.IsDrawn) return;
        var (wasOnBoard, angles) = (card.Is3DUI, card.Transform.LocalAngles);
        card.Player!.SetCardTo2D(card);
        card.Transform.LocalAngles = wasOnBoard ? angles with { X = 0 } : angles;
    }

    private void PutDown(CardNodes card)
    {
        card.AddTweener<CardTweenCall>().ShouldChangeForm = false;
        LetGo();
    }
}
