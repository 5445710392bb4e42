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

    protected override void Execute(ModelFight model, FightContext context)
    {
        if (ValidUnit(context, UniqueId) is not { } unit) return;
        unit.AddDamage(Value);
        Add1UnitLog(model.LogManager, unit.Player!, GameData.GetLocalizedText("FIGHT-LOG-GIVE_DAMAGE_TO_UNIT", Value), unit, 0);
    }

    public override string ToString() => $"{base.ToString()}, uniqueId:{UniqueId}, value:{Value}";
}
