using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>A sentinel stops the attack from the hand.</summary>
public sealed class CommandSentinel : CommandBase
{
    public int TargetId;

    public CommandSentinel() { }
    public CommandSentinel(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.Sentinel;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        FightUtil.HideBattlePower(context);
        if (ValidUnit(context, TargetId) is not { } unit) yield break;
        var (player, before) = (unit.Player!, unit.RealisticCopy());
        var card = player.FindHandCardWithUnit(unit);
        if (card == null) yield break;

        yield return CoCameraVsAngle(model, 0.2f);
        MoveAside(player, card);
        SetEmotionExpression(player, UIEmotion.Expression.Attack);
        SetEmotionExpression(player.Oppo!, UIEmotion.Expression.Surprise);
        yield return FightUtil.SingleCutin(0, model, unit, player);
        FireGuard(model, player, new(0, 1.5f, player.IsOwner ? -1 : 1));
        SoundManager.PlayFight("attack_fail");

        player.RemoveHandUnit(unit);
        player.RemoveHandCard(card);
        card.AddTweener<CardTweenMoveToSentinel>();
        yield return Arrival(card);
        DropWithInduction(unit, before.ZoneId, player, context, 0);
        player.SetDropCard(card, shouldDelete: true);
        player.ForceLayoutHands(0.12f, 0);
        player.CollectedData.IncSentinel();
        Add1UnitLog(model.LogManager, player, "FIGHT-LOG-SENTINEL", before, 0);
    }

    /// <summary>Clears the view of the cut-in: the local player's card leaves below the screen, an opponent's hand closes.</summary>
    private static void MoveAside(PlayerContext player, CardNodes card)
    {
        const float seconds = 0.18f;
        if (player.IsOwner)
        {
            var from = card.Transform?.AnchoredPosition ?? Vector3.Zero;
            var tween = card.AddTweener<CardTweenMoveTo>();
            (tween.P0, tween.P1, tween.Duration) = (new(from.X, from.Y), new(from.X, -(Director.TargetScreenHeight / 2 + FightDefines.CardSize.Y)), seconds);
            return;
        }

        foreach (var other in player.HandCards)
        {
            var tween = other.AddTweener<CardTweenHand>();
            (tween.Index, tween.Count, tween.Duration) = (0, 1, seconds);
        }
    }

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
