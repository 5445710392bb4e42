using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Lifts a unit's restraint for the turn or for good.</summary>
public sealed class CommandLostRestraint : CommandBase
{
    public int TargetId;
    public int SourceId;
    public bool IsDuringTurn;

    public CommandLostRestraint() { }
    public CommandLostRestraint(int targetId, int sourceId, bool isDuringTurn) => (TargetId, SourceId, IsDuringTurn) = (targetId, sourceId, isDuringTurn);

    public override CommandId Id => CommandId.LostRestraint;

    protected override void Fields(IForm f)
    {
        f.Int("TargetId", ref TargetId);
        f.Int("SourceId", ref SourceId);
        f.Bool("IsDuringTurn", ref IsDuringTurn);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (ValidUnit(context, TargetId) is not { } unit) yield break;
        var wasRestrained = unit.RestraintEnabled;
        var card = model.UniqueIdToCard(TargetId, createIfMissing: false);
        yield return CoInvokingVFXPlaying(model, VFXTiming.B_LostRestraint, ValidUnit(context, SourceId), null, [card]);
        unit.SetStatusBit(IsDuringTurn ? UnitStatusBits.LostRestraintDuringTurn : UnitStatusBits.LostRestraintDuringFight);
        if (!wasRestrained || context.WillSkipActing) yield break;

        yield return CoLoadCardVFX(model, "restraint-end");
        SoundManager.PlayFight("release_restraint");
        var effect = ShowCardVFX(model, "restraint-end", card);
        if (effect != null) yield return EffectsEnd([effect]);
    }

    public override string ToString() => $"{base.ToString()}, target:{TargetId}, source;{SourceId}\nIsDuringTurn?:{IsDuringTurn}";
}
