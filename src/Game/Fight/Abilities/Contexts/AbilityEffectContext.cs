namespace Client.Scenes.Fight;

/// <summary>One effect of an ability, with the choice made for it.</summary>
public sealed class AbilityEffectContext
{
    private readonly AbilityStep _step;

    public AbilityEffectContext(long id)
    {
        (Id, _step) = (id, AbilityStep.OfEffect(id));
        Execution = _step.NewExecution();
    }

    public long Id { get; }
    public ActionKeyword Keyword => _step.Keyword;
    public ConditionContext Condition => _step.Condition;
    public TargetContext Target => _step.Target;
    public ExecutionContext Execution { get; }
    public ConditionType ConditionType => Condition.Type;
    public TargetType TargetType => Target.Type;
    public ExecutionType ExecutionType => Execution.Type;

    public bool NeedUnitTarget => TargetType != TargetType.None;
    public bool NeedChoiceCircleIds => AbilityDefines.IsNeedCircleSelect(ExecutionType) && Execution.IsValidUnits && !Execution.IsVaildCircleIds;
    public bool NeedOptionSelect => AbilityDefines.IsNeedOptionSelect(Execution);
    public bool NeedConfirmWithResolveAfter => AbilityDefines.IsNeedConfirmAfterResolve(Execution);
    public bool IsReferenceValueExecution => AbilityDefines.IsReferenceValue(ExecutionType);
    /// <summary>Whether it changes power or critical, or counts something for other effects.</summary>
    public bool IsPower => IsReferenceValueExecution || ExecutionType is ExecutionType.AddPower or ExecutionType.AddPowerByRef or ExecutionType.AddCritical;
    public bool IsPrivateAreaByEffect => AbilityDefines.IsPrivateArea(TargetType, ExecutionType);

    public static bool IsVaild([NotNullWhen(true)] AbilityEffectContext? effect) => effect is { Id: not 0 };

    /// <summary>Effects that do nothing are left out.</summary>
    public static AbilityEffectContext[] CreateArrayFromIds(long[] ids) =>
        [.. ids.Select(id => new AbilityEffectContext(id)).Where(effect => effect.ExecutionType != ExecutionType.None)];

    public int[] GetTargetIds() => Execution.UniqueIds;
    public void SetCommandTarget(IssuerOfCommandData data) => Execution.SetIssuerData(data);
    public void SetCommandTarget(UnitContext[] units, CircleId[]? circleIds) => Execution.SetIssuerData(units, circleIds);
    public void SetCircleIds(CircleId[] circleIds) => Execution.CircleIds = circleIds;
    public void SetOption(int option) => Execution.Option = option;
}
