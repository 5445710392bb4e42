namespace Client.Scenes.Fight;

/// <summary>A ride from any zone.</summary>
public sealed class CommandSuperiorRide : CommandBase
{
    public int TargetId;
    public bool ShouldPublish;

    public CommandSuperiorRide() { }
    public CommandSuperiorRide(int targetId, bool shouldPublish) => (TargetId, ShouldPublish) = (targetId, shouldPublish);

    public override CommandId Id => CommandId.SuperiorRide;

    protected override void Fields(IForm f)
    {
        f.Int("TargetId", ref TargetId);
        f.Bool("ShouldPublish", ref ShouldPublish);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (ValidUnit(context, TargetId) is not { } unit) yield break;
        var (player, phase, fromZone) = (unit.Player!, context.FightPhase, unit.ZoneId);
        var card = model.UniqueIdToCard(TargetId, createIfMissing: false);
        TakeAway(unit, card);
        var ridden = player.RideUnit(unit);
        var inductions = CommandRide.Events(phase, fromZone, unit, ridden);

        var former = player.SetCardToCircle(CircleId.S, null);
        former?.SetForm(CardForm.Simple, apply: true);
        if (card != null) yield return CoRide(model, card, isSuperior: true, inductions);
        model.DelCard(former);
        if (UnitContext.IsValid(ridden)) AddInductions(context, new InductionWhenSendToSoul(phase, ridden, null));
        if (card != null) yield return CoAbilityVFXPlaying(model, unit, VFXTiming.A_AppearPlaying, inductions);

        if (fromZone == ZoneId.Library) TryShowMessageWhenLibraryCardMove(player, model);
        player.CollectedData.OnRide(unit);
        player.CollectedData.IncSuperiorRide(fromZone);
        player.CollectedData.UpdateSoulCountMax(player.SoulUnitCount);
        AddInductions(context, CommandRide.Events(phase, fromZone, unit, ridden));
        Add1UnitLog(model.LogManager, player, "FIGHT-LOG-RIDE", unit, 0);
    }

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
