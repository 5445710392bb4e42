namespace Client.DataModel.Tables;

/// <summary>A character on the home screen, as a thing that players own.</summary>
public sealed class HomeSkinRecord : MasterRecord<long>
{
    [Member(typeof(ItemType))] public int ItemType;
    public int IndividualId;
    [Ref("CharacterSkin")] public long CharacterSkinId;
    [TextId] public string Name = "";
    [TextId] public string DescId = "";
    public byte Rarity;
    public long MaxPossession;
    [Date] public string StartDate = "";
    public int Category;
    public long ReleaseStoryID;
    public float PositionX;
    public float PositionY;
}

public sealed class HomeSkinTable : MasterTable<long, HomeSkinRecord>;
