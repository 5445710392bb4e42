namespace Client.DataModel.Tables;

/// <summary>A pack ticket.</summary>
public sealed class PackRecord : MasterRecord<long>
{
    [Member(typeof(ItemType))] public int Type;
    [TextId] public string NameId = "";
    [TextId] public string DescId = "";
    public byte Rarity;
    public long MaxPossession;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
}

public sealed class PackTable : MasterTable<long, PackRecord>;
