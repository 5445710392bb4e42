namespace Client.DataModel.Tables;

/// <summary>A crafting material.</summary>
public sealed class MaterialRecord : MasterRecord<long>
{
    [Member(typeof(ItemType))] public int Type;
    [TextId] public string NameId = "";
    [TextId] public string DescId = "";
    public string FileName = "";
    public byte Rarity;
    public long MaxPossession;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    [Ref("ClanData")] public long ClanId;
    [Ref("Nation")] public int NationId;
}

public sealed class MaterialTable : MasterTable<long, MaterialRecord>;
