/*
 * Lists the cards a new player starts with, one row per unit and its count.
 */
namespace Client.DataModel.Tables;

/// <summary>Cards of a new player.</summary>
public sealed class DefaultCardDataRecord : MasterRecord<int>
{
    [Ref("Unit")] public long UnitId;
    public int Count;
}

public sealed class DefaultCardDataTable : MasterTable<int, DefaultCardDataRecord>;
