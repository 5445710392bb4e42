namespace Client.Scenes.Fight;

/// <summary>Puts a unit onto the lead circle without riding.</summary>
public sealed class CommandPutOnToSc : CommandBase
{
    public int TargetId;

    public CommandPutOnToSc() { }
    public CommandPutOnToSc(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.PutOnToSc;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (ValidUnit(context, TargetId) is not { } unit) yield break;
        var player = unit.Player!;
        var card = model.UniqueIdToCard(TargetId, createIfMissing: false);
        TakeAway(unit, card);
        player.RideUnit(unit);

        var former = player.SetCardToCircle(CircleId.S, card);
        if (card != null)
        {
            var tween = card.AddTweener<CardTweenCall>();
            (tween.Model, tween.ShouldChangeForm) = (model, false);
            yield return Arrival(card);
        }

        model.DelCard(former);
        player.CollectedData.UpdateSoulCountMax(player.SoulUnitCount);
        Add1UnitLog(model.LogManager, player, "FIGHT-LOG-PUT_ON_TO_SC", unit, 0);
    }

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
