namespace Client.Scenes.Fight;

/// <summary>Removes a unit from the game.</summary>
public sealed class CommandBanish : CommandBase
{
    public int UniqueId;

    public CommandBanish() { }
    public CommandBanish(int uniqueId) => UniqueId = uniqueId;

    public override CommandId Id => CommandId.Banish;

    protected override void Fields(IForm f) => f.Int("UniqueId", ref UniqueId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, unique:{UniqueId}";
}
