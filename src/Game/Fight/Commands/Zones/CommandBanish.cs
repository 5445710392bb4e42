namespace Client.Scenes.Fight;

/// <summary>Removes a unit from the game.</summary>
public sealed class CommandBanish : CommandBase
{
    public int UniqueId;

    public CommandBanish() { }
    public CommandBanish(int uniqueId) => UniqueId = uniqueId;

    public override CommandId Id => CommandId.Banish;

    protected override void Fields(IForm f) => f.Int("UniqueId", ref UniqueId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (ValidUnit(context, UniqueId) is not { } unit) yield break;
        var card = model.UniqueIdToCard(UniqueId, createIfMissing: false);
        TakeAway(unit, card);
        model.RequestPublish(PublishReason.Banish, [unit]);
        if (card != null)
        {
            card.AddTweener<CardTweenMoveToHub>().DoPublish = true;
            yield return Arrival(card);
            yield return LeaveBoard(card, toLeft: !unit.IsOwnerUnit);
        }

        model.DelCard(card);
        Add1UnitLog(model.LogManager, unit.Player!, "FIGHT-LOG-STATUS_REMOVE", unit, 0);
    }

    public override string ToString() => $"{base.ToString()}, unique:{UniqueId}";
}
