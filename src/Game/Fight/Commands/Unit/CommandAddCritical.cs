using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Adds critical for as long as its slot lasts.</summary>
public sealed class CommandAddCritical : CommandBase
{
    public int[] TargetIds = [];
    public int Value = 1;
    public Expiration Expiration = Expiration.Battle;
    public bool IsSilent;
    public int SourceId;

    public CommandAddCritical() { }
    public CommandAddCritical(int targetId, int value, Expiration expiration, bool isSilent, int sourceId)
        : this([targetId], value, expiration, isSilent, sourceId) { }
    public CommandAddCritical(int[] targetIds, int value, Expiration expiration, bool isSilent, int sourceId) =>
        (TargetIds, Value, Expiration, IsSilent, SourceId) = (targetIds, value, expiration, isSilent, sourceId);

    public override CommandId Id => CommandId.AddCritical;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("Value", ref Value);
        f.Enum("Expiration", ref Expiration);
        f.Bool("IsSilent", ref IsSilent);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (IsSilent)
        {
            Redo(context, model);
            yield break;
        }

        foreach (var unit in AbilityUtil.ToValidUnits(TargetIds, context))
        {
            unit.AddFluctuationCriticalAt(Expiration, Value);
            var card = model.UniqueIdToCard(unit.UniqueId, createIfMissing: false);
            yield return CoInvokingVFXPlaying(model, VFXTiming.B_IncCritical, ValidUnit(context, SourceId), null, [card]);
            SoundManager.PlayFight("trigger_critical");
            FireOnCard(model, "critical", card);
            Add1UnitLog(model.LogManager, unit.Player!, "FIGHT-LOG-INC_CRITICAL", unit, 0);
        }

        yield return SharedCoroutines.WaitForSeconds(0.5f);
    }
    public override void Redo(IFightContext context, ModelFight? model)
    {
        foreach (var unit in AbilityUtil.ToValidUnits(TargetIds, context)) unit.AddFluctuationCriticalAt(Expiration, Value);
    }

    public override string ToString() =>
        $"{base.ToString()}, target:{ArrayToString(TargetIds)}, value:{Value}, exp:{Expiration}, silent?:{IsSilent}, Source:{SourceId}";
}
