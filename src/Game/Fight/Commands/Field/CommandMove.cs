namespace Client.Scenes.Fight;

/// <summary>Moves a rear-guard within its column.</summary>
public sealed class CommandMove : CommandBase
{
    public int TargetId;

    public CommandMove() { }
    public CommandMove(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.Move;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (ValidUnit(context, TargetId) is not { } unit) yield break;
        var (player, from, to) = (unit.Player!, unit.CircleId, FightUtil.SwapRgCircleId(unit.CircleId));
        var card = player.GetCircleCardAt(from);
        if (card == null || !IsFree(player, to)) yield break;
        player.SetFieldUnitAt(from, null);
        player.SetCardToCircle(from, null);
        player.SetUnitToCircle(to, unit);
        player.SetCardToCircle(to, card);
        Slide(card);
        yield return Arrival(card);
    }

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
