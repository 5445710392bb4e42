namespace Client.DataModel.Tables;

/// <summary>A piece of furniture.</summary>
public sealed class FurnitureRecord : MasterRecord<long>
{
    public int Type;
    [TextId] public string NameId = "";
    [TextId] public string DescId = "";
    public byte Rarity;
    public int MaxPossession;
    public int ObtainItemType;
    public int SizeX;
    public int SizeY;
    public int Category;
    public int FurnitureScore;
    public long MotionId;
}

public sealed class FurnitureTable : MasterTable<long, FurnitureRecord>;
