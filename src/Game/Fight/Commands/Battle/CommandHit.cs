namespace Client.Scenes.Fight;

/// <summary>The lead unit is hit; the damage itself comes with the damage check.</summary>
public sealed class CommandHit : CommandBase
{
    public int TargetId;
    public int Damage;
    public int Power;

    public CommandHit() { }
    public CommandHit(int targetId, int damage, int power) => (TargetId, Damage, Power) = (targetId, damage, power);

    public override CommandId Id => CommandId.Hit;

    protected override void Fields(IForm f)
    {
        f.Int("TargetId", ref TargetId);
        f.Int("Damage", ref Damage);
        f.Int("Power", ref Power);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (ValidUnit(context, TargetId) == null) yield break;
        context.AttackContext.SetDefenceId(TargetId);
        if (Battle(context) is not (var offence, var booster, var defence)) yield break;

        var player = defence.Player!;
        model.LastBlow = LastBlow.Of(offence, booster, defence) with { FallenBefore = [.. model.FallenGuards.Where(guard => guard.Turn == context.TurnCount && guard.Player == player).Select(guard => guard.Name)] };
        yield return CoCameraVsAngle(model, 0.2f);
        if (player.Damage + Damage >= player.MaxDamage) yield return FightUtil.SingleCutin(2, model, offence, offence.Player!);
        SetEmotionExpression(offence.Player!, UIEmotion.Expression.Attack);
        if (!context.IsTutorialFight) SetEmotionExpression(player, UIEmotion.Expression.Damage);
        FightUtil.ShowBattlePower(offence, defence, booster);
        yield return Pause(context, 0.1f);

        yield return CoAttackVFXPlaying(model, offence, defence);
        FightUtil.FallToZero(player);
        if (context.WillExecActing) PlayDamageVoice(offence, defence);
        yield return PowerCounted(player);
        yield return Pause(context, 0.2f);
        FightUtil.HideBattlePower(context);
        defence.AddDamage(Damage);
        yield return Pause(context, 0.05f);
    }

    public override string ToString() => $"{base.ToString()}, target:{TargetId}, damage:{Damage}, power:{Power}";
}
