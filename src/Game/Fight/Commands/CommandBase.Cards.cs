namespace Client.Scenes.Fight;

/// <summary>How cards travel: out of a zone, through the air, into a hand or past a full one.</summary>
public abstract partial class CommandBase
{
    protected static UnitContext? ValidUnit(IFightContext context, int uniqueId) =>
        context.UniqueIdToUnit(uniqueId) is var unit && UnitContext.IsValid(unit) ? unit : null;

    /// <summary>The valid units among these ids, each once: a unit that moves twice would be counted twice.</summary>
    protected static UnitContext[] Targets(IFightContext context, int[] uniqueIds) => AbilityUtil.ToValidUnits([.. uniqueIds.Distinct()], context);

    /// <summary>Only those in this zone: any other unit that is taken out of it would end up in two zones.</summary>
    protected static UnitContext[] TargetsIn(ZoneId zone, IFightContext context, int[] uniqueIds) =>
        [.. Targets(context, uniqueIds).Where(unit => unit.ZoneId == zone)];

    /// <summary>Ends when none of these cards is moving any more.</summary>
    protected IEnumerator Arrival(params IEnumerable<CardNodes?> cards)
    {
        CardNodes?[] moving = [.. cards];
        return Wait.Until(this, "moving cards", () => Array.TrueForAll(moving, card => card == null || card.TweenFinished));
    }

    /// <summary>Ends when the published cards have been shown.</summary>
    protected IEnumerator PublishEnds(ModelFight model) => Wait.Until(this, "published cards", () => !model.IsPublishBusy);

    /// <summary>Seconds at the fight's normal speed.</summary>
    protected static IEnumerator Pause(FightContext context, float seconds) => SharedCoroutines.WaitForSeconds(seconds / context.TimeScale);

    /// <summary>Removes the card first: it finds its place on the board through its unit.</summary>
    protected static void TakeAway(UnitContext unit, CardNodes? card)
    {
        unit.Player!.RemoveCardFromZone(card, ZoneId.None, CircleId.None);
        unit.Player.RemoveUnitFromZone(unit);
    }

    /// <summary>A copy for the log, or a blank unit when this client's user mustn't see the face.</summary>
    protected static UnitContext LogUnit(UnitContext unit, bool isSeen) => isSeen ? unit.RealisticCopy() : UnitContext.Default;

    /// <summary>On a circle that is taken or doesn't exist, the card or the circle's occupant would be lost. Issuers empty circles first.</summary>
    protected static bool IsFree(PlayerContext player, CircleId circle) => circle is >= CircleId.S and <= CircleId.R5 && player.GetFieldUnitAt(circle) == null;

    /// <summary>From circle to circle; cards in the flat view fly.</summary>
    protected static void Slide(CardNodes card)
    {
        if (card.Is3DUI) card.AddTweener<CardTweenSlide>();
        else card.AddTweener<CardTweenCall>().ShouldChangeForm = false;
    }

    /// <summary>Moves the card over the board's edge, without changing its height.</summary>
    protected IEnumerator LeaveBoard(CardNodes card, bool toLeft)
    {
        var from = card.Transform?.AnchoredPosition ?? Vector3.Zero;
        var tween = card.AddTweener<CardTweenMoveTo>();
        (tween.P0, tween.P1, tween.Duration) = (new(from.X, from.Y), new(toLeft ? -800 : 800, from.Y), 0.3f);
        return Arrival(card);
    }

    protected static bool IsHandFull(PlayerContext player) => player.HandUnitCount >= FightDefines.MaxHand;

    /// <summary>Moves the hand's present cards to their places in a hand of this size.</summary>
    protected static void MakeRoomInHand(PlayerContext player, int count, float? duration = null)
    {
        for (var i = 0; i < player.HandCardCount; i++)
        {
            var tween = player.HandCards[i].AddTweener<CardTweenHand>();
            (tween.Index, tween.Count) = (i, count);
            if (duration is { } seconds) tween.Duration = seconds;
        }
    }

    protected static void PutIntoHand(PlayerContext player, CardNodes card)
    {
        card.Flip = player.ShouldOpenHand ? 0 : 1;
        player.AddHandCard(card);
    }

    /// <summary>The hand is full: the card ends on its owner's drop pile.</summary>
    protected static void DropPastHand(UnitContext unit, CardNodes? card, ZoneId fromZone, ModelFight model)
    {
        DropWithInduction(unit, fromZone, unit.Player!, model.Context, 0);
        if (card != null) unit.Player!.SetDropCard(card, shouldDelete: true);
    }

    protected static void Tell(ModelFight model, PlayerContext player, InstantMessageId message)
    {
        if (InstantMessageHelper.GetShouldShow(player)) model.RequestInstantMessage(message, isPerpetual: false);
    }

    /// <summary>The last step for a card that was added to a hand while the player may already be choosing from it.</summary>
    protected static void Join(ModelFight model, UnitContext unit, CardNodes card, ZoneId fromZone, bool isPastHand, UnitContext logUnit)
    {
        var (player, context) = (unit.Player!, model.Context);
        if (isPastHand)
        {
            DropPastHand(unit, card, fromZone, model);
            Add1UnitLog(model.LogManager, player, "FIGHT-LOG-DROP_CARD", logUnit, 0);
            Tell(model, player, InstantMessageId.DropWithHandOver);
            return;
        }

        PutIntoHand(player, card);
        Add1UnitLog(model.LogManager, player, "FIGHT-LOG-ADD_HAND", logUnit, 0);
        InstantMessageHelper.TryRequestWhenHandMax(model, player);
        if (!player.IsOwner || !context.IsPlayerRole) return;
        if (context.TurnProgress is TurnProgressId.RidePhase_Playable or TurnProgressId.MainPhase_Playable) player.SetSelectableHandCards(useGlow: true);
        if (context.TurnProgress == TurnProgressId.MainPhase_Playable) player.SetActivatableCards();
    }
}
