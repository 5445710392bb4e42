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

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{TargetId}, damage:{Damage}, power:{Power}";
}
