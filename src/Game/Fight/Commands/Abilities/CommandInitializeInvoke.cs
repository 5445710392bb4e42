namespace Client.Scenes.Fight;

/// <summary>Begins the invocation of an ability. Its receiver starts without progress.</summary>
public sealed class CommandInitializeInvoke : CommandBase
{
    public AbilityContext Ability = new();

    public CommandInitializeInvoke() { }
    public CommandInitializeInvoke(AbilityContext ability) => Ability = ability;

    public override CommandId Id => CommandId.InitializeInvoke;

    protected override void Fields(IForm f)
    {
        f.Record("Ability", ref Ability);
        if (f.IsReading) Ability.ResetProgress();
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, sourceId:{Ability.OwnerId}, ability:{Ability.Id}";
}
