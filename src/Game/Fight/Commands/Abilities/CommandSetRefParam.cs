namespace Client.Scenes.Fight;

/// <summary>Stores what a later effect counts or refers to.</summary>
public sealed class CommandSetRefParam : CommandBase
{
    public override CommandId Id => CommandId.SetRefParam;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
    public override void Redo(IFightContext context, ModelFight? model) => NotBuilt.Answer();
}
