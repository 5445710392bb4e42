using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Calls a hand card to a free circle.</summary>
public sealed class CommandCall : CommandBase
{
    public CircleId CircleAt;
    public int TargetId;

    public CommandCall() { }
    public CommandCall(CircleId circleId, int targetId) => (CircleAt, TargetId) = (circleId, targetId);

    public override CommandId Id => CommandId.Call;

    protected override void Fields(IForm f)
    {
        f.Enum("CircleAt", ref CircleAt);
        f.Int("TargetId", ref TargetId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (ValidUnit(context, TargetId) is not { } unit || !IsFree(unit.Player!, CircleAt)) yield break;
        var (player, phase, fromZone) = (unit.Player!, context.FightPhase, unit.ZoneId);
        var card = player.ToHandCard(unit);
        if (card == null) yield break;
        player.RemoveHandUnit(unit);
        player.RemoveHandCard(card);
        // Added now, so that abilities see that the unit wasn't on a circle yet.
        AddInductions(context, new InductionWhenAppear(phase, fromZone, unit, null));
        FightUtil.FightVoicePlay(player, "Call");

        player.CallUnit(CircleAt, unit, replace: true);
        player.SetCardToCircle(CircleAt, card);
        player.ReorderFieldOrder(unit);
        card.AddTweener<CardTweenCall>().Model = model;
        yield return Arrival(card);

        SoundManager.PlayFight("call");
        IInduction[] inductions = [new InductionWhenAppear(phase, fromZone, unit, null)];
        yield return CoAppearVFXPlaying(model, card, inductions);
        yield return CoAbilityVFXPlaying(model, unit, VFXTiming.A_AppearPlaying, inductions);
        player.ForceLayoutHands(0.12f, 0);
        yield return Arrival(card);
        player.CollectedData.IncCall();
        Add1UnitLog(model.LogManager, player, "FIGHT-LOG-CALL", unit, 0);
    }

    public override string ToString() => $"{base.ToString()}, circle:{CircleAt}, target:{TargetId}";
}
