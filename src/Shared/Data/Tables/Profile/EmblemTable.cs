namespace Client.DataModel.Tables;

/// <summary>An emblem.</summary>
public sealed class EmblemRecord : MasterRecord<long>
{
    [Member(typeof(ItemType))] public int Type;
    [TextId] public string NameId = "";
    [TextId] public string DescId = "";
    public string FileName = "";
    public byte Rarity;
    public long MaxPossession;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    public int EmblemKind;
}

public sealed class EmblemTable : MasterTable<long, EmblemRecord>;
