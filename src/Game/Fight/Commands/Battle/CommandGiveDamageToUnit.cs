namespace Client.Scenes.Fight;

/// <summary>Deals damage outside an attack.</summary>
public sealed class CommandGiveDamageToUnit : CommandBase
{
    public int UniqueId;
    public int Value;

    public CommandGiveDamageToUnit() { }
    public CommandGiveDamageToUnit(int uniqueId, int value) => (UniqueId, Value) = (uniqueId, value);

    public override CommandId Id => CommandId.GiveDamageToUnit;

    protected override void Fields(IForm f)
    {
        f.Int("UniqueId", ref UniqueId);
        f.Int("Value", ref Value);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, uniqueId:{UniqueId}, value:{Value}";
}
