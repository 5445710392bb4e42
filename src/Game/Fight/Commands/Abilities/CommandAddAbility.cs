namespace Client.Scenes.Fight;

/// <summary>Grants an ability to a unit.</summary>
public sealed class CommandAddAbility : CommandBase
{
    public int TargetId;
    public long AbilityId;
    public int SourceId;
    public bool IsSilent;
    public Expiration Expiration;

    public CommandAddAbility() { }
    public CommandAddAbility(int targetId, long abilityId, bool isSilent, int sourceId, Expiration expiration) =>
        (TargetId, AbilityId, IsSilent, SourceId, Expiration) = (targetId, abilityId, isSilent, sourceId, expiration);

    public override CommandId Id => CommandId.AddAbility;

    protected override void Fields(IForm f)
    {
        f.Int("TargetId", ref TargetId);
        f.Long("AbilityId", ref AbilityId);
        f.Int("SourceId", ref SourceId);
        f.Bool("IsSilent", ref IsSilent);
        f.Enum("Expiration", ref Expiration);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (ValidUnit(context, TargetId) is not { } unit) yield break;
        if (!IsSilent && context.WillExecActing && unit.OnCircle)
        {
            yield return CoLoadCardVFX(model, "grant-ability");
            var effect = ShowCardVFX(model, "grant-ability", unit.Player!.GetCircleCardAt(unit.CircleId));
            yield return Wait.Until(this, "an effect", () => effect == null || !effect.IsEnabling);
        }

        Redo(context, null);
        if (!IsSilent) Add1UnitLog(model.LogManager, unit.Player!, "FIGHT-LOG-ADD_ABILITY", unit, 0);
    }
    public override void Redo(IFightContext context, ModelFight? model) => ValidUnit(context, TargetId)?.AddAbility(new(AbilityId, Expiration, SourceId));

    public override string ToString() => $"{base.ToString()}, target:{TargetId}, alibity:{AbilityId}, exp:{Expiration}, source:{SourceId}";
}
