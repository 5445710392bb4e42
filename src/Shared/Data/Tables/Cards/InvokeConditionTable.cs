/*
 * Keeps a condition as a type with four parameters and two card filters of three values each, and
 * lines the filters up as parallel arrays for code that loops over them.
 */
namespace Client.DataModel.Tables;

/// <summary>A requirement of an ability. Row 0 is the empty one.</summary>
public sealed class InvokeConditionRecord : MasterRecord<long>
{
    public int Keyword;
    [Member(typeof(ConditionType))] public int Type;
    public int[] Values = new int[4];
    [Member(typeof(CardFilterType))] public int CardFilter1;
    public int[] CardFilter1Values = new int[3];
    [Member(typeof(CardFilterType))] public int CardFilter2;
    public int[] CardFilter2Values = new int[3];

    public CardFilterType[] CardFilterTypes => [(CardFilterType)CardFilter1, (CardFilterType)CardFilter2];
    /// <summary>
    /// Index 0 is CardFilter1 here and in CardFilterTypes. The outer array is new on each read, but
    /// the inner ones are the record's own, so writing into them changes the row.
    /// </summary>
    public int[][] CardFiltersValues => [CardFilter1Values, CardFilter2Values];
}

public sealed class InvokeConditionTable : MasterTable<long, InvokeConditionRecord>;
