namespace Client.Scenes.Fight;

/// <summary>Puts the newest soul card onto an empty lead circle.</summary>
public sealed class CommandSoulToSpearhead : CommandBase
{
    public int PreemptiveId = -1;

    public CommandSoulToSpearhead() { }
    public CommandSoulToSpearhead(int preemptiveId) => PreemptiveId = preemptiveId;

    public override CommandId Id => CommandId.SoulToSpearhead;

    protected override void Fields(IForm f) => f.Int("PreemptiveId", ref PreemptiveId);

    protected override void Execute(ModelFight model, FightContext context)
    {
        if (context.PreemptiveIdToPlayer(PreemptiveId) is not { SpearheadUnit: null } player) return;
        var card = model.NewCard(player.SoulToSpearhead());
        if (card == null) return;
        player.SetCardToCircle(CircleId.S, card);
        player.SetCardTo3D(card);
        if (card.Transform != null) GameHelper.SetParentAndResetSRT(card.Transform, player.GetCircleController(CircleId.S)?.CardSlot);
    }

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}";
}
