namespace Client.Scenes.Fight;

/// <summary>Moves named units to their owners' hands.</summary>
public sealed class CommandDrawUnit : CommandBase
{
    public int[] TargetIds = [];
    public bool ShouldOpen;

    public CommandDrawUnit() { }
    public CommandDrawUnit(int[] targetIds, bool shouldOpen) => (TargetIds, ShouldOpen) = (targetIds, shouldOpen);

    public override CommandId Id => CommandId.DrawUnit;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Bool("ShouldOpen", ref ShouldOpen);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}\ntargets:{ArrayToString(TargetIds)}";
}
