using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>The contents of the ability's record.</summary>
public sealed partial class AbilityContext
{
    /// <summary>The one ability that reads a value counted by an earlier invocation.</summary>
    private const long ExternalReader = 4150105121;

    public AbilityRecord? Record { get; private set; }
    public TriggerContext Trigger { get; private set; } = TriggerContext.None;
    public ConditionContext[] Requirements { get; private set; } = [];

    public AbilityKeyword Keyword => (AbilityKeyword)(Record?.Keyword ?? 0);
    public AbilityType Type => (AbilityType)(Record?.TypeId ?? 0);
    /// <summary>Usable only with at least this much damage.</summary>
    public int CountLB => Record?.CountLimitBreak ?? 0;
    /// <summary>Nobody is asked whether to use it.</summary>
    public bool IsMust => Record?.IsMust ?? false;
    /// <summary>The ability's uses are logged and counted.</summary>
    public bool IsInvocation => Record?.IsInvocation ?? false;
    public bool ShouldShowInfo => Record?.ShouldShowInfo ?? false;
    public bool IsActivated => Record?.IsActivated ?? false;
    public bool IsAutomatic => Record?.IsAutomatic ?? false;
    public bool IsNormalAutomatic => Record?.IsNormalAutomatic ?? false;
    public bool IsPriorityAutomatic => Record?.IsPriorityAutomatic ?? false;
    public bool IsForerunnerAutomatic => Record?.IsForerunnerAutomatic ?? false;
    public bool IsContinuos => Record?.IsContinuos ?? false;
    public bool IsTimedTrigger => Record?.IsTimedTrigger ?? false;
    public bool IsForerunner => Keyword == AbilityKeyword.Forerunner;
    public bool ShouldUseExternalReference => _id == ExternalReader;

    /// <summary>Whether the owner is where the ability works.</summary>
    public bool MeetInvocatingArea => Owner != null && Record != null && AbilityUtil.IsExsitsArea(Owner, Record);
    public bool ContainsExecutionType(ExecutionType type) =>
        Array.Exists(Costs, cost => cost.ExecutionType == type) || Array.Exists(Effects, effect => effect.ExecutionType == type);
    public bool HasTurnFlagAndAbilityType(bool isUnitTurn, AbilityType type) => MasterIsTurnFighter == isUnitTurn && Type == type;

    /// <summary>Starts over: trigger, requirements, costs and effects as in the record, and nothing chosen.</summary>
    public void Setup()
    {
        (WasChosen, CanCancel, RefValue, IsImproper) = (false, true, 0, false);
        (LastSelectedCostIndex, LastResolvedEffectIndex) = (-1, -1);
        Inductions.Clear();
        Record = GameData.AbilityTable?[_id];
        Trigger = TriggerContext.Of(Record?.TriggerConditionId ?? 0);
        Requirements = ConditionContext.CreateArrayFromIds(Record?.InvokeConditionIds ?? []);
        (Costs, Effects) = (null, null);
    }

    /// <summary>Starts over as it was when triggered: the events stay.</summary>
    public void Restart()
    {
        IInduction[] inductions = [.. Inductions];
        Setup();
        Inductions.AddRange(inductions);
    }
}
