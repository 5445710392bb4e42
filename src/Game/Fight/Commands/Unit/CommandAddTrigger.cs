namespace Client.Scenes.Fight;

/// <summary>Gives a unit another trigger icon.</summary>
public sealed class CommandAddTrigger : CommandBase
{
    /// <summary>By trigger.</summary>
    private static readonly string[] LogTexts =
        ["FIGHT-LOG-ADD_TRIGGER_NONE", "FIGHT-LOG-ADD_TRIGGER_CRITICAL", "FIGHT-LOG-ADD_TRIGGER_DRAW", "FIGHT-LOG-ADD_TRIGGER_STAND", "FIGHT-LOG-ADD_TRIGGER_HEAL"];

    public int TargetId;
    public TriggerId TriggerId;

    public CommandAddTrigger() { }
    public CommandAddTrigger(int targetId, TriggerId triggerId) => (TargetId, TriggerId) = (targetId, triggerId);

    public override CommandId Id => CommandId.AddTrigger;

    protected override void Fields(IForm f)
    {
        f.Int("TargetId", ref TargetId);
        f.Enum("TriggerId", ref TriggerId);
    }

    protected override void Execute(ModelFight model, FightContext context)
    {
        if (ValidUnit(context, TargetId) is not { } unit) return;
        unit.SetTrigger(TriggerId);
        model.UniqueIdToCard(TargetId, createIfMissing: false)?.Apply();
        Add1UnitLog(model.LogManager, unit.Player!, LogTexts[Enum.IsDefined(TriggerId) ? (int)TriggerId : 0], unit, 0);
    }

    public override string ToString() => $"{base.ToString()}, target:{TargetId}, trigger:{TriggerId}";
}
