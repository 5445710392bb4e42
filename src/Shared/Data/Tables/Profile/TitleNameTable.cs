namespace Client.DataModel.Tables;

/// <summary>A title.</summary>
public sealed class TitleNameRecord : MasterRecord<long>
{
    [Member(typeof(ItemType))] public int Type;
    [TextId] public string NameId = "";
    [TextId] public string DescId = "";
    public byte Rarity;
    public long MaxPossession;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    public int TitleNameKind;
}

public sealed class TitleNameTable : MasterTable<long, TitleNameRecord>;
