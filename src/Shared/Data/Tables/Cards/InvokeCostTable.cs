/*
 * Keeps a cost as a keyword, a target with four parameters and two card filters, and an execution
 * with three parameters. The array properties only regroup the filter fields and store nothing
 * themselves.
 */
namespace Client.DataModel.Tables;

/// <summary>A price of an ability. Row 0 is the empty one.</summary>
public sealed class InvokeCostRecord : MasterRecord<long>
{
    [Member(typeof(ActionKeyword))] public int Keyword;
    /// <summary>
    /// Stored as a plain number; cast it to the enum named in the mark before comparing.
    /// </summary>
    [Member(typeof(TargetType))] public int TargetType;
    public int[] TargetValues = new int[4];
    [Member(typeof(CardFilterType))] public int TargetCardFilter1;
    public int[] TargetCardFilter1Values = new int[3];
    [Member(typeof(CardFilterType))] public int TargetCardFilter2;
    public int[] TargetCardFilter2Values = new int[3];
    [Member(typeof(ExecutionType))] public int ExecutionType;
    public int[] ExecutionValues = new int[3];
    public bool MayResolveImproper;
    public bool ShouldPriorCostPay;

    public CardFilterType[] CardFilterTypes => [(CardFilterType)TargetCardFilter1, (CardFilterType)TargetCardFilter2];
    /// <summary>
    /// CardFiltersValues[1] belongs to CardFilterTypes[1], the second filter. The inner arrays are
    /// the record's own, not copies.
    /// </summary>
    public int[][] CardFiltersValues => [TargetCardFilter1Values, TargetCardFilter2Values];
}

public sealed class InvokeCostTable : MasterTable<long, InvokeCostRecord>;
