namespace Client.DataModel.Tables;

/// <summary>A general item.</summary>
public sealed class ItemRecord : MasterRecord<long>
{
    [Member(typeof(ItemType))] public int Type;
    [TextId] public string NameId = "";
    [TextId] public string DescId = "";
    public byte Rarity;
    public long MaxPossession;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
}

public sealed class ItemTable : MasterTable<long, ItemRecord>;
