namespace Client.Scenes.Fight;

/// <summary>Puts the revealed card at the bottom of the library.</summary>
public sealed class CommandReturnTrigger : CommandBase
{
    public int TargetId;

    public CommandReturnTrigger() { }
    public CommandReturnTrigger(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.ReturnTrigger;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (ValidUnit(context, TargetId) is not { ZoneId: ZoneId.Trigger, Player: { } player } unit) yield break;
        var card = player.GetTriggerCard();
        model.Explain(InterfaceInfo.Told_NoSign);
        card?.AddTweener<CardTweenToLibraryBottom>();
        yield return Arrival(card);
        player.RemoveTriggerCard();
        player.RemoveTriggerUnit();
        model.DelCard(card);
        player.ReturnUnitToLibrary(unit, toBottom: true);
    }

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
