namespace Client.Scenes.Fight;

/// <summary>Adds power for as long as its slot lasts.</summary>
public sealed class CommandAddPower : CommandBase
{
    public enum Reason
    {
        Boost = 0, Trigger = 1, Shield = 2, NormalAbility = 3, SilentAbility = 4,
    }

    public int[] TargetIds = [];
    public Expiration Expiration = Expiration.Battle;
    public int Value;
    public Reason ExecReason = Reason.NormalAbility;
    public int SourceId;

    public CommandAddPower() { }
    public CommandAddPower(int targetId, Expiration expiration, int value, Reason reason, int sourceId) : this([targetId], expiration, value, reason, sourceId) { }
    public CommandAddPower(int[] targetIds, Expiration expiration, int value, Reason reason, int sourceId) =>
        (TargetIds, Expiration, Value, ExecReason, SourceId) = (targetIds, expiration, value, reason, sourceId);

    public override CommandId Id => CommandId.AddPower;
    public bool IsSilent => ExecReason == Reason.SilentAbility;
    public bool IsDamageShield => ExecReason == Reason.Shield;
    public bool IsTriggeEffect => ExecReason == Reason.Trigger;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Enum("Expiration", ref Expiration);
        f.Int("Value", ref Value);
        f.Enum("ExecReason", ref ExecReason);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
    public override void Redo(IFightContext context, ModelFight? model) => NotBuilt.Answer();
    public override void Undo(IFightContext context, ModelFight? model) => NotBuilt.Answer();

    public override string ToString() => $"{base.ToString()}, targets:{ArrayToString(TargetIds)}exp:{Expiration}, value:{Value}, reason:{ExecReason}";
}
