namespace Client.Scenes.Fight;

/// <summary>The turn's normal ride: a hand card becomes the lead unit, the old one goes to the soul.</summary>
public sealed class CommandRide : CommandBase
{
    public int TargetId;

    public CommandRide() { }
    public CommandRide(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.Ride;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (ValidUnit(context, TargetId) is not { ZoneId: ZoneId.Hand } unit) yield break;
        var (player, phase) = (unit.Player!, context.FightPhase);
        var card = model.UniqueIdToCard(TargetId, createIfMissing: true)!;
        player.RemoveHandCard(card);
        player.RemoveHandUnit(unit);
        var ridden = player.RideUnit(unit);

        var former = player.SetCardToCircle(CircleId.S, null);
        former?.SetForm(CardForm.Simple, apply: true);
        if (former != null && former.Tilt != 0) former.AddTweener<CardTweenStand>();
        var inductions = Events(phase, ZoneId.Hand, unit, ridden);
        yield return CoRide(model, card, isSuperior: false, inductions);
        model.DelCard(former);
        if (UnitContext.IsValid(ridden)) AddInductions(context, new InductionWhenSendToSoul(phase, ridden, null));
        yield return CoAbilityVFXPlaying(model, unit, VFXTiming.A_AppearPlaying, inductions);

        context.IsDoneNormalRide = true;
        player.ForceLayoutHands(0.12f, 0);
        player.CollectedData.OnRide(unit);
        player.CollectedData.UpdateSoulCountMax(player.SoulUnitCount);
        AddInductions(context, Events(phase, ZoneId.Hand, unit, ridden));
        // The two kinds of ride use each other's text.
        Add1UnitLog(model.LogManager, player, "FIGHT-LOG-SUPERIOR_RIDE", unit, 0);
    }

    /// <summary>Choosing effects uses events up, so the abilities need their own.</summary>
    internal static IInduction[] Events(FightPhase phase, ZoneId fromZone, UnitContext unit, UnitContext? ridden) =>
        [new InductionWhenAppear(phase, fromZone, unit, null), new InductionWhenRide(phase, unit, ridden)];

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
