namespace Client.DataModel.Tables;

/// <summary>A fight background. The first row is everybody's default.</summary>
public sealed class FightBGRecord : MasterRecord<long>
{
    [Member(typeof(ItemType))] public int Type;
    [TextId] public string NameId = "";
    [TextId] public string DescId = "";
    public string Thumbnail = "";
    public string Material = "";
    public byte Rarity;
    public long MaxPossession;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
}

public sealed class FightBGTable : MasterTable<long, FightBGRecord>;
