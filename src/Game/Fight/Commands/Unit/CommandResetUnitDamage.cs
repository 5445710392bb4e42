namespace Client.Scenes.Fight;

/// <summary>Forgets the damage that a unit has been dealt.</summary>
public sealed class CommandResetUnitDamage : CommandBase
{
    public int UniqueId;

    public CommandResetUnitDamage() { }
    public CommandResetUnitDamage(int uniqueId) => UniqueId = uniqueId;

    public override CommandId Id => CommandId.ResetUnitDamage;

    protected override void Fields(IForm f) => f.Int("UniqueId", ref UniqueId);

    protected override void Execute(ModelFight model, FightContext context) => ValidUnit(context, UniqueId)?.ResetDamage();

    public override string ToString() => $"{base.ToString()}, uniqueId:{UniqueId}";
}
