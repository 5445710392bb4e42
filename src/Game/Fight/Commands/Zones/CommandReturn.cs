namespace Client.Scenes.Fight;

/// <summary>Puts units back into their owners' libraries.</summary>
public sealed class CommandReturn : CommandBase
{
    public enum LogTagId
    {
        None = 0, Default = 1, Simple = 2,
    }

    public int[] TargetIds = [];
    public bool ToBottom = true;
    public bool ShouldPublish;
    public int SourceId;
    /// <summary>Isn't sent: a receiving client has None.</summary>
    public LogTagId LogTag;

    public CommandReturn() { }
    public CommandReturn(int targetId, bool toBottom, LogTagId logTag, bool shouldPublish, int sourceId)
        : this([targetId], toBottom, logTag, shouldPublish, sourceId) { }
    public CommandReturn(int[] targetIds, bool toBottom, LogTagId logTag, bool shouldPublish, int sourceId) =>
        (TargetIds, ToBottom, LogTag, ShouldPublish, SourceId) = (targetIds, toBottom, logTag, shouldPublish, sourceId);

    public override CommandId Id => CommandId.Return;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Bool("ToBottom", ref ToBottom);
        f.Bool("ShouldPublish", ref ShouldPublish);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var returned = new List<(UnitContext Unit, UnitContext Before, CardNodes? Card)>();
        foreach (var unit in AbilityUtil.ToValidUnits(TargetIds, context))
        {
            var (before, card) = (unit.RealisticCopy(), model.UniqueIdToCard(unit.UniqueId, createIfMissing: false));
            returned.Add((unit, before, card));
            unit.Player!.RemoveCardFromZone(card, ZoneId.None, CircleId.None);
            if (unit.ZoneId == ZoneId.Drop) unit.Player.RemoveUnitFromZone(unit);
            if (ToBottom) card?.AddTweener<CardTweenToLibraryBottom>();
            else card?.AddTweener<CardTweenToLibraryTop>();
        }

        if (ShouldPublish) model.RequestPublish(PublishReason.Return, [.. returned.Select(item => item.Unit)]);
        yield return null;
        yield return Arrival(returned.Select(item => item.Card));

        foreach (var (unit, before, card) in returned)
        {
            var player = unit.Player!;
            model.DelCard(card);
            player.RemoveUnitFromZone(unit);
            player.ReturnUnitToLibrary(unit, ToBottom);
            if (before.ZoneId == ZoneId.Hand) player.ForceLayoutHands(0.12f, 0);
            if (ValidUnit(context, SourceId) is { } source && before.IsRearguard && AbilityUtil.IsAllyAbilityPlayer(source, unit))
                source.AbilityPlayer!.CollectedData.IncAllyRgReturnWithAbility();
            Add1UnitLog(model.LogManager, player, LogText, player.IsOwner ? before : UnitContext.Default, 0);
        }
    }

    private string LogText =>
        LogTag == LogTagId.Simple ? "FIGHT-LOG-RETURN_CARD_TO_LIBRARY" : ToBottom ? "FIGHT-LOG-RETURN_CARD_TO_BOTTOM" : "FIGHT-LOG-RETURN_CARD_TO_TOP";

    public override string ToString() => $"{base.ToString()}, targets:{ArrayToString(TargetIds)}bottom?:{ToBottom}, logTag:{LogTag}, publish?:{ShouldPublish}";
}
