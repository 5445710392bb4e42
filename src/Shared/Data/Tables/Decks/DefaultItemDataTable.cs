/*
 * Lists a new player's starting items, each as a type, an id and a count.
 */
namespace Client.DataModel.Tables;

/// <summary>Things of a new player.</summary>
public sealed class DefaultItemDataRecord : MasterRecord<int>
{
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class DefaultItemDataTable : MasterTable<int, DefaultItemDataRecord>;
