namespace Client.Scenes.Fight;

/// <summary>Forgets the damage that a unit has been dealt.</summary>
public sealed class CommandResetUnitDamage : CommandBase
{
    public int UniqueId;

    public CommandResetUnitDamage() { }
    public CommandResetUnitDamage(int uniqueId) => UniqueId = uniqueId;

    public override CommandId Id => CommandId.ResetUnitDamage;

    protected override void Fields(IForm f) => f.Int("UniqueId", ref UniqueId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, uniqueId:{UniqueId}";
}
