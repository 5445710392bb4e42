namespace Client.Scenes.Fight;

/// <summary>Takes drive checks from a unit.</summary>
public sealed class CommandDecreaseDrive : CommandBase
{
    public int TargetId;
    public Expiration Expiration = Expiration.Battle;
    public int Value;

    public CommandDecreaseDrive() { }
    public CommandDecreaseDrive(int targetId, Expiration expiration, int value) => (TargetId, Expiration, Value) = (targetId, expiration, value);

    public override CommandId Id => CommandId.DecreaseDrive;

    protected override void Fields(IForm f)
    {
        f.Int("TargetId", ref TargetId);
        f.Enum("Expiration", ref Expiration);
        f.Int("Value", ref Value);
    }

    protected override void Execute(ModelFight model, FightContext context)
    {
        if (ValidUnit(context, TargetId) is not { } unit) return;
        unit.AddFluctuationDriveAt(Expiration, -Value);
        AddBannerLog(model.LogManager, unit.Player!, GameData.GetLocalizedText("FIGHT-LOG-DECREASE_DRIVE", -Value));
    }

    public override string ToString() => $"{base.ToString()}, target:{TargetId}, exp:{Expiration}, value:{Value}";
}
