namespace Client.Scenes.Fight;

/// <summary>Counts one more damage without a card.</summary>
public sealed class CommandLastDamage : CommandBase
{
    public int TargetId;

    public CommandLastDamage() { }
    public CommandLastDamage(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.LastDamage;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    protected override void Execute(ModelFight model, FightContext context)
    {
        if (ValidUnit(context, TargetId) is not { Player: { } player } unit) return;
        player.IncDamage();
        Add1UnitLog(model.LogManager, player, "FIGHT-LOG-DAMAGE", unit, 0);
        AddDamageBanner(model, player);
        player.Oppo!.CollectedData.GiveDamage(context.TurnCount);
    }

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
