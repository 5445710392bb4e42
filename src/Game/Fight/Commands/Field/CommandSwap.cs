namespace Client.Scenes.Fight;

/// <summary>Exchanges two units of one side.</summary>
public sealed class CommandSwap : CommandBase
{
    public int UniqueId0;
    public int UniqueId1;

    public CommandSwap() { }
    public CommandSwap(int uniqueId0, int uniqueId1) => (UniqueId0, UniqueId1) = (uniqueId0, uniqueId1);

    public override CommandId Id => CommandId.Swap;

    protected override void Fields(IForm f)
    {
        f.Int("UniqueId0", ref UniqueId0);
        f.Int("UniqueId1", ref UniqueId1);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (context.UniqueIdToPlayer(UniqueId0) is not { } player || UniqueId0 == UniqueId1) yield break;
        if (player.FindUnitWithUniqueId(UniqueId0) is not { } unit0 || player.FindUnitWithUniqueId(UniqueId1) is not { } unit1) yield break;
        var (circle0, circle1) = (unit0.CircleId, unit1.CircleId);
        var (card0, card1) = (player.GetCircleCardAt(circle0), player.GetCircleCardAt(circle1));
        if (card0 == null || card1 == null) yield break;

        player.SetFieldUnitAt(circle0, null);
        player.SetCardToCircle(circle0, null);
        player.SetFieldUnitAt(circle1, unit0);
        player.SetCardToCircle(circle1, card0);
        player.SetUnitToCircle(circle0, unit1);
        player.SetCardToCircle(circle0, card1);

        yield return Wait.Until(this, "an idle card", () => card0.TweenFinished || card1.TweenFinished);
        Slide(card0);
        Slide(card1);
        yield return Wait.Until(this, "swapped cards", () => card0.TweenFinished || card1.TweenFinished);
    }

    public override string ToString() => $"{base.ToString()}, units:{UniqueId0}, {UniqueId1}";
}
