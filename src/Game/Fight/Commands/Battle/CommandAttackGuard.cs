using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>The attack doesn't hit.</summary>
public sealed class CommandAttackGuard : CommandBase
{
    public int TargetId;

    public CommandAttackGuard() { }
    public CommandAttackGuard(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.AttackGuard;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        context.AttackContext.SetDefenceId(TargetId);
        if (Battle(context) is not (var offence, var booster, var defence)) yield break;

        var player = defence.Player!;
        yield return CoCameraVsAngle(model, 0.2f);
        FightUtil.ShowBattlePower(offence, defence, booster);
        // Both totals stay: a falling one would look like a hit.
        model.MainLayerContext?.Verdict?.Miss(FightUtil.GetDefencePower(defence) - FightUtil.GetOffencePower(offence, booster));
        yield return PowerCounted(player);
        yield return Pause(context, 0.5f);

        SetEmotionExpression(offence.Player!, UIEmotion.Expression.Surprise);
        SoundManager.PlayFight("attack_fail");
        if (context.WillExecActing)
        {
            FireGuard(model, player, PlaceOf(defence) with { Y = 1.5f });
            yield return Pause(context, 0.3f);
        }

        FightUtil.HideBattlePower(context);
        Add1UnitLog(model.LogManager, player, "FIGHT-LOG-GUARD", defence, 0);
    }

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
