using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Moves a unit to a rear-guard circle.</summary>
public sealed class CommandForerunner : CommandBase
{
    public int TargetId;
    public CircleId CircleId;

    public CommandForerunner() { }
    public CommandForerunner(int targetId, CircleId circleId) => (TargetId, CircleId) = (targetId, circleId);

    public override CommandId Id => CommandId.Forerunner;

    protected override void Fields(IForm f)
    {
        f.Int("TargetId", ref TargetId);
        f.Enum("CircleId", ref CircleId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (ValidUnit(context, TargetId) is not { } unit || !IsFree(unit.Player!, CircleId)) yield break;
        var player = unit.Player!;
        var logUnit = unit.RealisticCopy();
        var card = model.UniqueIdToCard(TargetId, createIfMissing: true);
        TakeAway(unit, card);
        player.CallUnit(CircleId, unit, replace: true);
        player.ReorderFieldOrder(unit);
        Add1UnitLog(model.LogManager, player, "FIGHT-LOG-FORERUNNER", logUnit, 0);
        if (card == null) yield break;

        player.SetCardToCircle(CircleId, card);
        card.SetCanvasAlpha(0);
        card.AddTweener<CardTweenSlide>();
        yield return Arrival(card);
        SoundManager.PlayFight("call");
        yield return VFXHelper.CoFireCircleVFX(model, card);
    }

    public override string ToString() => $"{base.ToString()}target:{TargetId}, circle:{CircleId}";
}
