namespace Client.DataModel.Tables;

/// <summary>A card sleeve. The first row is everybody's default.</summary>
public sealed class SleeveRecord : MasterRecord<long>
{
    [Member(typeof(ItemType))] public int Type;
    [TextId] public string NameId = "";
    [TextId] public string DescId = "";
    public byte Rarity;
    public long MaxPossession;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
}

public sealed class SleeveTable : MasterTable<long, SleeveRecord>;
