namespace Client.Scenes.Fight;

/// <summary>Binds units to the unit whose ability does it.</summary>
public sealed class CommandBind : CommandBase
{
    public int[] TargetIds = [];
    public int SourceId;
    public bool FaceDown;
    public int UnbindType;

    public CommandBind() { }
    public CommandBind(int targetId, int sourceId, bool faceDown, int unbindType) : this([targetId], sourceId, faceDown, unbindType) { }
    public CommandBind(int[] targetIds, int sourceId, bool faceDown, int unbindType) =>
        (TargetIds, SourceId, FaceDown, UnbindType) = (targetIds, sourceId, faceDown, unbindType);

    public override CommandId Id => CommandId.Bind;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
        f.Bool("FaceDown", ref FaceDown);
        f.Int("UnbindType", ref UnbindType);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var source = ValidUnit(context, SourceId);
        foreach (var id in TargetIds)
        {
            if (ValidUnit(context, id) is not { } unit) yield break;
            var (player, before) = (unit.Player!, unit.RealisticCopy());
            var card = model.UniqueIdToCard(id, createIfMissing: false);
            TakeAway(unit, card);
            if (source != null) FightUtil.FightVoicePlay(source.AbilityPlayer!, "Bind");
            if (card != null)
            {
                card.AddTweener<CardTweenMoveToHub>().DoPublish = !FaceDown;
                yield return Arrival(card);
                yield return Pause(context, 0.1f);
                if (FaceDown) card.AddTweener<CardTweenFlip>().ShouldOpen = false;
                yield return Arrival(card);
                yield return LeaveBoard(card, toLeft: player.IsOwner);
            }

            model.DelCard(card);
            player.BindUnit(unit, source, FaceDown, UnbindType);
            if (source != null) Collect(source.AbilityPlayer!, before);
            Add1UnitLog(model.LogManager, player, "FIGHT-LOG-BIND", FaceDown && !player.IsOwner ? UnitContext.Default : before, 0);
        }
    }

    private static void Collect(PlayerContext binder, UnitContext before)
    {
        if (binder == before.Player) return;
        if (before.ZoneId == ZoneId.Hand) binder.CollectedData.IncBindOppoHandTimes();
        else if (before.IsRearguard) binder.CollectedData.IncBindOppoRgTimes();
    }

    public override string ToString() => $"{base.ToString()}, targets:{ArrayToString(TargetIds)}, source:{SourceId}";
}
