namespace Client.Scenes.Fight;

/// <summary>Exchanges two units of one side.</summary>
public sealed class CommandSwap : CommandBase
{
    public int UniqueId0;
    public int UniqueId1;

    public CommandSwap() { }
    public CommandSwap(int uniqueId0, int uniqueId1) => (UniqueId0, UniqueId1) = (uniqueId0, uniqueId1);

    public override CommandId Id => CommandId.Swap;

    protected override void Fields(IForm f)
    {
        f.Int("UniqueId0", ref UniqueId0);
        f.Int("UniqueId1", ref UniqueId1);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, units:{UniqueId0}, {UniqueId1}";
}
