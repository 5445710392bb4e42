namespace Client.Scenes.Fight;

/// <summary>Puts the newest soul card onto an empty lead circle.</summary>
public sealed class CommandSoulToSpearhead : CommandBase
{
    public int PreemptiveId = -1;

    public CommandSoulToSpearhead() { }
    public CommandSoulToSpearhead(int preemptiveId) => PreemptiveId = preemptiveId;

    public override CommandId Id => CommandId.SoulToSpearhead;

    protected override void Fields(IForm f) => f.Int("PreemptiveId", ref PreemptiveId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}";
}
