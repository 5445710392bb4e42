namespace Client.Scenes.Fight;

/// <summary>Pays all costs, each by commands of its own that every client builds itself.</summary>
public sealed class CommandCostsPay : CommandBase
{
    public override CommandId Id => CommandId.CostsPay;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
}
