namespace Client.DataModel.Tables;

/// <summary>An ability: when, for what price, what happens.</summary>
public sealed class AbilityRecord : MasterRecord<long>
{
    [Member(typeof(AbilityKeyword))] public int Keyword;
    [Member(typeof(AbilityType))] public int TypeId;
    public long InvocatingArea;
    public int CountLimitBreak;
    public bool IsMust;
    public bool IsInvocation;
    public bool ShouldShowInfo;
    [Ref("TriggerCondition")] public long TriggerConditionId;
    [Ref("InvokeCondition")] public long[] InvokeConditionIds = new long[2];
    [Ref("InvokeCost")] public long[] InvokeCostIds = new long[4];
    [Ref("AbilityEffect")] public long[] AbilityEffectIds = new long[6];

    public bool IsActivated => TypeId == (int)AbilityType.Activated;
    public bool IsAutomatic => IsNormalAutomatic || IsPriorityAutomatic || IsForerunnerAutomatic;
    public bool IsNormalAutomatic => TypeId == (int)AbilityType.NormalAutomatic;
    public bool IsPriorityAutomatic => TypeId == (int)AbilityType.PriorityAutomatic;
    public bool IsForerunnerAutomatic => TypeId == (int)AbilityType.ForerunnerAutomatic;
    public bool IsContinuos => TypeId == (int)AbilityType.Continuos;

    public bool IsOriginal => AbilityIds.KindOf(Id) == AbilityIds.Printed;
    public bool IsGrantNormal => AbilityIds.KindOf(Id) == AbilityIds.Granted;
    public bool IsTimedTrigger => AbilityIds.KindOf(Id) == AbilityIds.Timed;

    public long ZoneBitFlag => InvocatingArea / 10000;
    public int CircleBitFlag => (int)(InvocatingArea % 1000);
}

public sealed class AbilityTable : MasterTable<long, AbilityRecord>;
