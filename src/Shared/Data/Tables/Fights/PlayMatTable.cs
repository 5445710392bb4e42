namespace Client.DataModel.Tables;

/// <summary>A play mat; decks use fight backgrounds instead.</summary>
public sealed class PlayMatRecord : MasterRecord<long>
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

public sealed class PlayMatTable : MasterTable<long, PlayMatRecord>;
