namespace Client.Scenes.Fight;

/// <summary>Moves damage cards to the drop zone.</summary>
public sealed class CommandHeal : CommandBase
{
    public enum HealReason
    {
        None = 0, DriveCheckTrigger = 1, DamageCheckTrigger = 2, Ability = 3,
    }

    public int[] TargetIds = [];
    public HealReason Reason;

    public CommandHeal() { }
    public CommandHeal(int targetId, HealReason reason) : this([targetId], reason) { }
    public CommandHeal(int[] targetIds, HealReason reason) => (TargetIds, Reason) = (targetIds, reason);

    public override CommandId Id => CommandId.Heal;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Enum("Reason", ref Reason);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{ArrayToString(TargetIds)}, reason:{Reason}";
}
