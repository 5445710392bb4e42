namespace Client.DataModel.Tables;

/// <summary>An effect of an ability. Row 0 is the empty one.</summary>
public sealed class AbilityEffectRecord : MasterRecord<long>
{
    [Member(typeof(ConditionType))] public int ConditionType;
    public int[] ConditionValues = new int[4];
    [Member(typeof(CardFilterType))] public int ConditionCardFilter1;
    public int[] ConditionCardFilter1Values = new int[3];
    [Member(typeof(CardFilterType))] public int ConditionCardFilter2;
    public int[] ConditionCardFilter2Values = new int[3];
    [Member(typeof(ActionKeyword))] public int Keyword;
    [Member(typeof(TargetType))] public int TargetType;
    public int[] TargetValues = new int[4];
    [Member(typeof(CardFilterType))] public int TargetCardFilter1;
    public int[] TargetCardFilter1Values = new int[3];
    [Member(typeof(CardFilterType))] public int TargetCardFilter2;
    public int[] TargetCardFilter2Values = new int[3];
    [Member(typeof(ExecutionType))] public int ExecutionType;
    public int[] ExecutionValues = new int[3];

    public CardFilterType[] ConditionCardFilterTypes => [(CardFilterType)ConditionCardFilter1, (CardFilterType)ConditionCardFilter2];
    public int[][] ConditionCardFiltersValues => [ConditionCardFilter1Values, ConditionCardFilter2Values];
    public CardFilterType[] TargetCardFilterTypes => [(CardFilterType)TargetCardFilter1, (CardFilterType)TargetCardFilter2];
    public int[][] TargetCardFiltersValues => [TargetCardFilter1Values, TargetCardFilter2Values];
}

public sealed class AbilityEffectTable : MasterTable<long, AbilityEffectRecord>;
